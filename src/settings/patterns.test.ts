/*
 * Runs the mobile number and e-mail patterns against samples just inside and outside their rules,
 * and then the e-mail patterns against long texts that could cause endless backtracking.
 */
import { emailAddress, longEmailAddress, mobileNumber } from './patterns';

// "9898989898" fails because after the first "98" the rest is only "98" four times, which the
// lookahead refuses.
test.each([
  ['9822014821', true],
  ['6000000000', true],
  ['5822014821', false],
  ['982201482', false],
  ['9999999999', false],
  ['9898989898', false],
])('%s is a mobile number: %s', (number, expected) => {
  expect(mobileNumber.test(number)).toBe(expected);
});

test.each([
  ['savita.jadhav-1@mail.example.org', true],
  ['savita@example.co.in', true],
  ['savita@example.info', false],
  ['savita+1@example.org', false],
  ['savita..j@example.org', false],
  ['savita@org', false],
])('%s is an e-mail address: %s', (address, expected) => {
  expect(emailAddress.test(address)).toBe(expected);
});

test.each([
  ['savita@example.info', true],
  ['savita@example.hospital', true],
  ['savita@example.i', false],
  ['savita..j@example.info', false],
])('%s is an e-mail address of any ending: %s', (address, expected) => {
  expect(longEmailAddress.test(address)).toBe(expected);
});

// Words must be parted by a dot or hyphen, so a run of letters can be split in one way only. With
// an optional separator, these texts would take far longer than the half second allowed.
test.each([emailAddress, longEmailAddress])(
  'a long name without its "@" does not keep the phone busy: %s',
  (pattern) => {
    const start = Date.now();
    pattern.test('a'.repeat(5000));
    pattern.test(`${'a'.repeat(50)}@${'b.cd'.repeat(200)}!`);
    expect(Date.now() - start).toBeLessThan(500);
  },
);
