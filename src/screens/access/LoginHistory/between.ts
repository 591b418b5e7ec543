import { isBetweenDays } from '@/settings/dates';
import type { Maybe } from '@/settings/records';

export interface Login {
  /** As "DD/MM/YY(HH:mm:ss)". */
  loggedin?: Maybe<string>;
}

/**
 * The logins from one day to another, both days included. The days are written "YYYY/MM/DD"; a missing day sets no
 * limit.
 */
export const loginsBetween = (
  logins: readonly Login[],
  from: string | null,
  to: string | null,
): readonly Login[] =>
  from || to
    ? logins.filter(({ loggedin }) => isBetweenDays(loggedin, 'DD/MM/YY(HH:mm:ss)', from, to))
    : logins;
