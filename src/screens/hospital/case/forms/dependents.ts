import { queryClient } from '@/services/queries';
import type { DependentFields, DynamicFormField } from '@/services/replies/formReplies';
import { riru } from '@/services/riru';
import { entriesOf, isSameId } from '@/settings/helpers';
import type { Identifier, Maybe } from '@/settings/records';
import { silent } from '../facts/queries';
import {
  type FieldPlace,
  type Fields,
  fieldAt,
  filling,
  groupAt,
  type OpenForms,
  regrouping,
} from './openForms';

/** Adds the fields that a choice brings, after the field with the choice, or removes the fields that it takes away. */
export function withDependents(
  fields: Fields,
  chosen: Identifier,
  { action, fields: changed }: DependentFields,
): Maybe<DynamicFormField>[] {
  const next = [...fields];
  const placeOf = (id: Identifier): number =>
    next.findIndex((field) => isSameId(field?.fieldid, id));
  for (const [place, field] of entriesOf(changed).entries()) {
    const held = placeOf(field.fieldid);
    if (action !== 'add' && held >= 0) {
      next.splice(held, 1);
    }
    if (action === 'add' && held < 0) {
      next.splice(placeOf(chosen) + 1 + place, 0, field);
    }
  }
  return next;
}

interface Asking {
  careplanid?: Maybe<Identifier>;
  statusid?: number;
}

/**
 * Fills a field with a choice, and asks the servers which fields this adds or removes. Their answer changes the group
 * as it is when the answer comes. If the person has chosen something else by then, the answer is ignored.
 */
export async function chooseWithDependents(
  open: OpenForms,
  place: FieldPlace,
  value: Maybe<Identifier>,
  { careplanid, statusid }: Asking,
): Promise<void> {
  open.change(filling(place, { value }));
  const { fieldid } = place;
  const question = {
    careplanid,
    statusid,
    formid: open.forms()[place.form]?.formid,
    groupId: groupAt(open.forms(), place)?.groupid,
    fieldid,
    value,
  };
  const { configurations } = await queryClient.query({
    queryKey: ['dependent fields', question],
    queryFn: () => riru.fetchDependentconfig(question),
    meta: { ...silent, overlay: true },
  });
  const [change] = entriesOf(configurations);
  if (change && fieldAt(open.forms(), place)?.value === value) {
    open.change(regrouping(place, (fields) => withDependents(fields, fieldid, change)));
  }
}
