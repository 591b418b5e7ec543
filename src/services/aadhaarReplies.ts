import * as v from 'valibot';
import { identifier, maybeIdentifier, text } from './replyFields';

/** The start of an Aadhaar authentication, in both systems that run them. */
export const aadhaarInitReply = v.looseObject({
  /** Of this authentication, not of the login. */
  transactionid: identifier,
  /** Where the one-time password went, masked. */
  mobileNo: maybeIdentifier,
  /** Enciphered text that the person copies; only the transaction system asks for it. */
  captcha: text,
});
export type AadhaarInitReply = v.InferOutput<typeof aadhaarInitReply>;

export const aadhaarValidateReply = v.looseObject({
  /** Enciphered under `txn`: the verdict, the id of the authentication and `ts`. */
  status: text,
  txn: maybeIdentifier,
  ts: maybeIdentifier,
  /** When the e-KYC took place. */
  txn_date: maybeIdentifier,
});
export type AadhaarValidateReply = v.InferOutput<typeof aadhaarValidateReply>;

/** "YES" for a number that has a card already. */
export const reuseReply = v.looseObject({ status: text });
export type ReuseReply = v.InferOutput<typeof reuseReply>;
