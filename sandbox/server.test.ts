/*
 * Sends requests through Phone objects and checks the answers, both accepted and refused, for
 * logins, request headers, biometric captures, replaced answers and the altered wording. Each test
 * function uses device names of its own, and a world is found by its device, so one function's
 * sessions, captures and replacements do not disturb another's. Inside a test the order of calls
 * counts, because later steps use the transaction, capture or replacement that earlier ones left
 * behind.
 */
import { decipher } from './ciphers';
import { drux } from './drux';
import { kwyx } from './kwyx';
import { Phone } from './phone';
import { riru } from './riru';
import type { Received } from './visits';

const auth = '/authService/kwyx/auth';
const photo = '/drux/drux/profile/photo';

test('a login goes through all its steps, and each wrong one is refused', async () => {
  const phone = new Phone('login');
  await phone.start();
  expect((await phone.check('meena', 'WRONG1')).error?.message).toMatch('captcha');
  expect((await phone.check('nobody')).error?.message).toMatch('not registered');

  const init = await phone.init('meena', 'Mobile_OTP');
  // The transaction id of the start is the key to the captcha. Bytes 1 to 3 of a PNG file spell
  // its name; byte 0 is no ASCII letter, so it is skipped.
  const picture = decipher(init.transactionid ?? '', init.captcha ?? '') ?? '';
  expect(Buffer.from(picture, 'base64').subarray(1, 4).toString()).toBe('PNG');

  const code = await phone.code('sign in');
  // The code may itself be 000000, so the wrong one has to be chosen after reading it.
  const wrong = code === '000000' ? '000001' : '000000';
  expect((await phone.validate(init, wrong)).error?.message).toBe('The OTP is wrong');
  const opened = await phone.validate(init, code);
  expect(opened.transactionid).not.toBe(init.transactionid);
  // The wrong code left the attempt open, but the success used it up: now even the right code
  // fails.
  expect((await phone.validate(init, code)).error?.message).toMatch('has ended');

  expect(await phone.open(opened)).toMatchObject({ userid: 'USER4101', ekycFlag: 'Y' });
  const body = { adminUserId: '', transactionid: phone.transaction, userid: '4101' };
  expect((await phone.ask(drux, photo, body)).photo).toMatch(/^iVBOR/);
  // A token without a session gives 401, whereas a valid session with another user's uid gives
  // 400.
  const stranger = await phone.send(drux, photo, body, { UAuthorization: 'Bearer other' });
  expect([stranger.status, (await stranger.json()).error.code]).toEqual([401, '401']);
  expect((await phone.send(drux, photo, body, { uid: 'USER4104' })).status).toBe(400);
});

// Each row spoils one header of a request. Only the unknown token counts as a failed login, with
// 401; the other rows get 400.
test.each([
  ['Request-Agent', 'browser', 400],
  ['deviceUniqueId', 'in clear', 400],
  ['appPackageName', '', 400],
  ['appname', 'DRUX', 400],
  ['Authorization', 'Bearer made-up', 401],
])('a request whose %s is %j is refused', async (name, value, status) => {
  const phone = new Phone('headers');
  await phone.start();
  const answer = await phone.send(kwyx, `${auth}/generateCaptcha`, {}, { [name]: value });
  expect(answer.status).toBe(status);
  expect((await answer.json()).error.code).toBe(String(status));
});

test('a capture can be used once, and only for the mode that it was made for', async () => {
  const phone = new Phone('capture');
  await phone.start();
  const options = `<PidOptions wadh="${process.env.EXPO_PUBLIC_WADH_IRIS}"/>`;
  const { message } = await (await phone.control('capture', { kind: 'I', options })).json();
  const byFinger = await phone.init('meena', 'Aadhaar_Fingerprint');
  // This refusal must not use up the capture, since the same message has to succeed for the iris
  // below.
  expect((await phone.validate(byFinger, message)).error?.message).toBe(
    'The biometric data does not match',
  );
  expect(await phone.validate(await phone.init('meena', 'Aadhaar_Iris'), message)).toHaveProperty(
    'authtoken',
  );
  // A fresh attempt by another user rules out an ended login as the reason for the refusal.
  const again = await phone.validate(await phone.init('anil', 'Aadhaar_Iris'), message);
  expect(again.error?.message).toBe('The biometric data does not match');
});

test('an answer can be replaced for one device, several times, and tests can read the requests', async () => {
  const [phone, other] = [new Phone('replaced'), new Phone('other')];
  const path = '/configkwyx/kwyx/get/config/properties';
  const ask = async (from: Phone) => (await from.send(kwyx, path, { key: 'isAppActive' })).text();
  expect((await phone.control('next', { path, body: 'N', times: 2 })).status).toBe(204);
  // The other device gets the real Y and takes nothing from the count. The first device uses up
  // both replacements, so its third request gets Y again.
  const answers = [await ask(phone), await ask(other), await ask(phone), await ask(phone)];
  expect(answers).toEqual(['N', 'Y', 'N', 'Y']);

  const requests: Received[] = await (await other.control('requests')).json();
  // Only paths under /revoz are recorded, so the control calls do not add to the count.
  expect(requests).toHaveLength(1);
  expect(requests[0]).toMatchObject({
    path,
    headers: { deviceuniqueid: 'other' },
    body: { key: 'isAppActive' },
  });
});

test('with "otherwise", lists are reversed, ids change their type both ways, and answers can be empty', async () => {
  const phone = new Phone('otherwise');
  await phone.signIn('asha');
  const ask = (path: string, body: object, speech = 'otherwise') =>
    phone.send(riru, path, body, { 'sandbox-speaks': speech });
  const where = { careplanid: '2701', hospitalid: '61007', process: 'PREAUTH', procedureid: [] };
  const investigations = (speech: string) => ask('/payer/hbp/investigations', where, speech);
  const [first] = await (await investigations('')).json();
  expect(first).toMatchObject({ investigationid: '7001', maxmultiplier: null });
  const { maxmultiplier, ...rest } = first;
  const said = await (await investigations('otherwise')).json();
  // The first item has moved to the end, its id 7001 has turned from text into a number, and the
  // field that was null is gone.
  expect(said.at(-1)).toEqual({ ...rest, investigationid: 7001 });

  const read = (speech: string) => {
    const update = { updatestatus: 'R', currentstatus: 'U', messages: [{ messageid: '901' }] };
    return ask('/provider/notification/updatemessages', update, speech);
  };
  // The same body, with its message id as text, is refused in the usual wording and accepted in
  // the other one.
  expect((await read('')).status).toBe(400);
  const answer = await read('otherwise');
  expect([answer.status, await answer.text()]).toEqual([200, '']);
});
