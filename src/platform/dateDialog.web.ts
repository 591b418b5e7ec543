import dayjs from 'dayjs';
import { border, colors, radius, space, touch } from '../settings/theme';
import type { DateQuestion } from './dateDialog';
import { askInDialog, element } from './webDialog';

const CONFIRM = 1;
const text = (date: Date): string => dayjs(date).format('YYYY-MM-DD');

/** The browser's own date entry, with the two buttons that a phone's dialog has. */
export async function askDate({
  value,
  minimumDate,
  maximumDate,
}: DateQuestion): Promise<Date | undefined> {
  const entry = element('input', '', 'body', {
    border: `${border.field}px solid ${colors.fieldBorder}`,
    borderRadius: `${radius.field}px`,
    boxSizing: 'border-box',
    minHeight: `${touch}px`,
    padding: `0 ${space.medium}px`,
    width: '100%',
  });
  Object.assign(entry, {
    type: 'date',
    required: true,
    ariaLabel: 'Date',
    value: text(value),
    min: minimumDate ? text(minimumDate) : '',
    max: maximumDate ? text(maximumDate) : '',
  });
  const pressed = await askInDialog({
    label: 'Date',
    content: [entry],
    buttons: ['CANCEL', 'OK'],
    takes: (place) => place !== CONFIRM || entry.reportValidity(),
  });
  return pressed === CONFIRM ? dayjs(entry.value).toDate() : undefined;
}
