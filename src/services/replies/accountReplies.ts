import * as v from 'valibot';
import { messageReply } from './mobileReplies';
import { maybeIdentifier, recordOrWords, text } from './replyFields';

/** The plain text "success", or another text that the person must read. A gateway's web page is refused. */
export const numberCheck = v.union([v.pipe(v.string(), v.regex(/^[^<]*$/)), messageReply]);

/** The identity authority's record of a person. */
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
  /** The photo in Base64, without the beginning of a data URL. */
  photo: text,
  /** Only a refusal has a message. */
  message: text,
});
export type EkycRecord = v.InferOutput<typeof ekycRecord>;

/** The score is between 0 (two different people) and 1 (the same person). */
const match = v.object({ match_score: maybeIdentifier });
export type FaceMatch = v.InferOutput<typeof match>;
export const faceMatch = recordOrWords(match);

/** A PNG picture in Base64. */
const profile = v.object({ photo: text });
export type PhotoReply = v.InferOutput<typeof profile>;
export const photoReply = recordOrWords(profile);
