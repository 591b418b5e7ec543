import type { DynamicForm } from '@/services/replies/formReplies';
import type { Identifier, Maybe } from '@/settings/records';
import { waysOut } from '../forms/discharge';
import { fieldsIn, textOf } from '../forms/rules';

/**
 * The first letter of the patient's condition. If that field has no value, this is undefined, and the request leaves
 * `stage` out. If the form has no such field, this is an empty text.
 */
function stageIn(form: DynamicForm): string | undefined {
  const field = fieldsIn([form])
    .filter(({ fieldid }) => String(fieldid) === waysOut[form.formid]?.condition)
    .at(-1);
  return field ? field.value?.toString().slice(0, 1) : '';
}

/** Reads this one form only: what was typed before into the form of another discharge type doesn't count. */
export function dischargeRequest(
  registrationid: Maybe<Identifier>,
  form: DynamicForm,
  drugsandconsumables: readonly object[],
) {
  const { discharge, death } = waysOut[form.formid] ?? {};
  const title = form.formdesc ?? '';
  return {
    registrationid,
    status_description: 'Discharged',
    deathdate: death ? textOf([form], death) : '',
    dischargedate: discharge ? textOf([form], discharge) : '',
    dischargesubtype: title === 'Discharge Information' ? 'N' : title.slice(0, 1),
    stage: stageIn(form),
    dischargetype: title === 'Death' ? 'D' : 'N',
    drugsandconsumables,
  };
}
