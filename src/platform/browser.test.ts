import { Linking } from 'react-native';
import { deployment } from '@/settings/deployment';
import { openLink } from './links.web';
import { allowPosition, currentPosition } from './position.web';

const place = { latitude: 18.5, longitude: 73.8 };
const refusal = { code: 1, message: 'User denied Geolocation' };
const failure = { code: 3, message: 'Timeout expired' };

beforeEach(() => jest.replaceProperty(deployment, 'sandbox', false as never));

test.each([
  ['was allowed before', 'granted', place, true, place],
  ['was refused before', 'denied', refusal, false, refusal.message],
  ['is allowed now', 'prompt', place, true, place],
  ['is refused now', 'prompt', refusal, false, refusal.message],
  ['is allowed, but not found', 'prompt', failure, true, failure.message],
])(
  'with real servers, the browser gives the position: it %s',
  async (_, state, answer, isAllowed, told) => {
    const getCurrentPosition: Geolocation['getCurrentPosition'] = (found, failed) =>
      'code' in answer
        ? failed?.(answer as GeolocationPositionError)
        : found({ coords: answer } as GeolocationPosition);
    const permissions = { query: async () => ({ state }) };
    Object.assign(global, { navigator: { geolocation: { getCurrentPosition }, permissions } });
    expect(await allowPosition()).toBe(isAllowed);
    expect(await currentPosition(1).catch(({ message }) => message)).toEqual(told);
  },
);

test('with real servers, the browser gets the numbers that are called', async () => {
  expect(await openLink('tel:10000')).toBe(true);
  expect(Linking.openURL).toHaveBeenCalledWith('tel:10000');
});
