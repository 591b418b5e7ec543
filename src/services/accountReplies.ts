import * as v from 'valibot';
import { messageReply } from './mobileReplies';
import { maybeIdentifier, text } from './replyFields';

/** The bare text "success", or another one. */
export const numberCheck = v.union([v.string(), messageReply]);

/** A code is on its way to somebody's phone. Without `transactionid` none is: the message says why. */
export const codeReply = v.looseObject({ transactionid: maybeIdentifier, message: text });
export type CodeReply = v.InferOutput<typeof codeReply>;

/** What the identity authority knows of a person. */
export const ekycRecord = v.looseObject({
  name: text,
  gender: text,
  /** DD-MM-YYYY */
  dateofbirth: text,
  housenumber: maybeIdentifier,
  villagetowncity: text,
  district: text,
  state: text,
  country: text,
  pincode: maybeIdentifier,
  /** Base64 without the data address in front. */
  photo: text,
  /** Only where the person was refused. */
  message: text,
});
export type EkycRecord = v.InferOutput<typeof ekycRecord>;

/** From 0, two strangers, to 1. */
export const faceMatch = v.looseObject({ match_score: maybeIdentifier });
export type FaceMatch = v.InferOutput<typeof faceMatch>;

/** A PNG picture in Base64. */
export const photoReply = v.looseObject({ photo: text });
export type PhotoReply = v.InferOutput<typeof photoReply>;
