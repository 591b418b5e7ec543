import { useMutation } from '@tanstack/react-query';
import { useEffect, useState } from 'react';
import { showAlert } from '@/services/alerts';
import type { DynamicForm } from '@/services/formReplies';
import { once } from '@/services/queries';
import { riru } from '@/services/riru';
import type { Identifier, Maybe } from '@/settings/records';
import { belongings, keyOf } from '../belongings';
import { ADMISSION, admissionDayIn } from './admission';
import { LAST_TREATMENT } from './discharge';
import { filledKindOf } from './kinds';
import { type Day, type Forms, kept, type OpenForms, openForms } from './openForms';
import { drawnFields, isComplete, isFilled } from './rules';

/** One form of a case, with a store of its own. */
export interface CaseForm {
  readonly formid: Identifier;
  readonly title: string;
  readonly open: OpenForms;
  /** It is saved, and nobody has asked to edit it. */
  readonly isSaved: boolean;
  /** It was on file when the case was opened. */
  readonly cameSaved: boolean;
  /** The servers have it, though somebody may be editing it. */
  readonly isStored: boolean;
  readonly save: () => void;
  readonly edit: () => void;
}

/** What the servers have of the forms of a step, and the blank ones for the rest. */
export interface FormsReply {
  readonly saved: readonly DynamicForm[];
  readonly designs: readonly DynamicForm[];
}

interface Entry {
  readonly open: OpenForms;
  readonly cameSaved: boolean;
  readonly cameLocked: boolean;
  /** As the servers have them; undefined while they have none. */
  stored: Forms | undefined;
}

const isUnsaved = ({ open, stored }: Entry): boolean => {
  const forms = open.forms();
  return stored ? stored !== forms : drawnFields(open.kind, forms).some(isFilled);
};

/** What nobody could save any more would be read as if the servers had it. */
const isWaiting = (entry: Entry): boolean =>
  isUnsaved(entry) && !(entry.stored && entry.open.kind.isFinal);

/** All that is being filled of a case. */
interface Filled {
  readonly entries: Map<string, Entry>;
  readonly admission: OpenForms['admission'];
  readonly treatment: OpenForms['admission'];
}

/** Not on the screen: what was typed and not saved waits for whoever opens the case again. */
const left = belongings<Filled>();

interface CaseForms {
  formsOf: (reply: FormsReply | undefined) => CaseForm[];
  /** Saves whatever the servers don't have yet, one form after the other; fails with the first that can't be saved. */
  saveChanged: (forms: readonly CaseForm[]) => Promise<void>;
}

/**
 * The forms of a case. What was typed into one stays, whatever else is loaded, also while the treatment that brought it is
 * gone: the query may still hold its older version.
 */
export function useCaseForms(
  registrationid: Maybe<Identifier>,
  statusid: number,
  /** Of the request that they are filled for; two may go through the same step of a case. */
  mode = '',
  opensGaps = false,
): CaseForms {
  const [key] = useState(() => `${keyOf(registrationid)}/${statusid}/${mode}`);
  const [filled] = useState(
    (): Filled =>
      left.get(key) ?? {
        entries: new Map(),
        admission: kept<Day>(null),
        treatment: kept<Day>(null),
      },
  );
  const { entries, admission, treatment } = filled;
  /** What was saved or unlocked since the forms came, by their ids. */
  const [locks, setLocks] = useState<ReadonlyMap<string, boolean>>(
    () => new Map([...entries].flatMap(([id, { stored }]) => (stored ? [[id, false]] : []))),
  );
  useEffect(
    () => () => {
      const waiting = [...filled.entries].filter(([, entry]) => isWaiting(entry));
      if (waiting.length > 0) {
        left.set(key, { ...filled, entries: new Map(waiting) });
      } else {
        left.delete(key);
      }
    },
    [filled, key],
  );
  const lock = (formid: Identifier, isLocked: boolean): void =>
    setLocks((former) => new Map(former).set(String(formid), isLocked));

  const send = async ({ formid, open }: CaseForm): Promise<Forms> => {
    const forms = open.forms();
    const { isUpdate = false } = open.kind;
    await riru.saveDynamicForms({
      registrationid,
      process: '',
      statusid,
      forms: isUpdate ? forms.map((form) => ({ ...form, update: 'Y' })) : forms,
    });
    const entry = entries.get(String(formid));
    if (entry) {
      entry.stored = forms;
    }
    return forms;
  };

  const { mutate } = useMutation({
    mutationFn: send,
    meta: { expired: 'stay', offline: 'Oops!, ' },
    onSuccess: async (forms, { formid, open }) => {
      await showAlert('Alert', open.kind.saved(forms), ['Ok']);
      lock(formid, true);
    },
  });

  const entryOf = (form: DynamicForm, cameSaved: boolean): Entry => {
    const id = String(form.formid);
    const known = entries.get(id);
    if (known) {
      return known;
    }
    const kind = filledKindOf(form.formid, statusid, cameSaved);
    const open = openForms([form], kind, kind.admits === LAST_TREATMENT ? treatment : admission);
    if (id === ADMISSION) {
      admission.set(admissionDayIn([form]));
    }
    const cameLocked = cameSaved && !(opensGaps && !isComplete(kind, open.forms()));
    const entry = { open, cameSaved, cameLocked, stored: cameSaved ? open.forms() : undefined };
    entries.set(id, entry);
    return entry;
  };

  const caseForm = (form: DynamicForm, isStored: boolean): CaseForm => {
    const { formid, formdesc } = form;
    const { open, cameSaved, cameLocked } = entryOf(form, isStored);
    const made: CaseForm = {
      formid,
      title: formdesc ?? '',
      open,
      isSaved: locks.get(String(formid)) ?? cameLocked,
      cameSaved,
      isStored: cameSaved || locks.has(String(formid)),
      save: once(() => mutate(made)),
      edit: () => lock(formid, false),
    };
    return made;
  };

  return {
    formsOf: (reply) => {
      const { saved = [], designs = [] } = reply ?? {};
      const ids = saved.map(({ formid }) => String(formid));
      return [
        ...saved.map((form) => caseForm(form, true)),
        ...designs
          .filter(({ formid }) => !ids.includes(String(formid)))
          .map((form) => caseForm(form, false)),
      ];
    },
    saveChanged: async (forms) => {
      for (const form of forms) {
        const entry = entries.get(String(form.formid));
        if (entry && isUnsaved(entry)) {
          await send(form);
          lock(form.formid, true);
        }
      }
    },
  };
}
