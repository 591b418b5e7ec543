import * as v from 'valibot';
import { decipher, decipherPayload } from './ciphers';
import { turnBack } from './otherwise';
import type { Mode, User } from './people';
import { settings } from './settings';
import type { World } from './worlds';

/** The request that an operation answers, and the world (worlds.ts) to which it belongs. */
export interface Call {
  readonly world: World;
  /** The id of the device that sent the request. */
  readonly device: string;
  /** The body as it came: a record, a list or a text. */
  readonly body: unknown;
  /** Reads a part of the path (`state` in `/fetchEntity/:state`) or of the address's query. */
  readonly part: (name: string) => string;
  /**
   * Reads a field of the body. The field must be there, unless `otherwise` is given. Without a field's name, the whole
   * body is read, which must then be a text.
   */
  readonly text: (field?: string, otherwise?: string) => string;
  /** Like `text`, for a field or a body that the app enciphers. */
  readonly deciphered: (passPhrase: string, field?: string) => string;
  /** Checks the body against a schema, and gives it. */
  readonly read: <S extends v.GenericSchema>(schema: S) => v.InferOutput<S>;
  /** Like `read`, for a body that the app enciphers as a whole. */
  readonly opened: <S extends v.GenericSchema>(schema: S) => v.InferOutput<S>;
  /**
   * Rewrites an answer as otherwise.ts describes, if the world asks for it. Only an operation that enciphers its whole
   * answer has to call this itself.
   */
  readonly worded: (answer: unknown) => unknown;
}

/** The login to which a request belongs. */
export interface Session {
  readonly person: User;
  /** The way in which the person proved their identity. */
  readonly mode: Mode;
  /** The transaction id of the login. The app uses it as the pass phrase for what it enciphers. */
  readonly transaction: string;
  /** The transaction id of the login's start. The app enciphers a new operator's own first e-KYC with it. */
  readonly start: string;
}

/** What is different in an operation from the others of its back end. */
export interface Exceptions {
  /**
   * The value of the header `appname`, if it isn't that of the back end. "chosen" stands for the system that the user
   * works in. With "none" the header isn't checked.
   */
  readonly app?: 'KWYX' | 'chosen' | 'none';
  /** The path has no prefix, in whatever app mode. */
  readonly withoutPrefix?: true;
  /** The request must not carry the anonymous token, which the others need. */
  readonly withoutToken?: true;
  /** The request names the agency that it is for. Only operations with the access `anybody` have this. */
  readonly asks?: 'agency';
  /**
   * Gives another operation that answers in the place of this one, depending on the address's query. It may be open to
   * more callers.
   */
  readonly instead?: (query: Readonly<Record<string, string>>) => Operation | undefined;
  /** Makes the body of a refusal, if it has another shape than usual. */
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

/** An operation that anybody may call. The request must name neither a device nor a user. */
export const anybody = (answer: (call: Call) => unknown, exceptions?: Exceptions): Operation => ({
  access: 'anybody',
  answer,
  ...exceptions,
});

/** An operation that any installed app may call, even before it has a token. */
export const open = (answer: (call: Call) => unknown, exceptions?: Exceptions): Operation => ({
  access: 'open',
  answer,
  ...exceptions,
});

/** An operation that needs the anonymous token, which every installed app fetches at its start. */
export const anonymous = (answer: (call: Call) => unknown, exceptions?: Exceptions): Operation => ({
  access: 'anonymous',
  answer,
  ...exceptions,
});

/** An operation that needs a signed-in user. */
export const session = (
  answer: (call: Call & Session) => unknown,
  exceptions?: Exceptions,
): Operation => ({ access: 'session', answer, ...exceptions });

/**
 * An operation that the app calls without naming the device. The request says only who is signed in and for which
 * entity they work.
 */
export const bare = (answer: (call: Call & Session) => unknown): Operation => ({
  access: 'bare',
  answer,
});

/** The operations by method and path, without the prefix of the app mode. */
export type Operations = Readonly<Record<`${'GET' | 'POST' | 'DELETE'} /${string}`, Operation>>;

export interface BackEnd {
  /** The prefix of the paths in the app mode "PROD". */
  readonly prefix: string;
  /** The value that the app sends to this back end in the header `appname`. */
  readonly app: string;
  /** The HTTP status of a refusal. Some servers send refusals with the status of a success. */
  readonly refusalStatus: 200 | 400;
  /** The operations, by the name of the file that holds them. */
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

/** Ends an operation with a refusal. The app shows its message to the user. */
export function refuse(message: string, code = '400'): never {
  throw new Refusal(message, code);
}

/** Ends an operation because of a mistake that only the app's code can make. The message is for the developer. */
export function reject(message: string): never {
  throw new Refusal(message, '400', 400);
}

export const expired = (): never => {
  throw new Refusal('Your session has expired. Please login again', '401', 401);
};

/** Makes the functions that read a request's body. The texts that they decipher are also written into `clear`. */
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
