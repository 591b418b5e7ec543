import { activeSince, ageOf, lastLogin } from './userDetails';

afterEach(() => jest.useRealTimers());

test.each([
  ['15-08-1990', 35],
  ['11-03-1990', 35],
  ['10-03-1990', 36],
  ['GUEST', '-'],
  ['', '-'],
  [undefined, '-'],
  ['1990', '-'],
])('the age of a user who was born on %s: %s', (yearofbirth, age) => {
  jest.useFakeTimers({ now: new Date(2026, 2, 10, 12) });
  expect(ageOf({ yearofbirth })).toBe(age);
});

test('dates are shown with the day first, and a missing one as "NA"', () => {
  expect(activeSince({ activesince: '2022-04-05' })).toBe('05-04-2022');
  expect(activeSince({ activesince: '' })).toBe('NA');
  expect(lastLogin({ lastLoginTime: '2022-01-02 09:08:07' })).toBe('02-01-2022 | 09:08:07');
  expect(lastLogin({})).toBe('NA');
});
