/*
 * Runs the start-up and the end of a session against a pretended cache, and checks that both
 * remove the picked and converted files but leave other folders alone.
 */
import { leaveSession } from '@/services/session';
import { fakeServer } from '../../test/server';
import { startUp } from './startUp';

/** The folders in the phone's cache. */
const mockCache = new Set<string>();
jest.mock('expo-file-system', () => ({
  Paths: { cache: 'cache' },
  Directory: class {
    readonly name: string;
    constructor(_cache: string, folder: string) {
      this.name = folder;
    }
    get exists() {
      return mockCache.has(this.name);
    }
    delete() {
      // "locked" is a switch in the same set, not a folder. While it is there, this one deletion
      // throws, and the other folders must still go.
      if (this.name === 'ImagePicker' && mockCache.has('locked')) {
        throw new Error('failed to delete');
      }
      mockCache.delete(this.name);
    }
  },
}));

test.each([
  ['the app starts', startUp],
  ['a session ends', () => leaveSession('login')],
])('no photo and no paper stays in the cache when %s', async (_, happens) => {
  fakeServer();
  mockCache.clear();
  for (const name of ['ImagePicker', 'ImageManipulator', 'DocumentPicker', 'fonts']) {
    mockCache.add(name);
  }
  mockCache.add('locked');
  await happens();
  expect([...mockCache]).toEqual(['ImagePicker', 'fonts', 'locked']);
  // The next run must remove what the failed one left.
  mockCache.delete('locked');
  await happens();
  expect([...mockCache]).toEqual(['fonts']);
});
