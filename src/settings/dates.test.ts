/*
 * Checks the date helpers against fixed moments, because ages and elapsed times depend on the
 * current time. Tests that need a certain "now" set it with `today`, and the hook after each test
 * brings the real clock back. The other tests only convert their input and leave the clock alone.
 */
import {
  calculate_age,
  calculate_age_from_year,
  countdownText,
  getTimeComponentsFromSeconds,
  getTimeDifferanceString,
  getTimeDifferanceStringInMinutes,
  getTimeDifferanceStringInSeconds,
  turnedDate,
} from './dates';

afterEach(() => jest.useRealTimers());
const today = (date: Date) => jest.useFakeTimers({ now: date });

// Months count from 0, so `new Date(2007, 1, 28, 12)` is 28 February, one day before the birthday.
test.each([
  [new Date(2007, 1, 28, 12), 2],
  [new Date(2007, 2, 1, 12), 3],
  [new Date(2074, 1, 28, 12), 69],
  [new Date(2074, 2, 1, 12), 70],
])('somebody born on 1 March 2004 is on %s %i years old', (now, age) => {
  today(now);
  expect(calculate_age(new Date(2004, 2, 1))).toBe(age);
});

test.each([[new Date(2025, 0, 1)], [new Date(2025, 2, 31)], [new Date(2025, 11, 31, 23)]])(
  'the age by the year of birth is the same on %s',
  (now) => {
    today(now);
    expect(calculate_age_from_year('1980')).toBe(45);
    expect(calculate_age_from_year(1980)).toBe(45);
    // The year is the first run of four digits, so the day and month in front of it are skipped.
    expect(calculate_age_from_year('31-12-1980')).toBe(45);
    expect(calculate_age_from_year('GUEST')).toBe('NA');
    expect(calculate_age_from_year(null)).toBe('NA');
  },
);

test('the time since a moment is cut to whole units', () => {
  // From 23:00:00 to 01:59:59 are 2 h 59 min 59 s: 10,799 seconds, cut to 179 minutes or 2 hours.
  today(new Date(2025, 5, 2, 1, 59, 59));
  const since = ['2025-06-01T23:00:00', 'YYYY-MM-DDTHH:mm:ss'] as const;
  expect(getTimeDifferanceString(...since)).toBe(2);
  expect(getTimeDifferanceStringInMinutes(...since)).toBe(179);
  expect(getTimeDifferanceStringInSeconds(...since)).toBe(10_799);
  expect(getTimeDifferanceString('soon', since[1])).toBeNaN();
});

test.each([
  ['05/03/2026', '2026/03/05'],
  ['2026/03/05', '05/03/2026'],
  ['', null],
  [null, null],
])('the day %j is written as %j in the other form', (day, turned) => {
  expect(turnedDate(day)).toBe(turned);
});

// `timerString` leaves out every part that is zero, while `countdownText` always keeps minutes and
// seconds and drops the rest: 90,061 seconds are 1 day, 1 hour, 1 minute and 1 second, but read
// "01:01".
test.each([
  [180, ['00', '00', '03', '00'], '03', '03:00'],
  [65, ['00', '00', '01', '05'], '0105', '01:05'],
  [90_061, ['01', '01', '01', '01'], '01010101', '01:01'],
  [0, ['00', '00', '00', '00'], '', '00:00'],
])('%i seconds are split into larger units', (seconds, componemts, timerString, text) => {
  expect(getTimeComponentsFromSeconds(seconds)).toEqual({ componemts, timerString });
  expect(countdownText(seconds)).toBe(text);
});
