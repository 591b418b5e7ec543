import * as v from 'valibot';
import { neededId, recordOrWords, text } from './replyFields';

/** A one-time password is on its way to a mobile number. */
export const mobileCheckReply = v.object({
  /** Of this password: what is typed is checked under it. */
  transactionid: neededId,
  message: text,
});
export type MobileCheckReply = v.InferOutput<typeof mobileCheckReply>;

/** "success" for the right password, and for whatever else was done. */
export const messageReply = v.object({ message: text });
export type MessageReply = v.InferOutput<typeof messageReply>;
export const maybeMessage = recordOrWords(messageReply);
