/*
 * Tests `useGuardedSearch` together with the real `useCaptcha` and the real store; only the two
 * requests are faked. `open` renders both hooks as one and returns a `search` helper that types a
 * captcha and searches. The tests then follow what a search leaves behind: its result, the waiting
 * search and the emptied captcha text.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { Alert } from 'react-native';
import { defaults, saveTogether } from '@/Store/state';
import { store } from '@/Store/store';
import { CallFailure } from '@/services/failures';
import { Ground, settled } from '../../../test/show';
import { useCaptcha } from './useCaptcha';
import { useGuardedSearch } from './useGuardedSearch';

// The refresh flag is followed only on a focused screen, so focus is fixed to true here.
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: () => true,
}));

// The store is shared by the tests, so a raised flag or other state must not reach the next one.
// The fake alert presses its first button at once.
beforeEach(() => {
  store.dispatch(saveTogether(defaults));
  jest.spyOn(Alert, 'alert').mockImplementation((_title, _text, [button] = []) => {
    button?.onPress?.();
  });
});

async function open(find: jest.Mock) {
  const fetchCaptcha = jest.fn(async () => ({ captcha: 'picture', transactionid: 'c-1' }));
  const { result } = renderHook(
    () => {
      const captcha = useCaptcha(fetchCaptcha, {});
      const search = useGuardedSearch<{ aadhaar: string }>({
        captcha,
        find,
        flag: 'refreshYexaSearch',
      });
      return { captcha, ...search };
    },
    { wrapper: Ground },
  );
  // A search hands the loaded captcha to `find`, so the first one has to be there before a test
  // starts.
  await waitFor(() => expect(result.current.captcha.captcha).toBeDefined());
  const search = async (aadhaar: string) => {
    // Typing and searching need separate `act` calls: the search reads the typed text from the
    // last render, which must already contain 'abc'.
    act(() => result.current.captcha.type('abc'));
    act(() => result.current.search({ aadhaar }));
    await settled();
  };
  return { result, search, fetchCaptcha };
}

test('the first captcha is loaded at once, and the search is made again after an enrolment', async () => {
  const find = jest.fn().mockResolvedValue([]);
  const { result, search, fetchCaptcha } = await open(find);
  expect(fetchCaptcha).toHaveBeenCalledTimes(1);
  await search('122222222221');
  expect(result.current.result).toMatchObject({ aadhaar: '122222222221', isAnswer: true });
  // Raising the flag makes the hook lower it again, mark the result as no answer and put the old
  // search in `asked`, where it waits for `proceed`.
  act(() => void store.dispatch(saveTogether({ refreshYexaSearch: true })));
  expect(store.getState().refreshYexaSearch).toBe(false);
  expect(result.current.asked).toMatchObject({ aadhaar: '122222222221' });
  act(() => result.current.captcha.type('def'));
  act(() => result.current.proceed());
  await settled();
  expect(find.mock.calls.map(([{ aadhaar }, typed]) => [aadhaar, typed])).toEqual([
    ['122222222221', 'abc'],
    ['122222222221', 'def'],
  ]);
});

test.each([
  ['refused', 400],
  ['unreachable', 404],
] as const)(
  'a search that was %s uses up its captcha, and does not count as one that found nobody',
  async (kind, status) => {
    const failure = new CallFailure(kind, 'No', { status });
    const { result, search } = await open(jest.fn().mockRejectedValue(failure));
    await search('122222222221');
    expect(result.current.result).toMatchObject({ families: [], isAnswer: false });
    expect(result.current.captcha.typed).toBe('');
  },
);
