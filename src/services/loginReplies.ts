import * as v from 'valibot';
import type { DecryptResponse } from '../Store/records';

const identifier = v.union([v.string(), v.number()]);

export const captchaReply = v.looseObject({
  /** A picture in Base64. */
  captcha: v.string(),
  transactionid: v.string(),
});
export type CaptchaReply = v.InferOutput<typeof captchaReply>;

/** Who somebody is, by the id that they typed, and how they may prove it. */
export const checkReply = v.looseObject({
  authmodes: v.nullish(v.array(v.string())),
  userid: v.nullish(identifier),
});
export type CheckReply = v.InferOutput<typeof checkReply>;

export const initReply = v.looseObject({
  /** Everything of this attempt is enciphered under it. */
  transactionid: v.string(),
  authtransaction: v.nullish(identifier),
  /** Enciphered picture in Base64. */
  captcha: v.nullish(v.string()),
  message: v.nullish(v.string()),
});
export type InitReply = v.InferOutput<typeof initReply>;

export const validateReply = v.looseObject({
  transactionid: v.string(),
  authtoken: v.string(),
});

const entity = v.looseObject({
  appRoleList: v.nullish(v.record(v.string(), v.nullish(v.array(v.string())))),
});

const user = v.looseObject({ userid: v.string(), entityapprolelist: v.array(entity) });

/** The other fields are only shown somewhere: whatever they hold, it locks nobody out. */
export const decryptReply = user as v.GenericSchema as v.GenericSchema<unknown, DecryptResponse>;
