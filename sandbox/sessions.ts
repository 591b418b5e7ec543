import { randomBytes } from 'node:crypto';
import { newId } from './codes';
import { type Call, reject, type Session } from './operations';
import { type Mode, plainId, type User } from './people';
import { remembered, type World } from './worlds';

const newToken = (): string => randomBytes(32).toString('hex');

/** The device that received each anonymous token, by the token. */
const anonymousTokens = remembered(() => new Map<string, string>());

export function giveAnonymousToken(world: World, device: string): string {
  const token = newToken();
  anonymousTokens(world).set(token, device);
  return token;
}

export const isAnonymousToken = (world: World, token: string, device: string): boolean =>
  anonymousTokens(world).get(token) === device;

/** A login that has started but has not succeeded yet. `attempts` holds it by the transaction id of its start. */
export interface Attempt {
  readonly role: string;
  readonly user: User;
  readonly mode: Mode;
  readonly authtransaction: string;
}
export const attempts = remembered(() => new Map<string, Attempt>());

/**
 * The sessions, by their access token. A renewed session keeps its old tokens, because requests that are still under
 * way carry them.
 */
const sessions = remembered(() => new Map<string, Session>());

export const sessionOf = (world: World, token: string): Session | undefined =>
  sessions(world).get(token);

/** Finds a session by the transaction id of its login. */
export const sessionBy = (world: World, transaction: string): Session | undefined =>
  [...sessions(world).values()].find((session) => session.transaction === transaction);

export function startSession(
  world: World,
  person: User,
  mode: Mode,
  start: string,
): { transactionid: string; authtoken: string } {
  const session = { person, mode, start, transaction: newId() };
  return { transactionid: session.transaction, authtoken: renew(world, session) };
}

export function renew(world: World, session: Session): string {
  const token = newToken();
  sessions(world).set(token, session);
  return token;
}

/** Ends all sessions, as if the servers had forgotten them. */
export const endSessions = (world: World): void => sessions(world).clear();

/** Checks the ids of the user and of the session, in requests that repeat them in the body. */
export function checkOwnIds({ text, person, transaction }: Call & Session): void {
  const expected = { userid: plainId(person), transactionid: transaction };
  for (const [field, value] of Object.entries(expected)) {
    if (text(field) !== value) {
      reject(`${field} must be "${value}", but is "${text(field)}"`);
    }
  }
}
