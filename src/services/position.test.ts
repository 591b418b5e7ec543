import {
  enableNetworkProviderAsync,
  getCurrentPositionAsync,
  getForegroundPermissionsAsync,
  requestForegroundPermissionsAsync,
} from 'expo-location';
import { findPosition } from './position';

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

test.each([
  ['somebody thinks long before they say yes', () => after(20, undefined), 14, found.coords],
  ['no satellite is seen', () => after(0, undefined), 16, 'Location request timed out'],
  ['somebody says no', () => Promise.reject(new Error('It is off')), 0, 'It is off'],
])('the location is off when it is needed, and %s', async (_, answer, search, told) => {
  let isOn = false;
  const switchOn = async (): Promise<void> => {
    if (!isOn) {
      await answer();
      isOn = true;
    }
  };
  jest.mocked(enableNetworkProviderAsync).mockImplementation(switchOn);
  // The library also asks the person to switch the location on, if nobody has asked before.
  jest.mocked(getCurrentPositionAsync).mockImplementation(async () => {
    await switchOn();
    return after(search, found);
  });
  const outcome = findPosition().catch(({ title }) => title);
  await jest.advanceTimersByTimeAsync(60_000);
  expect(await outcome).toEqual(
    typeof told === 'string' ? `Some error occured while getting location: Error: ${told}` : told,
  );
});
