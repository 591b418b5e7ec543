import * as v from 'valibot';

const identifier = v.union([v.string(), v.number()]);

/** A one-time password is on its way to a mobile number. */
export const mobileCheckReply = v.looseObject({
  /** Of this password: what is typed is checked under it. */
  transactionid: identifier,
  message: v.nullish(v.string()),
});
export type MobileCheckReply = v.InferOutput<typeof mobileCheckReply>;

/** "success" for the right password, and for whatever else was done. */
export const messageReply = v.looseObject({ message: v.nullish(v.string()) });
export type MessageReply = v.InferOutput<typeof messageReply>;
