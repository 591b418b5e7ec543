/*
 * Checks both sides of the limits where the wording changes: 59 minutes and 59 seconds still count
 * as 59 minutes, since parts are dropped and not rounded.
 */
import { elapsed } from './elapsed';

// Months count from 0 here, so 2 is March.
beforeEach(() => jest.useFakeTimers({ now: new Date(2026, 2, 10, 18, 30, 0) }));
afterEach(() => jest.useRealTimers());

test.each([
  ['2026-03-10T18:29:01', '59 seconds ago'],
  ['2026-03-10T18:29:00', '1 minutes ago'],
  ['2026-03-10T17:30:01', '59 minutes ago'],
  ['2026-03-10T17:30:00', '1 hours ago'],
  ['2026-03-09T18:31:00', '23 hours ago'],
  ['2026-03-09T18:30:00', 'Yesterday'],
  ['2026-03-08T18:30:01', 'Yesterday'],
  ['2026-03-08T18:30:00', '08-03-2026 06:30 PM'],
  ['2026-03-10T18:31:30', '0 seconds ago'],
  ['soon', ''],
  [null, ''],
])('%s is shown as "%s"', (timestamp, text) => {
  expect(elapsed(timestamp)).toBe(text);
});
