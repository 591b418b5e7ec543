import { CallFailure } from '@/services/failures';
import type { riru } from '@/services/riru';

/**
 * The rules' objections to a registration or a request, a line for each; empty where they have none. Objections without
 * a word would pass for none: they count as an unreadable answer.
 */
export function objectionsIn(results: Awaited<ReturnType<typeof riru.checkRulev2>>): string {
  const words = results.map((one) => `${one?.message ?? ''}\n`).join('');
  if (results.length > 0 && words.trim() === '') {
    throw CallFailure.unreadable(results);
  }
  return words;
}
