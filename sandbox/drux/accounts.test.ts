/*
 * Plays two whole flows against DRUX through a simulated phone: a sign-up, and the reset of a
 * forgotten password. Both follow the order that the operations demand, and both try the last step
 * too early to show that it is refused. The codes are read back by their purpose, so the strings
 * given to phone.code must stay equal to those in signUp.ts and mobile.ts.
 */
import { Phone } from '../phone';
import { drux } from './';

test('a sign-up is accepted once identity, number and mail are proven', async () => {
  const phone = new Phone('sign-up');
  await phone.start();
  const aadharnumber = '133333333331';
  const started = await phone.ask(drux, '/drux/drux/aadhaar/check', {
    aadharnumber,
    aadharconsent: 'Y',
    authModes: 'sendAadharOtp',
  });
  const { transactionid } = started;
  const verify = async (token: string) =>
    phone.ask(drux, '/drux/drux/aadhaar/verify', { transactionid, token });
  // A real code has six digits, so these five can't match by chance. The wrong guess leaves the
  // code valid for the next line.
  expect((await verify('12345')).message).toBe('The OTP is wrong');
  const ekyc = await verify(await phone.code('sign up: Aadhaar'));
  expect(ekyc).toMatchObject({ name: 'Savita Jadhav', dateofbirth: '17-09-1987' });

  const number = { transactionid, mobileNumber: '9000000003', forgotPasswordflag: '' };
  const sent = await phone.ask(drux, '/drux/drux/mobile/check', number);
  // The check of the number answers with a transaction of its own. The code belongs to that one,
  // not to the sign-up.
  const proof = { transactionid: sent.transactionid, mobileotp: await phone.code('mobile number') };
  expect(await phone.ask(drux, '/drux/drux/mobile/verify', proof)).toEqual({ message: 'success' });

  const emailid = 'savita@example.org';
  const profile = { ...ekyc, transactionid, emailid, loginid: 'savita.j', password: 'Sonya-123' };
  await phone.ask(drux, '/drux/drux/user/sendEmail', { emailId: emailid, userid: '' });
  // Only the mail is still unconfirmed here. The refusal keeps the sign-up, so the same profile
  // succeeds below.
  expect((await phone.ask(drux, '/drux/drux/profile/create', profile)).error).toBeDefined();
  const status = async () => phone.send(drux, '/drux/user/emailStatus', { emailId: emailid });
  expect((await status()).status).toBe(400);
  // The text of this code is a path that begins with /sandbox/confirm, and control gets it without
  // the first part.
  await phone.control((await phone.code('confirm e-mail')).replace('/sandbox/', ''));
  expect((await status()).status).toBe(200);
  expect(await phone.ask(drux, '/drux/drux/profile/create', profile)).toEqual({
    message: 'success',
  });
  expect(await phone.signIn('savita.j', 'Sonya-123')).toMatchObject({ entityapprolelist: [] });
});

test('a forgotten password is set anew only after the code for the registered number', async () => {
  const phone = new Phone('forgot');
  await phone.start();
  const { transactionid } = await phone.init('anil', 'Password');
  const change = { password: 'Nava_pass1', transactionid };
  const update = async () =>
    (await phone.ask(drux, '/drux/drux/mobile/update/pwd', change)).message;
  const check = async (mobileNumber: string) =>
    phone.ask(drux, '/drux/drux/mobile/check', {
      transactionid,
      mobileNumber,
      forgotPasswordflag: 'true',
    });
  expect((await check('9000000011')).error?.message).toMatch('not the registered');
  await check('9000000012');
  // Sending the code gives no right yet. The user may set a password only after the code is
  // verified.
  expect(await update()).not.toBe('success');
  const mobileotp = await phone.code('mobile number');
  await phone.ask(drux, '/drux/drux/mobile/verify', { transactionid, mobileotp });
  expect(await update()).toBe('success');
  expect(await phone.signIn('anil', 'Nava_pass1')).toMatchObject({ ekycFlag: 'N' });
});
