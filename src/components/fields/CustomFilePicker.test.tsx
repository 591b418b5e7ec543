/*
 * Checks the file fields through what a person presses and what the parent receives in `setFile`
 * and `showFile`. The two Expo pickers are mocked, while the code between them and the fields runs
 * for real. For the overlay, the tests hold promises open by hand and count the running mutations
 * in the shared query client. That needs real waiting time, because the fields delay the overlay
 * by 300 ms.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { getDocumentAsync } from 'expo-document-picker';
import { launchImageLibraryAsync } from 'expo-image-picker';
import { AppState, type AppStateStatus } from 'react-native';
import * as alerts from '@/services/alerts';
import { queryClient } from '@/services/queries';
import { show } from '../../../test/show';
import { CustomFilePicker, CustomImagePicker } from './CustomFilePicker';

jest.mock('expo-document-picker');
jest.mock('expo-image-picker');

const cancelled = { canceled: true, assets: null } as const;
const content = 'data:application/pdf;base64,UERG';
/**
 * `none` is an empty field and `letter` one with a file. Both have the title "Proof", with which
 * the label of the field begins.
 */
const none = { fileName: '', attachment: null, title: 'Proof' };
const letter = { ...none, fileName: 'letter.pdf', attachment: { attachmentcontent: content } };

/**
 * Returns undefined unless a test says otherwise, so awaiting it ends at once and the list of
 * sources closes.
 */
const setFile = jest.fn();
const showFile = jest.fn();
const callbacks = { setFile, showFile };
/**
 * The asynchronous `act` also lets promises that are already settled run on, so the results can be
 * checked right after a press.
 */
const press = (label: string) => act(() => fireEvent.press(screen.getByLabelText(label)));
const choose = (title: string) => act(() => fireEvent.press(screen.getByText(title)));
/** Waits longer than most files need to be read. */
const aWhile = () => act(() => new Promise((resolve) => setTimeout(resolve, 400)));

// This forgets the recorded calls but keeps the mocked results, so each test sets the picker
// results it depends on.
beforeEach(() => jest.clearAllMocks());

test('the parent component is told of a cancelled gallery, but not of a cancelled document', async () => {
  show(<CustomFilePicker {...none} {...callbacks} />);
  jest.mocked(launchImageLibraryAsync).mockResolvedValue(cancelled);
  await press('Proof Upload File');
  await choose('Attach Image');
  // The gallery passes every answer on, even a cancelled one, with `true` for an image.
  expect(setFile.mock.calls).toEqual([[{ didCancel: true }, true]]);
  expect(screen.queryByText('Attach PDF')).toBeNull();

  jest.mocked(getDocumentAsync).mockResolvedValue(cancelled);
  await press('Proof Upload File');
  await choose('Attach PDF');
  // The one call is still that of the gallery. A cancelled document ends before `setFile`, yet the
  // list closes as well.
  expect(setFile).toHaveBeenCalledTimes(1);
  expect(screen.queryByText('Attach PDF')).toBeNull();
});

test('the overlay shows while a document is read, but not while the person chooses it', async () => {
  const document = { uri: 'content://d', name: 'letter.pdf', size: 1, lastModified: 0 };
  // A placeholder until the promise below is created. Its function runs at once, so `pick` is
  // already replaced when the test calls it.
  let pick = (): void => undefined;
  jest.mocked(getDocumentAsync).mockReturnValue(
    new Promise((resolve) => {
      pick = () => resolve({ canceled: false, assets: [document] });
    }),
  );
  let read = (): void => undefined;
  // The field waits for the promise that `setFile` returns, so this stands for a slow read that
  // ends when the test calls `read`.
  setFile.mockReturnValueOnce(
    new Promise<void>((resolve) => {
      read = resolve;
    }),
  );
  show(<CustomFilePicker {...none} {...callbacks} />);
  await press('Proof Upload File');
  await choose('Attach PDF');
  await aWhile();
  // The wait is longer than the delay of the overlay, so a timer that had started with the press
  // would show up here.
  expect(queryClient.isMutating()).toBe(0);

  // Now the document is chosen, which starts the timer. After another 400 ms it has fired, while
  // `setFile` is still pending.
  await act(() => pick());
  await aWhile();
  expect(setFile).toHaveBeenCalledTimes(1);
  // The app shows the overlay while a mutation runs.
  expect(queryClient.isMutating()).toBe(1);
  expect(screen.getByText('Attach PDF')).toBeTruthy();
  // The end of the read settles the mutation and closes the list, as both wait for the same work.
  await act(() => read());
  expect(queryClient.isMutating()).toBe(0);
  expect(screen.queryByText('Attach PDF')).toBeNull();
});

test('the overlay also shows while a chosen photo is still downloaded', async () => {
  // Keeps the listener that the photo picker registers, so that the test can act as if the app
  // came back to the front.
  let comeBack = (_state: AppStateStatus): void => undefined;
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_, listener) => {
    comeBack = listener;
    return { remove: jest.fn() };
  });
  let answer = (): void => undefined;
  jest.mocked(launchImageLibraryAsync).mockReturnValue(
    new Promise((resolve) => {
      // A cancelled answer is enough, because the overlay depends on when the promise settles and
      // not on its result.
      answer = () => resolve(cancelled);
    }),
  );
  show(<CustomFilePicker {...none} {...callbacks} />);
  await press('Proof Upload File');
  await choose('Attach Image');
  await aWhile();
  expect(queryClient.isMutating()).toBe(0);
  // The gallery has closed but its promise is still open, as with a photo that has to be
  // downloaded first. The return to the app starts the timer.
  act(() => comeBack('active'));
  await aWhile();
  expect(queryClient.isMutating()).toBe(1);
  await act(() => answer());
  expect(queryClient.isMutating()).toBe(0);
});

test('a document store that fails is told to the person', async () => {
  // The mocked alert settles at once, so no dialog has to be answered.
  const alert = jest.spyOn(alerts, 'showAlert').mockResolvedValue(0);
  show(<CustomFilePicker {...none} {...callbacks} />);
  jest.mocked(getDocumentAsync).mockRejectedValue(new Error('the card was removed'));
  await press('Proof Upload File');
  await choose('Attach PDF');
  expect(alert).toHaveBeenCalledWith('ERROR', 'Sorry, the card was removed', ['Ok']);
});

test('with `disableEditing` a file can be shown but not removed, and an empty field takes a file', async () => {
  const { rerender } = show(<CustomFilePicker {...letter} {...callbacks} disableEditing />);
  // The button is disabled, so the press has no effect and `setFile` stays uncalled.
  await press('Remove');
  expect(setFile).not.toHaveBeenCalled();
  await press('Proof letter.pdf');
  expect(showFile).toHaveBeenCalledWith(content, false);
  rerender(<CustomFilePicker {...none} {...callbacks} disableEditing />);
  // With `disableEditing`, the field itself still opens the list, since only the button at its end
  // is locked.
  await press('Proof Upload File');
  // A tap beside the list closes it without a choice.
  fireEvent(screen.getByTestId('backdrop'), 'responderRelease');
  expect(screen.queryByText('Attach PDF')).toBeNull();
});

test('a field with `locked` shows its file, but takes no file', async () => {
  const { rerender } = show(<CustomFilePicker {...letter} {...callbacks} locked />);
  await press('Remove');
  await press('Proof letter.pdf');
  expect(showFile).toHaveBeenCalledWith(content, false);
  rerender(<CustomFilePicker {...none} {...callbacks} locked />);
  // Unlike with `disableEditing`, the empty field itself is disabled here, so no list opens.
  await press('Proof Upload File');
  expect(screen.queryByText('Attach PDF')).toBeNull();
  expect(setFile).not.toHaveBeenCalled();
});

// Without `largest`, the usual limit of the field is shown. For 2,097,152 bytes, dividing by
// 100,000 and rounding down gives 20, and a tenth of that is "2 MB".
test.each([
  [undefined, 'Max size: 625 KB'],
  [2_097_152, 'Max size: 2 MB'],
])('a field for files of %s bytes says: %s', (largest, text) => {
  show(<CustomFilePicker {...none} {...callbacks} largest={largest} />);
  expect(screen.getByText(text)).toBeTruthy();
});

test('the photo tile opens the gallery at once, and its photo can be removed', async () => {
  // A failing gallery reaches the parent as an answer with an error, whereas a failing document
  // picker leads to an alert.
  jest.mocked(launchImageLibraryAsync).mockRejectedValue(new Error('No permission'));
  const { rerender } = show(<CustomImagePicker {...none} {...callbacks} />);
  await press('Add photo');
  expect(setFile.mock.calls[0]).toEqual([
    { errorCode: 'No permission', errorMessage: 'No permission' },
    true,
  ]);
  rerender(<CustomImagePicker {...letter} {...callbacks} />);
  await press('Remove');
  // Only the first argument is compared, because a removal passes no `isImage`.
  expect(setFile.mock.calls[1]?.[0]).toEqual({ isDelete: true });
});
