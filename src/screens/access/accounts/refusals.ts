import { CallFailure, Obstacle } from '@/services/failures';
import type { CodeReply } from '@/services/replies/accountReplies';
import type { MessageReply } from '@/services/replies/mobileReplies';

/**
 * In calls about accounts, an expired session counts as an ordinary refusal, because most of these calls have no
 * session that could end.
 */
export const withoutSession = { expired: 'stay', rejected: { button: 'Ok' } } as const;

/**
 * Returns an answer that means yes. DRUX may also refuse in an ordinary answer. Its message is then shown to the
 * person.
 */
export function granted<Answer extends MessageReply>(
  answer: Answer,
  isYes = answer.message === 'success',
): Answer {
  if (isYes) {
    return answer;
  }
  throw answer.message ? new Obstacle('ERROR', answer.message) : CallFailure.unreadable(answer);
}

/**
 * The answer to a request for a code has any text as its message. Only its transaction id shows that a code was sent.
 */
export const codeSent = (reply: CodeReply): CodeReply =>
  granted(reply, Boolean(reply.transactionid));
