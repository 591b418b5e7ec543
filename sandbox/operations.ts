import * as v from 'valibot';
import { decipher, decipherPayload } from './ciphers';
import { turnBack } from './otherwise';
import type { Mode, User } from './people';
import { settings } from './settings';
import type { World } from './worlds';

/** What an operation is given: the request, and the world that it happens in. */
export interface Call {
  readonly world: World;
  /** The device's own id. */
  readonly device: string;
  /** The body as it came: a record, a list or a text. */
  readonly body: unknown;
  /** A part of the path (`/fetchEntity/:state`) or of the query. */
  readonly part: (name: string) => string;
  /** A field of the body that must be there, unless `otherwise` is given. Without a name: the body, a bare text. */
  readonly text: (field?: string, otherwise?: string) => string;
  /** The same for what the app enciphers. */
  readonly deciphered: (passPhrase: string, field?: string) => string;
  /** The body, once it fits the schema. */
  readonly read: <S extends v.GenericSchema>(schema: S) => v.InferOutput<S>;
  /** The same for a body that the app enciphers whole. */
  readonly opened: <S extends v.GenericSchema>(schema: S) => v.InferOutput<S>;
  /** The answer as the world words it: for one that goes out enciphered whole. */
  readonly worded: (answer: unknown) => unknown;
}

/** Who is signed in. */
export interface Session {
  readonly person: User;
  /** How they proved who they are. */
  readonly mode: Mode;
  /** The login transaction id: the pass phrase of what the app enciphers from now on. */
  readonly transaction: string;
  /** The transaction id of the login's start: a new operator's first e-KYC is enciphered under it. */
  readonly start: string;
}

/** Where an operation departs from the headers and paths of its back end. */
export interface Exceptions {
  /** Another app name than the back end's: "chosen" is the system that the user works in. */
  readonly app?: 'KWYX' | 'chosen' | 'none';
  /** Stands at its bare path, whatever the app mode. */
  readonly withoutPrefix?: true;
  /** Comes without the token of the installation, which all others need. */
  readonly withoutToken?: true;
  /** Of what anybody may call: its headers tell which agency is asked, and nothing else. */
  readonly asks?: 'agency';
  /** Stands in for the operation where the query says so: some of what lies at one address is more open than the rest. */
  readonly instead?: (query: Readonly<Record<string, string>>) => Operation | undefined;
  /** Another shape of refusals. */
  readonly refusal?: (message: string, code: string) => unknown;
}

export type Operation = Exceptions &
  (
    | {
        readonly access: 'anybody' | 'open' | 'anonymous';
        readonly answer: (call: Call) => unknown;
      }
    | { readonly access: 'session'; readonly answer: (call: Call & Session) => unknown }
    | { readonly access: 'bare'; readonly answer: (call: Call & Session) => unknown }
  );

/** Needs nothing: the request says neither which phone it comes from nor who is signed in. */
export const anybody = (answer: (call: Call) => unknown, exceptions?: Exceptions): Operation => ({
  access: 'anybody',
  answer,
  ...exceptions,
});

/** Any installed app may call it, even before it has a token. */
export const open = (answer: (call: Call) => unknown, exceptions?: Exceptions): Operation => ({
  access: 'open',
  answer,
  ...exceptions,
});

/** Needs the token that every installation fetches at its start. */
export const anonymous = (answer: (call: Call) => unknown, exceptions?: Exceptions): Operation => ({
  access: 'anonymous',
  answer,
  ...exceptions,
});

/** Needs somebody who has signed in. */
export const session = (
  answer: (call: Call & Session) => unknown,
  exceptions?: Exceptions,
): Operation => ({ access: 'session', answer, ...exceptions });

/** For what the app fetches past its clients: that tells who is signed in and where they work, and nothing else. */
export const bare = (answer: (call: Call & Session) => unknown): Operation => ({
  access: 'bare',
  answer,
});

/** By method and path, as the app's table of services writes it. */
export type Operations = Readonly<Record<`${'GET' | 'POST' | 'DELETE'} /${string}`, Operation>>;

export interface BackEnd {
  /** Stands before its paths in app mode "PROD". */
  readonly prefix: string;
  /** What the app's client calls itself in the header "appname". */
  readonly app: string;
  /** The status of a refusal: some services report theirs in a successful answer. */
  readonly refusalStatus: 200 | 400;
  /** The operations by the file that holds them. */
  readonly files: Readonly<Record<string, Operations>>;
}

export class Refusal extends Error {
  readonly code: string;
  readonly status: 400 | 401 | undefined;

  constructor(message: string, code: string, status?: 400 | 401) {
    super(message);
    this.code = code;
    this.status = status;
  }
}

/** Ends an operation with the servers' own error, whose message the app shows. */
export function refuse(message: string, code = '400'): never {
  throw new Refusal(message, code);
}

/** For what only a fault of the app can cause: the message is for the developer who made it. */
export function reject(message: string): never {
  throw new Refusal(message, '400', 400);
}

export const expired = (): never => {
  throw new Refusal('Your session has expired. Please login again', '401', 401);
};

/** Reads a request's body, and notes in `clear` what it deciphered. */
export function readersOf(
  body: unknown,
  clear: Record<string, string>,
  { speaksOtherwise }: World,
): Pick<Call, 'text' | 'deciphered' | 'read' | 'opened'> {
  const text: Call['text'] = (field, otherwise) =>
    field === undefined ? bareText(body) : textOf(body, field, otherwise);
  return {
    text,
    deciphered: (passPhrase, field = 'body') => {
      const sealed = field === 'body' ? text() : text(field);
      clear[field] =
        decipher(passPhrase, sealed) ??
        reject(`${field} can't be deciphered: was it enciphered under another pass phrase?`);
      return clear[field];
    },
    read: (schema) => fitting(schema, body, speaksOtherwise),
    opened: (schema) => {
      clear.body =
        decipherPayload(settings.jumble2, text()) ??
        reject('The body must be one text, enciphered under "jumble2"');
      return fitting(schema, JSON.parse(clear.body), speaksOtherwise);
    },
  };
}

function fitting<S extends v.GenericSchema>(
  schema: S,
  body: unknown,
  speaksOtherwise: boolean,
): v.InferOutput<S> {
  const asSent = v.safeParse(schema, body);
  const isTurned = speaksOtherwise && !asSent.success && turnBack(asSent.issues);
  const result = isTurned ? v.safeParse(schema, body) : asSent;
  return result.success ? result.output : reject(v.summarize(result.issues));
}

function bareText(body: unknown): string {
  if (typeof body !== 'string') {
    return reject('This operation takes a bare text, not a record');
  }
  const isQuoted = /^".*"$/s.test(body);
  if (isQuoted !== settings.quotedTextBodies) {
    return reject(`A text must come ${isQuoted ? 'without' : 'in'} quotes in this build`);
  }
  return isQuoted ? String(JSON.parse(body)) : body;
}

function textOf(body: unknown, field: string, otherwise?: string): string {
  const value = typeof body === 'object' && body !== null ? Reflect.get(body, field) : undefined;
  if (typeof value === 'string' || typeof value === 'number') {
    return String(value);
  }
  return value == null && otherwise !== undefined
    ? otherwise
    : reject(`${field} must be a text, but is ${JSON.stringify(value) ?? 'missing'}`);
}
