import { act, fireEvent, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import type { ScreenProps } from '@/app/routes';
import * as dialog from '@/platform/dialog';
import { saveTogether } from '@/Store/state';
import { store } from '@/Store/store';
import type { BenMemberRecord } from '@/settings/records';
import { fakeServer } from '../../../test/server';
import { show } from '../../../test/show';
import { PersonalHealthRecord } from './PersonalHealthRecord';

const history = '/payer/payer/patientHistory?benId=P27222221';
const asha = { cardNo: 'P27222221' };
const record = { name: 'Asha', gender: 'Female', miravelid: 'P27222221', sourcefamilyid: 'F1' };

const press = (text: string) => act(() => fireEvent.press(screen.getByText(text)));

function recordOf(BeninfoItem: BenMemberRecord, navigation = {}): ReactElement {
  const given = { navigation, route: { params: { BeninfoItem } } };
  return <PersonalHealthRecord {...(given as ScreenProps<'PersonalHealthRecord'>)} />;
}

function start() {
  jest.spyOn(dialog, 'openDialog').mockResolvedValue(0);
  const agency = { entityId: '5027', entityName: 'State Health Agency' };
  store.dispatch(saveTogether({ parentEntityIDs: agency }));
  const server = fakeServer();
  server.answer('/verify/beneficiary', { body: [record] });
  return server;
}

test('after a failure the last answer counts, and a case opens with whose it is', async () => {
  const server = start();
  const navigation = { navigate: jest.fn() };
  server.answer(history, 'no answer');
  server.answer('/walletdetails', { body: { wallets: [{ balanceamount: 0 }] } });
  show(recordOf(asha, navigation));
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
});

const refusal = { error: { code: '404', message: 'No past history found' } };

test.each([
  { body: [] },
  { body: null },
  { body: refusal },
  { status: 500, body: refusal },
  { status: 404, body: 'No past history found' },
])('%j says that there are no cases, and no wallet is no amount', async (answer) => {
  const server = start();
  server.answer(history, answer);
  server.answer('/walletdetails', { status: 500 });
  show(recordOf(asha));
  await screen.findByText('No Record(s) found');
  expect(await screen.findByText('Try again')).toBeVisible();
  expect(screen.getByText('NA')).toBeVisible();
  expect(screen.queryByText(/₹/)).toBeNull();
});

test('a member whose record does not come never shows as the one before', async () => {
  const server = start();
  server.answer('/payer/patientHistory?benId=P27000046', { body: [] });
  server.answer('/walletdetails', { body: { wallets: [{ balanceamount: '45000.75' }] } });
  const { rerender } = show(recordOf(asha));
  await screen.findByText('₹45,000.75');
  server.answer('/verify/beneficiary', { status: 500 });
  rerender(recordOf({ cardNo: 'P27000046', name: 'Baban' }));
  await screen.findByText('Baban');
  await screen.findByText('Try again');
  expect(screen.queryByText('Asha')).toBeNull();
  expect(screen.getByText('NA')).toBeVisible();
});
