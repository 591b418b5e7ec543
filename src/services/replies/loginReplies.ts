import * as v from 'valibot';
import type { DecryptResponse } from '@/Store/records';
import { list, maybeIdentifier, maybeRecord, neededText, text } from './replyFields';

export const captchaReply = v.object({
  captcha: neededText,
  transactionid: neededText,
});
export type CaptchaReply = v.InferOutput<typeof captchaReply>;

/** The user who belongs to the typed id, and the ways in which this user may prove their identity. */
export const checkReply = v.object({
  authmodes: list(v.string()),
  userid: maybeIdentifier,
});
export type CheckReply = v.InferOutput<typeof checkReply>;

export const initReply = v.object({
  /** The pass phrase for everything that is enciphered during this login. */
  transactionid: neededText,
  authtransaction: maybeIdentifier,
  /** An enciphered picture in Base64. */
  captcha: text,
  message: text,
});
export type InitReply = v.InferOutput<typeof initReply>;

export const validateReply = v.object({
  transactionid: neededText,
  authtoken: neededText,
});

const entity = v.object({
  appRoleList: maybeRecord(v.record(v.string(), list(v.string()))),
});

const user = v.object({ userid: neededText, entityapprolelist: v.array(v.nullish(entity)) });

/**
 * Only these fields are checked. The app only shows the others, so a strange value in one of them must not lock the
 * user out.
 */
export const decryptReply = user as v.GenericSchema as v.GenericSchema<unknown, DecryptResponse>;
