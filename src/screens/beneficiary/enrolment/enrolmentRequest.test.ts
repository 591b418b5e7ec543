/*
 * Checks the request that enrolmentRequest builds from an enrolment, a sealed number and a
 * session. One listed member, one enrolment and one session are shared, and each test spreads them
 * and overrides only what it is about. The first test pins the whole request; the others look at
 * the scheme and the approval, at a signed-in beneficiary in a town, and at a newcomer.
 */
import { defaults } from '@/Store/state';
import { type Enrolment, enrolmentRequest } from './enrolmentRequest';

// Jest lifts this call above the imports, so the app_version detail is '1.0.0' whatever the device
// module would give.
jest.mock('@/platform/device', () => ({ appVersion: '1.0.0' }));

/**
 * Several values differ from their counterparts in the enrolment, so that a field taken from the
 * wrong source shows. The state is the number 27 here but the text '27' in the typed area, and the
 * birth year is 1987 here but 1988 there. The aadharId must not turn up in the request at all.
 */
const member = {
  familyId: '270411883214',
  memberId: '27041188321402',
  uId: 'S02',
  kwyxMemberId: 'K02',
  kwyxFamilyId: 'K27',
  name: 'SAVITA RAMESH JADHAV',
  gender: 'F',
  dob: '17-09-1987',
  fatherOrGuardianName: 'RAMESH JADHAV',
  addr1: 'House 4, Pimpode',
  addr2: 'Koregaon',
  stateCode: 27,
  districtCode: '2703',
  sourceType: 'REVOZ',
  sourceOfData: 'S',
  aadharId: 'what the list holds',
  aadharStatus: 'I',
  aadharDispCode: '3331',
  enrlStatus: 'N',
  apiFlag: 'N',
};

/**
 * The reply's 'txn-1' belongs in authObj, not the 'init-1' of the exchange. The score 0.75 lies
 * above the limit of 0.7, so this enrolment asks for automatic approval.
 */
const enrolment: Enrolment = {
  kind: 'N',
  member,
  identity: {
    mode: 'AADHAAR_OTP',
    aadhaar: '133333333331',
    consent: true,
    transactionid: 'init-1',
    reply: { txn: 'txn-1', txn_date: '2026-03-10 10:00:00' },
  },
  details: {
    mobile: { has: 'Yes', number: '9800098002', isProven: true },
    relation: { relationname: 'WIFE', relationcode: 'REL02' },
    yearOfBirth: '1988',
    pincode: '415525',
    photo: '/9j/photo',
    area: {
      state: { name: 'Maharashtra', code: '27' },
      district: { name: 'Satara', code: '2703' },
      kind: 'R',
      block: { name: 'Koregaon', code: '270301' },
      village: { name: 'Pimpode', code: '27030101' },
    },
  },
  score: 0.75,
  schemecode: 'REVOZ-G',
  seconds: 72,
};
/**
 * A mobile number is in the session although no beneficiary is signed in; the first test expects
 * BenMobileNumber to be null all the same.
 */
const operator = { ...defaults, selectedMasterSchemeCode: 'REVOZ', primaryBenMobile: 'old' };

const detail = (fieldName: string, fieldValue: string | null) => ({ fieldName, fieldValue });

// Ages are counted from the current year, so the clock is held in 2026: 1988 gives 38 and 2015
// gives 11. Otherwise the expected ages would go stale.
beforeAll(() => jest.useFakeTimers({ now: new Date(2026, 2, 10) }));
afterAll(() => jest.useRealTimers());

test('the request has every field in the order that the servers expect', () => {
  // The sealed text is passed on as it is, since enrol has done the enciphering before.
  // JSON.stringify drops undefined fields but keeps null ones, so each null below has to be really
  // sent.
  const sent = enrolmentRequest(enrolment, 'sealed', operator);
  // The requests are compared as texts, so that the order of their fields counts.
  expect(JSON.stringify(sent, null, 1)).toBe(
    JSON.stringify(
      {
        benId: 'S02',
        familyId: '270411883214',
        name: 'SAVITA RAMESH JADHAV',
        fatherName: 'RAMESH JADHAV',
        age: 38,
        stateCode: '27',
        distCode: '2703',
        blockId: '270301',
        villageId: '27030101',
        ruralUrbanFlag: 'R',
        benMobileNo: '9800098002',
        benEmailId: null,
        gender: 'F',
        yearOfBirth: '1988',
        dateOfBirth: '1988',
        houseNo: null,
        street: null,
        city: null,
        pinCode: '415525',
        address: 'House 4, Pimpode',
        benSourceDtls: {
          name: 'SAVITA RAMESH JADHAV',
          yearOfBirth: '17-09-1987',
          gender: 'F',
          fatherName: 'RAMESH JADHAV',
          spouse: null,
          mothername: null,
          addressline1: 'House 4, Pimpode',
          addressline2: 'Koregaon',
          city: null,
          district: '2703',
          state: 27,
          pincode: '415525',
        },
        benEkycDtls: {},
        benOtherDtls: {
          attr1: null,
          attr2: null,
          attr3: null,
          aadharNumber: [{ docid: null, docName: null, doccontent: null }],
          additionalDetails: [
            detail('aadhaar_consent', 'Y'),
            detail('app_version', '1.0.0'),
            detail('mobileVerifyExemp', 'N'),
            detail('sourceType', 'REVOZ'),
            detail('State', 'Maharashtra'),
            detail('District', 'Satara'),
            detail('Sub-District', 'Koregaon'),
            detail('Village', 'Pimpode'),
            detail('BenMobileNumber', null),
            detail('BenPrimaryAadhaar', null),
            detail('BenPrimaryTnx', null),
            detail('processingtime', '72'),
          ],
        },
        aadharVault: { aadharNumber: 'sealed' },
        authObj: { authMode: 'AADHAAR_OTP', txn: 'txn-1', ekycDate: '2026-03-10 10:00:00' },
        primaryAuthObj: { authMode: null, id: null, txn: null },
        enrlStatus: 'N',
        zazizId: null,
        payerId: null,
        tpaIsaId: null,
        sourceType: 'S',
        memberId: '27041188321402',
        kwyxMemberId: 'K02',
        kwyxFamilyId: 'K27',
        enrollFor: 'REL02',
        photo: '/9j/photo',
        memberFlag: 'N',
        autoApprovalFlag: 'Y',
        matchScore: '0.75',
        schemeCode: 'REVOZ-G',
        requestType: 'N',
        adharStatus: 'I',
        sourceMemberId: 'S02',
        aadharDispCode: '3331',
        apiFlag: 'N',
      },
      null,
      1,
    ),
  );
});

// The limit itself doesn't count as above it: 0.71 gives 'Y', but 0.7 gives 'N'. The score is sent
// as a text with two decimals, so 0 becomes '0.00'. Under PB the master scheme's own code is sent,
// although the family was found in 'REVOZ-G'.
test.each([
  ['REVOZ', 0.71, 'REVOZ-G', 'Y', '0.71'],
  ['CAPF', 0.7, 'REVOZ-G', 'N', '0.70'],
  ['PB', 0, 'PB', 'N', '0.00'],
])('what is sent under %s for the score %f', (selectedMasterSchemeCode, score, ...values) => {
  const session = { ...operator, selectedMasterSchemeCode };
  const sent = enrolmentRequest({ ...enrolment, score }, 'sealed', session);
  // The order has to be that of the last three columns of the table, which are collected in
  // values.
  expect([sent.schemeCode, sent.autoApprovalFlag, sent.matchScore]).toEqual(values);
});

// Three choices are checked together: isBenUser lets the primary proof through, the area kind 'U'
// renames Sub-District and Village to Town and City, and a member without a mobile number is
// exempt from its verification.
test('the request has the proof of a signed-in beneficiary, and other names for the places of a town', () => {
  const { details } = enrolment;
  const sent = enrolmentRequest(
    {
      ...enrolment,
      member: { ...member, sourceType: null },
      details: {
        ...details,
        mobile: { has: 'No', number: '', isProven: false },
        area: { ...details.area, kind: 'U', village: { name: 'Godoli', code: '27035101' } },
      },
    },
    'sealed',
    {
      ...operator,
      isBenUser: true,
      primaryBenMobile: 'mobile',
      primaryBenAadhaar: 'aadhaar',
      primaryBenTxn: 'txn',
    },
  );
  const { additionalDetails } = sent.benOtherDtls;
  // The slice leaves out the consent, the app version and the processing time. A null sourceType
  // is sent as the text 'null', because the value goes through String.
  expect(additionalDetails.slice(2, -1)).toEqual([
    detail('mobileVerifyExemp', 'Y'),
    detail('sourceType', 'null'),
    detail('State', 'Maharashtra'),
    detail('District', 'Satara'),
    detail('Town', 'Koregaon'),
    detail('City', 'Godoli'),
    detail('BenMobileNumber', 'mobile'),
    detail('BenPrimaryAadhaar', 'aadhaar'),
    detail('BenPrimaryTnx', 'txn'),
  ]);
});

// The newcomer is sent as a copy of the vouching member's record with the typed details laid over
// it. So the family and member ids stay those of the member, while the name, gender and birth year
// are the newcomer's.
test('the request for a newcomer has the typed details, the document and the member who vouches', () => {
  const document = { doc_id: 3, doc_name: 'Ration Card' };
  const attachment = {
    attachmentname: 'card.pdf',
    attachmentcontent: 'data:application/pdf;base64,x',
  };
  const newcomer = {
    name: 'Gauri Jadhav',
    gender: 'F' as const,
    document,
    documentNumber: 'R-7',
    attachment,
  };
  const { identity, details } = enrolment;
  // The score 1 would approve a listed member, but a newcomer always gets 'N'. The scheme code
  // also stays 'REVOZ-G' under PB, because it isn't passed through sessionSchemeCode here.
  const sent = enrolmentRequest(
    {
      ...enrolment,
      kind: 'A',
      member: { ...member, cardNo: 'P27000003' },
      newcomer: {
        ...newcomer,
        vouchedBy: { ...identity, mode: 'AADHAAR_IRIS', transactionid: 'init-0' },
      },
      identity: { ...identity, aadhaar: '162470028551' },
      details: { ...details, yearOfBirth: '2015' },
      score: 1,
    },
    'sealed',
    { ...operator, selectedMasterSchemeCode: 'PB' },
  );
  // The father's name is that of the vouching member, the state is the typed '27', and '8551' is
  // the end of the newcomer's own number. The primary proof has the member's card number and
  // 'init-0'.
  expect(sent).toMatchObject({
    benId: null,
    familyId: '270411883214',
    name: 'Gauri Jadhav',
    fatherName: 'SAVITA RAMESH JADHAV',
    age: 11,
    gender: 'F',
    benSourceDtls: {
      name: 'Gauri Jadhav',
      yearOfBirth: '2015',
      fatherName: 'SAVITA RAMESH JADHAV',
      city: '27030101',
      state: '27',
    },
    primaryAuthObj: { authMode: 'AADHAAR_IRIS', id: 'P27000003', txn: 'init-0' },
    enrlStatus: null,
    memberId: '27041188321402',
    memberFlag: 'Y',
    autoApprovalFlag: 'N',
    matchScore: '1.00',
    schemeCode: 'REVOZ-G',
    requestType: 'A',
    adharStatus: null,
    sourceMemberId: 'S02',
    aadharDispCode: '8551',
  });
  const { aadharNumber, additionalDetails } = sent.benOtherDtls;
  // The docName is the name of the attached file, not 'Ration Card'.
  expect(aadharNumber).toEqual([
    { docid: 3, docName: 'card.pdf', doccontent: 'data:application/pdf;base64,x' },
  ]);
  // The typed document number follows the processing time, and only a newcomer has this entry.
  expect(additionalDetails.slice(-2)).toEqual([
    detail('processingtime', '72'),
    detail('docID', 'R-7'),
  ]);
});
