import { CallFailure } from '@/services/failures';
import type { riru } from '@/services/riru';

/**
 * What the rules have against a registration or a request, a line for each; empty where they have nothing. An objection without a
 * word tells nobody what to do: as good as no answer.
 */
export function objectionsIn(results: Awaited<ReturnType<typeof riru.checkRulev2>>): string {
  const words = results.map((one) => `${one?.message ?? ''}\n`).join('');
  if (results.length > 0 && words.trim() === '') {
    throw CallFailure.unreadable(results);
  }
  return words;
}
