/*
 * Checks the parts of `preAuthQueried` that are computed: which forms can be filled, whether the
 * patient may pay a part, and the order of the steps.
 */
import { nothing } from '../edits';
import type { Found } from './kind';
import { preAuthQueried } from './preAuthQueried';

// The ids come both as a number and as text, because `isReopened` compares them as text. 100310 is
// not among the reopened forms, so its result depends on the two flags alone.
test.each([
  ['the general findings can be filled', 100008, true, false, true],
  ['the form for the answer can be filled', '100023', true, false, true],
  ['a saved form that the query asks for can be filled', 100310, true, true, true],
  ['another saved form is read-only', 100310, true, false, false],
  ['a new form of a treatment can be filled', 100310, false, false, true],
])('%s', (_, formid, cameSaved, isOfStep, expected) => {
  expect(preAuthQueried.mayFill?.(formid, cameSaved, isOfStep)).toBe(expected);
});

test.each([
  ['N', true],
  ['', true],
  [null, true],
  ['R', false],
  ['E', false],
])('in a queried request of mode %j the patient may pay a part: %s', (kind, expected) => {
  const stored = { requestid: '1', isenhancedorresubmitted: kind };
  expect(preAuthQueried.patientMayPay?.(stored)).toBe(expected);
});

test('the forms of treatments come after those of the case, and the amount has a step even without rows', () => {
  // Only the fields that the steps read are given, hence the cast. No property is set and there
  // are no implants or rows, so the optional steps stay out of the expected list.
  const found = {
    kind: preAuthQueried,
    facts: { property: () => undefined },
    offers: { hasImplants: false },
    rows: nothing.rows,
    procedureForms: ['Scan'],
    caseForms: ['Query Response'],
  } as unknown as Found;
  expect(preAuthQueried.steps(found).map(({ title }) => title)).toEqual([
    ...['Past History', 'Activity Log', 'Diagnosis', 'Treatment Plan', 'Investigations'],
    ...['Care Team Details', 'Query Response', 'Scan', 'Amount and Incentive Details'],
  ]);
});
