/*
 * Checks with fixed dates how a month is split into weeks, which days can be chosen and which
 * month a calendar opens at.
 */
import dayjs from 'dayjs';
import { nearestMonth, weeksOf, within } from './calendar';

const text = (day: dayjs.Dayjs): string => day.format('YYYY-MM-DD');

test.each([
  ['a month that begins on a Sunday and fills four weeks', '2026-02-01', 4, 0, 28],
  ['a month that needs six weeks', '2026-08-01', 6, 6, 31],
  ['February of a leap year', '2024-02-01', 5, 4, 29],
])('%s', (_, month, weeks, gaps, days) => {
  const shown = weeksOf(dayjs(month));
  expect(shown).toHaveLength(weeks);
  // The place of the first day equals the number of gaps before it: 1 August 2026 is a Saturday,
  // so 6.
  expect(shown[0]?.findIndex(Boolean)).toBe(gaps);
  expect(shown.flat().filter(Boolean)).toHaveLength(days);
});

const bounds = { minimumDate: '2024-03-15', maximumDate: '2026-03-10' };

test.each([
  ['2024-03-14', false],
  ['2024-03-15', true],
  ['2026-03-10', true],
  ['2026-03-11', false],
])('%s can be chosen: %s', (day, chosen) => {
  expect(within(dayjs(day), bounds)).toBe(chosen);
});

// 31 March 2026 is past the last day, but its month begins before that day, so March stays.
test.each([
  ['2026-12-22', '2026-03-01'],
  ['2026-03-31', '2026-03-01'],
  ['2024-03-01', '2024-03-01'],
  ['1999-01-01', '2024-03-01'],
])('a calendar for %s shows the month of %s', (day, month) => {
  expect(text(nearestMonth(dayjs(day), bounds))).toBe(month);
});
