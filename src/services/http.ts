import type { GenericSchema } from 'valibot';
import { isOnline } from '@/platform/network';
import { store } from '@/Store/store';
import { constants } from '@/settings/constants';
import { deployment } from '@/settings/deployment';
import { entriesOf, recordOf } from '@/settings/helpers';
import { inTime } from '@/settings/inTime';
import type { Identifier, Listed, Maybe } from '@/settings/records';
import { CallFailure, errorIn, noAnswerMessage } from './failures';
import { buildHeaders, deviceHeaders, type HeaderRule } from './headers';
import { printUnreadable } from './mistakes';

/**
 * The description of an answer. It is loaded when the first answer needs it, so that the app starts without the
 * library.
 */
export type Schema<Reply> = () => Promise<GenericSchema<unknown, Reply>>;

/** Gives one description from a file of them: `schemas(() => import('./replies/loginReplies'))('checkReply')`. */
export const schemas =
  <File>(load: () => Promise<File>) =>
  <Name extends keyof File>(name: Name) =>
  async (): Promise<File[Name]> =>
    (await load())[name];

export type Call<Request, Reply> = (request: Request) => Promise<Reply>;

/**
 * For calls that answer with a list. If the server sends no list, the result is an empty one. An error is a refusal, even
 * if it has only a code and no message.
 */
export const listCall =
  <Asked extends unknown[], Item>(call: (...asked: Asked) => Promise<Listed<Item>>) =>
  async (...asked: Asked): Promise<readonly Item[]> => {
    const data = await call(...asked);
    const { code } = errorIn(data, true);
    if (code !== undefined) {
      throw new CallFailure('refused', noAnswerMessage, { code, data, status: 200 });
    }
    return entriesOf(data);
  };

/** For calls that answer with a record. If the server sends no record, the result is an empty one. */
export const recordCall =
  <Asked extends unknown[], Reply extends object>(
    call: (...asked: Asked) => Promise<Maybe<Reply | string>>,
  ) =>
  async (...asked: Asked): Promise<Partial<Reply>> =>
    recordOf(await call(...asked));

interface Outgoing {
  method: string;
  address: string;
  headers: Record<string, string>;
  body?: string;
  /**
   * How many milliseconds the caller waits for the answer to begin, and then for each further piece of it. A long
   * request gets more time, because a slow line needs it to send the body.
   */
  patience?: number | undefined;
  /** Ends the request when nobody needs its answer any more. */
  signal?: AbortSignal;
}

/** The headers of a request. */
interface Sender {
  rules: readonly HeaderRule[];
  /** If this is false, the headers that name the phone are not sent. */
  namesDevice?: boolean;
}

export interface ClientOptions extends Sender {
  base: (path: string) => string;
  /** Sees every request and its answer; only the test mode passes one. */
  trace?: ((request: Outgoing, answer?: unknown) => void) | undefined;
}

/** The options of a call that must differ from the other calls of its client. */
export interface CallOptions extends Partial<Sender> {
  patience?: number;
  /** Deciphers the answer. If this fails, the call fails as if there were no answer. */
  open?: (body: unknown) => Promise<unknown>;
}

/** The part of an address after the "?". A field without a value is left out. */
export type Query = Readonly<Record<string, Maybe<Identifier>>>;

const withQuery = (path: string, query: Query): string => {
  const given = Object.entries(query).filter(([, value]) => (value ?? undefined) !== undefined);
  // A "/" may stand there as it is, and some servers don't understand its encoded form.
  const pairs = given.map(
    ([name, value]) => `${name}=${encodeURIComponent(value ?? '').replaceAll('%2F', '/')}`,
  );
  return pairs.length === 0 ? path : `${path}?${pairs.join('&')}`;
};

let session = 0;

/** Ignores all answers that are still on their way. Their session has ended, and the next session must not get them. */
export function dropAnswers(): void {
  session += 1;
}

/**
 * A call whose session has ended gives neither an answer nor a failure, so that nothing of it reaches the next session.
 * Code outside of a screen that waits for a call would wait for ever, so it must stop waiting in `whenLeft`
 * (`session.ts`).
 */
async function whileSessionLasts<Answer>(work: () => Promise<Answer>): Promise<Answer> {
  const begun = session;
  try {
    return await work();
  } finally {
    if (begun !== session) {
      await new Promise(() => undefined);
    }
  }
}

/** A record is sent as JSON. A text is sent as it is, because JSON would put it in quotes. */
const write = (body: unknown): string =>
  typeof body === 'string' && !deployment.quotedTextBodies ? body : JSON.stringify(body);

/**
 * Reads the text of an answer as JSON, except for a number, because version "1.10" would become 1.1. Any other text
 * stays a text. This fails for a record that was cut off: if the connection breaks before the app begins to read, a
 * phone gives the part that has arrived as if it were the whole answer.
 */
export const read = (text: string): unknown => {
  const isJson = /^\s*([{["]|(null|true|false)\s*$)/.test(text);
  const body: unknown = isJson ? JSON.parse(text) : text;
  // Some servers put a line end after a text, or send only a line end if they have nothing to say.
  return typeof body === 'string' ? body.trim() : body;
};

interface Answer {
  /** 0 if no answer has come, or only a part of it. */
  status: number;
  ok: boolean;
  body: unknown;
}

/**
 * The number of bytes that a slow line of 250 kbit/s sends in a millisecond. Long bodies hold files in Base64, in which
 * each letter is one byte.
 */
const SLOW_LINE = 250 / 8;

/**
 * Without this header, a phone stores the answer to a GET in a readable file, which is still there after the session.
 */
const keptNowhere = { 'Cache-Control': 'no-store' };

/**
 * Gives the whole body, however long it takes to arrive. Fails if nothing more of it arrives for `patience`
 * milliseconds.
 */
async function textOf(response: Response, patience: number): Promise<string> {
  const reader = response.body?.getReader();
  if (!reader) {
    return inTime(response.text(), patience);
  }
  // A piece may end in the middle of a letter. The decoder then keeps the first part until the next piece comes.
  const decoder = new TextDecoder();
  let text = '';
  for (;;) {
    const { done, value } = await inTime(reader.read(), patience);
    text += decoder.decode(value, { stream: !done });
    if (done) {
      return text;
    }
  }
}

async function answerTo({
  address,
  headers,
  patience = constants.timeout,
  signal,
  ...options
}: Outgoing): Promise<Answer> {
  const giveUp = new AbortController();
  const breakOff = (): void => giveUp.abort();
  signal?.addEventListener('abort', breakOff);
  try {
    const response = await inTime(
      fetch(address, {
        ...options,
        headers: { ...headers, ...keptNowhere },
        signal: giveUp.signal,
      }),
      patience + (options.body?.length ?? 0) / SLOW_LINE,
    );
    const { status, ok } = response;
    return { status, ok, body: read(await textOf(response, patience)) };
  } catch {
    giveUp.abort();
    return { status: 0, ok: false, body: undefined };
  } finally {
    signal?.removeEventListener('abort', breakOff);
  }
}

/**
 * Gives the body of an answer. Fails if the answer is a refusal, which may have any status, or if there was no answer.
 */
function bodyOf({ status, ok, body }: Answer): unknown {
  const { code, message } = errorIn(body, ok);
  const details = { status, data: body, ...(code === undefined ? {} : { code }) };
  if (!ok && message === '') {
    throw new CallFailure('unreachable', noAnswerMessage, details);
  }
  if (message !== '') {
    throw new CallFailure('refused', message, details);
  }
  return body;
}

/** Sends one request and gives the body of its answer; fails with a `CallFailure`. */
export const sendRequest = (request: Outgoing, trace?: ClientOptions['trace']): Promise<unknown> =>
  whileSessionLasts(async () => {
    trace?.(request);
    const answer = await answerTo(request);
    trace?.(request, answer.body);
    return bodyOf(answer);
  });

/** Deciphers an answer, and then looks for a refusal in it as in any other answer. */
const opened = (sealed: unknown, open: NonNullable<CallOptions['open']>): Promise<unknown> =>
  open(sealed).then(
    (body) => bodyOf({ status: 200, ok: true, body }),
    () => bodyOf({ status: 0, ok: false, body: undefined }),
  );

/**
 * Whether an answer is a web page. A network that wants a login of its own sends one for every request, and so does a
 * gateway whose server is down.
 */
const isPage = (body: unknown): boolean => typeof body === 'string' && /^\s*</.test(body);

async function check<Reply>(
  path: string,
  body: unknown,
  schema: Schema<Reply> | undefined,
): Promise<Reply> {
  const result = await (await schema?.())?.['~standard'].validate(body);
  if (result?.issues || isPage(body)) {
    printUnreadable(path, result?.issues);
    throw CallFailure.unreadable(body);
  }
  // This is the unchanged body, not a copy, because screens send some records back with all their fields.
  return body as Reply;
}

/** Makes the client for one server. A call of it needs only a path and a description of the answer. */
export function makeClient({ base, trace, ...client }: ClientOptions) {
  const send = (
    method: string,
    path: string,
    body?: unknown,
    { patience, open, ...own }: CallOptions = {},
  ): Promise<unknown> =>
    whileSessionLasts(async () => {
      const { rules, namesDevice = true } = { ...client, ...own };
      const device = namesDevice ? deviceHeaders(store.getState().deviceUniqueId) : undefined;
      if (!(await isOnline())) {
        throw CallFailure.offline();
      }
      const enciphered = (await device) ?? {};
      const headers = buildHeaders([...rules, () => enciphered], store.getState(), path);
      const address = `${base(path)}/${path.replace(/^\//, '')}`;
      const answer = await sendRequest(
        {
          method,
          address,
          headers,
          patience,
          ...(body === undefined ? {} : { body: write(body) }),
        },
        trace,
      );
      return open === undefined ? answer : opened(answer, open);
    });
  return {
    post:
      <Request, Reply = unknown>(
        path: string,
        schema?: Schema<Reply>,
        options?: CallOptions,
      ): Call<Request, Reply> =>
      async (request) =>
        check(path, await send('POST', path, request, options), schema),
    get:
      /** `Asked` is empty, or one record with the fields for the part after the "?". */
        <Reply = unknown, Asked extends [] | [Query] = []>(
          path: string,
          schema?: Schema<Reply>,
          options?: CallOptions,
        ): ((...asked: Asked) => Promise<Reply>) =>
        async (...[query = {}]) =>
          check(path, await send('GET', withQuery(path, query), undefined, options), schema),
    send,
  };
}
