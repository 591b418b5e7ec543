import * as v from 'valibot';

const identifier = v.union([v.string(), v.number()]);

/** The start of an Aadhaar authentication, in both systems that run them. */
export const aadhaarInitReply = v.looseObject({
  /** Of this authentication, not of the login. */
  transactionid: identifier,
  /** Where the one-time password went, masked. */
  mobileNo: v.nullish(identifier),
  /** Enciphered text that the person copies; only the transaction system asks for it. */
  captcha: v.nullish(v.string()),
});
export type AadhaarInitReply = v.InferOutput<typeof aadhaarInitReply>;

export const aadhaarValidateReply = v.looseObject({
  /** Enciphered under `txn`: the verdict, the id of the authentication and `ts`. */
  status: v.nullish(v.string()),
  txn: v.nullish(identifier),
  ts: v.nullish(identifier),
  /** When the e-KYC took place. */
  txn_date: v.nullish(identifier),
});
export type AadhaarValidateReply = v.InferOutput<typeof aadhaarValidateReply>;

/** "YES" for a number that has a card already. */
export const reuseReply = v.looseObject({ status: v.nullish(v.string()) });
export type ReuseReply = v.InferOutput<typeof reuseReply>;
