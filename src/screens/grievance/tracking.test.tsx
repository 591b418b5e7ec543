/*
 * Drives the grievance screen as a person would: each test sets replies by URL, searches for a
 * number, presses buttons and checks the screen, the dialogs and the request bodies. The fake
 * server and the dialog spy are shared variables that are made anew before each test. A test
 * replaces a reply midway to act out a change on the server, so the new reply has to be set before
 * the press that triggers the call.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { cleanup, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Text } from 'react-native';
import type { Routes } from '@/app/routes';
import * as dialog from '@/platform/dialog';
import { navigation } from '@/services/navigation';
import { queryClient } from '@/services/queries';
import { fakeServer } from '../../../test/server';
import { allLoaded, show } from '../../../test/show';
import { FeedbackComponent } from './FeedbackComponent';

const Stack = createNativeStackNavigator<Routes>();
/** The longest number that a grievance can have. */
const number = 'CHANDIG202203/GRV0000123';
/**
 * "In Process" is a status that offers the Withdraw button. The path has to be filled, because
 * `filesOf` doesn't load the files when it is empty.
 */
const record = {
  grievProcessDetail: { statusGP: 'In Process' },
  jsonObjOss: { gaDtlsOss: { natureofGrievanceDetails: { uploadfilespath: '/files/7' } } },
};
/**
 * The line break stays in the field but is sent as a blank, so tests compare the field with
 * `reason` and the request with `reasonSent`.
 */
const reason = 'The hospital has paid\nthe money back.';
const reasonSent = 'The hospital has paid the money back.';

let server: ReturnType<typeof fakeServer>;
let openDialog: jest.SpyInstance;
beforeEach(() => {
  server = fakeServer();
  // Resolves at once, so code that awaits the dialog goes on without a press.
  openDialog = jest.spyOn(dialog, 'openDialog').mockResolvedValue(0);
  server.answer('/grievanceStatusV2', { body: record });
});
// The screen is unmounted first, while the dialog spy is still in place.
afterEach(() => {
  cleanup();
  jest.restoreAllMocks();
});

/**
 * The parsed bodies of all requests whose URL has this ending, in the order sent. A request
 * without a body counts as an empty string. A body that isn't JSON would throw here.
 */
const sentTo = (end: string): unknown[] =>
  server.sent.filter(({ url }) => url.endsWith(end)).map(({ body }) => JSON.parse(body ?? '""'));
const button = (name: string | RegExp) => screen.getByRole('button', { name });
const press = (name: string | RegExp) => fireEvent.press(button(name));
const field = () => screen.getByLabelText('Enter UGN ID');

/**
 * Renders the screen in a real navigator, with a plain text in place of the PDF viewer that shows
 * the `file` it was given, and then searches.
 */
function search(typed = number): void {
  show(
    <NavigationContainer>
      <Stack.Navigator>
        <Stack.Screen component={FeedbackComponent} name="FeedbackComponent" />
        <Stack.Screen name="PdfViewer">
          {({ route }) => <Text>{`the paper ${route.params.file}`}</Text>}
        </Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  );
  // A phone cuts off what is longer than `maxLength`.
  fireEvent.changeText(field(), typed.slice(0, field().props.maxLength));
  press('Search');
}

test('a failed search shows an alert, and can be repeated', async () => {
  server.answer('/grievanceStatusV2', { status: 500 });
  // A number that was copied from another app may have blanks around it.
  search(` ${number} `);
  await waitFor(() => expect(openDialog).toHaveBeenCalled());
  expect(screen.queryByRole('button', { name: 'Withdraw' })).toBeNull();
  expect(field().props.editable).toBe(true);
  // The call succeeds here but brings no record, which leads to a hint on the screen, and the
  // number can still be corrected.
  server.answer('/grievanceStatusV2', { body: '""' });
  press('Search');
  expect(await screen.findByText('Enter correct Ugn Id')).toBeTruthy();
  expect(field().props.editable).toBe(true);
  server.answer('/grievanceStatusV2', { body: record });
  press('Search');
  expect(await screen.findByRole('button', { name: 'Withdraw' })).toBeTruthy();
  expect(field().props.editable).toBe(false);
  // Three presses give exactly three requests, so a failed search isn't repeated by itself. The
  // number arrives whole although a blank came before it: the field has to take at least 25
  // characters, or the last digit of these 24 would be cut off before the blanks are removed.
  expect(sentTo('/grievanceStatusV2')).toEqual(Array(3).fill({ grievanceId: number }));
});

// Six digits on both sides of the slash make this an old number, so the other endpoint is asked.
// The nested "Withdrawn" puts it at the resolved step, but the words still come from "Query".
test('an old grievance that was withdrawn can be opened', async () => {
  server.answer('/grievanceStatusV1', {
    body: { grvStatus: 'Query', jsonObjOss: { grievProcessDetail: { statusGP: 'Withdrawn' } } },
  });
  search('140322/000005');
  expect(await screen.findByText('In Process')).toBeTruthy();
  expect(screen.queryByRole('button', { name: 'Withdraw' })).toBeNull();
});

test('the status PDF is loaded again if the first try failed', async () => {
  server.answer('/download/grievanceStatuspdf', { status: 500 });
  search();
  await screen.findByRole('button', { name: 'PDF' });
  await allLoaded();
  // The PDF is loaded in the background after the search, and a failure there must not interrupt
  // the person with an alert.
  expect(openDialog).not.toHaveBeenCalled();
  server.answer('/download/grievanceStatuspdf', { body: { attachmentcontent: 'UERG' } });
  press('PDF');
  expect(await screen.findByText('the paper UERG')).toBeTruthy();
});

test('a recording is fetched by its path, and plays', async () => {
  // Replaced so that the navigation to the player is recorded but not carried out.
  const dispatch = jest.spyOn(navigation, 'dispatch').mockReturnValue();
  const recording = { attachmentname: 'call.mp3', attachmentcontent: '/files/7/call.mp3' };
  server.answer('/downloadFilesV2', { status: 500 });
  server.answer('/attachment/download', {
    body: { attachmentcontent: 'data:audio/mpeg;base64,TVAz' },
  });
  search();
  // The message can appear more than once, so the first one is pressed.
  const [again] = await screen.findAllByText(/could not be loaded. Try again/);
  // The null before the recording checks that an empty entry in the list is skipped.
  server.answer('/downloadFilesV2', {
    body: { supportedDoc: '', supAudioRVideo: [null, recording] },
  });
  fireEvent.press(again as NonNullable<typeof again>);
  fireEvent.press(await screen.findByText('call.mp3'));
  await waitFor(() => expect(dispatch).toHaveBeenCalled());
  expect(dispatch.mock.calls[0]?.[0]).toMatchObject({
    payload: { params: { isAudioVideo: true, fileType: 'audio/mpeg' } },
  });
  // The path is sent as bare text and not as JSON, which is why `sentTo` can't read this request.
  expect(server.sent.at(-1)?.body).toBe(recording.attachmentcontent);
  expect(sentTo('/downloadFilesV2')).toEqual(
    Array(2).fill({ grievanceId: number, path: '/files/7' }),
  );
});

test('a failed withdrawal keeps its reason; a double press sends it once, and the new status shows', async () => {
  server.answer(`/getMnumberById?grievanceId=${number}`, { body: { mobileNumber: '9000000021' } });
  server.answer('/zelvo/withdraw', { status: 500 });
  search();
  await screen.findByRole('button', { name: 'Withdraw' });
  press('Withdraw');
  fireEvent.changeText(screen.getByLabelText('Withdraw Remarks'), reason);
  // The screen and the open sheet both have a button with this name; the last one belongs to the
  // sheet.
  const send = () => screen.getAllByRole('button', { name: 'Withdraw' }).at(-1);
  // The button is looked up once, so both presses go to the same element even if the first has
  // changed the screen.
  const sendTwice = () => {
    const pressed = send();
    for (let presses = 0; presses < 2; presses += 1) {
      fireEvent.press(pressed as NonNullable<typeof pressed>);
    }
  };
  sendTwice();
  await waitFor(() => expect(openDialog).toHaveBeenCalledTimes(1));
  // The alert can open before the mutation has settled. Without this wait, the next press could
  // still fall into the first call.
  await waitFor(() => expect(queryClient.isMutating()).toBe(0));
  expect(screen.getByLabelText('Withdraw Remarks').props.value).toBe(reason);

  server.answer('/zelvo/withdraw', { body: { responseMsg: 'Done' } });
  // Set before the second try, because the record is loaded again after a withdrawal succeeds.
  server.answer('/grievanceStatusV2', { body: { grievProcessDetail: { statusGP: 'Withdrawn' } } });
  sendTwice();
  expect(await screen.findByText('Resolved')).toBeTruthy();
  expect(screen.queryByRole('button', { name: 'Withdraw' })).toBeNull();
  expect(openDialog).toHaveBeenLastCalledWith('Withdrawn Successfully', '', ['Okay']);
  // Four presses have led to two requests, one for each try.
  expect(sentTo('/zelvo/withdraw')).toEqual(
    Array(2).fill({
      grievanceId: number,
      withdrawreason: reasonSent,
      applicantContactNo: '9000000021',
    }),
  );
});

const closed = { error: { code: '400', message: 'This grievance is closed already' } };
// Both failures make the record out of date, but at different times: after a refusal `doubt` loads
// it again at once, without an answer it is only marked, and going back loads it.
test.each([
  ['a refusal', { status: 400, body: closed }, closed.error.message],
  ['going back after no answer', 'no answer' as const, expect.stringMatching('not responding')],
])('%s shows that a grievance has been withdrawn already', async (_, answer, told) => {
  server.answer(`/getMnumberById?grievanceId=${number}`, { body: '' });
  search();
  await screen.findByRole('button', { name: 'Withdraw' });
  press('Withdraw');
  fireEvent.changeText(screen.getByLabelText('Withdraw Remarks'), reason);
  // These replies are set only after the search, which needed the earlier status to offer the
  // Withdraw button.
  server.answer('/zelvo/withdraw', answer);
  server.answer('/grievanceStatusV2', { body: { grievProcessDetail: { statusGP: 'Withdrawn' } } });
  fireEvent.press(screen.getAllByRole('button', { name: 'Withdraw' }).at(-1) as never);
  await waitFor(() => expect(openDialog).toHaveBeenCalled());
  await waitFor(() => expect(queryClient.isMutating()).toBe(0));
  if (answer === 'no answer') {
    press('BACK');
  }
  expect(await screen.findByText('Resolved')).toBeTruthy();
  expect(screen.queryByLabelText('Withdraw Remarks')).toBeNull();
  expect(openDialog.mock.calls).toEqual([['ERROR', told, expect.anything()]]);
  // The reply had no mobile number this time, so the request has no `applicantContactNo`.
  expect(sentTo('/zelvo/withdraw')).toEqual([{ grievanceId: number, withdrawreason: reasonSent }]);
});

test('the request of an officer shows once by itself, and can be answered more than once', async () => {
  const asked = { reason: 'The bill is unreadable', reqDocType: 'Hospital bill' };
  server.answer('/grievanceStatusV2', {
    body: { ...asked, grievProcessDetail: { statusGP: 'Information Requested' } },
  });
  server.answer('/provideInfoV2', { status: 500 });
  search();
  expect(await screen.findByText(asked.reqDocType)).toBeTruthy();
  press('CANCEL');
  expect(screen.queryByText(asked.reqDocType)).toBeNull();
  press('UPLOAD INFORMATION');
  // The sheet names the document again, so that the person can look for the right one.
  expect(screen.getByText(asked.reason)).toBeTruthy();
  expect(screen.getByText(asked.reqDocType)).toBeTruthy();
  fireEvent.changeText(screen.getByLabelText('Remarks'), reason);
  press('Submit');
  await waitFor(() => expect(openDialog).toHaveBeenCalledTimes(1));
  await waitFor(() => expect(queryClient.isMutating()).toBe(0));
  // The server's own message is shown if there is one, otherwise "Submitted". The second round
  // also proves that the sheet still sends after a success.
  for (const [body, told] of [
    [{ responseMsg: 'We have it' }, 'We have it'],
    ['', 'Submitted'],
  ]) {
    server.answer('/provideInfoV2', { body });
    press('Submit');
    await waitFor(() => expect(openDialog).toHaveBeenLastCalledWith(told, '', expect.anything()));
    await waitFor(() => expect(queryClient.isMutating()).toBe(0));
  }
  // Without a chosen file the list still has one entry, with both fields null.
  expect(sentTo('/provideInfoV2').at(-1)).toEqual({
    grievanceId: number,
    remarks: reasonSent,
    supportedDoc: [{ attachmentname: null, attachmentcontent: null }],
  });
  // The first try failed, but may have arrived. So the grievance is loaded again, though only when the sheet closes.
  expect(sentTo('/grievanceStatusV2')).toHaveLength(1);
  // Three submissions lead to a single new load of the record.
  press('BACK');
  await waitFor(() => expect(sentTo('/grievanceStatusV2')).toHaveLength(2));
  await allLoaded();
  press('UPLOAD INFORMATION');
  // The remarks outlast the closing of the sheet and the new load, with their line break.
  expect(screen.getByLabelText('Remarks').props.value).toBe(reason);
});
