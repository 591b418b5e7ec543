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

/** The place of a group: which form it is in, and which group of that form it is. Both are counted from 0. */
export interface GroupPlace {
  form: number;
  group: number;
}

/**
 * The place of a field. The field is found by its id, because its position changes when other fields are added or
 * removed.
 */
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

/** The app's own rules for a field. */
interface FieldRules extends Pick<TextRules, 'validation' | 'errorMsg'> {
  /** The field must be filled, even if the servers don't require it. */
  isRequired?: boolean;
  /** The value is calculated from other fields, and read-only. */
  isComputed?: boolean;
  isNumeric?: boolean;
}

/** "DD/MM/YYYY", or nothing. */
export type Day = string | null;

/** The days that can be chosen in a field, as "YYYY-MM-DD". */
export interface DayRules {
  minimumDate?: string | undefined;
  maximumDate?: string | undefined;
  disableEditing?: boolean;
}

/** Everything in which forms differ. */
export interface FormKind {
  /** The editors by type of field. A field of any other type is not drawn, and never counts as missing. */
  editors: Readonly<Record<string, ComponentType<EditorProps>>>;
  /** The app's own rules for fields, by the id of the field. */
  fields?: Readonly<Record<string, FieldRules>>;
  /** Calculates the values that depend on other fields. It runs after each change. */
  follow?: (forms: Forms) => Forms;
  /** The field for the day that all forms of the case share. */
  dayField?: string;
  /** When this form is loaded, the shared day is set to the value of its `dayField`. */
  beginsDay?: boolean;
  /** Empties a date that is too early for a new shared day. */
  followDay?: (forms: Forms, day: Day) => { forms: Forms; emptied: DynamicFormField } | undefined;
  /** `followDay` runs only if the shared day was set in this form, and no other form tells that a date was emptied. */
  followsItselfOnly?: boolean;
  daysFor?: (fieldid: Identifier, day: Day, backDatedDays: string) => DayRules;
  /** The types of fields that can still be changed after the form was saved. */
  spares?: readonly string[];
  /**
   * Whether the form can be saved if it has no required fields: with "anything" it needs one filled field, with
   * "something required" it can't be saved. With "nothing" the form can never be saved.
   */
  completeWith?: 'anything' | 'something required' | 'nothing';
  /** The form is sent with a mark that it may replace the saved one, as the servers expect. */
  isUpdate?: boolean;
  /** The largest file that can be added, in bytes. */
  largest: number;
  /** The picture before the title of each group. */
  sign?: ImageSourcePropType;
  /** The text of the button that saves the forms. */
  save: string;
  /** What the person is told while a required field is empty. */
  incomplete: string;
  /** What the person is told after the forms were saved. */
  saved: (forms: Forms) => string;
}

/**
 * Forms that are drawn, filled and saved together. They are kept outside of the components, so that typing draws only
 * one field again.
 */
export interface OpenForms {
  kind: FormKind;
  /**
   * The day of the admission or, in a discharge form, of the last treatment. All forms that are filled together share
   * it.
   */
  day: SharedDay;
  /** Sets the shared day from this form. */
  setDay: (day: Day) => void;
  /** The forms as they are sent to the servers. Each change makes a new list. */
  forms: () => Forms;
  change: (step: (forms: Forms) => Forms) => void;
  subscribe: (listener: () => void) => () => void;
}

interface Kept<Value> {
  get: () => Value;
  set: (value: Value) => void;
  subscribe: (listener: () => void) => () => void;
}

/** A value that is kept outside of the components, which can subscribe to it. */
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
  /**
   * The date field that was emptied because of a new shared day, until it is filled again. `before` is that new day.
   */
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
    // If another form has set the same day before, the subscribers are not called, but this form still has to follow
    // the day.
    followDay();
  };
  return { kind, day, setDay, forms: forms.get, change, subscribe: forms.subscribe };
}

/** The groups of a form as the servers sent them, with all gaps: the places of groups are counted in this list. */
export const groupsOf = ({ groups }: DynamicForm): readonly Maybe<DynamicFormGroup>[] =>
  groups || [];

export const groupAt = (forms: Forms, { form, group }: GroupPlace): Maybe<DynamicFormGroup> =>
  forms[form] && groupsOf(forms[form])[group];

export const fieldAt = (forms: Forms, place: FieldPlace): DynamicFormField | undefined =>
  entriesOf(groupAt(forms, place)?.subfields).find(({ fieldid }) =>
    isSameId(fieldid, place.fieldid),
  );

/** Changes one item of a list. The other items stay the same objects. */
const withItemAt = <Item>(
  list: readonly Item[],
  at: number,
  change: (item: NonNullable<Item>) => Item,
): Item[] => list.map((item, place) => (place === at && item ? change(item) : item));

/** The fields of one group. The servers may leave gaps in this list, and get them back. */
export type Fields = readonly Maybe<DynamicFormField>[];

/** Makes a function for `change` that changes the fields of one group. */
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

/** Makes a function for `change` that fills one field. */
export const filling = (at: FieldPlace, given: Filling): ((forms: Forms) => Forms) =>
  regrouping(at, (fields) =>
    fields.map((field) =>
      field && isSameId(field.fieldid, at.fieldid) ? { ...field, ...given } : field,
    ),
  );
