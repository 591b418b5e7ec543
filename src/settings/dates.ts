import dayjs from 'dayjs';
import customParseFormat from 'dayjs/plugin/customParseFormat';
import type { Identifier, Maybe } from './records';

dayjs.extend(customParseFormat);

/** Turns a day from the form "DD/MM/YYYY", which forms use, into "YYYY/MM/DD", which the calendar uses, or back. */
export const turnedDate = (day: Maybe<string>): string | null =>
  day ? day.split('/').reverse().join('/') : null;

/** Writes a time in another format. A time that doesn't have the format `from` stays as it is. */
export function rewritten(time: string, from: string, to: string): string {
  const moment = dayjs(time, from, true);
  return moment.isValid() ? moment.format(to) : time;
}

/**
 * Whether a time is on one of the days from `from` to `to`, which are written as "YYYY/MM/DD". Both days count. If one
 * of them is missing, there is no limit on that side.
 */
export function isBetweenDays(
  time: Maybe<string>,
  format: string,
  from: string | null,
  to: string | null,
): boolean {
  const moment = dayjs(time ?? '', format);
  // Days in this format can be compared as texts.
  const day = moment.format('YYYY/MM/DD');
  return moment.isValid() && (!from || day >= from) && (!to || day <= to);
}

/** The age in whole years, calculated from the whole date of birth. */
export const calculate_age = (date: Date): number => Math.abs(dayjs().diff(date, 'year'));

/**
 * Finds the year in a date of birth. In the lists of families, some dates of birth are only a year, and some are
 * missing.
 */
export const yearIn = (birth: Maybe<Identifier>): string => /\d{4}/.exec(String(birth))?.[0] ?? '';

/** The age, calculated from the year of birth alone. It is the same on every day of a year. */
export const calculate_age_from_year = (birth: Maybe<Identifier>): number | 'NA' => {
  const year = yearIn(birth);
  return year === '' ? 'NA' : Math.abs(new Date().getFullYear() - Number(year));
};

const elapsed = (unit: 'hour' | 'minute' | 'second') => (time: string, format: string) =>
  dayjs().diff(dayjs(time, format), unit);

/** These three give the whole hours, minutes or seconds since a time, or NaN if the text is no time. */
export const getTimeDifferanceString = elapsed('hour');
export const getTimeDifferanceStringInMinutes = elapsed('minute');
export const getTimeDifferanceStringInSeconds = elapsed('second');

export const getTimeComponentsFromSeconds = (seconds: number) => {
  const parts = [seconds / 86_400, (seconds % 86_400) / 3600, (seconds % 3600) / 60, seconds % 60];
  const [days = '', hours = '', minutes = '', rest = ''] = parts.map((part) =>
    String(Math.floor(part)).padStart(2, '0'),
  );
  const componemts = [days, hours, minutes, rest] as const;
  return { componemts, timerString: componemts.filter((part) => Number(part) !== 0).join('') };
};

/** The remaining time of a countdown, as "02:59". */
export const countdownText = (seconds: number): string =>
  getTimeComponentsFromSeconds(seconds).componemts.slice(2).join(':');
