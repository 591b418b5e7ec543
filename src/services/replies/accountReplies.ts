import * as v from 'valibot';
import { messageReply } from './mobileReplies';
import { maybeIdentifier, recordOrWords, text } from './replyFields';

/** The bare text "success", or another one for the person; never the source of a gateway's page. */
export const numberCheck = v.union([v.pipe(v.string(), v.regex(/^[^<]*$/)), messageReply]);

/** The code sent to a person's phone. Without `transactionid` none was sent: the message says why. */
export const codeReply = v.object({ transactionid: maybeIdentifier, message: text });
export type CodeReply = v.InferOutput<typeof codeReply>;
export const mobileCheck = recordOrWords(codeReply);

/** What the identity authority knows of a person. */
export const ekycRecord = v.object({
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
const match = v.object({ match_score: maybeIdentifier });
export type FaceMatch = v.InferOutput<typeof match>;
export const faceMatch = recordOrWords(match);

/** A PNG picture in Base64. */
const profile = v.object({ photo: text });
export type PhotoReply = v.InferOutput<typeof profile>;
export const photoReply = recordOrWords(profile);
