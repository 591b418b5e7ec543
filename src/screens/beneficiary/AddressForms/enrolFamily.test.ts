/*
 * Runs `enrolFamily` against a fake server and checks both ends: the exact body that goes out, and
 * the outcome and message made from the reply. All tests start from one complete rural family.
 * `enrol` overlays a change on it, sets the reply, and returns what the caller is told together
 * with the last body sent.
 */
import type { Area } from '@/features/area/useAreaLists';
import type { NewFamilyEligibilityRecord } from '@/screens/beneficiary/newFamily';
import { fakeServer } from '../../../../test/server';
import { enrolFamily, type FamilyToEnrol } from './enrolFamily';

/**
 * Name and content both come from the one argument, so documents in the wrong order or with
 * mixed-up contents show in the request.
 */
const copy = (attachmentname: string) => ({
  attachmentname,
  attachmentcontent: `data:image/png;base64,${attachmentname}`,
});

/** Only the fields that the request uses. */
const record = {
  name: 'Lata Kamble',
  fatherName: 'Dagdu Kamble',
  age: 51,
  gender: { value: 'F', label: 'Female' },
  yearOfBirth: '1975',
  idType: { doc_id: 7, doc_name: 'Tribal Group Certificate' },
  attachmentUrl: copy('certificate'),
} as NewFamilyEligibilityRecord;

const state = { name: 'Maharashtra', code: '27' };
const district = { name: 'Satara', code: '2703' };
/**
 * With all four places present, the address line starts at the village, and each place's code goes
 * into its own field of the request.
 */
const rural: Area = {
  ...{ state, district, kind: 'R' },
  block: { name: 'Koregaon', code: '270301' },
  village: { name: 'Pimpode', code: '27030101' },
};

/**
 * The request's `aadhaar` is taken from `members`, while `identity` supplies the start mode, which
 * becomes `authMode`.
 */
const family: FamilyToEnrol = {
  record,
  address: { area: rural, pincode: '415525' },
  identity: {
    aadhaar: '100220000744',
    startMode: 'OTP',
    reply: { txn: 'ekyc-1', txn_date: '2026-12-23 10:00:00' },
  },
  photo: '/9j/photo',
  members: {
    relation: { relationname: 'SELF', relationcode: 'REL01' },
    aadhaar: '100220000744',
    hodMemberDtls: { nameHod: 'Lata Kamble' } as FamilyToEnrol['members']['hodMemberDtls'],
    otherMemberDtls: [],
    document: { doc_id: 3, attachment: copy('ration card') },
  },
};

let server: ReturnType<typeof fakeServer>;
beforeEach(() => {
  server = fakeServer();
});

/**
 * `change` replaces whole top-level parts of the family, so a test that passes `address` must give
 * both the area and the pincode.
 */
async function enrol(body: object, change: Partial<FamilyToEnrol> = {}) {
  // The reply has to be set before the call, which waits for it.
  server.answer('/save/family/enrolmentDetails/mob', { body });
  const told = await enrolFamily({ ...family, ...change }, 'PVTG');
  return { told, sent: server.sent.at(-1)?.body ?? '' };
}

test('the request has the typed details in the order that the servers expect', async () => {
  const { sent } = await enrol({});
  const line = 'Pimpode,Koregaon,Satara,Maharashtra,415525';
  // Compares text because `toEqual` on parsed objects would ignore the order of the keys. The
  // spread groups only shorten the code: spreading keeps the order in which the keys are written.
  // A field that is added, dropped or moved in the request therefore fails here.
  expect(sent).toBe(
    JSON.stringify({
      ...{ benId: null, familyId: null, stateCode: '27', distCode: '2703', blockId: '270301' },
      ...{ villageId: '27030101', schemeCode: 'PVTG', name: 'Lata Kamble' },
      ...{ fatherName: 'Dagdu Kamble', age: 51, gender: 'F', yearOfBirth: '1975' },
      ...{ dateOfBirth: '1975', houseNo: null, street: null, city: null, pinCode: '415525' },
      ...{ address: line, ruralUrbanFlag: 'R', benMobileNo: null, benEmailId: null },
      ...{ aadharVault: { aadharNumber: '100220000744' }, enrlStatus: null, zazizId: null },
      ...{ payerId: '27', tpaIsaId: null, sourceType: null, authMode: 'OTP' },
      ...{ enrollFor: 'REL01', primaryAuthMode: 'OTP', photo: '/9j/photo', memberFlag: null },
      ...{ matchScoreFlag: null, matchScore: null },
      familyMemberDtls: {
        hodMemberDtls: { nameHod: 'Lata Kamble' },
        otherMemberDtls: [],
        documentDtls: [
          { docid: 7, docName: 'certificate', doccontent: 'data:image/png;base64,certificate' },
          { docid: 3, docName: 'ration card', doccontent: 'data:image/png;base64,ration card' },
        ],
        additionalDetails: [{ fieldName: null, fieldValue: null }],
      },
      benEkycDtls: {},
      familySourceDtlsVo: {
        ...{ nameSrc: 'Lata Kamble', yearOfBirthSrc: '1975', genderSrc: 'F' },
        ...{ fatherNameSrc: 'Dagdu Kamble', spouseSrc: null, mothernameSrc: null },
        ...{ addressline1Src: line, addressline2Src: null, citySrc: null, districtSrc: 'Satara' },
        ...{ stateSrc: 'Maharashtra', pincodeSrc: '415525', adharStatusSrc: null },
      },
      authObj: { authMode: 'OTP', txn: 'ekyc-1', ekycDate: '2026-12-23 10:00:00' },
      ...{ requestType: 'F', status: true, message: null, memberId: null },
    }),
  );
});

// The expected objects leave out the codes of places that the area lacks. `toEqual` treats a
// missing key like an undefined one but not like null, so the first row demands that no
// `villageId` is sent, and the second that neither `villageId` nor `blockId` is.
test.each<[string, Area, object]>([
  [
    'a town without wards',
    { state, district, kind: 'U', block: { name: 'Wai', code: '270351' }, end: 'block' },
    { blockId: '270351', ruralUrbanFlag: 'U', address: 'Wai,Satara,Maharashtra,415525' },
  ],
  [
    'a district without sub-districts',
    { state, district, kind: 'R', end: 'district' },
    { ruralUrbanFlag: 'R', address: 'Satara,Maharashtra,415525' },
  ],
])('an address in %s names only the places that exist', async (_, area, expected) => {
  const request = JSON.parse((await enrol({}, { address: { area, pincode: '415525' } })).sent);
  const { blockId, villageId, ruralUrbanFlag, address } = request;
  expect({ blockId, villageId, ruralUrbanFlag, address }).toEqual(expected);
  // The address goes out twice, and both copies must come from the same shortened line.
  expect(request.familySourceDtlsVo.addressline1Src).toBe(address);
});

// A reply with a blank or absent reference number is a failure, even with `autoApproved: 'Y'`, and
// passes on the server's message. With a reference number, `Y` gives the fixed success text and
// ignores the message, while `N` puts the message in front of the advice. The spaces around the
// line break and at the end of the pending text are compared too.
test.each<[object, string, string | undefined]>([
  [
    { referenceId: 'N1', autoApproved: 'Y', message: 'x' },
    'success',
    'Request for new family enrollment is sent for approval.\n Please check the status using the reference number N1',
  ],
  [
    { referenceId: 'N1', autoApproved: 'N', message: 'Names differ.' },
    'pending',
    'Names differ. \n Please check the status using the reference number N1 ',
  ],
  [{ referenceId: '', autoApproved: 'Y', message: 'Has a card' }, 'failure', 'Has a card'],
  [{}, 'failure', undefined],
])('the answer %j is a %s', async (reply, outcome, message) => {
  expect((await enrol(reply)).told).toEqual({ outcome, message });
});
