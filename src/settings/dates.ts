import dayjs from 'dayjs';
import customParseFormat from 'dayjs/plugin/customParseFormat';
import type { Identifier, Maybe } from './records';

dayjs.extend(customParseFormat);

/** Forms hold a day as "DD/MM/YYYY", the calendar as "YYYY/MM/DD": turns one into the other. */
export const turnedDate = (day: Maybe<string>): string | null =>
  day ? day.split('/').reverse().join('/') : null;

/** A time written anew; as it came if it isn't written as expected. */
export function rewritten(time: string, from: string, to: string): string {
  const moment = dayjs(time, from, true);
  return moment.isValid() ? moment.format(to) : time;
}

/** Whether a time lies on one of the days between, written "YYYY/MM/DD". Both count, and a missing one bounds nothing. */
export function isBetweenDays(
  time: Maybe<string>,
  format: string,
  from: string | null,
  to: string | null,
): boolean {
  const moment = dayjs(time ?? '', format);
  // Days written so sort by time.
  const day = moment.format('YYYY/MM/DD');
  return moment.isValid() && (!from || day >= from) && (!to || day <= to);
}

/** Whole years since a date. */
export const calculate_age = (date: Date): number => Math.abs(dayjs().diff(date, 'year'));

/** Source lists have the year of birth alone or a whole date, and for some people neither. */
export const yearIn = (birth: Maybe<Identifier>): string => /\d{4}/.exec(String(birth))?.[0] ?? '';

/** The age by the year alone, the same on every day of the year. */
export const calculate_age_from_year = (birth: Maybe<Identifier>): number | 'NA' => {
  const year = yearIn(birth);
  return year === '' ? 'NA' : Math.abs(new Date().getFullYear() - Number(year));
};

const elapsed = (unit: 'hour' | 'minute' | 'second') => (time: string, format: string) =>
  dayjs().diff(dayjs(time, format), unit);

/** Whole hours, minutes or seconds since a time; NaN for a text that is none. */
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

/** What is left of a wait, as "02:59". */
export const countdownText = (seconds: number): string =>
  getTimeComponentsFromSeconds(seconds).componemts.slice(2).join(':');
