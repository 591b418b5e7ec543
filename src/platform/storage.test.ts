import AsyncStorage from '@react-native-async-storage/async-storage';
import { getItemAsync, setItemAsync } from 'expo-secure-store';
import { storage } from './storage';

jest.mock('expo-secure-store');

const keyStore = new Map<string, string>();
beforeEach(() => {
  jest
    .mocked(getItemAsync)
    .mockImplementation((name) => Promise.resolve(keyStore.get(name) ?? null));
  jest.mocked(setItemAsync).mockImplementation((name, key) => {
    keyStore.set(name, key);
    return Promise.resolve();
  });
});

test('a record is stored enciphered, and can be read again', async () => {
  expect(await storage.read('root')).toBeNull();
  await storage.write('root', '{"name":"सुनीता"}');
  expect(await AsyncStorage.getItem('root')).toMatch(/^[A-Za-z0-9+/]+=*$/);
  expect(await storage.read('root')).toBe('{"name":"सुनीता"}');
});

test('if the key store loses its key, the old record is lost, but new ones can be stored', async () => {
  await storage.write('root', 'old');
  jest.mocked(getItemAsync).mockRejectedValueOnce(new Error('Could not decrypt'));
  await expect(storage.read('root')).rejects.toThrow();
  jest.mocked(getItemAsync).mockRejectedValueOnce(new Error('Could not decrypt'));
  await storage.write('root', 'new');
  expect(await storage.read('root')).toBe('new');
});
