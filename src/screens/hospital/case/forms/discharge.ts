import dayjs from 'dayjs';
import type { DynamicForm } from '@/services/replies/formReplies';
import { turnedDate } from '@/settings/dates';
import { fieldIds, formIds } from './ids';
import type { FormKind } from './openForms';

interface WayOut {
  /** The field with the day on which the patient left. */
  discharge?: string;
  /** The field with the day on which the patient died. */
  death?: string;
  /** The field with the patient's condition on leaving or, after a death, with the time of the death. */
  condition: string;
  photo?: string;
  /** The patient can be given a letter to take home. */
  hasLetter?: boolean;
  /** The day of the discharge can't be before the last treatment. */
  hasEarliestDay?: boolean;
}

/** The forms that end a stay, by their ids. */
export const waysOut: Readonly<Record<string, WayOut>> = {
  [formIds.discharge]: {
    discharge: fieldIds.dischargeDay,
    condition: fieldIds.conditionAtDischarge,
    photo: fieldIds.patientPhoto,
    hasLetter: true,
    hasEarliestDay: true,
  },
  [formIds.death]: { death: fieldIds.deathDay, condition: fieldIds.timeOfDeath },
  [formIds.transfer]: {
    discharge: fieldIds.dischargeDay,
    condition: fieldIds.conditionOnLeaving,
    photo: fieldIds.photoOnLeaving,
    hasLetter: true,
  },
  [formIds.leftAgainstAdvice]: {
    discharge: fieldIds.dischargeDay,
    condition: fieldIds.conditionOnLeaving,
    photo: fieldIds.photoOnLeaving,
  },
};

export const endsStay = ({ formid }: Pick<DynamicForm, 'formid'>): boolean => formid in waysOut;

/** A discharge can't be earlier than the last treatment or, while that day isn't known, than today. */
export const daysOfDischarge: NonNullable<FormKind['daysFor']> = (fieldid, treated) =>
  String(fieldid) === fieldIds.dischargeDay
    ? { minimumDate: turnedDate(treated)?.replaceAll('/', '-') ?? dayjs().format('YYYY-MM-DD') }
    : {};
