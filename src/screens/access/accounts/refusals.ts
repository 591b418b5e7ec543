import { CallFailure, Obstacle } from '@/services/failures';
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
