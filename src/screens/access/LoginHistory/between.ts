import dayjs from 'dayjs';
import type { Maybe } from '../../../settings/records';

export interface Login {
  /** As "DD/MM/YY(HH:mm:ss)". */
  loggedin?: Maybe<string>;
}

/** Days as "YYYY/MM/DD", which sort by time; both count, and a missing one bounds nothing. */
export function loginsBetween(
  logins: readonly Login[],
  from: string | null,
  to: string | null,
): readonly Login[] {
  if (!(from || to)) {
    return logins;
  }
  return logins.filter(({ loggedin }) => {
    const day = dayjs(loggedin ?? '', 'DD/MM/YY(HH:mm:ss)').format('YYYY/MM/DD');
    return (!from || day >= from) && (!to || day <= to);
  });
}
