import { isBetweenDays } from '@/settings/dates';
import type { Maybe } from '@/settings/records';

export interface Login {
  /** As "DD/MM/YY(HH:mm:ss)". */
  loggedin?: Maybe<string>;
}

/** Days as "YYYY/MM/DD"; both count, and a missing one bounds nothing. */
export const loginsBetween = (
  logins: readonly Login[],
  from: string | null,
  to: string | null,
): readonly Login[] =>
  from || to
    ? logins.filter(({ loggedin }) => isBetweenDays(loggedin, 'DD/MM/YY(HH:mm:ss)', from, to))
    : logins;
