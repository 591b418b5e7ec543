import dayjs from 'dayjs';
import { border, colors, radius, space, touch } from '@/settings/theme';
import type { DateQuestion } from './dateDialog';
import { askInDialog, element } from './webDialog';

const CONFIRM = 1;
const text = (date: Date): string => dayjs(date).format('YYYY-MM-DD');
/** A browser's field for a time has no day. The day of the result is today, and nothing uses it. */
const kinds = {
  date: { label: 'Date', write: text, read: (entered: string) => dayjs(entered) },
  time: {
    label: 'Time',
    write: (date: Date) => dayjs(date).format('HH:mm'),
    read: (entered: string) => dayjs(`${text(new Date())}T${entered}`),
  },
} as const;

/** Asks with the browser's own field for a date or a time, and with the two buttons of a phone's dialog. */
export async function askDate({
  mode = 'date',
  value,
  minimumDate,
  maximumDate,
}: DateQuestion): Promise<Date | undefined> {
  const { label, write, read } = kinds[mode];
  const entry = element('input', '', 'body', {
    border: `${border.field}px solid ${colors.fieldBorder}`,
    borderRadius: `${radius.field}px`,
    boxSizing: 'border-box',
    minHeight: `${touch}px`,
    padding: `0 ${space.medium}px`,
    width: '100%',
  });
  Object.assign(entry, {
    type: mode,
    required: true,
    ariaLabel: label,
    value: write(value),
    min: minimumDate ? text(minimumDate) : '',
    max: maximumDate ? text(maximumDate) : '',
  });
  const pressed = await askInDialog({
    label,
    content: [entry],
    buttons: ['CANCEL', 'OK'],
    takes: (place) => place !== CONFIRM || entry.reportValidity(),
  });
  return pressed === CONFIRM ? read(entry.value).toDate() : undefined;
}
