import * as v from 'valibot';
import { maybeIdentifier, text } from './replyFields';

const relation = v.looseObject({ relationname: text, relationcode: maybeIdentifier });
export type Relation = v.InferOutput<typeof relation>;
export const relationList = v.nullish(v.array(relation));

/** By which somebody shows that they belong to a family. */
const documentType = v.looseObject({ doc_id: maybeIdentifier, doc_name: text });
export type DocumentType = v.InferOutput<typeof documentType>;
export const documentTypeList = v.nullish(v.array(documentType));

/** "false" for a mobile number that serves too many already. */
export const familyLimitReply = v.looseObject({
  status: v.nullish(v.union([v.string(), v.boolean()])),
});
export type FamilyLimitReply = v.InferOutput<typeof familyLimitReply>;

/** From 0 to 1, which comes as its text, or "NA". */
export const matchReply = v.union([v.string(), v.number()]);

/** Without a `referenceId` the request was not taken. */
export const enrolmentReply = v.looseObject({
  referenceId: maybeIdentifier,
  /** "Y": nobody has to approve it any more. */
  autoApproved: text,
  message: text,
});
export type EnrolmentReply = v.InferOutput<typeof enrolmentReply>;
