/*
 * Checks how `dischargeRequest` turns one filled form into the fields of the request. Each row
 * gives a form and the values that differ from an otherwise empty request.
 */
import type { DynamicFormField } from '@/services/replies/formReplies';
import { dischargeRequest } from './request';

/**
 * Puts each value into a group of its own, so the same field id can occur twice, as in a form with
 * a repeated group.
 */
const formOf = (formid: number, formdesc: string, ...values: [number, string | null][]) => ({
  formid,
  formdesc,
  groups: values.map(([fieldid, value]) => ({
    subfields: [{ fieldid, value } satisfies DynamicFormField],
  })),
});

const [home, dead] = [100012, 100098];
const normal = 'Discharge Information';

// In the LAMA row, field 100115 holds 'Stable' and then 'Critical'. The last one counts, and its
// first letter gives the stage 'C'.
test.each<[string, ReturnType<typeof formOf>, object]>([
  [
    'walks home',
    formOf(100005, normal, [home, '02/05/2024'], [101799, 'Improved']),
    { dischargedate: '02/05/2024', dischargesubtype: 'N', stage: 'I', dischargetype: 'N' },
  ],
  [
    'has died',
    formOf(100025, 'Death', [dead, '03/05/2024'], [100011, 'Later']),
    { deathdate: '03/05/2024', dischargesubtype: 'D', stage: 'L', dischargetype: 'D' },
  ],
  [
    'has left against advice: the last of two conditions counts',
    formOf(100136, 'LAMA', [home, '02/05/2024'], [100115, 'Stable'], [100115, 'Critical']),
    { dischargedate: '02/05/2024', dischargesubtype: 'L', stage: 'C', dischargetype: 'N' },
  ],
  [
    'walks home, though the form has a day of death',
    formOf(100005, normal, [home, null], [dead, '03/05/2024'], [101799, null]),
    { dischargesubtype: 'N', stage: undefined, dischargetype: 'N' },
  ],
  [
    'is transferred with a form that has no field for the condition',
    formOf(100137, 'Transfer'),
    { dischargesubtype: 'T', stage: '', dischargetype: 'N' },
  ],
])('a patient who %s', (_, form, expected) => {
  // Later spreads win, so a row's dates replace the empty ones. `toEqual` treats an undefined
  // `stage` like an absent one.
  expect(dischargeRequest('1000', form, [])).toEqual({
    ...{ registrationid: '1000', status_description: 'Discharged', drugsandconsumables: [] },
    ...{ deathdate: '', dischargedate: '' },
    ...expected,
  });
});
