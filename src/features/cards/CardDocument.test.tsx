import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { startActivityAsync } from 'expo-intent-launcher';
import { printAsync } from 'expo-print';
import { shareAsync } from 'expo-sharing';
import { Alert } from 'react-native';
import { show } from '../../../test/show';
import { CardDocument } from './CardDocument';

/** The content of each file on the phone, by the address of the file. */
const mockFiles = new Map<string, string>();
let mockIsFull = false;
jest.mock('expo-file-system', () => {
  class Place {
    readonly uri: string;
    constructor(...parts: (string | Place)[]) {
      this.uri = parts.map((part) => (typeof part === 'string' ? part : part.uri)).join('/');
    }
    get contentUri() {
      return this.uri.replace('file:///documents', 'content://files');
    }
    create() {
      if (mockIsFull) {
        throw new Error('No space left');
      }
    }
    write(content: string) {
      mockFiles.set(this.uri, content);
    }
  }
  return { File: Place, Directory: Place, Paths: { document: new Place('file:///documents') } };
});
jest.mock('expo-print', () => ({ printAsync: jest.fn() }));
jest.mock('expo-sharing', () => ({ shareAsync: jest.fn() }));

const card = { beneficiaryId: 'P1', beneficiaryCard: 'JVBERi0=', status: true, message: null };
const anything = [expect.anything(), expect.anything()];
let alert: jest.SpyInstance;

beforeEach(() => {
  mockFiles.clear();
  mockIsFull = false;
  jest.mocked(startActivityAsync).mockReset();
  alert = jest.spyOn(Alert, 'alert').mockReset();
  alert.mockImplementation((_title, _message, [button]) => button.onPress());
  show(<CardDocument card={card} name="Sita [2] s/o ../../Ram" />);
});

test("each save makes a new file, which the phone's reader may open", async () => {
  fireEvent.press(screen.getByText('DOWNLOAD'));
  fireEvent.press(await screen.findByText('Okay'));
  const [[uri, content] = []] = mockFiles;
  expect(uri).toMatch(
    /^file:\/\/\/documents\/KWYX\/REVOZCardSita -2- s-o \.\.-\.\.-RamP1\d{13}\.pdf$/,
  );
  expect(content).toBe('JVBERi0=');
  await waitFor(() =>
    expect(startActivityAsync).toHaveBeenCalledWith('android.intent.action.VIEW', {
      data: uri?.replace('file:///documents', 'content://files'),
      flags: 1,
      type: 'application/pdf',
    }),
  );
  expect(alert).not.toHaveBeenCalled();
});

test('a card that did not come shows the reason, even if its status is a text', () => {
  show(<CardDocument card={{ ...card, status: 'false', message: 'Not printed yet' }} name="" />);
  expect(screen.getByText('Not printed yet')).toBeTruthy();
});

test('a phone without a reader says so', async () => {
  jest.mocked(startActivityAsync).mockRejectedValue(new Error('No Activity found'));
  fireEvent.press(screen.getByText('DOWNLOAD'));
  fireEvent.press(await screen.findByText('Okay'));
  await waitFor(() =>
    expect(alert).toHaveBeenCalledWith('Error', 'No Activity found', ...anything),
  );
});

test.each([
  ['DOWNLOAD', 'ERROR', 'Sorry, the card could not be saved: No space left'],
  ['PRINT', 'ERROR', 'Sorry, the card could not be printed: No space left'],
  ['SHARE', '', 'sharePdfBase64 Error => No space left'],
])('%s tells that a file could not be written', async (button, title, message) => {
  mockIsFull = true;
  fireEvent.press(screen.getByText(button));
  await waitFor(() => expect(alert).toHaveBeenCalledWith(title, message, ...anything));
  expect(screen.queryByText('Okay')).toBeNull();
});

test('all prints use one file, and each share has its own', async () => {
  fireEvent.press(screen.getByText('PRINT'));
  await waitFor(() =>
    expect(printAsync).toHaveBeenCalledWith({ uri: 'file:///documents/KWYX/REVOZCard.pdf' }),
  );
  fireEvent.press(screen.getByText('SHARE'));
  await waitFor(() =>
    expect(shareAsync).toHaveBeenCalledWith(
      expect.stringMatching(/REVOZCardSita -2- s-o \.\.-\.\.-Ram\d{13}\.pdf$/),
      expect.objectContaining({ dialogTitle: 'REVOZ Card' }),
    ),
  );
});
