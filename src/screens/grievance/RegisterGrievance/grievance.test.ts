/*
 * Checks the rules behind the grievance form: which fields are missing, what the request contains,
 * when another preview is needed and which fields a new choice empties. Most tests build a
 * `Grievance` from the deciders in `none` and the values in `full`, and change just what the case
 * is about. The tests at the end replay events through `reduce` and look at what is left of the
 * form. Nothing is drawn or sent.
 */
import { AppString } from '@/settings/AppString';
import { blank, type FormEvent, reduce, type Values } from './form';
import {
  emptyFields,
  fingerprint,
  type Grievance,
  previewCards,
  registrationRequest,
} from './grievance';
import {
  type Deciders,
  type FieldKey,
  fieldKeys,
  grievanceFields,
  isMarked,
} from './grievanceFields';

/**
 * A case names only the deciders that it changes, so what it expects rests on these too. For
 * example, `{ against: 2 }` still means type 1, subtype 10 and petitioner type 3. A change here
 * can therefore alter the result of many cases.
 */
const none: Deciders = {
  isCapf: false,
  caseType: 'Complaint',
  isForOther: false,
  petitionerType: 3,
  type: 1,
  subType: 10,
  against: 1,
  gender: 'Male',
  isHysterectomy: false,
  isInHospital: '',
  children: undefined,
};

/** Every field is filled, even those that are not open, as after a person has often changed their mind. */
const full = Object.fromEntries(
  fieldKeys.map((key) => [
    key,
    /list|shown/.test(grievanceFields[key].kind)
      ? { labelId: 7, labelUId: 100_007, labelCd: '27', labelValue: key }
      : key,
  ]),
) as Values;

/**
 * In `full` a text field holds its own key, so a filled scheme ID would read 'schemeID'. It is
 * replaced by one with the nine characters that the input allows. An empty one stays empty, so
 * that a case can leave it out.
 */
const grievance = (
  by: Partial<Deciders>,
  values: Values = full,
  isRetrieved = true,
): Grievance => ({
  by: { ...none, ...by },
  values: { ...values, ...(values.schemeID && { schemeID: 'REV270411' }) },
  isRetrieved,
});
/**
 * The keys stay in the object with the value undefined, unlike in the reducer, which removes them.
 */
const without = (...keys: FieldKey[]): Values => ({
  ...full,
  ...Object.fromEntries(keys.map((key) => [key, undefined])),
});
const missing = (of: Grievance) => emptyFields(of, AppString.ENG);
/**
 * The request may have no such details. The empty object lets `Object.keys` give an empty list
 * then.
 */
const detailsOf = (of: Grievance): object =>
  registrationRequest(of).grievanceAgainstDetails.grievanceSubTypeFieldDetails ?? {};

// `Number.NaN` stands for a type that isn't chosen: it equals no number, so no comparison with a
// type can succeed. The first check only looks for the title among others, as the whole form is
// empty. The other two demand the exact list.
test('a form without a petitioner type is not complete', () => {
  expect(missing(grievance({ petitionerType: Number.NaN }, {}))).toContain('Petitioner Type');
  expect(missing(grievance({ petitionerType: Number.NaN }, without('petitionerType')))).toEqual([
    'Petitioner Type',
  ]);
  expect(missing(grievance({ petitionerType: 5 }, without('name', 'EntityState')))).toEqual([
    'Name',
    'Entity State',
  ]);
});

const claim: FieldKey[] = ['claimID', 'dateofClaimSubmission'];
const refund: FieldKey[] = ['reimbursementNo', 'dateofReimbursementIssued'];

// Each row empties its fields in an otherwise full form and lists the titles that must then be
// missing. No title means that the field is closed or may stay empty. A discharge date, for
// example, is missed with petitioner type 1 and 'No', but not with 'Yes', and not with petitioner
// type 3.
test.each<[Partial<Deciders>, FieldKey[], string[]]>([
  // A field that is not open must not keep the form from being complete.
  [{ type: 11, against: 4 }, claim, []],
  [{ type: 11, against: 4, isCapf: true }, claim, ['Claim ID', 'Date of Claim Submission']],
  [{ type: 18, against: 1, isCapf: true }, refund, []],
  [{ against: 2, isCapf: true }, ['entityName'], []],
  [{ against: 2 }, ['entityName'], ['Entity Name']],
  [{ against: 6 }, ['entityName'], []],
  [{ against: 4, isInHospital: 'No' }, ['dischargeDate'], []],
  [{ against: 4, isInHospital: 'No', petitionerType: 1 }, ['dischargeDate'], ['Discharge Date']],
  [{ against: 4, isInHospital: 'Yes', petitionerType: 1 }, ['dischargeDate'], []],
  [{ subType: 8 }, ['dateOfEKYC', 'eKYCRequestNum'], ['Date of e-KYC']],
  [{ caseType: 'Enquiry' }, ['categoryofEnquiry', 'email'], []],
  [{ isForOther: true }, ['filerName'], ['Petition By: Name']],
  [{ gender: 'Female' }, ['isCaseHysterectomy'], ['Is this case related to Hysterectomy?']],
  [
    { isHysterectomy: true, children: 'NOLCMTHN5' },
    ['numberOfLivingChildren', 'enterNumberOfLivingChildren'],
    ['Number of living children', 'Enter number of living children'],
  ],
  [{ isHysterectomy: true }, ['enterNumberOfLivingChildren'], []],
])('a form with %o, in which %j are empty, lacks %j', (by, empty, titles) => {
  expect(missing(grievance(by, without(...empty)))).toEqual(titles);
});

// An ID that is typed but not looked up gets a title of its own, which points to the button. In
// the second check the ID is empty, and only its plain title appears although `isRetrieved` is
// true.
test('a form is not complete before its scheme ID was looked up', () => {
  expect(missing(grievance({ petitionerType: 1 }, full, false))).toEqual(['Scheme ID: Retrieve']);
  expect(missing(grievance({ petitionerType: 1 }, without('schemeID')))).toEqual(['Scheme ID']);
});

// Since `full` fills the closed fields too, a name that doesn't belong to the case would show up
// in the list. The order of the names counts as well. They are the request's own spellings, such
// as `dateofVisit` for the field `dateOfVisit`.
test.each<[Partial<Deciders>, string[]]>([
  [{ against: 1 }, []],
  [{ against: 2, subType: 2 }, ['grievanceID', 'nameofEntity']],
  [{ against: 3 }, ['cscID', 'cscCentre']],
  [{ against: 4 }, ['dateofVisit', 'patientStillInHospital']],
  // These fields are sent even if the hospital system doesn't know the case.
  [
    { against: 4, petitionerType: 1 },
    [
      'dateofVisit',
      'patientStillInHospital',
      'dateOfAdmissison',
      'dateofdischarge',
      'transactionId',
      'caseStatus',
    ],
  ],
  [
    { against: 5, type: 9 },
    [
      'dateofCall',
      'timeofCall',
      'itticketNo',
      'itticketRegistraionDate',
      'itticketRegistraionTime',
    ],
  ],
  [{ against: 8, type: 18, isCapf: true }, ['reimbursementNumber', 'dateofReimbursementIssued']],
])('the request for %o has only the open fields: %j', (by, names) => {
  expect(Object.keys(detailsOf(grievance(by)))).toEqual(names);
});

// A hospital row has a name without the code, and that one is sent, not `labelValue`. The exact
// comparison also makes sure that the hospital isn't named a second time among the details of the
// entity. The code '27' is sent as the number 27.
test('the request names a hospital in another record than other entities', () => {
  const hospital = {
    labelValue: 'Civil Hospital (H27)',
    labelCd: 'H27',
    hospitalname: 'Civil Hospital',
    hospitalcode: 'H27',
  };
  const of = grievance({ against: 4 }, { ...full, entityName: hospital });
  expect(detailsOf(of)).toMatchObject({ hospitalName: 'Civil Hospital', hospitalId: 'H27' });
  expect(registrationRequest(of).grievanceAgainstDetails.reportedAgainstDetails).toEqual({
    entityType: 'entityType',
    entityStateCd: 27,
    entityStateLabel: 'EntityState',
    entityDistrictCd: 27,
    entityDistrictLabel: 'EntityDistrict',
  });
});

// The types matter here: the petitioner's year of birth is sent as the number 1984, but the
// filer's stays the text '1990', and '07' keeps its zero. The numbers also tell the parts of a row
// apart: 100007 is `labelUId`, 27 comes from `labelCd` and 7 is `labelId`.
test('a grievance for a woman, filed by somebody else', () => {
  const { petitionerDetails, ...rest } = registrationRequest(
    grievance(
      { caseType: 'Enquiry', isForOther: true, isHysterectomy: true, children: 'NOLCMTHN5' },
      { ...full, yob: '1984', filerYob: '1990', enterNumberOfLivingChildren: '07' },
    ),
  );
  expect(petitionerDetails).toMatchObject({
    petitionerId: 100_007,
    petitionerLabel: 'petitionerType',
    petitionerStateCd: 27,
    grievanceByFeildDetails: { yearofBirth: 1984, gender: 'gender' },
    petitionByDetails: { yearofBirth: '1990', stateName: 'filerState' },
    hysterectomyDetails: { numOfChildren: '07', economicStatus: 'socioEconomicStatus' },
  });
  expect(rest).toMatchObject({
    grievanceFor: 'others',
    schemeName: 'scheme',
    caseType: 'Enquiry',
    categoryOfEnquiry: 'Eligibility Related',
    grievanceSubTypeMpgIdPk: 7,
    isCaseRelatedtoHysterectomy: 'Yes',
    sosFlag: 0,
  });
  // The scheme ID is filled in, but petitioner type 3 doesn't send it.
  expect(rest).not.toHaveProperty('schemeId');
});

// The name must match to the letter, as the second row shows with small letters. Subtype 26 is
// urgent even under the name 'Other'. A stay in hospital makes the case urgent with `against` 4,
// but not with 1.
test.each<[Partial<Deciders>, string, number]>([
  [{}, 'Misconduct by Hospital Staff', 1],
  [{}, 'misconduct by hospital staff', 0],
  [{ subType: 26 }, 'Other', 1],
  [{ against: 4, isInHospital: 'Yes' }, 'Other', 1],
  [{ against: 1, isInHospital: 'Yes' }, 'Other', 0],
])('%o about "%s" is urgent: %i', (by, labelValue, flag) => {
  const values = { ...full, grievanceSubType: { labelValue } };
  expect(registrationRequest(grievance(by, values)).sosFlag).toBe(flag);
});

test.each<[FieldKey, boolean]>([
  ['grievanceDescription', true],
  ['admissionDate', true],
  ['email', false],
  ['transactionID', false],
])('a change of %s makes another preview necessary: %s', (key, isAsked) => {
  // Both grievances share these deciders, so a difference between the fingerprints can come only
  // from the changed value.
  const by = { against: 4, petitionerType: 1 };
  const changed = grievance(by, { ...full, [key]: 'other' });
  expect(fingerprint(changed) !== fingerprint(grievance(by))).toBe(isAsked);
});

test('the preview shows the dates of a stay if the petitioner has a card, whatever the grievance is against', () => {
  const row = { label: '', path: '' };
  // A row is either a plain text or an object with a label, and both become names here. The
  // petitioner's row has an empty label and there are no files, so neither can add a name that a
  // check looks for.
  const labels = (by: Partial<Deciders>) =>
    previewCards(grievance(by), AppString.ENG, { petitioner: row, files: [] })
      .flatMap(({ rows }) => rows)
      .map((shown) => (typeof shown === 'string' ? shown : shown.label));
  expect(labels({ petitionerType: 1 })).toEqual(
    expect.arrayContaining(['REVOZ ID', 'Admission Date', 'RIRU Case Status']),
  );
  expect(labels({ against: 4 })).not.toContain('Admission Date');
  expect(labels({ against: 4 })).not.toContain('Is hospital details correct?');
});

test('a description of several lines is sent as one line', () => {
  const of = grievance({}, { ...full, grievanceDescription: 'No bed.\nNo answer.' });
  expect(registrationRequest(of).grievanceAgainstDetails.natureofGrievanceDetails).toMatchObject({
    grievanceDescription: 'No bed. No answer.',
  });
});

test.each([
  [2, true],
  [4, true],
  [8, false],
])('the name of an entity of kind %i has a star: %s', (against, isAsked) => {
  expect(isMarked('entityName', { ...none, against })).toBe(isAsked);
});

/**
 * Replays the events in order and returns the names of the fields that are left. This works
 * because the reducer drops the key of an emptied field.
 */
const after = (typed: Values, ...events: FormEvent[]) =>
  Object.keys(events.reduce(reduce, { ...blank, typed }).typed);
/**
 * Without a member this is a search that found nobody.
 */
const card = (schemeID: string, member?: object): FormEvent => ({
  type: 'retrieved',
  retrieved: { schemeID, member, mobile: '', district: '' },
});
/**
 * The value 'new' differs from what the table below types into the fields, so it counts as a
 * change. One row passes 'grievanceType' for the field of that name on purpose: the value is the
 * same, and nothing may be emptied.
 */
const fill = (key: FieldKey, value = 'new'): FormEvent => ({ type: 'fill', key, value });

test.each<[FormEvent, FieldKey[], FieldKey[]]>([
  [fill('state'), ['district'], ['name']],
  [fill('EntityState'), ['EntityDistrict', 'entityName'], ['dateOfVisit']],
  [fill('grievanceType'), ['grievanceSubType', 'claimID', 'occupation'], ['EntityState']],
  [fill('grievanceType', 'grievanceType'), [], ['grievanceSubType', 'claimID']],
  [fill('isHospitalDetailsCorrect', 'No'), ['EntityState', 'dateOfVisit'], ['cscID']],
  [{ type: 'caseType', caseType: 'Enquiry' }, ['categoryofEnquiry'], ['name']],
  [{ type: 'isForOther', isForOther: true }, ['filerName', 'filerState'], ['name']],
  [
    { type: 'clearCard' },
    ['schemeID', 'name', 'district', 'isCaseHysterectomy', 'education', 'occupation'],
    ['state', 'grievanceType'],
  ],
  [{ type: 'reset' }, ['name', 'transactionID', 'RiruCaseStatus'], ['isHospitalDetailsCorrect']],
])('%o empties %j and leaves %j', (event, emptied, left) => {
  const typed = Object.fromEntries(fieldKeys.map((key) => [key, key]));
  const kept = after(typed, event);
  // Only the listed fields are checked. One that stands in neither list could go or stay
  // unnoticed.
  expect(kept).toEqual(expect.arrayContaining(left));
  expect(kept.filter((key) => emptied.includes(key as FieldKey))).toEqual([]);
});

// The blank form already answers 'Yes'. If the reducer didn't return early for an equal value,
// this event would empty the fields about the hospital, and the date of the visit with them.
test('choosing the same answer again empties no field', () => {
  const typed = { ...blank.typed, dateOfVisit: '01/12/2026' };
  expect(after(typed, fill('isHospitalDetailsCorrect', 'Yes'))).toContain('dateOfVisit');
});

// The answers go only if a member was found before and the new ID is another one. After REV270400,
// which found nobody, they stay. The scheme ID itself remains in the last row, because it isn't
// among the fields about the holder.
test.each<[string, FormEvent[], boolean]>([
  ['the first card', [card('REV270411', {})], true],
  ['a card after an ID that nobody has', [card('REV270400'), card('REV270411', {})], true],
  ['the same card again', [card('REV270411', {}), card('REV270411', {})], true],
  ['the card of somebody else', [card('REV270411', {}), card('REV270523', {})], false],
])('%s keeps the answers about an operation: %s', (_, cards, isLeft) => {
  const typed = { schemeID: 'REV270411', isCaseHysterectomy: 'Yes', occupation: 'Farmer' };
  expect(after(typed, ...cards)).toEqual(isLeft ? Object.keys(typed) : ['schemeID']);
});

// An empty object is enough for a member, since the reducer only asks whether there is one. A
// member who was found outlasts the change of state.
test('a search that found nobody is forgotten when the state changes', () => {
  const then = (member?: object) =>
    [card('REV270411', member), fill('state')].reduce(reduce, blank).retrieved;
  expect(then()).toBeUndefined();
  expect(then({})).toBeDefined();
});
