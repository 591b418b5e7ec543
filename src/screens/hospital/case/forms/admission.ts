import dayjs from 'dayjs';
import { turnedDate } from '@/settings/dates';
import type { Admission } from '../request';
import { fieldIds, formIds } from './ids';
import type { Day, DayRules, FormKind } from './openForms';
import { textOf } from './rules';
import type { CaseForm } from './useCaseForms';

/** What the forms say of the whole case. `admissiondate`: the day that they share. */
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

/** An admission may be dated back a little; all other days follow it. */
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
