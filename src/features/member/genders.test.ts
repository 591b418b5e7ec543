/*
 * Checks that a code or an English label gives the code, and other words give none.
 */
import { genderOf } from './genders';

test.each([
  ['F', 'F'],
  ['Female', 'F'],
  ['M', 'M'],
  ['Transgender', undefined],
  [null, undefined],
])('%s on record is the gender %s', (written, gender) => {
  expect(genderOf(written)).toBe(gender);
});
