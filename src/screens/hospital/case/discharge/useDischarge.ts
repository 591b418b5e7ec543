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
  /** The chosen discharge type, which is a blank form. */
  type: DynamicForm | undefined;
  setType: (type: DynamicForm) => void;
  /** The form of the chosen type, as it is filled. The forms of other types keep what was typed into them. */
  form: CaseForm | undefined;
  /** Saves the changes of the form that the servers don't have yet. */
  saveForm: () => Promise<void>;
  /** The discharge form that was saved before the case was opened. It is read-only. */
  onFile: DynamicForm | undefined;
  /** True once a discharge form is saved. Then all that is left to do with the case is to discharge the patient. */
  isDecided: boolean;
}

/** How a patient leaves the hospital: the discharge type, and its form. */
export function useDischarge(
  registrationid: Maybe<Identifier>,
  saved: readonly DynamicForm[] | undefined,
): Discharge {
  // The discharge forms are kept apart from the other forms of the case, because two of them may have the same id. They
  // also share another day: that of the last treatment, not that of the admission.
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
