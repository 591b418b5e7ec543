/*
 * Runs `PastHistoryView` against a fake server and repairs its failures one after the other, to
 * show that each can be retried on its own.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import type { ScreenProps } from '@/app/routes';
import * as dialog from '@/platform/dialog';
import { fakeServer } from '../../../../../test/server';
import { show } from '../../../../../test/show';
import { PastHistoryView } from './PastHistoryView';

const press = (text: string) => act(() => fireEvent.press(screen.getByText(text)));

// At first the claim has no answer set and the log fails with 500. The steps have to stay hidden
// until the claim is there, but must not wait for the log.
test('an unreadable claim and a log that fails can both be loaded again', async () => {
  const server = fakeServer();
  const alert = jest.spyOn(dialog, 'openDialog').mockResolvedValue(0);
  server.answer('/beneficiary/info', { body: { name: 'Asha' } });
  // The null group checks that a gap in the form's list doesn't keep 'Vitals' from showing.
  server.answer('/V3/ui/dynamicform/info', {
    body: { forms: [{ formid: 1, groups: [null, { groupdesc: 'Vitals' }] }] },
  });
  server.answer('/activity/log?registrationid=1001', { status: 500 });
  const selectedPastHistoryDetail = { caseid: 'MH/H27/1001' };
  const given = { navigation: {}, route: { params: { selectedPastHistoryDetail } } };
  show(<PastHistoryView {...(given as ScreenProps<'PastHistoryView'>)} />);
  await screen.findByText('Try again');
  expect(alert).toHaveBeenCalledTimes(1);
  expect(screen.queryByText('Activity Log')).toBeNull();

  // Only the claim is repaired here. The log still fails, so its step appears with a 'Try again'
  // of its own, which the next press uses.
  server.answer('/claim/view?caseid=MH/H27/1001', { body: { diagnosis: [], treatments: [] } });
  await press('Try again');
  await screen.findByText('Activity Log');
  server.answer('/activity/log?registrationid=1001', {
    body: [{ sno: 1, process: 'Registration' }],
  });
  await press('Try again');
  await screen.findByText('1. Registration');

  // The first press leads from the log to the request, the second to the forms. The claim has no
  // amount, so the forms are the last step and BACK shows there.
  await press('NEXT');
  await press('NEXT');
  await screen.findByText('Vitals');
  expect(screen.getByText('BACK')).toBeVisible();
});
