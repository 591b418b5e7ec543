import { useState } from 'react';
import type { DynamicForm } from '@/services/replies/formReplies';
import type { Identifier, Maybe } from '@/settings/records';
import { caseStatus } from '../../statuses';
import { endsStay } from '../forms/discharge';
import { dischargeKindOf } from '../forms/formKinds';
import { type CaseForm, useCaseForms } from '../forms/useCaseForms';

export interface Discharge {
  isReady: boolean;
  setReady: (isReady: boolean) => void;
  /** In which way the patient leaves. */
  type: DynamicForm | undefined;
  setType: (type: DynamicForm) => void;
  /** The form of that way. Those of the others keep what was typed into them. */
  form: CaseForm | undefined;
  /** Saves what the servers don't have of it yet. */
  saveForm: () => Promise<void>;
  /** The form that was saved before the case was opened: it is read-only. */
  onFile: DynamicForm | undefined;
  /** Once a form is saved, all that is left to do with the case is to discharge the patient. */
  isDecided: boolean;
}

/** How a patient is to leave the hospital. */
export function useDischarge(
  registrationid: Maybe<Identifier>,
  saved: readonly DynamicForm[] | undefined,
): Discharge {
  // Apart from the forms of the case: one of these may bear the same number, and they share another day.
  const { formsOf, saveChanged } = useCaseForms(registrationid, {
    statusid: caseStatus.approved,
    mode: 'discharge',
    kindOf: dischargeKindOf,
  });
  const [isReady, setReady] = useState(false);
  const [type, setType] = useState<DynamicForm>();
  const [form] = type ? formsOf({ saved: [], designs: [type] }) : [];
  const onFile = saved?.filter(endsStay).at(-1);
  return {
    isReady,
    setReady: (next) => {
      setReady(next);
      setType(undefined);
    },
    type,
    setType,
    form,
    saveForm: () => saveChanged(form ? [form] : []),
    onFile,
    isDecided: Boolean(onFile || form?.isStored),
  };
}
