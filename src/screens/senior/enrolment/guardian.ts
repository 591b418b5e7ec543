import type { Maybe } from '@/settings/records';

/** What an e-KYC writes before the name of the father or guardian: "son of", "daughter of" or "care of". */
const prefixes = ['S/O ', 's/o ', 'D/O ', 'd/o ', 'C/O ', 'c/o '];

/** The name of the father or guardian without such a prefix, as lists have it. */
export const guardianOf = (fatherName: Maybe<string>): string =>
  prefixes.reduce((name, prefix) => name.replace(prefix, ''), fatherName ?? '');
