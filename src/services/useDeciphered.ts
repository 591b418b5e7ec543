import { useQuery } from '@tanstack/react-query';
import type { Maybe } from '@/settings/records';
import { aesUtil } from './ciphers';

interface Deciphered {
  /** Empty until it is deciphered, and where it can't be. */
  text: string;
  hasFailed: boolean;
}

/**
 * What a person may read of an enciphered field. Asked for by its
 * cipher text, so that a slow answer never shows one member's number on another, and by its pass phrase, which may come
 * later than the text.
 */
export function useDeciphered(passPhrase: string, sealed: Maybe<string>): Deciphered {
  const { data: text = '', isError: hasFailed } = useQuery({
    queryKey: ['deciphered', sealed, aesUtil.encryptToSHA256(passPhrase)],
    queryFn: () => aesUtil.decrypt(passPhrase, sealed ?? ''),
    enabled: Boolean(sealed && passPhrase),
    meta: { alert: false, overlay: false },
  });
  return { text, hasFailed };
}
