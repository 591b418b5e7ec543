/*
 * Renders the dashboard with its page body mocked away and presses the Profile tab twice, 500 ms
 * of fake time apart. The selected tab in the store shows whether a press counted.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import type { ScreenProps } from '@/app/routes';
import { actions } from '@/Store/state';
import { store } from '@/Store/store';
import { show } from '../../../../test/show';
import { DashboardScreen } from './DashboardScreen';

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  // An empty object is enough, since navigation is only used by the MENU tab, which is not pressed
  // here.
  useNavigation: () => ({}),
}));
// Only the tabs are looked at.
jest.mock('./bodies', () => ({ bodyOf: () => undefined }));

afterEach(() => jest.useRealTimers());

// The last column is the stored tab right after the first press: HOME means that the press was
// ignored.
test.each([
  ['a second tap on the button that led here opens nothing', { rests: true }, 'HOME'],
  ['whoever has just logged in can go on at once', undefined, 'PROFILE'],
])('%s', (_what, params, first) => {
  jest.useFakeTimers();
  // The store is shared by both cases, and the first one leaves PROFILE in it.
  store.dispatch(actions.saveSelectedTab('HOME'));
  show(<DashboardScreen {...({ route: { params } } as ScreenProps<'DashboardScreen'>)} />);
  const tap = () => {
    fireEvent.press(screen.getByText('Profile'));
    return store.getState().selectedMenuTab;
  };
  expect(tap()).toBe(first);
  act(() => jest.advanceTimersByTime(500));
  expect(tap()).toBe('PROFILE');
});
