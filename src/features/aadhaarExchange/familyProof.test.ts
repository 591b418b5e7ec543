/*
 * Runs keepProof and recallProof against the app's own store and cipher, in one test whose steps
 * build on each other. Two families are proven in one login, the first is recalled, an unknown
 * family is asked for, and a second login ends the sequence.
 */
import { actions, resetAllData } from '@/Store/state';
import { store } from '@/Store/store';
import { aesUtil } from '@/services/ciphers';
import { keepProof, recallProof } from './familyProof';
import type { Identity } from './machine';

const identity = (aadhaar: string, transactionid: string): Identity => ({
  mode: 'AADHAAR_OTP',
  aadhaar,
  consent: true,
  transactionid,
  reply: { txn: `answer to ${transactionid}` },
});

test('each family needs a proof of its own, and the proofs of an ended session do not count', async () => {
  store.dispatch(actions.saveValidateResponse({ transactionid: 'login-1' }));
  await keepProof(1, identity('122222222221', 'a-1'));
  await keepProof('2', identity('133333333331', 'a-2'));
  expect(store.getState()).toMatchObject({
    primaryBenAuthenticatedIDs: ['1', '2'],
    primaryBenTxn: 'a-2',
  });

  // Family 2 was kept last, so its proof is in the state. Recalling family 1 has to put a-1 back,
  // although its id was kept as a number and is asked for as text.
  expect(recallProof('1')).toBe(true);
  const { primaryBenAadhaar, primaryBenTxn, primaryMemberAadharAuth } = store.getState();
  expect([primaryBenTxn, primaryMemberAadharAuth]).toEqual(['a-1', { txn: 'answer to a-1' }]);
  expect(await aesUtil.decrypt('login-1', primaryBenAadhaar)).toBe('122222222221');

  expect(recallProof('3')).toBe(false);
  expect(store.getState().primaryBenTxn).toBe('a-1');
  store.dispatch(resetAllData());
  store.dispatch(actions.saveValidateResponse({ transactionid: 'login-2' }));
  expect(recallProof('1')).toBe(false);
});
