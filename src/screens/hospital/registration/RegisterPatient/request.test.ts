/*
 * Checks the logic of a registration that needs no screen: the request for the servers, the rules
 * for leaving a step, the choice of steps and the clearing of the mobile number. The forms are
 * made from `blank` plus a few fields, so a case names only what matters to it. Patient, session,
 * places and time are fixed at the top, and the functions under test are called directly, without
 * a server.
 */
import { defaults } from '@/Store/state';
import { blank, changed, type Form } from './form';
import { type Registration, registrationRequest } from './request';
import { gapIn, type StepKey, stepsFor } from './rules';

const permanentaddress = { addressline1: 'House 4', state: 'Maharashtra', pincode: '415525' };
/**
 * Has two care plans to show which one `carePlanOf` picks: the request is expected to hold '2701',
 * the first.
 */
const patient = {
  name: 'Radha Kadam',
  miravelid: 'P1',
  aadhaar: 'sealed',
  careplan: [{ careplanid: '2701' }, { careplanid: '2702' }],
  permanentaddress,
  communicationcontact: null,
};
const proof = { value: 'AADHAAR_IRIS', label: 'IRIS Scan' };
const session = {
  ...defaults,
  currentUserRole: { entityId: '61007', entityName: 'Civil Hospital' },
  decryptResponse: { userid: 'USER9' },
};
/**
 * Months count from zero in JavaScript, so this is 5 March 2026, 07:08:09 local time. The parts
 * with one digit show that the request pads them: '05/03/2026 | 07:08:09'.
 */
const at = new Date(2026, 2, 5, 7, 8, 9);
/**
 * Two districts share one pincode. The index makes their codes differ: '490' for Pune and '491'
 * for Satara.
 */
const places = ['Pune', 'Satara'].map((districtname, place) => ({
  statename: 'Maharashtra',
  statecode: '27',
  districtname,
  districtcode: `${490 + place}`,
  pincode: '412206',
}));

/**
 * `rest` is spread last, so a case can replace the patient, the proof or the places. An explicit
 * `proof: undefined` also wins over the default.
 */
const requestFor = (form: Partial<Form>, rest: Partial<Registration> = {}) =>
  registrationRequest(
    { form: { ...blank, ...form }, patient, proof, places, ...rest },
    session,
    at,
  );

test('the fields of the request are in the order of the servers', () => {
  const request = requestFor({ pincode: '412206', mobile: '9800098002' });
  // `Object.keys` lists these names in the order in which they were put in, so the joined string
  // checks names and order at once. `toMatchObject` below doesn't look at the order.
  expect(Object.keys(request).join(' ')).toBe(
    'name bentype walletamount careplan image programid authentication householdid dateofbirth gender aadhaar ipop permanentaddress communicationaddress sameAsPermanentAddress permanentcontact communicationcontact updateaddress hhid newborn newborndetails newbornadditionaldocuments hospitalid hospitalname registrationdate createdby attendant',
  );
  // `blank` has the attendant "Self", so `attendantOf` fills in the patient's own name and leaves
  // the relation empty.
  expect(request).toMatchObject({
    careplan: { careplanid: '2701' },
    authentication: {
      isauthenticated: 'Y',
      authenticationtype: 'AADHAAR_IRIS',
      authenticationvalue: 'sealed',
    },
    hospitalid: '61007',
    registrationdate: '05/03/2026 | 07:08:09',
    createdby: 'USER9',
    attendant: {
      name: 'Radha Kadam',
      relation: '',
      contact: { sno: 1, type: 'Mobile', contactof: 'SELF', contactnumber: '9800098002' },
    },
  });
});

const typed = { pincode: '412206', city: 'Nasrapur', addressline1: 'Lane 2' };
/**
 * Lacks `childBirth`, which the case with the baby adds. `as const` keeps 'FEMALE' a literal, as
 * the type of `childGender` demands.
 */
const baby = {
  childname: 'Asha',
  childGender: 'FEMALE',
  childCerty: { attachmentname: 'birth.pdf', attachmentcontent: 'data:application/pdf;base64,AA' },
} as const;

// A row holds its name, the changes to the form, the replacements in the registration and the
// expected part of the request. Two places give lists of two entries, even where both are equal,
// while no places give an empty state and the typed pincode. The baby is born at 00:10, but noon
// of that day is expected: in India, 00:10 on 5 March is 18:40 UTC on 4 March, whereas noon is
// 06:30 UTC on 5 March.
test.each<[string, Partial<Form>, Partial<Registration>, object]>([
  [
    'a pincode that serves two districts',
    typed,
    {},
    {
      communicationaddress: {
        sno: '',
        type: '',
        state: ['Maharashtra', 'Maharashtra'],
        statecode: ['27', '27'],
        district: ['Pune', 'Satara'],
        districtcode: ['490', '491'],
        city: 'Nasrapur',
        addressline1: 'Lane 2',
        addressline2: '',
        pincode: ['412206', '412206'],
      },
      sameAsPermanentAddress: 'N',
      updateaddress: 'N',
    },
  ],
  [
    'a pincode that was not found',
    typed,
    { places: [] },
    { communicationaddress: expect.objectContaining({ state: '', pincode: '412206' }) },
  ],
  [
    "the card's address",
    { ...typed, isCardAddress: true },
    {},
    {
      communicationaddress: permanentaddress,
      sameAsPermanentAddress: 'Y',
      updateaddress: 'Y',
    },
  ],
  [
    'a card without a pincode',
    { pincode: '412206', isCardAddress: true },
    { patient: { ...patient, permanentaddress: { state: 'Maharashtra', pincode: '' } } },
    { communicationaddress: { state: 'Maharashtra', pincode: '412206' } },
  ],
  [
    'a patient who has not proven who they are',
    {},
    { proof: undefined },
    {
      authentication: { isauthenticated: 'N', authenticationtype: '', authenticationvalue: '' },
    },
  ],
  [
    'another attendant',
    { attendant: 'Other', name: 'Sita', relation: 'other', otherRelation: 'Aunt' },
    {},
    {
      attendant: expect.objectContaining({
        name: 'Sita',
        relation: 'other',
        otherrelation: 'Aunt',
      }),
    },
  ],
  [
    'a relation that was typed before "Self" was chosen',
    { attendant: 'Self', relation: 'other', otherRelation: 'Aunt' },
    {},
    { attendant: expect.objectContaining({ relation: '', otherrelation: '' }) },
  ],
  [
    'a baby born just after midnight',
    { newBorn: { ...baby, childBirth: new Date(2026, 2, 5, 0, 10) } },
    {},
    {
      newborn: 'Y',
      newborndetails: {
        name: 'Asha',
        dob: new Date(2026, 2, 5, 12).toISOString(),
        gender: 'FEMALE',
      },
      newbornadditionaldocuments: baby.childCerty,
    },
  ],
  [
    'no baby',
    {},
    {},
    {
      newborn: 'N',
      newborndetails: { name: null, dob: null, gender: null },
      newbornadditionaldocuments: null,
    },
  ],
])('%s', (_case, form, rest, expected) => {
  // Fields that a row doesn't name aren't compared, but a list has to match in its full length.
  expect(requestFor(form, rest)).toMatchObject(expected);
});

/**
 * The relation stays 'select' unless a case sets it, and `attendantOf` turns that into an empty
 * one.
 */
const other: Partial<Form> = { attendant: 'Other', name: 'Sita' };

// The rows pin the order of the checks in `attendantGap`. A blank name ends them at once, even
// with the relation "other"; a missing other relation is reported before the missing mobile
// number. For "Self" the relation is ignored, so only the number and its proof count. On the
// address step the single digit '4' passes, since only a blank pincode is a gap.
test.each<[StepKey, Partial<Form>, string | undefined]>([
  ['address', { pincode: ' ' }, 'Please enter Pincode'],
  ['address', { pincode: '4' }, undefined],
  ['attendant', {}, 'Please enter Mobile Number'],
  ['attendant', { mobile: '9800098002' }, 'Mobile number is not verified'],
  ['attendant', { mobile: '9800098002', isMobileProven: true }, undefined],
  ['attendant', { attendant: 'Other', name: ' ', relation: 'other' }, undefined],
  ['attendant', { ...other, relation: 'other' }, 'Please enter other relation'],
  ['attendant', { relation: 'other', mobile: '9800098002', isMobileProven: true }, undefined],
  ['consent', {}, 'Please enter/upload mandatory information'],
  ['declaration', {}, undefined],
])('leaving the step "%s" with %j: %s', (step, form, expected) => {
  // The consent is unsaved in each row, but only the consent step reads it.
  const around = { patient: 'Radha', isConsentSaved: false };
  expect(gapIn(step, { ...blank, ...form }, around)?.text).toBe(expected);
});

test('only a patient who is not verified signs a consent', () => {
  const keys = (isVerified: boolean) => stepsFor(isVerified).map(({ key }) => key);
  // `toEqual` compares the order too, which comes from the order of the entries in `titles`.
  expect(keys(false)).toEqual(['address', 'plan', 'attendant', 'consent', 'declaration']);
  expect(keys(true)).not.toContain('consent');
});

test("another person's mobile number must be typed and proven anew", () => {
  const proven = { ...blank, ...other, mobile: '9800098002', isMobileProven: true };
  // Each change starts from the same `proven` form; `changed` returns a new object and leaves its
  // argument as it was.
  for (const change of [{ name: 'Gita' }, { relation: 'son' }, { attendant: 'Self' }] as const) {
    expect(changed(proven, change)).toMatchObject({ mobile: '', isMobileProven: false });
  }
  expect(changed(proven, { mobile: '9800098003' }).isMobileProven).toBe(false);
  // Typing the same number again keeps the proof, even if another field such as the city changes
  // with it.
  expect(changed(proven, { mobile: '9800098002', city: 'Satara' }).isMobileProven).toBe(true);
});
