import dayjs from 'dayjs';
import { turnedDate } from '@/settings/dates';
import type { FormKind } from './openForms';

/** The system's number for the forms that end a stay. */
export const DISCHARGE = 11;
export const LAST_TREATMENT = '100101';
const DISCHARGE_DAY = '100012';

/** Nobody leaves before their last treatment or, while that isn't known, before today. */
export const daysOfDischarge: NonNullable<FormKind['daysFor']> = (fieldid, treated) =>
  String(fieldid) === DISCHARGE_DAY
    ? { minimumDate: turnedDate(treated)?.replaceAll('/', '-') ?? dayjs().format('YYYY-MM-DD') }
    : {};
