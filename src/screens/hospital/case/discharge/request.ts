import type { DynamicForm } from '@/services/replies/formReplies';
import type { Identifier, Maybe } from '@/settings/records';
import { waysOut } from '../forms/discharge';
import { fieldsIn, textOf } from '../forms/rules';

/** A blank field tells nothing and is left out; a form without one says so. */
function stageIn(form: DynamicForm): string | undefined {
  const field = fieldsIn([form])
    .filter(({ fieldid }) => String(fieldid) === waysOut[form.formid]?.condition)
    .at(-1);
  return field ? field.value?.toString().slice(0, 1) : '';
}

/** Only what this form says counts, whatever was typed into another type's before. */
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
