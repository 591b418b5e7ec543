import * as v from 'valibot';
import { maybeIdentifier, neededId, recordOrWords, text } from './replyFields';

/** The answer to the start of an Aadhaar authentication. KWYX and RIRU both send it. */
export const aadhaarInitReply = v.object({
  /** The id of this authentication. The login has another one. */
  transactionid: neededId,
  authMode: text,
  /** The masked number of the phone that the one-time password went to. */
  mobileNo: maybeIdentifier,
  /** An enciphered text that the person must copy. Only RIRU sends it. */
  captcha: text,
});
export type AadhaarInitReply = v.InferOutput<typeof aadhaarInitReply>;

export const aadhaarValidateReply = v.object({
  /**
   * The result of the authentication, its id and `ts`, in one text with "~" between them. The text is enciphered with
   * `txn` as the pass phrase.
   */
  status: text,
  txn: maybeIdentifier,
  ts: maybeIdentifier,
  /** The time of the e-KYC. */
  txn_date: maybeIdentifier,
});
export type AadhaarValidateReply = v.InferOutput<typeof aadhaarValidateReply>;

const cardHolder = v.object({ name: text, familyId: maybeIdentifier, cardNo: maybeIdentifier });
export type CardHolder = v.InferOutput<typeof cardHolder>;
/** An answer that is no list counts as an empty list: nobody has a card with this number. */
export const cardHolders = v.union([
  v.array(v.nullish(cardHolder)),
  v.custom<''>((answer) => !Array.isArray(answer)),
]);

/** "YES" if the Aadhaar number already has a card. */
const reuse = v.object({ status: text });
export type ReuseReply = v.InferOutput<typeof reuse>;
export const reuseReply = recordOrWords(reuse);
