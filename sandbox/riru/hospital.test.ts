/*
 * These tests drive the hospital side of the sandbox through a Phone, whose name picks a world of
 * its own, so what one test changes does not reach another. Each test signs in first and then
 * wraps its request in a small function, because the same request is repeated while the state
 * behind it changes. The expectations therefore depend on their order: a refusal, then the step
 * that lifts it or uses it up, then the new answer.
 */
import { Phone } from '../phone';
import { riru } from './';

test("an attendant's mobile number is proven by the code that was sent to it", async () => {
  const phone = new Phone('attendant');
  await phone.signIn('dr.bhaskar');
  const check = (mobileNumber: string) =>
    phone.ask(riru, '/kwyx/drux/drux/mobile/checkvexo', {
      transactionid: phone.transaction,
      mobileNumber,
      forgotPasswordflag: '',
    });
  // This is the number of the operator who is signed in, so it is refused before a code is sent.
  expect((await check('9000000014')).error?.message).toMatch("Operator's mobile number");
  // The answer brings a new transactionid, different from the login's. The code is tied to it, so
  // verify has to send this one.
  const { transactionid } = await check('9000000021');
  const verify = (mobileotp: string) =>
    phone.ask(riru, '/kwyx/drux/drux/mobile/verifyNewMobileNumbervexo', {
      mobileotp,
      transactionid,
    });
  // A wrong code is refused before the codes are forgotten, so the right one still works in the
  // next step.
  expect((await verify('1')).error?.message).toBe('The OTP is wrong');
  expect(await verify(await phone.code("patient's mobile number"))).toEqual({ message: 'success' });
});

test('a case can be cancelled only once, and only by the operation for its status', async () => {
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
  // The same number is refused now only because the call before it succeeded.
  expect((await end('1000007702')).error?.message).toMatch("can't be cancelled");
});

test('a patient needs an authentication or a signed consent, and cannot be admitted twice', async () => {
  const phone = new Phone('admission');
  await phone.signIn('asha');
  const ask = (path: string, body: object) => phone.ask(riru, path, body);
  const [patient] = (await ask('/provider/provider/V2/verify/beneficiary', {
    id: '9000000001',
  })) as unknown as { miravelid: string; hhid: string; careplan: { careplanid: string }[] }[];
  const { miravelid = '', hhid = '', careplan = [] } = patient ?? {};
  const count = async () => {
    const { patientcount } = await ask('/provider/provider/V2/beneficiary/count', {
      hospitalid: '61007',
    });
    return (patientcount as unknown as { count: number }[])[0]?.count ?? 0;
  };
  // The count is compared with its earlier value, so the test does not depend on how many patients
  // the world starts with.
  const before = await count();
  const none = { name: null, dob: null, gender: null };
  const contact = { sno: 1, type: 'Mobile', contactof: 'SELF', contactnumber: '' };
  // The body stays the same in all three calls and never claims an authentication. Only the saved
  // consent and the admission change the answer.
  const register = () =>
    ask('/provider/provider/V2/register/beneficiary', {
      ...{ name: 'Ramesh', bentype: '', walletamount: '', careplan: careplan[0], ipop: 'I' },
      ...{ programid: miravelid, householdid: hhid, hhid, dateofbirth: '1984', gender: 'Male' },
      authentication: { isauthenticated: 'N', authenticationtype: '', authenticationvalue: '' },
      ...{ permanentaddress: {}, communicationaddress: {}, sameAsPermanentAddress: 'Y' },
      ...{ permanentcontact: {}, communicationcontact: {}, updateaddress: 'Y' },
      ...{ newborn: 'N', newborndetails: none, newbornadditionaldocuments: null },
      ...{ hospitalid: '61007', hospitalname: '', createdby: '' },
      registrationdate: '23/12/2026 | 09:05:00',
      attendant: { name: '', relation: '', contact, otherrelation: '' },
    });
  expect((await register()).error?.message).toMatch('signed consent');

  const forms = (await ask('/payer/form/ui/form/list', {
    careplanid: careplan[0]?.careplanid,
    status: 39,
  })) as unknown as { response: { forms: object[] } };
  // The list's response already has the careplanid and forms that the design request reads, so it
  // is passed on unchanged.
  const design = await ask('/payer/form/ui/form/list/design/V2', forms.response);
  // Puts the given value into every field of every design. Status 39 needs the process "FORM" and
  // no case, so the forms are saved under the patient's miravelid.
  const save = (value: object) =>
    ask('/provider/provider/V2/ui/dynamicform/save', {
      ...{ registrationid: miravelid, process: 'FORM', statusid: 39 },
      forms: JSON.parse(JSON.stringify(design.forms), (key, each) =>
        key === 'subfields' ? each.map((field: object) => ({ ...field, ...value })) : each,
      ),
    });
  expect((await save({})).error?.message).toMatch('"Signed consent form" is missing');
  // The content must be a data URL of a PDF, JPEG or PNG, or the save is rejected. The result is
  // not checked here, but a failure would show in the registration that follows.
  await save({
    value: 'Y',
    attachments: { attachmentname: 'a', attachmentcontent: 'data:application/pdf;base64,JQ==' },
  });
  expect(await register()).toMatchObject({ message: 'success' });
  expect(await count()).toBe(before + 1);
  expect((await register()).error?.message).toMatch('admitted to a hospital already');
});
