import { Phone } from '../phone';
import { riru } from '.';

test("an attendant's number is proven by the code that went there", async () => {
  const phone = new Phone('attendant');
  await phone.signIn('dr.bhaskar');
  const check = (mobileNumber: string) =>
    phone.ask(riru, '/kwyx/drux/drux/mobile/checkvexo', {
      transactionid: phone.transaction,
      mobileNumber,
      forgotPasswordflag: '',
    });
  expect((await check('9000000014')).error?.message).toMatch("Operator's mobile number");
  const { transactionid } = await check('9000000021');
  const verify = (mobileotp: string) =>
    phone.ask(riru, '/kwyx/drux/drux/mobile/verifyNewMobileNumbervexo', {
      mobileotp,
      transactionid,
    });
  expect((await verify('1')).error?.message).toBe('The OTP is wrong');
  expect(await verify(await phone.code("patient's mobile number"))).toEqual({ message: 'success' });
});

test('a case is cancelled once, and by the way that fits how far it is', async () => {
  const phone = new Phone('cancel');
  await phone.signIn('dr.bhaskar');
  const end = (casenumber: string) =>
    phone.ask(riru, '/provider/provider/claim/process_request', {
      casenumber,
      remarks: 'left',
      process: 'PREAUTH',
      reasoncodes: 'P1',
    });
  expect((await end('1000007701')).error?.message).toMatch("can't be cancelled");
  expect(await end('1000007702')).toEqual({ message: 'success' });
  expect((await end('1000007702')).error?.message).toMatch("can't be cancelled");
});
