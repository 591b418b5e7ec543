/*
 * Runs the hook and `fetchMatchScore` against a fake server. Both use the same query for the same
 * request, so these tests check what one sees of the other: a shared answer, or a failure that is
 * remembered until a retry.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { Alert } from 'react-native';
import type { MatchRequest } from '@/services/kwyx';
import { fakeServer } from '../../../test/server';
import { Ground } from '../../../test/show';
import { fetchMatchScore, useMatchScore } from './useMatchScore';

const match = '/mob/fuzzy/match';
const request = (nameby: string) => ({ nameby }) as MatchRequest;

test('a typed name is compared once, and a request that is sent at once gets its score', async () => {
  const server = fakeServer();
  server.answer(match, ({ body }) => ({
    body: JSON.parse(body ?? '').nameby === 'Gauri' ? 1 : 0.2,
  }));
  const { result, rerender } = renderHook(
    ({ name }: { name: string }) => useMatchScore(request(name)),
    {
      initialProps: { name: 'Sita' },
      wrapper: Ground,
    },
  );
  await waitFor(() => expect(result.current.score).toBe(0.2));
  // The names follow each other faster than the pause of 500 ms, so the queries for 'G' to 'Gaur'
  // are aborted before they reach the server.
  for (const name of ['G', 'Ga', 'Gau', 'Gaur', 'Gauri']) {
    rerender({ name });
  }
  // The new name has no score yet, so the hook still gives the one for 'Sita'.
  expect(result.current.score).toBe(0.2);
  await act(async () => expect(await fetchMatchScore(request('Gauri'))).toBe(1));
  await waitFor(() => expect(result.current.score).toBe(1));
  // One request is for 'Sita' and one for 'Gauri', which the hook and `fetchMatchScore` shared.
  expect(server.sent.filter(({ url }) => url.endsWith(match))).toHaveLength(2);
});

test('a request is sent even if its score cannot be calculated', async () => {
  const alert = jest.spyOn(Alert, 'alert');
  fakeServer().answer(match, 'no answer');
  expect(await fetchMatchScore(request('Sita'))).toBe(0);
  expect(alert).not.toHaveBeenCalled();
});

test.each([
  ['no answer', 'no answer', 'not responding'],
  ['a web page', { body: '<html>' }, 'could not be read'],
  ['nothing', { body: null }, 'could not be read'],
] as const)(
  '%s in place of a score is told and sent as 0, until another try brings one',
  async (_, answer, words) => {
    const alert = jest
      .spyOn(Alert, 'alert')
      .mockImplementation((_title, _text, [button] = []) => button?.onPress?.());
    const server = fakeServer();
    server.answer(match, answer);
    const { result } = renderHook(() => useMatchScore(request('Sita')), { wrapper: Ground });
    // `toEqual` ignores undefined properties, so this also proves that there is no score.
    await waitFor(() => expect(result.current).toEqual({ retry: expect.any(Function) }));
    expect(alert.mock.lastCall?.[1]).toMatch(words);
    server.answer(match, { body: 1 });
    // The server would answer 1 by now, but the query is still marked as failed, so 0 is returned
    // without asking.
    await act(async () => expect(await fetchMatchScore(request('Sita'))).toBe(0));
    act(() => result.current.retry?.());
    await waitFor(() => expect(result.current).toEqual({ score: 1 }));
    expect(await fetchMatchScore(request('Sita'))).toBe(1);
  },
);

test('senior citizens are compared by a service of their own', async () => {
  const server = fakeServer();
  server.answer(match, { body: 0.2 });
  server.answer('/Yexa/fuzzy/match', { body: 0.9 });
  // The matcher is part of the query key. Without it, the second call could get the 0.9 of the
  // other service.
  expect(await fetchMatchScore(request('Gita'), 'fuzzyMatchYexa')).toBe(0.9);
  expect(await fetchMatchScore(request('Gita'))).toBe(0.2);
});
