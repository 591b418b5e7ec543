/*
 * Plays an operator who enrols a new family, from the captcha to the search that finds the result.
 * `operator` signs in and returns helpers that share one phone, and so the transaction of its
 * login, with which they seal texts and ask for captchas. A save runs the e-KYC and the matching
 * of details by itself, but the test has to call `captcha` and `check` first, because the server
 * refuses a head who wasn't found eligible.
 */
import { encipher } from '../ciphers';
import { Phone } from '../phone';
import { kwyx } from './';

/**
 * `born` has the day first, as the enrolment and the register write it. `match` turns it round,
 * since that request wants the year first.
 */
const lata = { name: 'Lata Kamble', aadhaar: '100220000744', born: '12-02-1975', gender: 'F' };
const imran = { name: 'Imran Mulla', aadhaar: '100320001113', born: '30-10-1990', gender: 'M' };
type Person = typeof lata;

/**
 * The server's forms are strict: these fields must be present and null, so leaving them out would
 * fail.
 */
const none = (...names: string[]) => Object.fromEntries(names.map((name) => [name, null]));
const unknown = none('familyId', 'houseNo', 'street', 'city', 'benMobileNo', 'benEmailId');
const scheme = { stateCode: '27', schemeCode: 'PVTG' };
const document = (docid: number) => ({
  ...{ docid, docName: 'scan.pdf', doccontent: 'data:application/pdf;base64,JVBERi0=' },
});

async function operator(id: string) {
  const phone = new Phone(id);
  await phone.signIn('meena');
  const ask = (path: string, body: unknown) => phone.ask(kwyx, path, body);
  const seal = (text: string) => encipher(phone.transaction, text);

  // Without a captcha in the reply this gives an empty text, and the failure shows in the check
  // that follows.
  const captcha = async () => {
    const subject = { ...scheme, role: 'user', transactionid: phone.transaction };
    return (await ask('/enrolmentkwyx/kwyx/family/getCaptcha/mob', subject)).captcha ?? '';
  };
  // The server recomputes the age from the current year, so it is derived here as well. Born in
  // 1975, the head is 51 in 2026. A fixed number would fail a year later.
  const check = (name: string, year: string, typed: string) =>
    ask('/enrolmentkwyx/kwyx/family/eligibility/mob', {
      ...{ ...unknown, ...scheme, transactionid: phone.transaction, captcha: typed, name },
      ...none('distCode', 'blockId', 'villageId', 'ruralUrbanFlag', 'dateOfBirth', 'pinCode'),
      ...{ address: null, idType: 'Tribal Group Certificate', idNumber: 'T1', categroy: 'PVTG' },
      ...{ fatherName: 'X', yearOfBirth: year, gender: 'F' },
      age: new Date().getFullYear() - Number(year),
    });

  const match = async ({ name, aadhaar, born, gender }: Person) => {
    const dob = born.split('-').reverse().join('-');
    const blank = { mobile: '', email: '', guardian: '', pincode: '', pi: '', pa: '', pfa: '' };
    const body = { ...blank, name, aadhaar, dob, gender, appName: 'KWYX' };
    const path = '/userauth/auth/omed/poiu/2.5';
    return (await phone.send(kwyx, path, body, { Authorization: '' })).json();
  };

  /** Does the e-KYC of the family's head. Its last request has the id of the start only in `txn`. */
  const ekyc = async ({ aadhaar }: Person) => {
    const request = () => ({
      aadhaarNumber: seal(`27~PVTG~null~null~${aadhaar}~F`),
      ...{ authType: 'EKYC', authMode: 'AADHAAR_OTP' },
    });
    const path = '/authService/v2/auth/aadhaar';
    const { transactionid, authMode } = await ask(`${path}/init`, request());
    // Two codes are needed: the one for Aadhaar goes out plain as the token, the one for the
    // mobile sealed in the `captcha` field. The `txn` that comes back is the one that an enrolment
    // must name.
    const { txn, txn_date: ekycDate } = await ask(`${path}/validate`, {
      ...{ ...request(), txn: transactionid, token: await phone.code('Aadhaar OTP') },
      captcha: seal(await phone.code('mobile OTP')),
    });
    return { authMode, txn, ekycDate };
  };

  /** Enrols Lata's family with the `others`. `name` is the head's name as the operator typed it. */
  const save = async (name: string, others: readonly Person[] = []) => {
    // Each save does a new e-KYC and a new match, so that no save depends on the transactions of
    // an earlier one.
    const authObj = await ekyc(lata);
    const { txn, code } = await match(lata);
    const described = { name, yearOfBirth: '1975', gender: 'F', fatherName: 'X' };
    const { authMode } = authObj;
    return ask('/enrolmentkwyx/kwyx/save/family/enrolmentDetails/mob', {
      ...{ ...unknown, ...described, ...scheme, dateOfBirth: '1975', age: 51 },
      ...none('benId', 'enrlStatus', 'zazizId', 'tpaIsaId', 'sourceType', 'memberId', 'message'),
      ...none('memberFlag', 'matchScoreFlag', 'matchScore'),
      ...{ distCode: '2703', blockId: 270301, villageId: 27030102, ruralUrbanFlag: 'R' },
      ...{ address: 'Rahimatpur', pinCode: '415511', payerId: '27', enrollFor: 'REL01' },
      ...{ authMode, primaryAuthMode: authMode, authObj, requestType: 'F', status: true },
      ...{ aadharVault: { aadharNumber: lata.aadhaar }, photo: '/9j/4A', benEkycDtls: {} },
      familyMemberDtls: {
        hodMemberDtls: {
          ...{ memberIdHod: null, nameHod: lata.name, genderHod: 'F', yearOfBirthHod: 1975 },
          ...{ dateOfBirthHod: lata.born, relationHod: 'REL01', familyIdHod: null },
          ...{ aadharVaultHod: lata.aadhaar, demoAuthTxnHod: txn, demoAuthCodeHod: code },
          pinCodeHod: '415511',
        },
        otherMemberDtls: await Promise.all(
          others.map(async (other) => {
            // The enrolment accepts a relative only by the `txn` of a successful match, so this
            // has to come before the entry is built.
            const matched = await match(other);
            return {
              ...{ memberIdOth: null, nameOth: other.name, genderOth: other.gender },
              ...{ yearOfBirthHod: Number(other.born.slice(-4)), dateOfBirthHod: other.born },
              ...{ relationOth: 'REL04', aadharVaultOth: other.aadhaar },
              ...{ demoAuthTxnOth: matched.txn, demoAuthCodeOth: matched.code },
            };
          }),
        ),
        documentDtls: [document(7), document(3)],
        additionalDetails: [none('fieldName', 'fieldValue')],
      },
      familySourceDtlsVo: {
        ...{ nameSrc: name, yearOfBirthSrc: '1975', genderSrc: 'F', fatherNameSrc: 'X' },
        ...{ addressline1Src: 'Rahimatpur', districtSrc: 'Satara', stateSrc: 'Maharashtra' },
        ...none('spouseSrc', 'mothernameSrc', 'addressline2Src', 'citySrc', 'adharStatusSrc'),
        pincodeSrc: '415511',
      },
    });
  };
  return { ask, seal, captcha, check, save };
}

/**
 * Names just the state and the scheme, so the single family expected below must be the one that
 * the test enrolled.
 */
const search = {
  ...{ stateCd: '27', districtCd: '', scheme: 'PVTG', searchType: '', value: '', name: '' },
  ...{ gender: '', fatherName: '', pagenumber: 0, pagesize: 3 },
  lgd: { mandalOrMuncipal: '', ruralOrUrban: '', villageCd: '', mandalCd: '', block: '' },
};

test('an eligible family is enrolled, found by the next search, and written into its file', async () => {
  const { ask, seal, captcha, check, save } = await operator('new family');
  const typed = await captcha();
  // A wrong text doesn't use the captcha up: the same `typed` still serves for the two checks that
  // follow.
  expect((await check('Lata Kamble', '1975', 'other')).error?.message).toMatch('captcha');
  // He is in a family already, which is the one reason for the answer "N".
  expect(await check('Suresh Patil', '1969', typed)).toEqual({ eligible: 'N' });
  // Comes before her own check on purpose: the captcha was asked for, but nobody has been found
  // eligible under this name.
  expect((await save('Lata Kamble')).error?.message).toMatch('eligible');
  expect(await check('Lata Kamble', '1975', typed)).toEqual({ eligible: 'Y' });

  const holders = () => ask('/sourcekwyxsearch/ben/source/mob/check/aadhaar', seal(lata.aadhaar));
  expect(await holders()).toEqual([]);
  // Giving one person twice is answered with a message and no reference, and stores nothing.
  // Otherwise the next save would be told that Lata has a card already.
  expect(await save('Lata Kamble', [imran, imran])).toMatchObject({ referenceId: null });
  expect(await save('Lata Kamble', [imran])).toMatchObject({ autoApproved: 'Y' });
  expect(await holders()).toMatchObject([{ name: 'LATA KAMBLE' }]);

  const path = '/sourcekwyxsearch/ben/source/nameSearch/mob';
  // Only the head gets a card at once. The son is added as identified, so his card status is
  // empty.
  expect(await ask(path, search)).toMatchObject([
    {
      totalFamilies: 1,
      familyMember: [
        { name: 'LATA KAMBLE', relation: 'SELF', cardStatus: 'A' },
        { name: 'IMRAN MULLA', relation: 'SON', cardStatus: '' },
      ],
    },
  ]);
  const file = async (excelPdfFlag: string) => {
    const lgd = { ...search.lgd, block: 'T' };
    const asked = { ...search, lgd, excelPdfFlag };
    const reply = await ask('/sourcekwyxsearch/excel/download/nameSearch/mob', asked);
    // The attachment is Base64. Read as text, it is enough to find a row of the table or the first
    // characters of a PDF.
    return Buffer.from(reply.attachmentcontent ?? '', 'base64').toString();
  };
  expect(await file('ex')).toMatch('LATA KAMBLE,SELF,1975');
  expect(await file('Pdf')).toMatch(/^%PDF/);
});

test('if the name of the head was spelled differently, the card waits for approval', async () => {
  const { captcha, check, save } = await operator('other spelling');
  // The check and the save must use the same spelling, because eligibility is remembered by the
  // typed name. The details are still matched with the registered one, so the two names first meet
  // when the save compares them.
  await check('Lata Kambale', '1975', await captcha());
  // The reference shows that the family was stored although the names were too far apart for
  // approval.
  expect(await save('Lata Kambale')).toMatchObject({
    ...{ autoApproved: 'N', referenceId: expect.any(String) },
  });
});
