import dayjs, { type Dayjs } from 'dayjs';

/** The first and the last day that can be chosen, as "YYYY-MM-DD". */
export interface Bounds {
  minimumDate: string;
  maximumDate: string;
}

/** Texts like "YYYY-MM-DD" can be compared as if they were dates. */
const text = (day: Dayjs): string => day.format('YYYY-MM-DD');

export const within = (day: Dayjs, { minimumDate, maximumDate }: Bounds): boolean =>
  text(day) >= minimumDate && text(day) <= maximumDate;

/** The month of a day. If no day of that month can be chosen, it is the nearest month with such a day. */
export function nearestMonth(day: Dayjs, { minimumDate, maximumDate }: Bounds): Dayjs {
  if (text(day.endOf('month')) < minimumDate) {
    return dayjs(minimumDate).startOf('month');
  }
  const month = day.startOf('month');
  return text(month) > maximumDate ? dayjs(maximumDate).startOf('month') : month;
}

/** The weeks of a month, from Sunday to Saturday, with gaps for the days of other months. */
export function weeksOf(month: Dayjs): (Dayjs | undefined)[][] {
  const before = month.startOf('month').day();
  const days = month.daysInMonth();
  return Array.from({ length: Math.ceil((before + days) / 7) }, (_, week) =>
    Array.from({ length: 7 }, (__, weekday) => {
      const date = week * 7 + weekday - before + 1;
      return date >= 1 && date <= days ? month.date(date) : undefined;
    }),
  );
}
