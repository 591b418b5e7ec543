import type { DynamicFormField } from '@/services/replies/formReplies';
import { turnedDate } from '@/settings/dates';
import { entriesOf, hasFile, isSameId } from '@/settings/helpers';
import type { Identifier } from '@/settings/records';
import { waysOut } from './discharge';
import { type FormKind, type Forms, filling, groupsOf } from './openForms';

type Rules = Pick<FormKind, 'editors' | 'fields' | 'completeWith'>;

/** Fields for a photo of the patient who leaves: the servers may give them any type. */
const photos = Object.values(waysOut).map(({ photo }) => photo);

/** By which a field's editor is known. */
export const typeOf = ({ fieldid, type }: DynamicFormField): string =>
  photos.includes(String(fieldid)) ? 'photo' : (type ?? '');

export const isDrawn = ({ editors }: Rules, field: DynamicFormField): boolean =>
  typeOf(field) in editors;

export const isRequired = ({ fields }: Rules, { required, fieldid }: DynamicFormField): boolean =>
  String(required) === 'true' || Boolean(fields?.[fieldid]?.isRequired);

export const isFilled = (field: DynamicFormField): boolean =>
  ['file', 'photo'].includes(typeOf(field))
    ? hasFile(field.attachments)
    : String(field.value ?? '').trim() !== '';

export const fieldsIn = (forms: Forms): DynamicFormField[] =>
  forms.flatMap(({ groups }) => entriesOf(groups)).flatMap(({ subfields }) => entriesOf(subfields));

/** What the person can fill. */
export const drawnFields = (rules: Rules, forms: Forms): DynamicFormField[] =>
  fieldsIn(forms).filter(
    (field) => isDrawn(rules, field) && !rules.fields?.[field.fieldid]?.isComputed,
  );

const requiredFields = (rules: Rules, forms: Forms): DynamicFormField[] =>
  drawnFields(rules, forms).filter((field) => isRequired(rules, field));

/** All that is required is filled; where nothing is, mostly anything. */
export function isComplete(rules: Rules, forms: Forms): boolean {
  const { completeWith = 'anything' } = rules;
  const required = requiredFields(rules, forms);
  if (required.length === 0) {
    return completeWith === 'anything' && drawnFields(rules, forms).some(isFilled);
  }
  return completeWith !== 'nothing' && required.every(isFilled);
}

/** Names of the fields that are still to be filled. None where any field would do. */
export const missingFields = (rules: Rules, forms: Forms): string[] =>
  requiredFields(rules, forms)
    .filter((field) => !isFilled(field))
    .map(({ label }) => label?.trim() ?? '')
    .filter(Boolean);

/** Titles of the groups in which something required is still to be filled. */
export const unfinishedGroups = (rules: Rules, forms: Forms): string[] =>
  forms
    .flatMap(({ groups }) => entriesOf(groups))
    .filter(({ subfields }) =>
      entriesOf(subfields).some(
        (field) => isDrawn(rules, field) && isRequired(rules, field) && !isFilled(field),
      ),
    )
    .map(({ groupdesc }) => groupdesc ?? '');

/** The servers write a pattern between slashes, with its flags behind. Any other text, and one that can't be read, is none. */
export function patternIn(validation: DynamicFormField['validation']): RegExp | undefined {
  const [, pattern, flags] = /^\/(.*)\/([a-z]*)$/s.exec(validation ?? '') ?? [];
  try {
    return pattern ? new RegExp(pattern, flags) : undefined;
  } catch {
    return undefined;
  }
}

/** Some fields are known by their id, wherever they stand. */
export const textOf = (forms: Forms, id: Identifier): string =>
  String(fieldsIn(forms).find(({ fieldid }) => isSameId(fieldid, id))?.value ?? '');

/** The very same forms where the field has the value already. */
export const withValue = (forms: Forms, id: Identifier, value: string | null): Forms =>
  forms
    .flatMap((each, form) =>
      groupsOf(each).flatMap((one, group) =>
        entriesOf(one?.subfields)
          .filter((field) => isSameId(field.fieldid, id) && field.value !== value)
          .map(({ fieldid }) => filling({ form, group, fieldid }, { value })),
      ),
    )
    .reduce((now, fill) => fill(now), forms);

/**
 * Empties the date with this id if it lies before the day that the forms share: a surgery can't come before the admission,
 * for example.
 */
export const withoutEarlier =
  (id: string): NonNullable<FormKind['followDay']> =>
  (forms, day) => {
    const emptied = fieldsIn(forms).find(({ fieldid }) => isSameId(fieldid, id));
    const held = turnedDate(textOf(forms, id));
    return emptied && held && day && held < String(turnedDate(day))
      ? { forms: withValue(forms, id, null), emptied }
      : undefined;
  };
