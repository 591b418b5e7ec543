import * as v from 'valibot';
import type { Identifier } from '@/settings/records';
import { maybeIdentifier, recordOrWords, text } from './replyFields';

/**
 * The answer when a code was sent to a person's phone. Without `transactionid` no code was sent, and the message says
 * why.
 */
export const codeReply = v.object({ transactionid: maybeIdentifier, message: text });
export type CodeReply = v.InferOutput<typeof codeReply>;
export const maybeCode = recordOrWords(codeReply);

/** The answer to a request for a code, after the app has checked that a code was sent. */
export interface SentCodeReply extends CodeReply {
  /** The id of this code. The typed code is checked with it. */
  transactionid: Identifier;
}

/** The message is "success" if the code was right, or if another action has worked. */
export const messageReply = v.object({ message: text });
export type MessageReply = v.InferOutput<typeof messageReply>;
export const maybeMessage = recordOrWords(messageReply);
