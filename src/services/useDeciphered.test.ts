import { renderHook, waitFor } from '@testing-library/react-native';
import { Ground } from '../../test/show';
import { aesUtil } from './ciphers';
import { queryClient } from './queries';
import { useDeciphered } from './useDeciphered';

test('a number is deciphered as soon as its pass phrase comes, even if a wrong one came first', async () => {
  const sealed = await aesUtil.encrypt('login-2', '122222222221');
  const { result, rerender } = renderHook(
    ({ passPhrase }: { passPhrase: string }) => useDeciphered(passPhrase, sealed),
    { initialProps: { passPhrase: '' }, wrapper: Ground },
  );
  expect(queryClient.isFetching()).toBe(0);
  rerender({ passPhrase: 'login-1' });
  expect(queryClient.isFetching()).toBe(1);
  await waitFor(() => expect(queryClient.isFetching()).toBe(0));
  rerender({ passPhrase: 'login-2' });
  await waitFor(() => expect(result.current.text).toBe('122222222221'));
});
