import * as v from 'valibot';
import { maybeIdentifier, neededId, recordOrWords, text } from './replyFields';

/** The start of an Aadhaar authentication, in both systems that run them. */
export const aadhaarInitReply = v.object({
  /** The id of this authentication. The login has another one. */
  transactionid: neededId,
  authMode: text,
  /** The masked number of the phone that the one-time password went to. */
  mobileNo: maybeIdentifier,
  /** Enciphered text that the person copies; only the transaction system asks for it. */
  captcha: text,
});
export type AadhaarInitReply = v.InferOutput<typeof aadhaarInitReply>;

export const aadhaarValidateReply = v.object({
  /** Enciphered under `txn`: the verdict, the id of the authentication and `ts`. */
  status: text,
  txn: maybeIdentifier,
  ts: maybeIdentifier,
  /** When the e-KYC took place. */
  txn_date: maybeIdentifier,
});
export type AadhaarValidateReply = v.InferOutput<typeof aadhaarValidateReply>;

const cardHolder = v.object({ name: text, familyId: maybeIdentifier, cardNo: maybeIdentifier });
export type CardHolder = v.InferOutput<typeof cardHolder>;
/** An answer that is no list counts as an empty one: it names no card holder. */
export const cardHolders = v.union([
  v.array(v.nullish(cardHolder)),
  v.custom<''>((answer) => !Array.isArray(answer)),
]);

/** "YES" for a number that has a card already. */
const reuse = v.object({ status: text });
export type ReuseReply = v.InferOutput<typeof reuse>;
export const reuseReply = recordOrWords(reuse);
