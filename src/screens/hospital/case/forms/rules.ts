import type { DynamicFormField } from '@/services/replies/formReplies';
import { turnedDate } from '@/settings/dates';
import { entriesOf, hasFile, isSameId } from '@/settings/helpers';
import type { Identifier } from '@/settings/records';
import { waysOut } from './discharge';
import { type FormKind, type Forms, filling, groupsOf } from './openForms';

type Rules = Pick<FormKind, 'editors' | 'fields' | 'completeWith'>;

/**
 * The fields for a photo of the patient at the discharge. The app knows them by their ids, because the servers may give
 * them any type.
 */
const photos = Object.values(waysOut).map(({ photo }) => photo);

/** The type of a field, which decides how the field is drawn. */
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

/** The fields that the person can fill. */
export const drawnFields = (rules: Rules, forms: Forms): DynamicFormField[] =>
  fieldsIn(forms).filter(
    (field) => isDrawn(rules, field) && !rules.fields?.[field.fieldid]?.isComputed,
  );

const requiredFields = (rules: Rules, forms: Forms): DynamicFormField[] =>
  drawnFields(rules, forms).filter((field) => isRequired(rules, field));

/**
 * Whether the forms can be saved: all required fields are filled. If none is required, one filled field is enough,
 * unless `completeWith` says otherwise.
 */
export function isComplete(rules: Rules, forms: Forms): boolean {
  const { completeWith = 'anything' } = rules;
  const required = requiredFields(rules, forms);
  if (required.length === 0) {
    return completeWith === 'anything' && drawnFields(rules, forms).some(isFilled);
  }
  return completeWith !== 'nothing' && required.every(isFilled);
}

/** The labels of the required fields that are still empty. */
export const missingFields = (rules: Rules, forms: Forms): string[] =>
  requiredFields(rules, forms)
    .filter((field) => !isFilled(field))
    .map(({ label }) => label?.trim() ?? '')
    .filter(Boolean);

/** The titles of the groups in which a required field is still empty. */
export const unfinishedGroups = (rules: Rules, forms: Forms): string[] =>
  forms
    .flatMap(({ groups }) => entriesOf(groups))
    .filter(({ subfields }) =>
      entriesOf(subfields).some(
        (field) => isDrawn(rules, field) && isRequired(rules, field) && !isFilled(field),
      ),
    )
    .map(({ groupdesc }) => groupdesc ?? '');

/**
 * The servers write a pattern between slashes, with its flags after it. Any other text counts as no pattern, and so
 * does a pattern with a mistake in it.
 */
export function patternIn(validation: DynamicFormField['validation']): RegExp | undefined {
  const [, pattern, flags] = /^\/(.*)\/([a-z]*)$/s.exec(validation ?? '') ?? [];
  try {
    return pattern ? new RegExp(pattern, flags) : undefined;
  } catch {
    return undefined;
  }
}

/** The value of the field with this id, as a text. The field may be in any group of the forms. */
export const textOf = (forms: Forms, id: Identifier): string =>
  String(fieldsIn(forms).find(({ fieldid }) => isSameId(fieldid, id))?.value ?? '');

/**
 * Sets the value of the field with this id. If the field has the value already, the same `forms` object comes back, so
 * that nothing is drawn again.
 */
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
 * Empties the date with this id if it lies before the day that the forms share: a surgery can't come before the
 * admission, for example.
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
