/*
 * Checks `validateAadhar` with a number whose check digit fits, with altered copies of it, and
 * with input that isn't twelve digits.
 */
import { validateAadhar } from './aadhaar';

const valid = '234567890124';

test('a number with its check digit passes, and with any one digit changed it fails', () => {
  expect(validateAadhar(valid)).toBe(true);
  expect(validateAadhar(Number(valid))).toBe(true);
  for (let place = 0; place < valid.length; place += 1) {
    // The remainder turns 9 into 0, so the replacement is one digit and always a different one.
    const other = (Number(valid[place]) + 1) % 10;
    expect(validateAadhar(valid.slice(0, place) + other + valid.slice(place + 1))).toBe(false);
  }
});

test.each([
  ['', true],
  ['0', true],
  ['an enciphered number', true],
  ['23456789012a', false],
  ['2345 7890124', false],
])('"%s" can be an Aadhaar number: %s', (value, passes) => {
  expect(validateAadhar(value)).toBe(passes);
});
