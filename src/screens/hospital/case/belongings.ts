import { store } from '@/Store/store';
import type { Identifier, Maybe } from '@/settings/records';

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

/** Unsaved input of cases, by case. It outlives its screen and a new login of the same user. */
export function belongings<Value>(): Map<string, Value> {
  const waiting = new Map<string, Value>();
  all.push(waiting);
  return waiting;
}

/** A case of the person who opens it; taken then, since a screen may close when the session is gone. */
export const keyOf = (registrationid: Maybe<Identifier>): string => `${owner}/${registrationid}`;
