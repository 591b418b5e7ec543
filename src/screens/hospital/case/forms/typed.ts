import type {
  DynamicForm,
  DynamicFormField,
  DynamicFormGroup,
} from '@/services/replies/formReplies';
import { entriesOf, fileNameOf, isSameId } from '@/settings/helpers';
import type { Maybe } from '@/settings/records';
import { withDependents } from './dependents';
import {
  type Fields,
  type FormKind,
  type Forms,
  type GroupPlace,
  groupAt,
  groupsOf,
  regrouping,
} from './openForms';

/** The forms as they were loaded (`before`), and with what the person typed (`after`). */
export interface Typed {
  readonly before: Forms;
  readonly after: Forms;
}

type Field = Maybe<DynamicFormField>;

const textIn = (field: Field): string => String(field?.value ?? '');
/**
 * Two files count as the same if their names are the same: a saved file comes back as a reference, without its content.
 */
const fileIn = (field: Field): string => fileNameOf(field?.attachments, 'file');

const isSame = (one: Field, other: Field): boolean =>
  textIn(one) === textIn(other) && fileIn(one) === fileIn(other);

/** Compares the files themselves and not their names, because a new file may have the name of the old one. */
const isChanged = (before: Field, after: Field): boolean =>
  textIn(before) !== textIn(after) ||
  (before?.attachments ?? null) !== (after?.attachments ?? null);

const fieldsAt = (forms: Forms, place: GroupPlace): Fields =>
  groupAt(forms, place)?.subfields || [];

const fieldOf = (fields: Fields, { fieldid }: DynamicFormField): Field =>
  fields.find((field) => isSameId(field?.fieldid, fieldid));

/**
 * Combines what a person typed into a group of fields with what the servers have in that group now.
 *
 * An example: a form was loaded with the height 170, the weight 60 and "Surgery: No" (`before`). The person typed the
 * weight 65 and chose "Surgery: Yes", which added the field "Surgeon" (`after`; these changes are also in `typed`).
 * Meanwhile somebody else has saved the height 172 (`now`). The result is the height 172, the weight 65, "Surgery: Yes"
 * and the field "Surgeon". If the other person had saved the weight 70, the result would have the weight 70. If they
 * had saved "Surgery: Unknown", the result would have that answer, and no field "Surgeon".
 */
function mergedFields(now: Fields, before: Fields, after: Fields, typed: Fields): Fields {
  const came = entriesOf(after).filter((field) => !fieldOf(before, field));
  const went = entriesOf(before).filter((field) => !fieldOf(after, field));
  const choices = entriesOf(typed).filter((field) => field.dependencyapplicable === 'Y');
  const clashes = (field: DynamicFormField): boolean =>
    ![before, after].some((fields) => isSame(fieldOf(now, field), fieldOf(fields, field)));
  // It isn't known which of the choices has added or removed a field. So the choices and these fields are either all
  // taken over, or none of them.
  const isMoved = came.length + went.length > 0;
  const isTorn = isMoved && (choices.length === 0 || [...choices, ...went].some(clashes));
  const filled = now.map((field) => {
    const own = field && fieldOf(typed, field);
    return own && isSame(field, fieldOf(before, field)) && !(isTorn && choices.includes(own))
      ? { ...field, value: own.value, attachments: own.attachments }
      : field;
  });
  return isMoved && !isTorn
    ? came.reduce(
        (fields, field) =>
          withDependents(fields, after[after.indexOf(field) - 1]?.fieldid ?? '', {
            action: 'add',
            fields: [field],
          }),
        withDependents(filled, '', { action: 'remove', fields: went }),
      )
    : filled;
}

/** The place of the same group in another version of the form, or -1 if the group isn't there. */
const placeIn = (
  form: Maybe<DynamicForm>,
  group: Maybe<DynamicFormGroup>,
  place: number,
): number => {
  const groups = form ? groupsOf(form) : [];
  const isIt = (other: Maybe<DynamicFormGroup>) => isSameId(other?.groupid, group?.groupid);
  return isIt(groups[place]) ? place : groups.findIndex(isIt);
};

/**
 * Puts typed values into a newer version of the form. If the server's value has changed too, the server's value is
 * kept, and the label of the field is added to `overruled`.
 */
export function withTyped(
  { fields: rules }: Pick<FormKind, 'fields'>,
  now: Forms,
  { before, after }: Typed,
): { forms: Forms; overruled: string[] } {
  const overruled: string[] = [];
  const places = after.flatMap((each, form) => groupsOf(each).map((_, group) => ({ form, group })));
  const forms = places.reduce((held, at) => {
    const had = fieldsAt(before, at);
    const left = fieldsAt(after, at);
    const typed = entriesOf(left).filter(
      (field) => !rules?.[field.fieldid]?.isComputed && isChanged(fieldOf(had, field), field),
    );
    if (typed.length === 0) {
      return held;
    }
    const place = { ...at, group: placeIn(now[at.form], groupAt(after, at), at.group) };
    const fields = fieldsAt(now, place);
    const merged = mergedFields(fields, had, left, typed);
    const lost = typed.filter((field) => !isSame(fieldOf(merged, field), field));
    overruled.push(...lost.map(({ label }) => label ?? ''));
    const isAsItWas =
      merged.length === fields.length && merged.every((one, i) => one === fields[i]);
    return isAsItWas ? held : regrouping(place, () => [...merged])(held);
  }, now);
  return { forms, overruled };
}
