import { recordOf } from '@/settings/helpers';
import type { Maybe } from '@/settings/records';
import { CallFailure } from './failures';
import type { Call } from './http';
import type { CodeReply, SentCodeReply } from './replies/mobileReplies';

/**
 * Returns the answer to a request for a code, if a code was sent. Any text may be the message of this answer, so only
 * the transaction id shows that there is a code. Without one, the message says why there is none.
 */
export function codeSent(reply: Maybe<CodeReply | string>): SentCodeReply {
  const { transactionid, message } = recordOf(reply);
  if (transactionid) {
    return { transactionid, message };
  }
  const reason = typeof reply === 'string' ? reply : message;
  throw reason?.trim()
    ? new CallFailure('refused', reason, { data: reply, status: 200 })
    : CallFailure.unreadable(reply);
}

/** For calls that send a code. They fail if no code was sent. */
export const codeCall =
  <Request>(call: Call<Request, Maybe<CodeReply | string>>): Call<Request, SentCodeReply> =>
  async (request) =>
    codeSent(await call(request));
