import type { Identifier, Maybe } from '@/settings/records';
import { store } from './store';

const person = (): string | undefined => store.getState().decryptResponse.userid || undefined;

/** User id of the owner of the unsaved input. */
let owner = person();

const all: Map<string, unknown>[] = [];

store.subscribe(() => {
  const now = person();
  // Unsaved input survives a logout. It is deleted when another user logs in.
  if (now !== undefined && now !== owner) {
    owner = now;
    for (const input of all) {
      input.clear();
    }
  }
});

/** Unsaved input by its key. It is kept when the screen closes, and when the same user logs in again. */
export function belongings<Value>(): Map<string, Value> {
  const input = new Map<string, Value>();
  all.push(input);
  return input;
}

/**
 * The key of the input for a case or a member. It holds the owner and not the current user, because a screen may close
 * after the logout.
 */
export const keyOf = (id: Maybe<Identifier>): string => `${owner}/${id}`;
