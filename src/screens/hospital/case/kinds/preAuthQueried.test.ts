import { nothing } from '../edits';
import type { Found } from './kind';
import { preAuthQueried } from './preAuthQueried';

test.each([
  ['general findings', 100008, true, false, true],
  ['the answer', '100023', true, false, true],
  ['what the query asks for, once it is on file', 100310, true, true, true],
  ['another form on file', 100310, true, false, false],
  ['a new form of a procedure', 100310, false, false, true],
])('%s can be filled', (_, formid, cameSaved, isOfStep, expected) => {
  expect(preAuthQueried.mayFill?.(formid, cameSaved, isOfStep)).toBe(expected);
});

test.each([
  ['N', true],
  ['', true],
  [null, true],
  ['R', false],
  ['E', false],
])('of a request of kind %s the patient may pay a part: %s', (kind, expected) => {
  const stored = { requestid: '1', isenhancedorresubmitted: kind };
  expect(preAuthQueried.patientMayPay?.(stored)).toBe(expected);
});

test('forms of procedures follow those of the case, and the amount stays without rows', () => {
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
