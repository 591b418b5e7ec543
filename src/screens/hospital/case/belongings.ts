import { store } from '@/Store/store';
import type { Identifier, Maybe } from '@/settings/records';
import type { CaseKind } from './kinds/kind';

const person = (): string | undefined => store.getState().decryptResponse.userid || undefined;

/** User id of the owner of the unsaved input. */
let owner = person();

const all: Map<string, unknown>[] = [];

store.subscribe(() => {
  const now = person();
  // Unsaved input survives a logout. It is deleted when another user logs in.
  if (now !== undefined && now !== owner) {
    owner = now;
    for (const waiting of all) {
      waiting.clear();
    }
  }
});

/** Unsaved input, by the key of its case. It is kept when the screen closes, and when the same user logs in again. */
export function belongings<Value>(): Map<string, Value> {
  const waiting = new Map<string, Value>();
  all.push(waiting);
  return waiting;
}

/** The key of a case. It holds the owner and not the current user, because a screen may close after the logout. */
export const keyOf = (registrationid: Maybe<Identifier>): string => `${owner}/${registrationid}`;

/**
 * The key of a case that is open for one purpose. The same case may be open for a resubmission and for an enhancement,
 * and the input for one must not show in the other.
 */
export const placeOf = (
  registrationid: Maybe<Identifier>,
  statusid: number,
  mode: CaseKind['mode'] | 'discharge' = '',
): string => `${keyOf(registrationid)}/${statusid}/${mode}`;
