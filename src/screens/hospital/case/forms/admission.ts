import dayjs from 'dayjs';
import { turnedDate } from '@/settings/dates';
import type { Admission } from '../request';
import type { Day, DayRules, FormKind, Forms } from './openForms';
import { textOf, withValue } from './rules';
import type { CaseForm } from './useCaseForms';

export const ADMISSION = '100020';
export const ADMISSION_DAY = '100075';
const fields = { surgery: '100074', type: '100073' };

/** What the forms say of the whole case. `admissiondate`: the day that they share. */
export function admissionIn(forms: readonly CaseForm[], admissiondate: Day): Admission {
  const own = forms
    .filter(({ formid }) => String(formid) === ADMISSION)
    .flatMap(({ open }) => open.forms());
  return {
    admissiondate,
    surgerydate: textOf(own, fields.surgery) || null,
    admissiontype: textOf(own, fields.type),
  };
}

/** Nobody is operated on before they are admitted. */
export const withoutEarlierSurgery = (forms: Forms, admission: Day): Forms => {
  const surgery = turnedDate(textOf(forms, fields.surgery));
  const isEarlier = surgery && admission && surgery < String(turnedDate(admission));
  return isEarlier ? withValue(forms, fields.surgery, null) : forms;
};

const written = (day: dayjs.Dayjs): string => day.format('YYYY-MM-DD');

/** An admission may be dated back a little; all other days follow it. */
export const daysOfAdmission =
  ({ isOver }: { isOver: boolean }): NonNullable<FormKind['daysFor']> =>
  (fieldid, admission, backDatedDays): DayRules => {
    if (String(fieldid) === ADMISSION_DAY) {
      const back = Number.parseInt(backDatedDays, 10) || 0;
      return {
        minimumDate: written(dayjs().subtract(back, 'day')),
        maximumDate: isOver ? written(dayjs()) : undefined,
      };
    }
    return {
      minimumDate: turnedDate(admission)?.replaceAll('/', '-'),
      disableEditing: String(fieldid) === fields.surgery && !admission,
    };
  };
