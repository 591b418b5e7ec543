/*
 * Runs `check`, `open` and `logIn` against a fake server and examines what they send and what they
 * leave in the store. Before each test the store returns to its defaults and the server gets its
 * usual answers, which a test may replace. Enciphered fields are deciphered with the id that must
 * have been their key, so a wrong key fails the test.
 */
import * as position from '@/platform/position';
import { defaults, saveTogether } from '@/Store/state';
import { store } from '@/Store/store';
import { aesUtil } from '@/services/ciphers';
import { fakeServer } from '../../../../test/server';
import { check, logIn, open } from './calls';
import { emptyForm, type Form } from './rules';

let server: ReturnType<typeof fakeServer>;
beforeEach(() => {
  // `logIn` waits for a position before it sends anything, so the position is faked as well.
  jest.spyOn(position, 'allowPosition').mockResolvedValue(true);
  jest.spyOn(position, 'currentPosition').mockResolvedValue({ latitude: 28.6, longitude: 77.2 });
  store.dispatch(saveTogether(defaults));
  server = fakeServer();
  server.answer('/V3/check', { body: { authmodes: null } });
  // The session's id differs from `login-1`, the id of the opened login, so mixing up the two
  // would show.
  server.answer('/V3/validate', { body: { transactionid: 'session-1', authtoken: 'token' } });
  server.answer('/decrypt', {
    body: { userid: 'BEN7', entityapprolelist: [{ appRoleList: { KWYX: ['WEXLA'] } }] },
  });
});
afterEach(() => jest.restoreAllMocks());

/**
 * Finds the first request whose address ends this way, and gives an empty object if there was
 * none. A later request to the same address has to be read from the end of `server.sent`.
 */
const bodyOf = (end: string) =>
  JSON.parse(server.sent.find(({ url }) => url.endsWith(end))?.body ?? '{}');

/**
 * Password and code are both filled in, with different values, so the test sees which one a mode
 * sends. `userid` differs from `id` for the same reason.
 */
const typed: Form = {
  ...emptyForm('user'),
  captcha: { captcha: '', transactionid: 'captcha-1' },
  captchaText: 'ABC123',
  id: '9000000001',
  userid: 42,
  init: { transactionid: 'login-1', authtransaction: 'auth-1' },
  password: 'secret',
  code: '123456',
  loginCaptchaText: 'XYZ789',
};
const capture = (kind: 'iris' | 'face') =>
  ({
    kind,
    label: '',
    step: 'captured',
    result: { status: 'SUCCESS', message: '<PidData/>' },
  }) as const;

test('the first captcha is enciphered with its own id', async () => {
  await check(typed);
  const { captcha, ...rest } = bodyOf('/V3/check');
  expect(rest).toEqual({ role: 'user', loginid: '9000000001', captchaId: 'captcha-1' });
  expect(await aesUtil.decrypt('captcha-1', captcha)).toBe('ABC123');
});

test('a new login brings its own captcha, and empties the old code and the old captcha text', async () => {
  const captcha = await aesUtil.encrypt('login-2', 'picture');
  server.answer('/V3/init', { body: { transactionid: 'login-2', captcha } });
  // A beneficiary is named by the typed id, an operator by the `userid` from the check, here 42.
  const opened = await open({ ...typed, userType: 'ben', mode: 'Mobile_OTP' });
  expect(bodyOf('/V3/init')).toEqual({
    role: 'ben',
    userid: '9000000001',
    authmode: 'Mobile_OTP',
    usertype: 'string',
  });
  expect(opened).toMatchObject({ loginPicture: 'picture', code: '', loginCaptchaText: '' });
  await open({ ...typed, mode: 'Password' });
  expect(JSON.parse(server.sent.at(-1)?.body ?? '')).toMatchObject({ userid: 42 });
  // Only an operator's login is saved in the store, so this rests on the second call of `open`.
  expect(store.getState().initResponse).toMatchObject({ transactionid: 'login-2' });
});

// The columns are the kind of user, the mode, the capture if there is one, and the proof that must
// arrive.
test.each<[Form['userType'], string, Parameters<typeof logIn>[1], string]>([
  ['user', 'Password', undefined, 'secret'],
  ['user', 'Aadhaar_OTP', undefined, '123456'],
  ['ben', 'Mobile_OTP', undefined, '123456'],
  ['ben', 'Password', undefined, 'secret'],
  ['ben', 'Aadhaar_Iris', capture('iris'), '<PidData/>'],
  ['user', 'Aadhaar_Faceauth', capture('face'), 'PFBpZERhdGEvPg=='],
])('a "%s" proves themselves by "%s"', async (userType, mode, taken, expected) => {
  await logIn({ ...typed, userType, mode }, taken);
  const { token, captcha, ...rest } = bodyOf('/V3/validate');
  // Captures are sent without enciphering and are compared directly. Codes and passwords must
  // first be deciphered.
  expect(taken ? token : await aesUtil.decrypt('login-1', token)).toBe(expected);
  expect(await aesUtil.decrypt('login-1', captcha)).toBe('XYZ789');
  expect(rest).toEqual({
    role: userType,
    transactionid: 'login-1',
    language: 'English',
    ...(userType === 'user' && { authtransaction: 'auth-1' }),
  });
  // An operator's number stays empty, and `&&` then skips the deciphering.
  const { primaryBenMobile } = store.getState();
  expect(primaryBenMobile && (await aesUtil.decrypt('login-1', primaryBenMobile))).toBe(
    userType === 'ben' ? '9000000001' : '',
  );
});
