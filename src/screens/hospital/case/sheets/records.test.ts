/*
 * Checks how choices become records, which fields still count as missing and when a treatment is
 * refused as repeated. Most cases start from `choice()`, a complete knee replacement with a
 * stratification, and replace single parts of it. The refusal cases pass the result of
 * `treatmentRecord` on to the rules, so they also depend on the ids and the stratification that it
 * writes.
 */
import { missingIn } from '@/components/fields/MissingInfo';
import {
  diagnosisRecord,
  doctorRecord,
  implantRecord,
  noDoctor,
  noTreatment,
  otherDoctor,
  type TreatmentChoice,
  treatmentGaps,
  treatmentRecord,
  withProcedure,
} from './records';
import { refusalOf, repeated, unspecifiedAmongOthers } from './refusals';

const speciality = { specialityid: 7, specialitycode: 'S5', speciality: 'Orthopaedics' };
/**
 * Its price of 80000 differs from the 95000 of the stratification below, so a test can tell which
 * one was used.
 */
const knee = {
  procedureid: 31,
  procedurecode: 'SB039A',
  procedurename: 'Knee replacement',
  ismedicalorsurgery: 'Surgical',
  amount: '80000',
  los: '6',
  quantityallowed: 1,
  isstratificationapplicable: 'Y',
  isenhancementapplicable: 'N',
  rateflag: 'H',
  isdaycare: 'N',
};
const left = { stratificationcode: 'ST1', stratificationname: 'Left', amount: '95000' };
const ichi = { ichicode: 'MNB.ML.AA', ichidesc: 'Replacement of knee joint' };
/**
 * The code ends in U100, which is all that `isUnspecified` looks at. Without
 * `isstratificationapplicable`, no stratification is required either.
 */
const unspecified = { procedureid: 99, procedurecode: 'SBU100', procedurename: 'Unspecified' };

/**
 * `withProcedure` clears the code and the stratification, so both are set after it. `part` comes
 * last, and an explicit undefined in it takes a value away.
 */
const choice = (part: Partial<TreatmentChoice> = {}): TreatmentChoice => ({
  ...withProcedure({ ...noTreatment, speciality }, knee),
  ichi,
  stratification: left,
  ...part,
});

test('the record of a treatment holds all that its price depends on', () => {
  // The quantity of 1 was never typed: it comes from `quantityallowed` of the procedure.
  expect(treatmentRecord(2, choice())).toEqual({
    sno: 2,
    type: 'S5',
    specialityid: 7,
    typedesc: 'Orthopaedics',
    dateonwhich: '24/03/2022',
    procedureid: 31,
    procedurecode: 'SB039A',
    procedurename: 'Knee replacement',
    procedurestrat: 'ST1',
    stratamount: '95000',
    procedurestratname: 'Left',
    proceduretype: 'Surgical',
    programcode: 'REVOZ',
    productOrService: 'Service',
    quantity: 1,
    unitprice: '95000',
    ichicode: 'MNB.ML.AA',
    ichidesc: 'Replacement of knee joint',
    los: '6',
    isenhanceable: 'N',
    rateflag: 'H',
    isdaycare: 'N',
  });
  // Without a stratification, the price falls back to that of the procedure, the code and the name
  // become 'NA', and the amount becomes the number 0.
  expect(treatmentRecord(1, choice({ stratification: undefined }))).toMatchObject({
    ...{ procedurestrat: 'NA', procedurestratname: 'NA', stratamount: 0, unitprice: '80000' },
  });
  // The third argument changes only `unitprice`. The amount of the stratification is still
  // recorded.
  expect(treatmentRecord(1, choice(), true)).toMatchObject({
    ...{ stratamount: '95000', unitprice: '80000' },
  });
  // The amount is typed with a thousands separator and a trailing point. The record must hold it
  // as '1500', while the choice keeps it as typed.
  const typed = {
    procedure: unspecified,
    stratification: undefined,
    name: 'Graft',
    amount: '1,500.',
  };
  expect(treatmentRecord(1, choice(typed))).toMatchObject({
    ...{ procedurename: 'Graft', unitprice: '1500' },
  });
});

test('the records of a diagnosis and an implant', () => {
  const fever = { diagnosis_id: 4, diagnosis_code: 'A97', diagnosis_desc: 'Dengue' };
  expect(diagnosisRecord(1, fever, true)).toEqual({
    ...{ sno: 1, id: 4, code: 'A97', display: 'Dengue', type: 'Secondary', typedescription: null },
  });
  const plate = { implantsid: 5, implantscode: 'I5', implants: 'Plate', maximplantsallowed: 2 };
  // The amount turns from text into a number, '1200.50' into 1200.5. The quantity is the highest
  // number allowed, as the sheet has no field for it.
  expect(implantRecord(3, { ...plate, amount: '1200.50' })).toEqual({
    ...{ sno: 3, id: 5, type: 'I5', display: 'Plate', amount: 1200.5, quantity: 2 },
    attachments: { attachmentname: null, attachmentcontent: null },
  });
});

test('another procedure clears the code, the stratification and what was typed', () => {
  const next = withProcedure(choice({ name: 'Graft' }), { ...knee, quantityallowed: '5' });
  // Spreading `noTreatment` proves that the typed name, the code and the stratification are gone.
  // Only the speciality stays, and the days become the '5' of the new procedure.
  expect(next).toEqual({ ...noTreatment, speciality, procedure: next.procedure, quantity: '5' });
});

// Missing days are no gap, so that case expects an empty text. With nothing chosen, the
// stratification isn't named, because only a stratified procedure asks for one. A typed name needs
// three characters: 'Toe' passes and 'To' doesn't.
test.each<[string, Partial<TreatmentChoice>, string]>([
  ['all chosen', {}, ''],
  ['no days', { quantity: '' }, ''],
  ['nothing chosen', noTreatment, 'Speciality, Procedure, ICHI'],
  [
    'no code, no stratification',
    { ichi: undefined, stratification: undefined },
    'ICHI, Stratification',
  ],
  ['all typed', { procedure: unspecified, name: 'Toe', amount: '1' }, ''],
  ['a name too short', { procedure: unspecified, name: 'To', amount: '1' }, 'Procedure Name'],
  ['an amount of 0', { procedure: unspecified, name: 'Toe', amount: '0' }, 'Amount'],
  [
    'an amount that is no number',
    { procedure: unspecified, name: 'Toe', amount: '12,50' },
    'Amount',
  ],
])('what a treatment still lacks: %s', (_, part, expected) => {
  // The titles come in the order of `treatmentGaps`, so moving an entry there changes the expected
  // texts.
  expect(missingIn(treatmentGaps, choice(part)).join(', ')).toBe(expected);
});

/**
 * The ids are strings here but numbers in `speciality` and `knee`, so the rules must treat '31'
 * and 31 as the same.
 */
const stored = { specialityid: '7', procedureid: '31', procedurestrat: 'ST1' };
const stratified = 'Selected combination of Procedure & Stratification is already added.';
const plain = { ...knee, isstratificationapplicable: 'N' };
// An unspecified procedure is accepted as the first treatment but not after another one. For a
// stratified procedure, ST2 beside ST1 is no repetition. For `plain` the stratification doesn't
// count: 'NA' is refused although the stored row has ST1.
test.each([
  ['the first treatment', choice({ procedure: unspecified }), [], undefined],
  [
    'an unspecified procedure after another one',
    choice({ procedure: unspecified }),
    [stored],
    'Unspecified cannot select in specified list',
  ],
  ['the same treatment again', choice(), [stored], stratified],
  ['another stratification', choice(), [{ ...stored, procedurestrat: 'ST2' }], undefined],
  [
    'the same procedure again, without a stratification',
    choice({ procedure: plain, stratification: undefined }),
    [stored],
    'Selected combination of Procedure is already added.',
  ],
  ['another procedure of the speciality', choice(), [{ ...stored, procedureid: 32 }], undefined],
])('why a treatment is refused, if it is: %s', (_, chosen, treatments, reason) => {
  const { procedure = knee } = chosen;
  const wish = { record: treatmentRecord(1, chosen), procedure, treatments };
  expect(refusalOf([unspecifiedAmongOthers, repeated], wish)).toBe(reason);
});

test('a doctor whom no list has needs all typed details', () => {
  // `otherDoctor(2)` stands after two listed doctors, hence the `sno` of 3 below. The contact and
  // the qualification are still empty, so there is no record yet.
  const typed = { ...noDoctor, doctor: otherDoctor(2), name: 'Dr. Rao', regNumber: 'MH/1' };
  const whole = { ...typed, contact: '9812345670', qualification: 'M.D.' };
  expect(doctorRecord(typed)).toBeUndefined();
  // A name of one space counts as missing, because the typed details are trimmed before the check.
  expect(doctorRecord({ ...whole, name: ' ' })).toBeUndefined();
  // The typed details replace the empty ones and the name 'Other', but `docid` stays 'New Record'.
  expect(doctorRecord(whole)).toEqual({
    sno: 3,
    docid: 'New Record',
    docregnum: 'MH/1',
    docname: 'Dr. Rao',
    docqualification: 'M.D.',
    doccontactnumber: '9812345670',
  });
});
