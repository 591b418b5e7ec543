/*
 * Pins down how the helpers treat missing, odd and borderline values, mostly in tables of input
 * and expected result. The random helpers are checked in two ways: by fixing what `Math.random`
 * returns, and by the shape of the result alone.
 */
import {
  calculateProgress,
  capitalizeString,
  emptyOrNullCheck,
  fileNameOf,
  fillText,
  getRandomNumber,
  getStateCodeFor,
  getStateNameFor,
  hasFile,
  maskValue,
  parseStrintToINR,
  randomAlphaNumericString,
} from './helpers';

// Only the last four characters stay readable, and a value shorter than that comes back whole.
test.each([
  ['987654321098', 'XXXXXXXX1098'],
  [9876543210, 'XXXXXX3210'],
  ['123', '123'],
  ['', ''],
  [null, ''],
])('%s is masked as "%s"', (value, masked) => {
  expect(maskValue(value, 4)).toBe(masked);
});

test.each([
  ['SUNITA  PATIL', 'Sunita  Patil'],
  ['anne-marie\td’souza', 'Anne-marie\td’souza'],
  ['सुनीता पाटील', 'सुनीता पाटील'],
  [undefined, ''],
])('%s is written "%s"', (value, written) => {
  expect(capitalizeString(value)).toBe(written);
});

// A name without content counts as a file, and so does content without a name, which then takes
// the fallback "Bill".
test.each([
  [null, ''],
  ['' as const, ''],
  [{}, ''],
  [{ attachmentname: null, attachmentcontent: '' }, ''],
  [{ attachmentname: 'bill.pdf' }, 'bill.pdf'],
  [{ attachmentname: '', attachmentcontent: 'files/1' }, 'Bill'],
])('the file of %j is called "%s"', (record, name) => {
  expect(fileNameOf(record, 'Bill')).toBe(name);
  expect(hasFile(record)).toBe(name !== '');
});

// Digits are grouped in the Indian way and rounded to two places, so .895 becomes .90. Words after
// the number are ignored, but a text without a number gives "NA".
test.each([
  [0, '₹0.00'],
  ['1234567.895', '₹12,34,567.90'],
  ['500000 only', '₹5,00,000.00'],
  [-5, '-₹5.00'],
  ['NA', 'NA'],
  [null, 'NA'],
])('the amount %s reads %s', (amount, text) => {
  expect(parseStrintToINR(amount)).toBe(text);
});

// A whole of 0 gives 0 instead of a division by zero. A share isn't capped at 1: 120 of 100 is
// 1.2.
test.each([
  [50_000, 0, 0],
  [undefined, 100, 0],
  [120, 100, 1.2],
  ['1000', '500000', 0.002],
  ['NA', 100, 0],
])('%s of %s is a share of %d', (part, whole, share) => {
  expect(calculateProgress(part, whole)).toBe(share);
});

test('a state is found by its code, and a code by the name of its state', () => {
  // Codes may be numbers or texts, and two entries collide on purpose: "kerala" fits two names and
  // 32 belongs to two states. In both cases the later entry is expected.
  const names = { GOA: 30, KERALA: '32', Kerala: '33', Ladakh: '32' };
  expect(getStateCodeFor(names, 'Master')).toBe('99');
  expect(getStateCodeFor(names, 'goa')).toBe('30');
  expect(getStateCodeFor(names, 'kerala')).toBe('33');
  expect(getStateCodeFor(names, 'Atlantis')).toBe('00');
  expect(getStateNameFor(names, '30')).toBe('GOA');
  expect(getStateNameFor(names, 32)).toBe('Ladakh');
  expect(getStateNameFor(names, undefined)).toBe('00');
});

// Both ends of the range are tried: 0.00071 gives 7, which needs leading zeros, and 0.99999 is
// 9999.9 in four digits, where rounding up to 10000 must not add a fifth.
test('a random number always has the same count of digits', () => {
  const draw = jest.spyOn(Math, 'random');
  for (const [fraction, digits] of [
    [0.00071, '0007'],
    [0.99999, '0000'],
    [0.5, '5000'],
  ] as const) {
    draw.mockReturnValueOnce(fraction);
    expect(getRandomNumber(4)).toBe(digits);
  }
  // Gives the real `Math.random` back to the tests that follow.
  draw.mockRestore();
});

test('random texts have the length asked for', () => {
  expect(randomAlphaNumericString(6)).toMatch(/^[0-9a-zA-Z]{6}$/);
  expect(randomAlphaNumericString(-1)).toBe('');
});

test('a value is filled in unchanged, even if it looks like a gap in the text', () => {
  // In a replacement text, `$&` would stand for the matched gap, and a second pass over the result
  // would fill the `{page}` that came with the name.
  expect(fillText('{name}, पेज {page}', { name: '$& {page}', page: 0 })).toBe('$& {page}, पेज 0');
});

test('the fallback only replaces undefined, null and the empty text', () => {
  expect([undefined, null, '', 0, false].map((value) => emptyOrNullCheck(value, 'NA'))).toEqual([
    'NA',
    'NA',
    'NA',
    0,
    false,
  ]);
});
