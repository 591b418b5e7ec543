import * as v from 'valibot';
import { identifier, maybeIdentifier, text } from './replyFields';

const option = v.object({ label: text, value: maybeIdentifier });

/** One thing that a form asks for. */
const field = v.object({
  fieldid: identifier,
  label: text,
  /** "date", "radio", "text", "select" or "file"; any other is not drawn. */
  type: text,
  required: v.nullish(v.boolean()),
  /** A day as "DD/MM/YYYY", of a choice the option's `value`. */
  value: maybeIdentifier,
  options: v.nullish(v.array(option)),
  /** A pattern if it begins with "/". */
  validation: text,
  /** "Y": what is chosen brings other fields, or takes them away. */
  dependencyapplicable: text,
  attachments: v.nullish(v.object({ attachmentname: text, attachmentcontent: text })),
});
export type DynamicFormField = v.InferOutput<typeof field>;

const group = v.object({
  groupid: maybeIdentifier,
  groupdesc: text,
  subfields: v.nullish(v.array(field)),
});
export type DynamicFormGroup = v.InferOutput<typeof group>;

/** A form that the servers design, blank or filled. It goes back whole, with all that it came with. */
const form = v.object({
  formid: identifier,
  formdesc: text,
  formtype: text,
  groups: v.nullish(v.array(group)),
});
export type DynamicForm = v.InferOutput<typeof form>;

/** Which forms a step of a case asks for. */
export const formListReply = v.object({
  response: v.object({ careplanid: maybeIdentifier, forms: v.array(v.unknown()) }),
});

/** The bare text "" where there are none. */
export const formsReply = v.union([v.object({ forms: v.array(form) }), v.literal('')]);

/** What a choice brings ("add") or takes away; only the first entry counts. */
export const dependentReply = v.object({
  configurations: v.array(v.object({ action: text, fields: v.nullish(v.array(field)) })),
});
export type DependentReply = v.InferOutput<typeof dependentReply>;
