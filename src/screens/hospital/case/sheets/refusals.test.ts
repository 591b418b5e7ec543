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

test.each<[string, string, Partial<Wish>, string | undefined]>([
  ['another procedure', '11', {}, undefined],
  ['days come first', '11', { record: { ...repetition, quantity: '' } }, 'Please enter No. of'],
  ['during the stay', '14', { procedure: free }, 'beneficiary till 15/01/2026. You'],
  ['on its last day', '15', { procedure: free }, undefined],
  ['nobody was admitted', '15', { procedure: free, admissiondate: null }, 'beneficiary. You can'],
  ['a surgery of its own price', '11', { procedure: { ...free, amount: '5' } }, undefined],
  ['another category', '11', { category: 'Surgical' }, 'selected Surgical you cannot add Medical'],
  ['unspecified', '11', { procedure: { procedurecode: 'SBU100' } }, 'Unspecified cannot'],
  ['again', '11', { record: repetition }, 'combination of Procedure is already'],
  ['more days of it', '11', { record: repetition, isExtension: true }, undefined],
  ['without its side', '11', { record: { ...repetition, procedurestrat: 'NA' } }, undefined],
])('what speaks against more treatment: %s', (_, day, part, reason) => {
  jest.setSystemTime(new Date(`2026-01-${day}T09:00:00`));
  const found = refusalOf(rules, wish(part));
  expect(found).toEqual(reason && expect.stringContaining(reason));
  expect(Boolean(found && keepsSheet(found))).toBe(reason === 'Please enter No. of');
});

test('the first category holds, also when its treatment is refused for another reason', () => {
  jest.setSystemTime(new Date('2026-01-11T09:00:00'));
  expect(categoryAfter(wish({ record: repetition }))).toBe('Medical');
  expect(categoryAfter(wish({ procedure: free }))).toBeUndefined();
  expect(categoryAfter(wish({ category: 'Surgical' }))).toBe('Surgical');
});
