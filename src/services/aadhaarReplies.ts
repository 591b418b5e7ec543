import * as v from 'valibot';
import { identifier, maybeIdentifier, text } from './replyFields';

/** The start of an Aadhaar authentication, in both systems that run them. */
export const aadhaarInitReply = v.object({
  /** Of this authentication, not of the login. */
  transactionid: identifier,
  authMode: text,
  /** Where the one-time password went, masked. */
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
/** Only an empty list says that a number has no card. */
export const cardHolders = v.array(cardHolder);

/** "YES" for a number that has a card already. */
export const reuseReply = v.object({ status: text });
export type ReuseReply = v.InferOutput<typeof reuseReply>;
