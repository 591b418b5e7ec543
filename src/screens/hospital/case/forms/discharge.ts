import dayjs from 'dayjs';
import type { DynamicForm } from '@/services/formReplies';
import { turnedDate } from '@/settings/dates';
import type { FormKind } from './openForms';

/** The system's number for the forms that end a stay. */
export const DISCHARGE = 11;

/** How the forms that end a stay tell when, and in which state. */
export const stays: Readonly<
  Record<string, { discharge?: string; death?: string; stage: string }>
> = {
  100005: { discharge: '100012', stage: '101799' },
  100025: { death: '100098', stage: '100011' },
  100137: { discharge: '100012', stage: '100115' },
  100136: { discharge: '100012', stage: '100115' },
};

export const endsStay = ({ formid }: Pick<DynamicForm, 'formid'>): boolean => formid in stays;

/** Where the patient leaves on their own feet. */
export const HOME = '100005';
export const LAST_TREATMENT = '100101';
export const DISCHARGE_DAY = '100012';

/** Nobody leaves before their last treatment or, while that isn't known, before today. */
export const daysOfDischarge: NonNullable<FormKind['daysFor']> = (fieldid, treated) =>
  String(fieldid) === DISCHARGE_DAY
    ? { minimumDate: turnedDate(treated)?.replaceAll('/', '-') ?? dayjs().format('YYYY-MM-DD') }
    : {};
