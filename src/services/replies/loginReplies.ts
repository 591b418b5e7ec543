import * as v from 'valibot';
import type { DecryptResponse } from '@/Store/records';
import { list, maybeIdentifier, maybeRecord, neededText, text } from './replyFields';

export const captchaReply = v.object({
  captcha: neededText,
  transactionid: neededText,
});
export type CaptchaReply = v.InferOutput<typeof captchaReply>;

/** The user behind a typed id, and the ways in which they may prove who they are. */
export const checkReply = v.object({
  authmodes: list(v.string()),
  userid: maybeIdentifier,
});
export type CheckReply = v.InferOutput<typeof checkReply>;

export const initReply = v.object({
  /** The pass phrase for all that is enciphered during this login. */
  transactionid: neededText,
  authtransaction: maybeIdentifier,
  /** Enciphered picture in Base64. */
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

/** The other fields are only shown: an odd value in one of them must not lock the user out. */
export const decryptReply = user as v.GenericSchema as v.GenericSchema<unknown, DecryptResponse>;
