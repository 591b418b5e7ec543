/*
 * Tests the Aadhaar numbers of the register, and the start and finish of an authentication through
 * the routes of `kwyx`. Most tests sign in through `authentication`, which ties the two requests
 * to one phone and its transaction id. The last test stops before the sign-in is complete, and so
 * enciphers with another id.
 */
import { validateAadhar } from '@/settings/aadhaar';
import { decipher, encipher } from '../ciphers';
import { password, people } from '../people';
import { Phone } from '../phone';
import { worldOf } from '../worlds';
import { kwyx } from './';

const path = '/authService/v2/auth/aadhaar';
/**
 * Six parts joined by `~`: state, scheme, family, member, Aadhaar number and purpose. The purpose
 * N goes with EKYC; the table of refusals below shows that AUTHENTICATION doesn't take it.
 */
const subject = '27~S1~F1~M1~122222222221~N';

test('every Aadhaar number of the register is valid, but begins with 1 as no real one does', () => {
  const numbers = people(worldOf('register')).map(({ aadhaar }) => aadhaar);
  // Cards are looked up by number alone (`cardsOf`), so two people with one number would share
  // their cards.
  expect(new Set(numbers).size).toBe(numbers.length);
  // Comparing the offending numbers with an empty list makes a failure name them.
  expect(numbers.filter((number) => !(/^1\d{11}$/.test(number) && validateAadhar(number)))).toEqual(
    [],
  );
});

async function authentication(id: string) {
  const phone = new Phone(id);
  await phone.signIn('meena');
  const begin = (text: string, authType: string, authMode = 'AADHAAR_OTP') =>
    phone.ask(kwyx, `${path}/init`, {
      aadhaarNumber: encipher(phone.transaction, text),
      authType,
      authMode,
    });
  // The start's id goes out twice because the route refuses a `transactionid` that differs from
  // `txn`. `token` carries the code from the Aadhaar holder's phone, and `captcha` the one from
  // the operator's.
  const end = (transactionid: string, token: string, code: string, text = subject) =>
    phone.ask(kwyx, `${path}/validate`, {
      transactionid,
      txn: transactionid,
      aadhaarNumber: encipher(phone.transaction, text),
      token,
      authType: 'EKYC',
      authMode: 'AADHAAR_OTP',
      captcha: encipher(phone.transaction, code),
    });
  return { phone, begin, end };
}

test('an e-KYC needs the codes from both phones, and can be finished only once', async () => {
  const { phone, begin, end } = await authentication('ekyc');
  const { transactionid = '' } = await begin(subject, 'EKYC');
  const own = await phone.code('mobile OTP');
  const reply = await end(transactionid, await phone.code('Aadhaar OTP'), own);
  // The status can be read only with the `txn` of the same reply, and it names the id of the
  // start.
  expect(decipher(reply.txn ?? '', reply.status ?? '')).toBe(
    `true~UKC:${transactionid}~${reply.ts}`,
  );
  expect((await end(transactionid, '', own)).error?.message).toMatch('has ended');
});

test("swapped codes are refused, and a second start sends the operator's code again unchanged", async () => {
  const { phone, begin, end } = await authentication('codes');
  const first = await begin(subject, 'EKYC');
  const own = await phone.code('mobile OTP');
  const { transactionid = '' } = await begin(subject, 'EKYC');
  expect(transactionid).not.toBe(first.transactionid);
  expect(await phone.code('mobile OTP')).toBe(own);
  // Both codes are wrong here, each being in the other's field, but the refusal names the mobile
  // OTP.
  const swapped = await end(transactionid, own, await phone.code('Aadhaar OTP'));
  expect(swapped.error?.message).toBe('The mobile OTP is wrong');
});

// Each row breaks one rule. In the second, the trailing `~` adds an empty seventh part.
test.each([
  ['27~S1~F1~M1~122222222221~N', 'AUTHENTICATION', 'a purpose that allows'],
  ['27~S1~F1~M1~122222222221~K~', 'AUTHENTICATION', 'six parts'],
  ['27~S1~F1~M1~199999999999~K', 'AUTHENTICATION', 'not known'],
])('"%s" for %s is refused', async (text, authType, reason) => {
  const { begin } = await authentication('subjects');
  expect((await begin(text, authType)).error?.message).toMatch(reason);
});

test("a new operator's own e-KYC is enciphered with the id of the login's start", async () => {
  const phone = new Phone('first day');
  await phone.start();
  const login = await phone.init('anil', 'Password');
  const { userid = '' } = await phone.open(await phone.validate(login, password));
  // The login isn't finished, so the id from its start serves as the pass phrase, and the subject
  // is the bare user id instead of six parts.
  const passPhrase = login.transactionid ?? '';
  const request = () => ({
    aadhaarNumber: encipher(passPhrase, userid),
    authType: 'EKYC',
    authMode: 'AADHAAR_OTP',
  });
  const { transactionid = '', mobileNo } = await phone.ask(kwyx, `${path}/init`, request());
  expect(mobileNo).toBe('XXXXXX0012');
  const reply = await phone.ask(kwyx, `${path}/validate`, {
    ...request(),
    transactionid,
    txn: transactionid,
    token: await phone.code('Aadhaar OTP'),
    captcha: encipher(passPhrase, await phone.code('mobile OTP')),
  });
  expect(reply.uiddata).toMatchObject({ poi: { name: 'Anil Kale' } });
});
