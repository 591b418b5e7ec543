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
    write: (name: string, value: string) => Promise.resolve(mockStored.set(name, value)),
  },
}));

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
  await closed();
  expect(await wasClosedBehind()).toBe(true);
  expect(await wasClosedBehind()).toBe(false);

  await closed();
  const hoursLater = Date.now() + 3 * 60 * 60_000;
  jest.spyOn(Date, 'now').mockReturnValue(hoursLater);
  expect(await wasClosedBehind()).toBe(false);
});
