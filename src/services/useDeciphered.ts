import { useQuery } from '@tanstack/react-query';
import type { Maybe } from '@/settings/records';
import { aesUtil } from './ciphers';

interface Deciphered {
  /** Empty until the text is deciphered, and also if this fails. */
  text: string;
  hasFailed: boolean;
}

/**
 * Deciphers a field for the screen. The enciphered text is part of the query's key, so that a slow result never shows
 * one member's number beside another member. The pass phrase is part of it too, because it may come later than the
 * text.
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
