/*
 * Follows stored rows into a draft payload and on to the submitted request, and checks the wallet
 * comparison separately. `restore` turns the stored reply into edits, `preAuthPayload` builds the
 * payload from their rows, and `submission` derives the final request according to the mode. The
 * tests share one payload, so none of them may change it.
 */
import { nothing, reduce } from './edits';
import { exceeds, type PreAuthPayload, preAuthPayload, submission } from './request';

const person = {
  name: 'RAMESH',
  programid: 'P27',
  hospitalid: '61007',
  newborn: 'Y',
  careplan: { careplanid: '2701', payername: 'Agency' },
};
const stored = {
  requestid: 'r',
  treatments: [{ procedureid: 7, status: 'Approved', unknown: 'stays' }],
  investigations: [{ id: 1, status: 'Approved' }],
  implants: null,
  remarks: { reasondesc: 'More days' },
};
const edits = reduce(nothing, { type: 'restore', stored });
const payload: PreAuthPayload = {
  ...preAuthPayload({
    registrationid: '1000',
    person,
    rows: edits.rows,
    amount: undefined,
    remarks: edits.remarks,
    admission: { admissiondate: '01/02/2026', surgerydate: null, admissiontype: 'Planned' },
  }),
  referraldetails: null,
};

test('stored rows are sent unchanged, also for a new-born with a parent’s card', () => {
  expect(payload.treatments).toEqual(stored.treatments);
  expect(payload).toMatchObject({ admissiontype: 'P', newBornflag: 'Y', amount: {} });
  expect(payload.encounter).toMatchObject({ membertype: 'N', benid: 'P27', careplanid: '2701' });
});

test('a resubmission removes the payer’s decisions, all other requests keep them', () => {
  const sent = (mode: string) => submission(payload, person, '1000', mode);
  expect(sent('R')).toMatchObject({
    treatments: [{ procedureid: 7, status: null, unknown: 'stays' }],
    remarks: 'More days',
  });
  expect(sent('E')).toMatchObject({ treatments: stored.treatments, remarks: stored.remarks });
  expect(sent('N').encounter).toMatchObject({ payername: 'Agency', newBornflag: 'Y' });
  // `submission` writes the key `ruleResponse` even when its value is undefined. JSON drops such
  // keys, so the check needs this round trip.
  expect(JSON.parse(JSON.stringify(sent('N')))).not.toHaveProperty('ruleResponse');
});

// Amounts are compared as numbers: '1000' equals '1000.00' and is not more. A wallet of null
// counts as 0, but an undefined one gives false. 'NA' becomes NaN, for which every comparison is
// false.
test.each([
  ['1500.00', '1000.00', true],
  ['1000', '1000.00', false],
  [10, null, true],
  [10, '', true],
  [10, undefined, false],
  [undefined, '5', false],
  ['NA', '5', false],
])('%p is more than %p: %p', (total, wallet, isMore) => {
  expect(exceeds(total, wallet)).toBe(isMore);
});
