/*
 * Checks the search in a list, the text that a picker shows for its choice, and the years of
 * birth.
 */
import { matching, shownChoice, yearsOfBirth } from './choices';

const cases = ['Discharge Information', 'Talodi (Khurd)', 'Talodi [Bk]', 'Vaghjhira', ''].map(
  (label) => ({ label }),
);

// The numbers are places in `cases`. "." matches as a pattern each label but the empty one, while
// "(" is no valid pattern and is found only as plain text.
test.each([
  ['', [0, 1, 2, 3, 4]],
  ['TALODI', [1, 2]],
  ['.', [0, 1, 2, 3]],
  ['^v|khurd', [1, 3]],
  ['(', [1]],
  ['(khurd)', [1]],
  ['[bk', [2]],
  ['*', []],
  ['normal', []],
  ['discharge', [0]],
])('a search for "%s"', (search, places) => {
  expect(matching(cases, search, 'label')).toEqual(places.map((place) => cases[place]));
});

const record = { isObjVal: true, labelKey: 'label' };
/**
 * Here `mode` is the value itself and not a record, so `labelKey` isn't used to read it.
 */
const byValue = { ...record, isShowValueAsMode: true };

test.each([
  [{ mode: undefined }, 'चुनें', true],
  [{ mode: '' }, 'चुनें', true],
  [{ mode: 'Select' }, 'Select', true],
  [{ mode: 'Select', placeholder: 'चुनें' }, 'चुनें', true],
  [{ mode: 'Male' }, 'Male', false],
  [{ mode: 1984 }, '1984', false],
  [{ ...record, mode: {} }, 'चुनें', true],
  [{ ...record, mode: 'Select' }, 'चुनें', true],
  [{ ...record, mode: { label: 'Select' } }, 'चुनें', true],
  [{ ...record, mode: { label: 'Discharge Information' } }, 'Normal Discharge', false],
  [{ ...byValue, mode: null }, 'चुनें', true],
  [{ ...byValue, mode: 'Select' }, 'Select', true],
  [{ ...byValue, mode: 'R' }, 'R', false],
])('%j shows as "%s"', (choice, text, none) => {
  expect(shownChoice(choice, 'चुनें')).toMatchObject({ text, none });
});

test('the years of birth run from this year down to 1900', () => {
  // Built from local parts, so the year is 2026 in every time zone; 2026 - 1900 + 1 = 127 years.
  const years = yearsOfBirth(new Date(2026, 0, 1));
  expect([years[0], years.at(-1), years.length]).toEqual([2026, 1900, 127]);
});
