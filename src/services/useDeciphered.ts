import { useQuery } from '@tanstack/react-query';
import type { Maybe } from '@/settings/records';
import { aesUtil } from './ciphers';

/**
 * What a person may read of an enciphered field; empty until it is deciphered, and where it can't be. Asked for by its
 * cipher text, so that a slow answer never shows one member's number on another, and by its pass phrase, which may come
 * later than the text.
 */
export function useDeciphered(passPhrase: string, sealed: Maybe<string>): string {
  const { data = '' } = useQuery({
    queryKey: ['deciphered', sealed, aesUtil.encryptToSHA256(passPhrase)],
    queryFn: () => aesUtil.decrypt(passPhrase, sealed ?? ''),
    enabled: Boolean(sealed && passPhrase),
    meta: { alert: false, overlay: false },
  });
  return data;
}
