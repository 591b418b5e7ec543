import { useMutation } from '@tanstack/react-query';
import { useState } from 'react';
import { showAlert } from '@/services/alerts';
import { once, staysOpen } from '@/services/queries';
import type { DynamicForm } from '@/services/replies/formReplies';
import { riru } from '@/services/riru';
import type { Identifier, Maybe } from '@/settings/records';
import type { CaseKind } from '../kinds/kind';
import { placeOf } from '../place';
import {
  type Day,
  type FormKind,
  type Forms,
  type OpenForms,
  openForms,
  sharedDay,
} from './openForms';
import { isComplete, textOf } from './rules';
import { isUnsaved, type Unsaved, useTyped } from './useTyped';

/** One form of a case, and what the person can do with it. */
export interface CaseForm {
  /** Each form has a key of its own, even if the servers have saved two forms with the same id. */
  readonly key: string;
  readonly formid: Identifier;
  readonly title: string;
  readonly open: OpenForms;
  /** The form is saved, and not unlocked for editing. */
  readonly isSaved: boolean;
  /** The form was already saved when the case was opened. */
  readonly cameSaved: boolean;
  /** The form is saved on the server, even if it is unlocked for editing now. */
  readonly isStored: boolean;
  readonly save: () => void;
  readonly edit: () => void;
}

/** The saved forms of a step, and the blank ones for the rest. */
export interface FormsReply {
  readonly saved: readonly DynamicForm[];
  readonly designs: readonly DynamicForm[];
}

interface Entry extends Unsaved {
  readonly cameSaved: boolean;
  readonly cameLocked: boolean;
}

interface Filling {
  /** The servers' number for this step of a case (see `statuses.ts`). */
  statusid: number;
  /**
   * The mode of the request that the forms are filled for, or the discharge. Two requests of different modes may go
   * through the same step of a case, and what was typed for one must not show in the other.
   */
  mode?: CaseKind['mode'] | 'discharge';
  /** A saved form that is not complete can be edited at once. */
  opensGaps?: boolean | undefined;
  /** The rules of each form, which depend on what it is filled for. */
  kindOf: (formid: Identifier, statusid: number) => FormKind;
}

interface CaseForms {
  formsOf: (reply: FormsReply | undefined) => CaseForm[];
  /** Saves the forms with unsaved input, one after the other. It fails with the first form that can't be saved. */
  saveChanged: (forms: readonly CaseForm[]) => Promise<void>;
  /** The day that all these forms share. */
  sharedDay: () => Day;
}

/** Gives each form a key, which is its id. If several forms have the same id, the second one gets the key "id#2". */
const withKeys = (forms: readonly DynamicForm[]): [string, DynamicForm][] =>
  forms.map((form, place) => {
    const id = String(form.formid);
    const before = forms.slice(0, place).filter(({ formid }) => String(formid) === id).length;
    return [before === 0 ? id : `${id}#${before + 1}`, form];
  });

/**
 * The forms of a case. What was typed into a form is kept when the case is loaded again, and while the treatment of the
 * form is removed, because the loaded form may be older.
 */
export function useCaseForms(
  registrationid: Maybe<Identifier>,
  { statusid, mode, opensGaps = false, kindOf }: Filling,
): CaseForms {
  const [place] = useState(() => placeOf(registrationid, statusid, mode));
  const [entries] = useState(() => new Map<string, Entry>());
  const [day] = useState(sharedDay);
  const typed = useTyped(place, entries);
  /**
   * Whether a form is locked, by the key of the form. Only forms that were saved or unlocked on this screen are in
   * here.
   */
  const [locks, setLocks] = useState<ReadonlyMap<string, boolean>>(new Map());
  const lock = (key: string, isLocked: boolean): void =>
    setLocks((former) => new Map(former).set(key, isLocked));

  const send = async ({ key, open }: CaseForm): Promise<Forms> => {
    const forms = open.forms();
    const { isUpdate = false } = open.kind;
    await riru.saveDynamicForms({
      registrationid,
      process: '',
      statusid,
      forms: isUpdate ? forms.map((form) => ({ ...form, update: 'Y' })) : forms,
    });
    const entry = entries.get(key);
    if (entry) {
      entry.ground = forms;
      entry.isStored = true;
    }
    return forms;
  };

  const { mutate } = useMutation({
    mutationFn: send,
    meta: staysOpen,
    onSuccess: async (forms, { key, open }) => {
      await showAlert('Alert', open.kind.saved(forms), ['Ok']);
      lock(key, true);
    },
  });

  const entryOf = (key: string, form: DynamicForm, cameSaved: boolean): Entry => {
    const known = entries.get(key);
    if (known) {
      return known;
    }
    const kind = kindOf(form.formid, statusid);
    const begun = kind.beginsDay && kind.dayField && textOf([form], kind.dayField);
    if (begun) {
      // The day is set before the form is opened. Otherwise the form would follow the day, and a saved date could be
      // emptied by merely opening the case.
      day.set(begun);
    }
    const open = openForms([form], kind, day);
    const ground = open.forms();
    typed.restore(key, open);
    const isAsStored = cameSaved && open.forms() === ground;
    const cameLocked = isAsStored && !(opensGaps && !isComplete(kind, ground));
    const entry = { open, cameSaved, cameLocked, ground, isStored: cameSaved };
    entries.set(key, entry);
    return entry;
  };

  const caseForm = ([key, form]: [string, DynamicForm], isStored: boolean): CaseForm => {
    const { formid, formdesc } = form;
    const { open, cameSaved, cameLocked } = entryOf(key, form, isStored);
    const made: CaseForm = {
      key,
      formid,
      title: formdesc ?? '',
      open,
      isSaved: locks.get(key) ?? cameLocked,
      cameSaved,
      isStored: cameSaved || locks.has(key),
      save: once(() => mutate(made)),
      edit: () => lock(key, false),
    };
    return made;
  };

  return {
    formsOf: (reply) => {
      const { saved = [], designs = [] } = reply ?? {};
      const blank = new Map<string, DynamicForm>();
      for (const form of designs) {
        const id = String(form.formid);
        // Two treatments may share a form, and the servers then send it once for each.
        if (!(blank.has(id) || saved.some(({ formid }) => String(formid) === id))) {
          blank.set(id, form);
        }
      }
      const all = [
        ...withKeys(saved).map((keyed) => ({ keyed, isStored: true })),
        ...[...blank].map((keyed) => ({ keyed, isStored: false })),
      ];
      // These forms are opened first, wherever they are in the list, because they set the shared day. Unsaved input of
      // the other forms may then change that day.
      for (const { keyed, isStored } of all) {
        if (kindOf(keyed[1].formid, statusid).beginsDay) {
          entryOf(...keyed, isStored);
        }
      }
      return all.map(({ keyed, isStored }) => caseForm(keyed, isStored));
    },
    saveChanged: async (forms) => {
      for (const form of forms) {
        const entry = entries.get(form.key);
        if (entry && isUnsaved(entry)) {
          await send(form);
          lock(form.key, true);
        }
      }
    },
    sharedDay: day.get,
  };
}
