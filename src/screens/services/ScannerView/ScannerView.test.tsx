import { screen } from '@testing-library/react-native';
import type { ScreenProps } from '@/app/routes';
import * as camera from '@/platform/camera';
import * as dialog from '@/platform/dialog';
import { show } from '../../../../test/show';
import { ScannerView } from './ScannerView';

jest.mock('expo-audio', () => ({ createAudioPlayer: jest.fn() }));
jest.mock('@/platform/CodeScanner', () => ({ CodeScanner: 'CodeScanner' }));

test.each([
  ['is refused', () => Promise.resolve(false), 'Please allow camera permission to the App'],
  ['fails', () => Promise.reject(new Error('no camera')), 'Error: "no camera"'],
])('where asking for the camera %s, the screen says how to allow it', async (_, answer, told) => {
  jest.spyOn(camera, 'allowCamera').mockImplementation(answer);
  const openDialog = jest.spyOn(dialog, 'openDialog').mockResolvedValue(0);
  show(<ScannerView {...({ navigation: {} } as ScreenProps<'ScannerView'>)} />);
  expect(await screen.findByText(/Permissions -> Camera and allow it/)).toBeTruthy();
  expect(openDialog).toHaveBeenLastCalledWith(told, '', ['Ok']);
  expect(screen.queryByRole('button', { name: /Click to scan/ })).toBeNull();
});
