import type { ComponentType } from 'react';
import type { ImageSourcePropType } from 'react-native';
import type { TextRules } from '@/components/fields/typedText';
import type {
  DynamicForm,
  DynamicFormField,
  DynamicFormGroup,
} from '@/services/replies/formReplies';
import { entriesOf, isSameId } from '@/settings/helpers';
import type { Identifier, Maybe } from '@/settings/records';

export type Forms = readonly DynamicForm[];

/** Where a group stands, counted from 0. */
export interface GroupPlace {
  form: number;
  group: number;
}

/** A field is known by its id: its place changes as others come and go. */
export interface FieldPlace extends GroupPlace {
  fieldid: Identifier;
}

export interface EditorProps {
  open: OpenForms;
  place: FieldPlace;
  field: DynamicFormField;
  mandatory: boolean;
  locked: boolean;
}

/** What the app itself knows of a field. */
interface FieldRules extends Pick<TextRules, 'validation' | 'errorMsg'> {
  /** It must be filled though the servers don't ask for it. */
  isRequired?: boolean;
  /** Calculated from other fields, and read-only. */
  isComputed?: boolean;
  isNumeric?: boolean;
}

/** "DD/MM/YYYY", or nothing. */
export type Day = string | null;

/** The days that a field takes, as "YYYY-MM-DD". */
export interface DayRules {
  minimumDate?: string | undefined;
  maximumDate?: string | undefined;
  disableEditing?: boolean;
}

/** All in which forms differ. */
export interface FormKind {
  /** The editors by type of field. A field of any other type is not drawn, and never counts as missing. */
  editors: Readonly<Record<string, ComponentType<EditorProps>>>;
  /** Rules of the app's own, by the field's id. */
  fields?: Readonly<Record<string, FieldRules>>;
  /** Fills in what follows from other fields. */
  follow?: (forms: Forms) => Forms;
  /** The field whose day counts for the other forms too. */
  dayField?: string;
  /** That day is what this form says of it when it is read. */
  beginsDay?: boolean;
  /** Empties what a new day has made wrong. */
  followDay?: (forms: Forms, day: Day) => { forms: Forms; emptied: DynamicFormField } | undefined;
  /** Only a day that was set in this form empties anything here, and no other form tells it. */
  followsItselfOnly?: boolean;
  daysFor?: (fieldid: Identifier, day: Day, backDatedDays: string) => DayRules;
  /** Types of fields that stay open once the form is saved. */
  spares?: readonly string[];
  /** What has to be there before it can be saved; "nothing" ever makes some forms complete. */
  completeWith?: 'anything' | 'something required' | 'nothing';
  /** The servers want to hear that it may replace what they have. */
  isUpdate?: boolean;
  /** Of a file, in bytes. */
  largest: number;
  /** Stands before the title of each group. */
  sign?: ImageSourcePropType;
  /** On the button that saves. */
  save: string;
  /** Said while something is missing, and once the forms are saved. */
  incomplete: string;
  saved: (forms: Forms) => string;
}

/** Forms that are drawn, filled and saved together. They live outside of the screen, so that a keystroke redraws one field. */
export interface OpenForms {
  kind: FormKind;
  /** On which the patient was admitted or, for a discharge, last treated: one for all forms that are filled together. */
  day: SharedDay;
  /** Sets that day from this form. */
  setDay: (day: Day) => void;
  /** As they go back to the servers. Another list after each change. */
  forms: () => Forms;
  change: (step: (forms: Forms) => Forms) => void;
  subscribe: (listener: () => void) => () => void;
}

interface Kept<Value> {
  get: () => Value;
  set: (value: Value) => void;
  subscribe: (listener: () => void) => () => void;
}

/** A value outside of the screen, which components can subscribe to. */
export function kept<Value>(first: Value): Kept<Value> {
  let value = first;
  const listeners = new Set<() => void>();
  return {
    get: () => value,
    set: (next) => {
      if (next !== value) {
        value = next;
        for (const listener of listeners) {
          listener();
        }
      }
    },
    subscribe: (listener) => {
      listeners.add(listener);
      return () => listeners.delete(listener);
    },
  };
}

interface SharedDay extends Kept<Day> {
  /** The field that a new day has emptied, until it is filled again; `before`: the day that was too late for it. */
  emptied: Kept<{ field: DynamicFormField; before: string } | undefined>;
}

const noneEmptied = () => kept<ReturnType<SharedDay['emptied']['get']>>(undefined);

export const sharedDay = (first: Day = null): SharedDay => ({
  ...kept(first),
  emptied: noneEmptied(),
});

const unchanged = (forms: Forms): Forms => forms;

export function openForms(first: Forms, kind: FormKind, shared = sharedDay()): OpenForms {
  const { follow = unchanged, followsItselfOnly = false } = kind;
  const day = followsItselfOnly ? { ...shared, emptied: noneEmptied() } : shared;
  const forms = kept(follow(first));
  const change = (step: (forms: Forms) => Forms): void => forms.set(follow(step(forms.get())));
  const followDay = (): void => {
    const followed = kind.followDay?.(forms.get(), day.get());
    if (followed) {
      change(() => followed.forms);
      day.emptied.set({ field: followed.emptied, before: day.get() ?? '' });
    }
  };
  if (!followsItselfOnly) {
    day.subscribe(followDay);
  }
  const setDay = (next: Day): void => {
    day.set(next);
    // The day doesn't change if another form has set the same one before, but this form still has to follow it.
    followDay();
  };
  return { kind, day, setDay, forms: forms.get, change, subscribe: forms.subscribe };
}

/** The groups of a form as they came: places are counted there, whatever is missing in it. */
export const groupsOf = ({ groups }: DynamicForm): readonly Maybe<DynamicFormGroup>[] =>
  groups || [];

export const groupAt = (forms: Forms, { form, group }: GroupPlace): Maybe<DynamicFormGroup> =>
  forms[form] && groupsOf(forms[form])[group];

export const fieldAt = (forms: Forms, place: FieldPlace): DynamicFormField | undefined =>
  entriesOf(groupAt(forms, place)?.subfields).find(({ fieldid }) =>
    isSameId(fieldid, place.fieldid),
  );

/** The list with one of its items changed; the others stay the same records. */
const withItemAt = <Item>(
  list: readonly Item[],
  at: number,
  change: (item: NonNullable<Item>) => Item,
): Item[] => list.map((item, place) => (place === at && item ? change(item) : item));

/** Of one group. A server may leave gaps in it, which go back with the rest. */
export type Fields = readonly Maybe<DynamicFormField>[];

/** A step that changes the fields of one group. */
export const regrouping =
  (at: GroupPlace, change: (fields: Fields) => Maybe<DynamicFormField>[]) =>
  (forms: Forms): Forms =>
    withItemAt(forms, at.form, (form) => ({
      ...form,
      groups: withItemAt(groupsOf(form), at.group, (group) => ({
        ...group,
        subfields: change(group.subfields || []),
      })),
    }));

type Filling = Partial<Pick<DynamicFormField, 'value' | 'attachments'>>;

/** A step that fills one field. */
export const filling = (at: FieldPlace, given: Filling): ((forms: Forms) => Forms) =>
  regrouping(at, (fields) =>
    fields.map((field) =>
      field && isSameId(field.fieldid, at.fieldid) ? { ...field, ...given } : field,
    ),
  );
