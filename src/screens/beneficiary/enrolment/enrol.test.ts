/*
 * Checks that enrol picks the service by the master scheme and enciphers the number from the
 * e-KYC, by reading the request that reaches a fake server.
 */
import { defaults, saveTogether } from '@/Store/state';
import { store } from '@/Store/store';
import { aesUtil } from '@/services/ciphers';
import { fakeServer } from '../../../../test/server';
import { enrol } from './enrol';

// There is no newcomer in these cases, so the master scheme alone decides the path.
test.each([
  ['REVOZ', '/save/mob/enrolmentDetails'],
  ['CAPF', '/save/cnv/enrolmentDetails/mob2'],
])('under %s the proven number is sent, not that of the record', async (master, path) => {
  const server = fakeServer();
  const validateResponse = { transactionid: 'login-1' };
  // This has to come before enrol, which reads the session from the store when it is called.
  store.dispatch(saveTogether({ ...defaults, validateResponse, selectedMasterSchemeCode: master }));
  await enrol({
    kind: 'N',
    member: { aadharStatus: 'U', aadharId: await aesUtil.encrypt('login-1', '122222222221') },
    identity: {
      mode: 'AADHAAR_OTP',
      aadhaar: '133333333331',
      consent: true,
      transactionid: 'init-1',
      reply: {},
    },
    details: {
      mobile: { has: 'No', number: '', isProven: false },
      relation: undefined,
      yearOfBirth: '1988',
      pincode: '415525',
      photo: '',
      area: {},
    },
    score: 0,
    schemecode: undefined,
    seconds: 0,
  });
  const [sent] = server.sent;
  expect(sent?.url.endsWith(path)).toBe(true);
  const { aadharVault } = JSON.parse(sent?.body ?? '');
  // Both numbers are enciphered under 'login-1', so the record's number would decipher as well,
  // but to 122222222221.
  expect(await aesUtil.decrypt('login-1', aadharVault.aadharNumber)).toBe('133333333331');
});
