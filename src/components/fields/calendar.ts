import dayjs, { type Dayjs } from 'dayjs';

/** The first and the last day that can be chosen, as "YYYY-MM-DD". */
export interface Bounds {
  minimumDate: string;
  maximumDate: string;
}

/** Days written so sort by time. */
const text = (day: Dayjs): string => day.format('YYYY-MM-DD');

export const within = (day: Dayjs, { minimumDate, maximumDate }: Bounds): boolean =>
  text(day) >= minimumDate && text(day) <= maximumDate;

/** The month of a day, or else the nearest one with a day that can be chosen. */
export function nearestMonth(day: Dayjs, { minimumDate, maximumDate }: Bounds): Dayjs {
  if (text(day.endOf('month')) < minimumDate) {
    return dayjs(minimumDate).startOf('month');
  }
  const month = day.startOf('month');
  return text(month) > maximumDate ? dayjs(maximumDate).startOf('month') : month;
}

/** The weeks of a month, from Sunday to Saturday, with gaps where days of other months would stand. */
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
