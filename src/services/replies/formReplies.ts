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

/** One thing that a form asks for. */
const field = v.object({
  fieldid: identifier,
  label: text,
  /** "date", "radio", "text", "select" or "file"; any other is not drawn. */
  type: text,
  required: flag,
  /** A day is written as "DD/MM/YYYY", and a choice as the `value` of its option. */
  value: maybeIdentifier,
  options: list(option),
  /** A pattern if it begins with "/". */
  validation: text,
  /** "Y": what is chosen brings other fields, or takes them away. */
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

/** A form that the servers design, blank or filled. It goes back whole, with all that it came with. */
const form = v.object({
  formid: identifier,
  formdesc: text,
  formtype: text,
  groups: list(group),
});
export type DynamicForm = v.InferOutput<typeof form>;

/** Which forms a step of a case asks for. */
const formList = v.object({
  response: maybeRecord(v.object({ careplanid: maybeIdentifier, forms: list(v.unknown()) })),
});
export type FormList = v.InferOutput<typeof formList>;
export const formListReply = recordOrWords(formList);

/** The bare text "" where there are none. */
export const formsReply = recordOrWords(v.object({ forms: list(form) }));

const dependentFields = v.object({ action: text, fields: list(field) });
export type DependentFields = v.InferOutput<typeof dependentFields>;
/** The fields that a choice brings ("add") or takes away. Only the first entry counts. */
export const dependentReply = recordOrWords(v.object({ configurations: list(dependentFields) }));
