import { CallFailure, Obstacle } from '@/services/failures';
import type { CodeReply } from '@/services/replies/accountReplies';
import type { MessageReply } from '@/services/replies/mobileReplies';

/** Account calls take the codes of an expired session for ordinary refusals: most have no session to end. */
export const withoutSession = { expired: 'stay', rejected: { button: 'Ok' } } as const;

/** The platform says no in an ordinary answer too, whose words are then for the person. */
export function granted<Answer extends MessageReply>(
  answer: Answer,
  isYes = answer.message === 'success',
): Answer {
  if (isYes) {
    return answer;
  }
  throw answer.message ? new Obstacle('ERROR', answer.message) : CallFailure.unreadable(answer);
}

/** Here the message is free text in any case. */
export const codeSent = (reply: CodeReply): CodeReply =>
  granted(reply, Boolean(reply.transactionid));
