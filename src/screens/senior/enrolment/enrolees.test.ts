/*
 * Checks the complete enrolment request for a senior citizen, once for a person on a list and once
 * for a person on none. Both enrolees are run through `familyEnrolmentRequest` by `sent`, which
 * returns the parsed JSON. The e-KYC, the form and the record differ on purpose in several values,
 * so the expected request shows which of them each field is taken from. The last table changes one
 * input at a time to reach the fallbacks and limits.
 */
import { familyEnrolmentRequest } from '@/features/enrolment/familyEnrolmentRequest';
import { defaults } from '@/Store/state';
import { type Enrolee, listedSenior, newSenior, type SeniorEnrolment } from './enrolees';

// Fixes the version that the request carries as 'app_version', so that the expected text does not
// change with each release.
jest.mock('@/platform/device', () => ({ appVersion: '1.0.0' }));
// Months count from 0, so this is 23 December 2026, one day before the 76th birthday in the e-KYC.
// Without a fixed clock the computed age of 75 would change.
beforeAll(() => jest.useFakeTimers({ now: new Date(2026, 11, 23) }));
afterAll(() => jest.useRealTimers());

/**
 * The pincode here is 415525 and the form's is 415001. The request uses the first for the home and
 * the second for `FamilySourceDtlsVo`.
 */
const ekyc = {
  name: 'Parvati Kulkarni',
  gender: 'Female',
  fatherName: 'C/O VITHAL KULKARNI',
  yearOfBirth: '24-12-1950',
  addressline1: 'House 10, Pimpode',
  district: 'Satara',
  state: 'MAHARASHTRA',
  pincode: '415525',
  photo: 'iVBOR',
};

const enrolment: SeniorEnrolment = {
  ekyc,
  identity: {
    mode: 'AADHAAR_OTP',
    aadhaar: '172470325700',
    consent: true,
    transactionid: 'init-1',
    reply: { txn: 'txn-1', txn_date: '2026-12-23 10:00:00' },
  },
  details: {
    mobile: { has: 'No', number: '9000000153', isProven: false },
    relation: { relationname: 'WIFE', relationcode: 'REL02' },
    yearOfBirth: '1950',
    category: { categoryname: 'General', categorycode: 'CAT01' },
    pincode: '415001',
    photo: '/9j/photo',
    area: {
      state: { name: 'Maharashtra', code: '27' },
      district: { name: 'Satara', code: '2703' },
      kind: 'R',
      block: { name: 'Koregaon', code: '270301' },
      village: { name: 'Pimpode', code: '27030101' },
    },
  },
};

/**
 * The year 1951 differs from the e-KYC's 1950. The record's year goes to the top of the request,
 * while `FamilySourceDtlsVo` gets the e-KYC's.
 */
const member = {
  uId: 'S02',
  familyId: '270411887002',
  memberId: '27041188700202',
  dob: 1951,
  age: 75,
  enrlStatus: 'N',
  sourceType: 'YEXA',
  addr1: 'House 10',
  addr2: 'Koregaon',
};
/**
 * The score lies exactly on the limit. Only a higher one counts as a match, so the flag is
 * expected to be 'N'.
 */
const form = { name: 'PARVATI', guardian: 'VITHAL', gender: 'F', score: 0.7 } as const;
const listed = listedSenior({ member, ...form });
const unlisted = newSenior({ others: [], declared: ['Any other scheme', 'Jan Seva'] });

/** The request as the servers get it, without the fields that are undefined. */
const sent = (enrolee: Enrolee, { ekyc: own, details }: Partial<SeniorEnrolment> = {}) => {
  // The merge is shallow: `own` and `details` replace whole fields, so a changed `area` must be
  // given complete.
  const changed = {
    ...enrolment,
    ekyc: { ...ekyc, ...own },
    details: { ...enrolment.details, ...details },
  };
  // The builder and the enrolee both read the enrolment, so both must get the changed one. The
  // text 'sealed' stands for the enciphered number and turns up again in `aadharVault`.
  const request = familyEnrolmentRequest(changed, enrolee(changed, 'sealed', defaults));
  return JSON.parse(JSON.stringify(request));
};

const detail = (fieldName: string, fieldValue: string | null) => ({ fieldName, fieldValue });
/**
 * The order counts here, as arrays are compared item by item. For a person on no list, the
 * declared scheme follows as the last entry.
 */
const details = [
  detail('aadhaar_consent', 'Y'),
  detail('app_version', '1.0.0'),
  detail('mobileVerifyExemp', 'Y'),
  detail('State', 'Maharashtra'),
  detail('District', 'Satara'),
  detail('Sub-District', 'Koregaon'),
  detail('Village', 'Pimpode'),
  detail('BenMobileNumber', null),
];

test('the request for a person on a list has every field in the order that the servers expect', () => {
  // The requests are compared as texts, so that the order of their fields counts.
  expect(JSON.stringify(sent(listed), null, 1)).toBe(
    JSON.stringify(
      {
        benId: 'S02',
        familyId: '270411887002',
        stateCode: '27',
        distCode: '2703',
        blockId: '270301',
        villageId: '27030101',
        schemeCode: 'YEXA',
        stateCodeYexa: '27',
        name: 'PARVATI',
        fatherName: 'VITHAL',
        age: 75,
        gender: 'F',
        yearOfBirth: 1951,
        dateOfBirth: '24-12-1950',
        houseNo: null,
        street: null,
        city: null,
        pinCode: '415525',
        address: 'House 10, Pimpode',
        ruralUrbanFlag: 'R',
        benMobileNo: '9000000153',
        benEmailId: null,
        category: 'CAT01',
        aadharVault: { aadharNumber: 'sealed' },
        enrlStatus: 'N',
        zazizId: null,
        payerId: '27',
        tpaIsaId: null,
        sourceType: 'YEXA',
        authMode: 'AADHAAR_OTP',
        enrollFor: 'REL02',
        primaryAuthMode: 'AADHAAR_OTP',
        photo: '/9j/photo',
        memberFlag: 'N',
        matchScoreFlag: 'N',
        matchScore: '0.70',
        familyMemberDtls: {
          hodMemberDtls: {
            memberId: '27041188700202',
            name: 'Parvati Kulkarni',
            fatherName: 'C/O VITHAL KULKARNI',
            gender: 'Female',
            yearOfBirth: '1950',
            dateOfBirth: '24-12-1950',
            relation: 'REL02',
            familyId: '270411887002',
            aadharVault: null,
            demoAuthTxn: null,
            demoAuthCode: null,
            pinCode: '415525',
          },
          otherMemberDtls: [],
          documentDtls: [],
          additionalDetails: details,
        },
        benEkycDtls: {
          name: 'Parvati Kulkarni',
          yearOfBirth: '24-12-1950',
          gender: 'Female',
          photo: 'iVBOR',
          fatherName: 'C/O VITHAL KULKARNI',
          spouse: null,
          mothername: null,
          addressline1: 'House 10, Pimpode',
          addressline2: null,
          city: null,
          district: 'Satara',
          state: 'MAHARASHTRA',
          pincode: '415525',
        },
        FamilySourceDtlsVo: {
          name: 'PARVATI',
          yearOfBirth: '1950',
          gender: 'F',
          fatherName: 'VITHAL',
          spouse: null,
          mothername: null,
          addressline1: 'House 10',
          addressline2: 'Koregaon',
          city: null,
          district: 'Satara',
          state: 'Maharashtra',
          pincode: '415001',
          adharStatus: null,
        },
        authObj: { authMode: 'AADHAAR_OTP', txn: 'txn-1', ekycDate: '2026-12-23 10:00:00' },
        requestType: 'N',
        status: true,
        message: null,
        memberId: '27041188700202',
        ekycNasPath: null,
        autoApprovalFlag: null,
      },
      null,
      1,
    ),
  );
});

test('the request for a person on no list has the details of the e-KYC and the declaration', () => {
  const request = sent(unlisted);
  // `toMatchObject` ignores the order of fields, so it is checked here. `stateCodeYexa` directly
  // follows `stateCode`, whereas for a listed person it comes after `schemeCode`.
  expect(Object.keys(request).slice(2, 5)).toEqual(['stateCode', 'stateCodeYexa', 'distCode']);
  expect(request).toMatchObject({
    ...{ benId: null, familyId: null, memberId: null, enrlStatus: null, sourceType: null },
    stateCodeYexa: '9',
    name: 'Parvati Kulkarni',
    fatherName: 'VITHAL KULKARNI',
    // Her birthday is tomorrow, so she is not 76 yet.
    age: '75',
    gender: 'F',
    yearOfBirth: '1950',
    ...{ memberFlag: 'Y', matchScoreFlag: 'N', matchScore: '0.00', requestType: 'F' },
    familyMemberDtls: {
      hodMemberDtls: { memberId: null, familyId: null },
      additionalDetails: [...details, detail('Any other scheme', 'Jan Seva')],
    },
  });
  // There is no record to draw on, so name, year, guardian and address lines are undefined and
  // vanish in the JSON. `toEqual` would fail if one of them appeared with a value.
  expect(request.FamilySourceDtlsVo).toEqual({
    gender: 'F',
    ...{ spouse: null, mothername: null, city: null, adharStatus: null },
    district: 'Satara',
    state: 'Maharashtra',
    pincode: '415001',
  });
});

/**
 * In a town, kind 'U', the village code is also sent as the city; for kind 'R' the city is null.
 */
const town = {
  ...enrolment.details,
  area: {
    ...enrolment.details.area,
    kind: 'U',
    block: { name: 'Wai Town', code: '270352' },
    village: { name: 'Gangapuri', code: '27035201' },
  },
} as const;

// The requests are wrapped in functions because Jest reads this table before `beforeAll` sets the
// clock; ages computed right here would use the real date. A score of 0.701 sets the flag although
// it is sent rounded as '0.70'. An empty age and a null year both fall back to the e-KYC, and an
// e-KYC without a date gives the age '0'.
test.each<[string, () => object, object]>([
  [
    'a score above the limit',
    () => sent(listedSenior({ member, ...form, score: 0.701 })),
    { matchScoreFlag: 'Y' },
  ],
  [
    'a record without age and year',
    () => sent(listedSenior({ member: { ...member, age: '', dob: null }, ...form })),
    { age: '75', yearOfBirth: '1950' },
  ],
  [
    'a town',
    () => sent(listed, { details: town }),
    { blockId: '270352', villageId: '27035201', city: '27035201', ruralUrbanFlag: 'U' },
  ],
  [
    'an e-KYC without date and pincode',
    () => sent(unlisted, { ekyc: { yearOfBirth: null, pincode: '' } }),
    { age: '0', dateOfBirth: null, pinCode: '415001' },
  ],
])('the request follows %s', (_, request, fields) => {
  expect(request()).toMatchObject(fields);
});
