import { getDocumentAsync } from 'expo-document-picker';
import { File, Paths } from 'expo-file-system';
import { copyAsync, getInfoAsync } from 'expo-file-system/legacy';
import { launchImageLibraryAsync } from 'expo-image-picker';
import { pickDocument, pickPhoto } from './pickers';

jest.mock('expo-document-picker');
jest.mock('expo-file-system/legacy');
jest.mock('expo-image-picker');

beforeEach(() => jest.clearAllMocks());

test.each([
  { film: 'whose size is told', told: 9_000_000, atOnce: 0, size: 9_000_000, copies: 0 },
  { film: 'that lies on the phone', atOnce: 9_000_000, size: 9_000_000, copies: 0 },
  { film: 'that was just taken', told: 0, atOnce: 700_000, size: 700_000, copies: 1 },
  { film: 'that comes from elsewhere', atOnce: 65_536, size: 9_000_000, copies: 1 },
])('a film $film is measured without being read', async ({ told, atOnce, size, copies }) => {
  const uri = 'content://store/document/film%3A7';
  const film = { uri, name: 'film.mp4', mimeType: 'video/mp4', lastModified: 0 };
  const assets = [told === undefined ? film : { ...film, size: told }];
  jest.mocked(getDocumentAsync).mockResolvedValue({ canceled: false, assets });
  const start = {
    uri,
    exists: true,
    size: atOnce,
    isDirectory: false,
    modificationTime: 0,
  } as const;
  jest.mocked(getInfoAsync).mockResolvedValue(start);
  jest.mocked(copyAsync).mockImplementation(({ to }) => {
    new File(to).write(new Uint8Array(size));
    return Promise.resolve();
  });
  const read = jest.spyOn(File.prototype, 'base64');

  expect(await pickDocument(['video/*'])).toMatchObject({ size, type: 'video/mp4' });
  // Without this option, the library would copy the film on the thread that draws the screen.
  expect(getDocumentAsync).toHaveBeenCalledWith(
    expect.objectContaining({ copyToCacheDirectory: false }),
  );
  expect(read).not.toHaveBeenCalled();
  expect(copyAsync).toHaveBeenCalledTimes(copies);
  expect(Paths.cache.size).toBe(0);
});

test('a photo is measured if its size is not told', async () => {
  const photo = new File(Paths.document, 'photo');
  photo.write('PHOTO');
  const asset = { uri: photo.uri, width: 1, height: 1 };
  jest.mocked(launchImageLibraryAsync).mockResolvedValue({ canceled: false, assets: [asset] });
  expect((await pickPhoto()).assets).toMatchObject([{ fileSize: 5, base64: 'UEhPVE8=' }]);
});
