import dayjs from 'dayjs';
import { turnedDate } from '@/settings/dates';
import type { Admission } from '../request';
import { fieldIds, formIds } from './ids';
import type { Day, DayRules, FormKind } from './openForms';
import { textOf } from './rules';
import type { CaseForm } from './useCaseForms';

/**
 * The day and type of the admission and the day of the surgery, as the request needs them. `admissiondate` is the day
 * that all forms of the case share.
 */
export function admissionIn(forms: readonly CaseForm[], admissiondate: Day): Admission {
  const own = forms
    .filter(({ formid }) => String(formid) === formIds.admission)
    .flatMap(({ open }) => open.forms());
  return {
    admissiondate,
    surgerydate: textOf(own, fieldIds.surgeryDay) || null,
    admissiontype: textOf(own, fieldIds.admissionType),
  };
}

const written = (day: dayjs.Dayjs): string => day.format('YYYY-MM-DD');

/**
 * The days that can be chosen. An admission may be dated back by a few days, and no other date may be before the
 * admission. `isOver`: the admission can't be in the future.
 */
export const daysOfAdmission =
  ({ isOver }: { isOver: boolean }): NonNullable<FormKind['daysFor']> =>
  (fieldid, admission, backDatedDays): DayRules => {
    if (String(fieldid) === fieldIds.admissionDay) {
      const back = Number.parseInt(backDatedDays, 10) || 0;
      return {
        minimumDate: written(dayjs().subtract(back, 'day')),
        maximumDate: isOver ? written(dayjs()) : undefined,
      };
    }
    return {
      minimumDate: turnedDate(admission)?.replaceAll('/', '-'),
      disableEditing: String(fieldid) === fieldIds.surgeryDay && !admission,
    };
  };
