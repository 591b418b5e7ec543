import * as v from 'valibot';
import {
  flag,
  identifier,
  list,
  maybeIdentifier,
  maybeRecord,
  recordOrWords,
  text,
} from './replyFields';

const option = v.object({ label: text, value: maybeIdentifier });

const field = v.object({
  fieldid: identifier,
  label: text,
  /** "date", "radio", "text", "select" or "file". The app doesn't show a field of another type. */
  type: text,
  required: flag,
  /** A day is written as "DD/MM/YYYY", and a choice as the `value` of its option. */
  value: maybeIdentifier,
  options: list(option),
  /** This is a pattern only if it begins with "/". */
  validation: text,
  /** "Y" if a choice in this field adds or removes other fields. */
  dependencyapplicable: text,
  attachments: maybeRecord(v.object({ attachmentname: text, attachmentcontent: text })),
});
export type DynamicFormField = v.InferOutput<typeof field>;

const group = v.object({
  groupid: maybeIdentifier,
  groupdesc: text,
  subfields: list(field),
});
export type DynamicFormGroup = v.InferOutput<typeof group>;

/** A form that the servers have designed, blank or filled. It is sent back with all the fields that it came with. */
const form = v.object({
  formid: identifier,
  formdesc: text,
  formtype: text,
  groups: list(group),
});
export type DynamicForm = v.InferOutput<typeof form>;

/** The forms that are needed for one step of a case. */
const formList = v.object({
  response: maybeRecord(v.object({ careplanid: maybeIdentifier, forms: list(v.unknown()) })),
});
export type FormList = v.InferOutput<typeof formList>;
export const formListReply = recordOrWords(formList);

/** If there are no forms, the answer is an empty text. */
export const formsReply = recordOrWords(v.object({ forms: list(form) }));

const dependentFields = v.object({ action: text, fields: list(field) });
export type DependentFields = v.InferOutput<typeof dependentFields>;
/** The fields that a choice adds (`action` is "add") or removes. Only the first entry counts. */
export const dependentReply = recordOrWords(v.object({ configurations: list(dependentFields) }));
