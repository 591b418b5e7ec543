/*
 * Checks which kind of enrolment and which Aadhaar status make `numberFor` ask for a typed number,
 * and that a check comes along exactly when it does.
 */
import { numberFor } from './rules';

const identified = { aadharStatus: 'I', aadharId: 'x' };

test.each([
  ['N', identified, undefined, false],
  ['N', { aadharStatus: 'U', aadharId: 'x' }, 'plain', true],
  ['N', { aadharId: 'x' }, 'plain', true],
  ['R', { aadharStatus: 'V', aadharId: 'x', cardStatus: 'A' }, undefined, false],
  ['L', { cardStatus: 'A' }, 'hidden', true],
] as const)('for kind %s and member %j the field is %s', (kind, member, entry, isChecked) => {
  const { number, check } = numberFor(kind, member);
  expect([number?.entry, check !== undefined]).toEqual([entry, isChecked]);
});
