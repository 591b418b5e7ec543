import dayjs from 'dayjs';
import type { DecryptResponse } from '@/Store/records';
import { calculate_age } from '@/settings/dates';
import type { Maybe } from '@/settings/records';

const written = (text: Maybe<string>, from: string, to: string): string => {
  const date = dayjs(text ?? '', from);
  return date.isValid() ? date.format(to) : 'NA';
};

/** The age in whole years. Guests have no date of birth. */
export function ageOf({ yearofbirth }: DecryptResponse): number | '-' {
  const born = dayjs(yearofbirth ?? '', 'DD-MM-YYYY', true);
  return born.isValid() ? calculate_age(born.toDate()) : '-';
}

export const activeSince = ({ activesince }: DecryptResponse): string =>
  written(activesince, 'YYYY-MM-DD', 'DD-MM-YYYY');

export const lastLogin = ({ lastLoginTime }: DecryptResponse): string =>
  written(lastLoginTime, 'YYYY-MM-DD HH:mm:ss', 'DD-MM-YYYY | HH:mm:ss');
