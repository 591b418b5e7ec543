import { useEffect, useState } from 'react';
import { belongings } from '@/Store/belongings';
import { useStrings } from '@/Store/useStrings';
import { showAlert } from '@/services/alerts';
import type { Forms, OpenForms } from './openForms';
import { drawnFields, isFilled, textOf } from './rules';
import { type Typed, withTyped } from './typed';

/** A form as the person fills it, and what the servers have of it. */
export interface Unsaved {
  readonly open: OpenForms;
  /** The forms as they were loaded or, after that, last saved. */
  ground: Forms;
  isStored: boolean;
}

export const isUnsaved = ({ open, ground, isStored }: Unsaved): boolean => {
  const forms = open.forms();
  return isStored ? ground !== forms : drawnFields(open.kind, forms).some(isFilled);
};

/**
 * Unsaved input by case, then by form. Kept outside of the screen, so that it is there when the case is opened again.
 */
const left = belongings<ReadonlyMap<string, Typed>>();

/** Forgets the unsaved input of a case that is closed. */
export const forgetTyped = (place: string): boolean => left.delete(place);

/** Keeps the unsaved input of forms from one opening of the case to the next. */
export function useTyped(place: string, entries: ReadonlyMap<string, Unsaved>) {
  const strings = useStrings();
  /** The unsaved input from before, without that of the forms that are restored. */
  const [earlier] = useState(() => new Map(left.get(place)));
  /** The fields whose typed value was replaced by a newer one of the server. The person is told once. */
  const [overruled] = useState<string[]>([]);
  useEffect(() => {
    const fields = overruled.splice(0);
    if (fields.length > 0) {
      void showAlert('Alert', [strings.typedOverruled, ...fields].join('\n'), ['Ok']);
    }
  });
  useEffect(
    () => () => {
      const unsaved = [...entries]
        .filter(([, entry]) => isUnsaved(entry))
        .map(([key, { ground, open }]) => [key, { before: ground, after: open.forms() }] as const);
      // Forms that were not shown this time keep their unsaved input.
      const next = new Map([...earlier, ...unsaved]);
      if (next.size > 0) {
        left.set(place, next);
      } else {
        left.delete(place);
      }
    },
    [entries, earlier, place],
  );
  return {
    /** Puts the unsaved input back into a form that was just loaded. */
    restore: (key: string, { kind, forms, change, setDay }: OpenForms): void => {
      const own = earlier.get(key);
      if (!own) {
        return;
      }
      earlier.delete(key);
      const now = forms();
      const merged = withTyped(kind, now, own);
      change(() => merged.forms);
      const { dayField = '' } = kind;
      const typedDay = textOf(merged.forms, dayField);
      if (typedDay !== textOf(now, dayField)) {
        setDay(typedDay || null);
      }
      if (merged.overruled.length > 0) {
        overruled.push(`${now[0]?.formdesc ?? ''}: ${merged.overruled.join(', ')}`);
      }
    },
  };
}
