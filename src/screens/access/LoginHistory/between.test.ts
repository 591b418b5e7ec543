/*
 * Checks that both end days count in full and that a missing day leaves its side open.
 */
import { loginsBetween } from './between';

/**
 * The first two logins are one second apart, on either side of midnight.
 */
const logins = ['28/02/26(23:59:59)', '01/03/26(00:00:00)', '05/03/26(18:04:10)'].map(
  (loggedin) => ({ loggedin }),
);

test.each([
  [null, null, [0, 1, 2]],
  ['2026/03/01', null, [1, 2]],
  [null, '2026/03/01', [0, 1]],
  ['2026/03/01', '2026/03/04', [1]],
  ['2026/03/05', '2026/03/05', [2]],
])('the logins from %s to %s', (from, to, places) => {
  expect(loginsBetween(logins, from, to)).toEqual(places.map((place) => logins[place]));
});
