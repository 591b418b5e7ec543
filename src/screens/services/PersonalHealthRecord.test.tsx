/*
 * Shows the health record screen against a fake server and checks what it does when a request
 * fails, finds nothing or is repeated. `start` sets the answers that the tests share, and a test
 * adds or replaces answers before it shows the screen or tries again. The record matters most,
 * because the screen asks for the history only once it has one.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import type { ScreenProps } from '@/app/routes';
import * as dialog from '@/platform/dialog';
import type { BenMemberRecord } from '@/settings/records';
import { fakeServer } from '../../../test/server';
import { show } from '../../../test/show';
import { PersonalHealthRecord } from './PersonalHealthRecord';

const history = '/payer/payer/patientHistory?benId=P27222221';
const asha = { cardNo: 'P27222221', stateCode: '27' };
const record = { name: 'Asha', gender: 'Female', miravelid: 'P27222221', sourcefamilyid: 'F1' };

const press = (text: string) => act(() => fireEvent.press(screen.getByText(text)));

function recordOf(BeninfoItem: BenMemberRecord, navigation = {}): ReactElement {
  const given = { navigation, route: { params: { BeninfoItem } } };
  return <PersonalHealthRecord {...(given as ScreenProps<'PersonalHealthRecord'>)} />;
}

/**
 * The dialog is replaced so that a message about a failure is answered at once and can't hold up a
 * test.
 */
function start() {
  jest.spyOn(dialog, 'openDialog').mockResolvedValue(0);
  const server = fakeServer();
  server.answer('/fetchEntity/27', { body: { StateEntityList: [{ entityId: '5027' }] } });
  server.answer('/verify/beneficiary', { body: [record] });
  return server;
}

const refusal = { error: { code: '404', message: 'No past history found' } };

// The 503 carries the same refusal that means "no cases" with status 200 or 500 in the next table.
// Here it must count as a failure, so the body alone doesn't decide.
test.each(['no answer' as const, { status: 503, body: refusal }])(
  'another try after %j shows the cases, and a case opens together with its member',
  async (answer) => {
    const server = start();
    const navigation = { navigate: jest.fn() };
    server.answer(history, answer);
    server.answer('/walletdetails', { body: { wallets: [{ balanceamount: 0 }] } });
    show(recordOf(asha, navigation));
    // A balance of 0 is still an amount, so it must not show as "NA".
    await screen.findByText('₹0.00');
    const paid = { caseid: 'MH/H27/1001', submissionamount: '25000' };
    server.answer(history, { body: [paid, { caseid: 'MH/H27/1002' }] });
    await press('Try again');
    await screen.findByText('₹25,000.00');
    await act(() => fireEvent.press(screen.getByLabelText(/^Open, 1/)));
    expect(navigation.navigate).toHaveBeenCalledWith('PastHistoryDetails', {
      selectedPastHistoryDetail: paid,
      BeninfoItem: asha,
    });
  },
);

test.each([
  { body: [] },
  { body: null },
  { body: refusal },
  { status: 500, body: refusal },
  { status: 404, body: 'No past history found' },
])('%j means no cases, and a wallet that fails to load shows no amount', async (answer) => {
  const server = start();
  server.answer(history, answer);
  server.answer('/walletdetails', { status: 500 });
  show(recordOf(asha));
  await screen.findByText('No Record(s) found');
  // The history counts as answered here, so the button belongs to the wallet that failed.
  expect(await screen.findByText('Try again')).toBeVisible();
  expect(screen.getByText('NA')).toBeVisible();
  expect(screen.queryByText(/₹/)).toBeNull();
});

test('a member whose record fails to load never shows as the one before, and another try loads all', async () => {
  const server = start();
  server.answer(history, { body: [] });
  server.answer('/walletdetails', { body: { wallets: [{ balanceamount: '45000.75' }] } });
  const { rerender } = show(recordOf(asha));
  await screen.findByText('₹45,000.75');
  server.answer('/verify/beneficiary', { status: 500 });
  rerender(recordOf({ cardNo: 'P27000046', name: 'Baban', stateCode: '27' }));
  await screen.findByText('Baban');
  await screen.findByText('Try again');
  expect(screen.queryByText('Asha')).toBeNull();
  expect(screen.getByText('NA')).toBeVisible();
  // The history waits for the record, so no address that was requested may hold the new card
  // number yet.
  expect(server.sent.filter(({ url }) => url.includes('P27000046'))).toEqual([]);
  server.answer('/verify/beneficiary', { body: [{ ...record, name: 'Baban Salunkhe' }] });
  server.answer('?benId=P27000046', { body: [{ caseid: 'MH/H27/1003' }] });
  // One press has to bring back everything: the record, the amount and the case.
  await press('Try again');
  await screen.findByText('₹45,000.75');
  await screen.findByText(/1003/);
});

// The first member has no card number, although the server would return a record. For the second,
// the server's list holds only null. Both must end as an empty result and not as a failure, so
// there is nothing to try again.
test.each<[what: string, member: BenMemberRecord, found: unknown]>([
  ['a card number', { stateCode: '27' }, record],
  ['a record', asha, null],
])('a member without %s has no cases', async (_, member, found) => {
  start().answer('/verify/beneficiary', { body: [found] });
  show(recordOf(member));
  await screen.findByText('No Record(s) found');
  expect(screen.queryByText('Try again')).toBeNull();
});
