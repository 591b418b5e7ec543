import type { Maybe } from '@/settings/records';

/** How an e-KYC begins the name of a father: son, daughter or care of. */
const prefixes = ['S/O ', 's/o ', 'D/O ', 'd/o ', 'C/O ', 'c/o '];

/** The name alone, as lists have it. */
export const guardianOf = (fatherName: Maybe<string>): string =>
  prefixes.reduce((name, prefix) => name.replace(prefix, ''), fatherName ?? '');
