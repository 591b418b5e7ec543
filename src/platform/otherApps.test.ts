import { getDocumentAsync } from 'expo-document-picker';
import { launchCameraAsync, launchImageLibraryAsync } from 'expo-image-picker';
import { startActivityAsync } from 'expo-intent-launcher';
import { takePhoto } from './camera';
import { wasClosedBehind } from './otherApps';
import { pickDocument, pickPhoto } from './pickers';
import { RdServices } from './rdServices';

jest.mock('expo-document-picker');
jest.mock('expo-image-picker');
const mockStored = new Map<string, string>();
jest.mock('./storage', () => ({
  storage: {
    read: (name: string) => Promise.resolve(mockStored.get(name) ?? null),
    // The phone takes longer to store that an app has closed than to store that the next one opens.
    write: (name: string, value: string) =>
      new Promise((written) => {
        setTimeout(() => written(mockStored.set(name, value)), value === '' ? 20 : 0);
      }),
  },
}));
const stored = () => new Promise((resolve) => setTimeout(resolve, 50));

afterEach(() => jest.restoreAllMocks());

test.each<[string, unknown, () => Promise<unknown>]>([
  ['the camera', launchCameraAsync, takePhoto],
  ['the gallery', launchImageLibraryAsync, pickPhoto],
  ['a document picker', getDocumentAsync, () => pickDocument(['*/*'])],
  ['a capture app', startActivityAsync, () => RdServices.getFace('FC', '')],
])('the next start knows that the app was closed behind %s', async (_, opened, work) => {
  const other = jest.mocked(opened as () => Promise<unknown>);
  other.mockResolvedValueOnce({ assets: null }).mockRejectedValueOnce(new Error('none installed'));
  await work();
  await work().catch(() => undefined);
  await stored();
  expect(await wasClosedBehind()).toBe(false);

  const closed = async () => {
    const isOpen = new Promise<void>((open) => {
      other.mockImplementationOnce(() => {
        open();
        return new Promise(() => undefined);
      });
    });
    void work();
    await isOpen;
  };
  other.mockResolvedValueOnce({ assets: null });
  await work();
  await closed();
  await stored();
  expect(await wasClosedBehind()).toBe(true);
  expect(await wasClosedBehind()).toBe(false);

  await closed();
  const hoursLater = Date.now() + 3 * 60 * 60_000;
  jest.spyOn(Date, 'now').mockReturnValue(hoursLater);
  expect(await wasClosedBehind()).toBe(false);
});
