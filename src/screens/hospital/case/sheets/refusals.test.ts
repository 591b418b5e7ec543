/*
 * Checks which message refuses a treatment, whether the sheet stays open for it and which category
 * the case gets. `wish()` builds a request that no rule refuses, and each case changes what should
 * make a rule apply. The clock is faked, because the rule on free care depends on the current day.
 */
import {
  categoryAfter,
  duringStay,
  keepsSheet,
  otherCategory,
  refusalOf,
  repeatedExactly,
  unspecifiedAmongOthers,
  type Wish,
  withoutDays,
} from './refusals';

const rules = [withoutDays, duringStay, otherCategory, unspecifiedAmongOthers, repeatedExactly];
const approved = { specialityid: 7, procedureid: 31, procedurestrat: 'ST1', los: '5' };
/**
 * The stored rows differ only in `los`. Free care is refused until 15/01/2026, which is the
 * admission on the 10th plus the '5' of the second row; the '2' of the first would give the 12th.
 */
const wish = (part: Partial<Wish> = {}): Wish => ({
  record: { specialityid: 7, procedureid: 32, procedurestrat: 'NA', quantity: '2' },
  procedure: { procedurecode: 'MG1', ismedicalorsurgery: 'Medical', amount: '900' },
  treatments: [{ ...approved, los: '2' }, approved],
  admissiondate: '10/01/2026',
  ...part,
});
const free = { ismedicalorsurgery: 'Medical', amount: '0' };
const repetition = { ...approved, quantity: '2' };

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

// Free care is refused on the 14th and accepted on the 15th, but without an admission day it is
// refused on the 15th too. An extension may repeat a treatment. Under `repeatedExactly`, 'NA'
// beside ST1 is no repetition.
test.each<[string, string, Partial<Wish>, string | undefined]>([
  ['another procedure', '11', {}, undefined],
  ['no days typed', '11', { record: { ...repetition, quantity: '' } }, 'Please enter No. of'],
  ['free care during the stay', '14', { procedure: free }, 'beneficiary till 15/01/2026. You'],
  ['free care on the last day', '15', { procedure: free }, undefined],
  [
    'free care, no admission day',
    '15',
    { procedure: free, admissiondate: null },
    'beneficiary. You can',
  ],
  ['care that has a price', '11', { procedure: { ...free, amount: '5' } }, undefined],
  ['another category', '11', { category: 'Surgical' }, 'selected Surgical you cannot add Medical'],
  [
    'an unspecified procedure',
    '11',
    { procedure: { procedurecode: 'SBU100' } },
    'Unspecified cannot',
  ],
  ['the same treatment again', '11', { record: repetition }, 'combination of Procedure is already'],
  ['more days of a treatment', '11', { record: repetition, isExtension: true }, undefined],
  [
    'the same procedure, no stratification',
    '11',
    { record: { ...repetition, procedurestrat: 'NA' } },
    undefined,
  ],
])('why a treatment is refused, if it is: %s', (_, day, part, reason) => {
  // The text has no time zone, so it is read as local time and the day is the same wherever the
  // test runs.
  jest.setSystemTime(new Date(`2026-01-${day}T09:00:00`));
  const found = refusalOf(rules, wish(part));
  // Without an expected reason this compares with undefined, so an unexpected refusal fails as
  // well.
  expect(found).toEqual(reason && expect.stringContaining(reason));
  expect(Boolean(found && keepsSheet(found))).toBe(reason === 'Please enter No. of');
});

test('the first treatment fixes the category, even if it is refused for another reason', () => {
  jest.setSystemTime(new Date('2026-01-11T09:00:00'));
  // This wish repeats a stored treatment and is refused, yet it sets the category.
  expect(categoryAfter(wish({ record: repetition }))).toBe('Medical');
  expect(categoryAfter(wish({ procedure: free }))).toBeUndefined();
  // A category that is already fixed stays, although this procedure is 'Medical'.
  expect(categoryAfter(wish({ category: 'Surgical' }))).toBe('Surgical');
});
