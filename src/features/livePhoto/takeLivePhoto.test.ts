/*
 * Tests `takeLivePhoto` with faked camera, gallery, permissions, image editor and dialog. The fake
 * editor calculates sizes and returns them as the Base64 text, so a test can read the final size
 * from the result. `beforeEach` sets up the case where everything is granted, and each test then
 * changes what it needs.
 */
import { ImageManipulator } from 'expo-image-manipulator';
import * as picker from 'expo-image-picker';
import * as dialog from '@/platform/dialog';
import { takeLivePhoto } from './takeLivePhoto';

jest.mock('expo-image-manipulator', () => ({
  ImageManipulator: { manipulate: jest.fn() },
  SaveFormat: { JPEG: 'jpeg' },
}));
jest.mock('expo-image-picker');

const camera = jest.mocked(picker.launchCameraAsync);
const gallery = jest.mocked(picker.launchImageLibraryAsync);
const permission = (granted: boolean) =>
  ({ granted, status: granted ? 'granted' : 'denied', canAskAgain: false }) as never;
const photo = (uri: string) => ({ canceled: false, assets: [{ uri }] }) as never;

/** Shrinks a photo of 3000 by 4000 pixels. */
const resize = jest.fn();
/**
 * Shared by the fake editor's methods: `resize` changes it, and `renderAsync` and `saveAsync` read
 * it.
 */
let size = { width: 0, height: 0 };
let alert: jest.SpyInstance;
beforeEach(() => {
  // This removes the behaviour of all mocks, so it has to run before the lines that set it up
  // again.
  jest.resetAllMocks();
  jest.mocked(picker.getCameraPermissionsAsync).mockResolvedValue(permission(true));
  jest.mocked(picker.requestCameraPermissionsAsync).mockResolvedValue(permission(true));
  size = { width: 3000, height: 4000 };
  const work = {
    resize: resize.mockImplementation(({ width, height }) => {
      // Only one side is given, and the other follows in proportion. A height of 400 gives 400 /
      // 4000 = 0.1, so 3000 by 4000 becomes 300 by 400.
      const scale = width ? width / size.width : height / size.height;
      size = { width: size.width * scale, height: size.height * scale };
      return work;
    }),
    renderAsync: async () => ({
      ...size,
      saveAsync: async () => ({ base64: `${size.width} x ${size.height}` }),
    }),
  };
  jest.mocked(ImageManipulator.manipulate).mockReturnValue(work as never);
  // The dialog is answered at once, so a case that shows an alert doesn't wait for a press.
  alert = jest.spyOn(dialog, 'openDialog').mockResolvedValue(0);
});

test('an upright photo fits the square without being squeezed', async () => {
  camera.mockResolvedValue(photo('file:///a.jpg'));
  expect(await takeLivePhoto(400)).toBe('300 x 400');
  expect(camera).toHaveBeenCalledWith(expect.objectContaining({ cameraType: 'front' }));
});

test('on a phone without a camera the person picks a photo', async () => {
  // This code leads to the gallery instead of an alert, unlike the other camera errors below.
  camera.mockRejectedValue({ code: 'ERR_MISSING_ACTIVITY_TO_HANDLE_INTENT' });
  gallery.mockResolvedValue(photo('file:///b.jpg'));
  expect(await takeLivePhoto(400)).toBe('300 x 400');
});

// Each row holds a name, the step that causes the failure, and the titles of the expected alerts.
// A cancel lists none, so it must stay silent.
test.each<[string, () => unknown, ...string[]]>([
  ['a cancel', () => camera.mockResolvedValue({ canceled: true, assets: null })],
  ['a camera that fails', () => camera.mockRejectedValue(new Error('broken')), 'ERROR'],
  [
    'a refused permission for the storage',
    () => camera.mockRejectedValue({ code: 'ERR_USER_REJECTED_PERMISSIONS' }),
    'Storage permission needed',
  ],
  [
    'a refused permission',
    () => jest.mocked(picker.requestCameraPermissionsAsync).mockResolvedValue(permission(false)),
    'Apps->Orvisto->Permissions->Camera',
  ],
  [
    'a permission that cannot be asked for',
    () => jest.mocked(picker.requestCameraPermissionsAsync).mockRejectedValue(new Error('no')),
    'Error: "no"',
  ],
])('%s leaves no photo', async (_, happen, ...alerts) => {
  happen();
  expect(await takeLivePhoto(400)).toBeUndefined();
  const titles = alert.mock.calls.map(([title]) => title);
  // The whole lists are compared, so an extra or a missing alert fails the test too.
  expect(titles).toEqual(alerts.map((title) => expect.stringContaining(title)));
});
