/*
 * Checks the two ways in which scanning can fail to begin: the camera isn't allowed, or it can't
 * be started. The permission, the dialog and the scanner are replaced, so the tests cause each
 * failure themselves.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import type { ScreenProps } from '@/app/routes';
import * as camera from '@/platform/camera';
import * as dialog from '@/platform/dialog';
import { show } from '../../../../test/show';
import { ScannerView } from './ScannerView';

jest.mock('expo-audio', () => ({ createAudioPlayer: jest.fn() }));
// With a plain string as the component, React renders an element of that name, which a test can
// find to fire its `onFail`.
jest.mock('@/platform/CodeScanner', () => ({ CodeScanner: 'CodeScanner' }));

test.each([
  ['is refused', () => Promise.resolve(false), 'Please allow camera permission to the App'],
  ['fails', () => Promise.reject(new Error('no camera')), 'Error: "no camera"'],
])('if asking for the camera %s, the screen says how to allow it', async (_, answer, told) => {
  const allowCamera = jest.spyOn(camera, 'allowCamera').mockImplementation(answer);
  const openDialog = jest.spyOn(dialog, 'openDialog').mockResolvedValue(0);
  show(<ScannerView {...({ navigation: {} } as ScreenProps<'ScannerView'>)} />);
  expect(await screen.findByText(/Apps -> Orvisto -> Permissions -> Camera/)).toBeTruthy();
  // The arrows have no spaces here, unlike in the text on the screen, so the two need separate
  // patterns.
  const reason = expect.stringContaining('Apps->Orvisto->Permissions->Camera');
  expect(allowCamera).toHaveBeenCalledWith('Need Permission', reason);
  expect(openDialog).toHaveBeenLastCalledWith(told, '', ['Ok']);
  expect(screen.queryByRole('button', { name: /Click to scan/ })).toBeNull();
});

test('if the camera cannot be started, the screen says so and offers to scan again', async () => {
  jest.spyOn(camera, 'allowCamera').mockResolvedValue(true);
  const openDialog = jest.spyOn(dialog, 'openDialog').mockResolvedValue(0);
  show(<ScannerView {...({ navigation: {} } as ScreenProps<'ScannerView'>)} />);
  const scan = { name: /Click to scan/ };
  fireEvent.press(await screen.findByRole('button', scan));
  // The open scanner takes the place of the whole card, so the button is gone until the failure
  // brings the card back.
  expect(screen.queryByRole('button', scan)).toBeNull();
  fireEvent(screen.UNSAFE_getByType('CodeScanner' as never), 'fail');
  expect(openDialog).toHaveBeenLastCalledWith('ERROR', expect.stringMatching(/camera/), ['Okay']);
  expect(screen.getByRole('button', scan)).toBeTruthy();
});
