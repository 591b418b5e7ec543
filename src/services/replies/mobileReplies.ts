import * as v from 'valibot';
import { neededId, recordOrWords, text } from './replyFields';

/** The answer when a one-time password was sent to a mobile number. */
export const mobileCheckReply = v.object({
  /** The id of this password. The typed password is checked with it. */
  transactionid: neededId,
  message: text,
});
export type MobileCheckReply = v.InferOutput<typeof mobileCheckReply>;

/** The message is "success" if the password was right, or if another action has worked. */
export const messageReply = v.object({ message: text });
export type MessageReply = v.InferOutput<typeof messageReply>;
export const maybeMessage = recordOrWords(messageReply);
