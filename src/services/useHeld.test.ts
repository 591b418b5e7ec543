import { useQuery } from '@tanstack/react-query';
import { renderHook, waitFor } from '@testing-library/react-native';
import { Ground } from '../../test/show';
import { beside } from './queries';
import { useHeld } from './useHeld';

test('the last answer stays while the next one is loading, and also if the next one fails', async () => {
  const ask = jest.fn().mockResolvedValueOnce('an answer').mockRejectedValue(new Error('502'));
  const { result, rerender } = renderHook(
    ({ about }: { about: string }) => {
      const { data, status } = useQuery({
        queryKey: ['held', about],
        queryFn: () => ask(about),
        meta: beside,
      });
      return { held: useHeld(data), status };
    },
    { initialProps: { about: 'one thing' }, wrapper: Ground },
  );
  await waitFor(() => expect(result.current.held).toBe('an answer'));
  rerender({ about: 'another' });
  expect(result.current).toEqual({ held: 'an answer', status: 'pending' });
  await waitFor(() => expect(result.current.status).toBe('error'));
  expect(result.current.held).toBe('an answer');
});
