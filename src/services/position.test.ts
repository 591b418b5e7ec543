/*
 * Plays through the search for a position on Android, with `expo-location` mocked and the clock
 * faked, so that a minute of waiting takes no real time. The table takes `findPosition` through
 * the question about networks, the search and its time limit. The last test checks that the quiet
 * variant doesn't ask that question.
 */
import {
  enableNetworkProviderAsync,
  getCurrentPositionAsync,
  getForegroundPermissionsAsync,
  hasServicesEnabledAsync,
  requestForegroundPermissionsAsync,
} from 'expo-location';
import { findPosition, findPositionQuietly } from './position';

jest.mock('expo-location');

const allowed = { android: { accuracy: 'fine' } } as Awaited<
  ReturnType<typeof getForegroundPermissionsAsync>
>;
const found = { coords: { latitude: 28.6, longitude: 77.2 } } as Awaited<
  ReturnType<typeof getCurrentPositionAsync>
>;
const after = <Result>(seconds: number, result: Result): Promise<Result> =>
  new Promise((resolve) => setTimeout(resolve, seconds * 1000, result));

beforeEach(() => {
  jest.useFakeTimers();
  jest.mocked(getForegroundPermissionsAsync).mockResolvedValue(allowed);
  jest.mocked(requestForegroundPermissionsAsync).mockResolvedValue(allowed);
});
afterEach(() => jest.useRealTimers());

const yes = () => after(0, undefined);
/**
 * A function and not a ready promise, so that the rejection only arises when the question is
 * asked.
 */
const no = () => Promise.reject(new Error('The person said no'));
const alert = (reason: string) => `Some error occured while getting location: Error: ${reason}`;
const tooLate = alert('Location request timed out');
const isOff = alert('The phone’s location is switched off. Please switch it on');

// After a yes the limit is 15 seconds, and the 20 seconds of thinking don't count towards it.
// After a no it is 60 seconds, so 55 are enough and 70 are too many.
test.each([
  ['somebody thinks long before they say yes', () => after(20, undefined), true, 14, found.coords],
  ['somebody says yes, but no satellite is seen', yes, true, 16, tooLate],
  ['somebody says no, and GPS needs nearly a minute', no, true, 55, found.coords],
  ['somebody says no, and GPS sees no satellite', no, true, 70, tooLate],
  ['somebody says no, and GPS is off too', no, false, 70, isOff],
])('Android asks whether networks may help, and %s', async (_, answer, isOn, seconds, told) => {
  jest.mocked(enableNetworkProviderAsync).mockImplementation(answer);
  jest.mocked(hasServicesEnabledAsync).mockResolvedValue(isOn);
  let start: number | undefined;
  jest.mocked(getCurrentPositionAsync).mockImplementation(async (options) => {
    // The library asks the same question, unless it is told not to.
    if (options?.mayShowUserSettingsDialog !== false) {
      await answer();
    }
    // Set only once, so that a repeated search carries on: with 55 seconds, the first call fails
    // after 30, and a second one finds the position 25 seconds later.
    start ??= Date.now();
    const left = seconds - (Date.now() - start) / 1000;
    if (left > 30) {
      await after(30, undefined);
      throw new Error('Android has ended the search');
    }
    return after(left, found);
  });
  const outcome = findPosition().catch(({ title }) => title);
  await jest.advanceTimersByTimeAsync(90_000);
  expect(await outcome).toEqual(told);
});

test('for the logout the position is found without a question', async () => {
  // Drops the calls that the table has recorded, which would spoil the last expectation.
  jest.mocked(enableNetworkProviderAsync).mockClear();
  jest.mocked(getCurrentPositionAsync).mockResolvedValue(found);
  expect(await findPositionQuietly()).toBe(found.coords);
  expect(enableNetworkProviderAsync).not.toHaveBeenCalled();
});
