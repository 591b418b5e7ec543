/*
 * Runs `useConsent` and `ConsentForm` together against a fake server, with the real store and
 * query client. `Step` stands for the screen around them and shows `isSaved` as text. Before each
 * test the server gets answers that let everything succeed, and a test replaces just the one it is
 * about. The checks then look at what a clerk sees, at the last alert and at the bodies that were
 * sent.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { launchImageLibraryAsync } from 'expo-image-picker';
import { type ReactElement, useState } from 'react';
import { Text } from 'react-native';
import * as dialog from '@/platform/dialog';
import * as files from '@/platform/files';
import { defaults, saveTogether } from '@/Store/state';
import { store } from '@/Store/store';
import { queryClient } from '@/services/queries';
import { fakeServer } from '../../../../../test/server';
import { show } from '../../../../../test/show';
import { ConsentForm } from './ConsentForm';
import { useConsent } from './useConsent';

jest.mock('expo-image-picker');

/**
 * The largest file accepted, in bytes: 2 × 1024 × 1024.
 */
const LARGEST = 2_097_152;
/**
 * This field is required and the paper is not, so the tests that validate write a reason first.
 */
const reason = { fieldid: 2, label: 'Reason', type: 'text', required: true, value: null };
const paper = { fieldid: 1, label: 'Paper', type: 'file', required: false, attachments: null };
/**
 * The paper comes first in the group, so `subfields[0]` in the checks below is the paper.
 */
const design = {
  forms: [{ formid: 100024, groups: [{ groupdesc: 'Consent', subfields: [paper, reason] }] }],
};

function Step(): ReactElement {
  const [isNewBorn, setNewBorn] = useState(false);
  // With `isVerified` true the hook would not load any form, and there would be nothing to test.
  const consent = useConsent({ isNewBorn, isVerified: false });
  return (
    <>
      <Text onPress={() => setNewBorn(!isNewBorn)}>New born</Text>
      <Text>{consent.isSaved ? 'may go on' : 'must stay'}</Text>
      <ConsentForm consent={consent} />
    </>
  );
}

let server: ReturnType<typeof fakeServer>;
let alert: jest.SpyInstance;
beforeEach(() => {
  server = fakeServer();
  server.answer('/form/list', { body: { response: { careplanid: '27', forms: [{}] } } });
  server.answer('/design/V2', { body: design });
  server.answer('/checkRule', { body: [] });
  server.answer('/dynamicform/save', { body: { message: 'success' } });
  // The dialog is answered at once. The hook waits for its alert before it marks the form as
  // saved, so an open dialog would leave `isSaved` false.
  alert = jest.spyOn(dialog, 'openDialog').mockResolvedValue(0);
  store.dispatch(
    saveTogether({
      ...defaults,
      currentUserRole: { entityId: 'H1', entityName: 'Civil Hospital' },
      selectedBeneficiaryData: { miravelid: 'P7', bentype: 'G', careplan: [{ careplanid: '27' }] },
    }),
  );
});
afterEach(() => jest.restoreAllMocks());

const press = (name: string) => act(() => fireEvent.press(screen.getByRole('button', { name })));
const told = (message: string) =>
  waitFor(() =>
    expect(alert).toHaveBeenLastCalledWith(expect.anything(), message, expect.anything()),
  );
/**
 * The parsed bodies of the requests whose address has this ending, in the order they were sent. An
 * empty list means that nothing was asked.
 */
const asked = (end: string) =>
  server.sent.filter(({ url }) => url.endsWith(end)).map(({ body }) => JSON.parse(body ?? ''));
/**
 * Waits for the field, since the form appears only after its design has loaded.
 */
const write = async (text: string) =>
  fireEvent.changeText(await screen.findByLabelText('Reason'), text);
/**
 * A mutation counts as running until its `onSuccess` has finished, so afterwards the alert has
 * been answered and the saved state is set.
 */
const validate = async () => {
  await press('VALIDATE');
  await waitFor(() => expect(queryClient.isMutating()).toBe(0));
};

test('the rules are asked, then the form is saved whole and locked until somebody edits it', async () => {
  show(<Step />);
  await write('No network');
  expect(screen.queryByText(/Please upload the valid files/)).toBeNull();
  await validate();
  await told('Authentication Consent saved successfully');
  expect(asked('/checkRule')).toEqual([
    {
      careplanid: '27',
      bentype: 'G',
      benid: 'P7',
      providerid: 'H1',
      procedureids: [],
      newbornflag: 'N',
      providerruleapplicable: 'Y',
      providername: 'Civil Hospital',
    },
  ]);
  // The form goes out whole: the untouched paper is sent too, and the typed value is the only
  // difference from the design.
  const subfields = [paper, { ...reason, value: 'No network' }];
  expect(asked('/dynamicform/save')).toEqual([
    {
      registrationid: 'P7',
      process: 'FORM',
      statusid: 39,
      forms: [{ formid: 100024, groups: [{ groupdesc: 'Consent', subfields }] }],
    },
  ]);
  screen.getByText('may go on');
  expect(screen.getByLabelText('Reason').props.editable).toBe(false);
  // Editing takes back the permission to go on, but not what was typed.
  await press('EDIT');
  screen.getByText('must stay');
  expect(screen.getByLabelText('Reason').props.value).toBe('No network');
});

// Only a list can clear the patient, and the empty list of the setup does. A record, `null` or an
// entry without a message must not pass for "no objections", so each ends in an alert. Several
// objections are joined, each with its own line break.
test.each([
  [
    'objections',
    { body: [{ message: 'Admitted' }, { message: 'No cover' }] },
    'Admitted\nNo cover\n',
  ],
  ['a record', { body: { message: 'Admitted' } }, /could not be read/],
  ['nothing', { body: 'null' }, /could not be read/],
  ['an objection without words', { body: [{}] }, /could not be read/],
  ['silence', 'no answer' as const, /not responding/],
])('after %s from the rules an alert shows; nothing is saved', async (_, answer, message) => {
  server.answer('/checkRule', answer);
  show(<Step />);
  await write('No network');
  await validate();
  await told(typeof message === 'string' ? message : expect.stringMatching(message));
  // The objections are thrown before the save is reached, so no request for it may exist.
  expect(asked('/dynamicform/save')).toEqual([]);
  screen.getByText('must stay');
  expect(screen.getByLabelText('Reason').props.value).toBe('No network');
});

test('for a new-born the rules are asked again', async () => {
  show(<Step />);
  await write('No network');
  await validate();
  screen.getByText('may go on');
  // The form itself is unchanged here. The saved state remembers `isNewBorn` as false, and the
  // switch to true alone makes it outdated.
  fireEvent.press(screen.getByText('New born'));
  screen.getByText('must stay');
  await validate();
  screen.getByText('may go on');
  expect(asked('/checkRule').map(({ newbornflag }) => newbornflag)).toEqual(['N', 'Y']);
});

test.each([
  ['a failure', { status: 500 }, 'This form could not be loaded.'],
  ['no form', { body: '""' }, 'No Record(s) found'],
])('after %s the form can be loaded again', async (_, answer, text) => {
  server.answer('/design/V2', answer);
  show(<Step />);
  await screen.findByText(text);
  // Only the failure raises an alert. A missing form is a valid answer and is told on the page
  // alone.
  expect(alert).toHaveBeenCalledTimes('status' in answer ? 1 : 0);
  server.answer('/design/V2', { body: design });
  await press('Try again');
  await screen.findByLabelText('Reason');
});

test('files may be larger here than elsewhere, and a removed one is not sent', async () => {
  // The content of each file is fixed, so the expected attachment is the prefix with the picture's
  // type followed by this text.
  jest.spyOn(files, 'readBase64').mockResolvedValue('UE5H');
  show(<Step />);
  await write('No network');
  const pick = async (fileSize: number) => {
    const photo = { uri: 'file:///p', width: 1, height: 1, mimeType: 'image/png' };
    const assets = [{ ...photo, fileName: 'paper.png', fileSize }];
    jest.mocked(launchImageLibraryAsync).mockResolvedValue({ canceled: false, assets });
    await press('Paper Upload File');
    await act(() => fireEvent.press(screen.getByText('Attach Image')));
  };
  // One byte over the limit is refused, and exactly the limit is accepted. The remove button
  // proves the latter, and picking again shows that an emptied field can be filled anew.
  await pick(LARGEST + 1);
  await told('Oops!, the file size exceeds the allowed limit');
  await pick(LARGEST);
  await press('Remove');
  await pick(LARGEST);
  await validate();
  const attachments = {
    attachmentname: 'paper.png',
    attachmentcontent: 'data:image/png;base64,UE5H',
  };
  expect(asked('/dynamicform/save')[0].forms[0].groups[0].subfields[0]).toEqual({
    ...paper,
    attachments,
  });
  // Saving has locked the form, so it has to be opened before the file can be removed.
  await press('EDIT');
  await press('Remove');
  await validate();
  // The second save carries the paper just as the design had it, with `attachments` null again.
  expect(asked('/dynamicform/save')[1].forms[0].groups[0].subfields[0]).toEqual(paper);
});
