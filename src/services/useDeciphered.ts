import { useQuery } from '@tanstack/react-query';
import type { Maybe } from '../settings/records';
import { aesUtil } from './ciphers';

/**
 * What a person may read of an enciphered field; empty until it is deciphered, and where it can't be. Asked for by its
 * cipher text, so that a slow answer never shows one member's number on another.
 */
export function useDeciphered(passPhrase: string, sealed: Maybe<string>): string {
  const { data = '' } = useQuery({
    queryKey: ['deciphered', sealed],
    queryFn: () => aesUtil.decrypt(passPhrase, sealed ?? ''),
    enabled: Boolean(sealed),
    meta: { alert: false, overlay: false },
  });
  return data;
}
