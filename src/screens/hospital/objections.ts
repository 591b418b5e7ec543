import { CallFailure } from '@/services/failures';
import type { riru } from '@/services/riru';

/**
 * What the scheme's rules, which a server checks, object to in a registration or a request: one line for each
 * objection, and an empty text if there is none. An objection without a message would look like none, so it counts as
 * an unreadable answer.
 */
export function objectionsIn(results: Awaited<ReturnType<typeof riru.checkRulev2>>): string {
  const words = results.map((one) => `${one?.message ?? ''}\n`).join('');
  if (results.length > 0 && words.trim() === '') {
    throw CallFailure.unreadable(results);
  }
  return words;
}
