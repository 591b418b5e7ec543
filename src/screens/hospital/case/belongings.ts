import { store } from '@/Store/store';
import type { Identifier, Maybe } from '@/settings/records';

const person = (): string | undefined => store.getState().decryptResponse.userid || undefined;

/** Whose belongings wait here. */
let owner = person();

const all: Map<string, unknown>[] = [];

store.subscribe(() => {
  const now = person();
  // Whoever logs in again finds them; until then nobody is there.
  if (now !== undefined && now !== owner) {
    owner = now;
    for (const waiting of all) {
      waiting.clear();
    }
  }
});

/** What somebody has typed into cases and the servers don't have yet. It outlives its screen and a login, no other person. */
export function belongings<Value>(): Map<string, Value> {
  const waiting = new Map<string, Value>();
  all.push(waiting);
  return waiting;
}

/** A case of the person who opens it; taken then, since a screen may close when the session is gone. */
export const keyOf = (registrationid: Maybe<Identifier>): string => `${owner}/${registrationid}`;
