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

/** Loaded with the first reply that it describes, so that the app starts without the library. */
export type Schema<Reply> = () => Promise<GenericSchema<unknown, Reply>>;

/** `schemas(() => import('./replies/loginReplies'))('checkReply')`: one schema of a file of them. */
export const schemas =
  <File>(load: () => Promise<File>) =>
  <Name extends keyof File>(name: Name) =>
  async (): Promise<File[Name]> =>
    (await load())[name];

export type Call<Request, Reply> = (request: Request) => Promise<Reply>;

/** For what answers with a list: no list is an empty one. */
export const listCall =
  <Asked extends unknown[], Item>(call: (...asked: Asked) => Promise<Listed<Item>>) =>
  async (...asked: Asked): Promise<readonly Item[]> =>
    entriesOf(await call(...asked));

/** For what answers with a record: no record is one without fields. */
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
   * Milliseconds until the caller stops waiting for the answer to begin, from when the body has gone out over a slow
   * line, and then for each further piece of it.
   */
  patience?: number | undefined;
  /** Breaks the request off as soon as its answer is of no use any more. */
  signal?: AbortSignal;
}

/** The headers that go out, and whether the phone's own go with them. */
interface Sender {
  rules: readonly HeaderRule[];
  /** False: the server gets nothing that names the phone. */
  namesDevice?: boolean;
}

export interface ClientOptions extends Sender {
  base: (path: string) => string;
  /** Sees every request and its answer; only the test mode passes one. */
  trace?: ((request: Outgoing, answer?: unknown) => void) | undefined;
}

/** What one call wants differently from the others of its client. */
export interface CallOptions extends Partial<Sender> {
  patience?: number;
  /** Makes an enciphered answer readable. Where it fails, there was no answer. */
  open?: (body: unknown) => Promise<unknown>;
}

/** What stands behind the "?" of an address; a value that is missing is left out. */
export type Query = Readonly<Record<string, Maybe<Identifier>>>;

const withQuery = (path: string, query: Query): string => {
  const given = Object.entries(query).filter(([, value]) => (value ?? undefined) !== undefined);
  // A "/" needs no cipher there, and some servers read none.
  const pairs = given.map(
    ([name, value]) => `${name}=${encodeURIComponent(value ?? '').replaceAll('%2F', '/')}`,
  );
  return pairs.length === 0 ? path : `${path}?${pairs.join('&')}`;
};

let session = 0;

/** Drops the answers still on their way: their session has ended, and they must not reach the next one. */
export function dropAnswers(): void {
  session += 1;
}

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

/** A record goes as JSON, a text as it is: JSON would put it in quotes. */
const write = (body: unknown): string =>
  typeof body === 'string' && !deployment.quotedTextBodies ? body : JSON.stringify(body);

/**
 * Whatever is written as JSON is read but for numbers, or version "1.10" would become 1.1; any other text stays one.
 * Fails for a torn record: if the connection breaks before the app has begun to read, a phone hands over what had
 * arrived, as if it were all.
 */
const read = (text: string): unknown => {
  if (/^\s*([{["]|(null|true|false)\s*$)/.test(text)) {
    return JSON.parse(text);
  }
  // Some servers end a line that they never began.
  return text.trim() === '' ? '' : text;
};

interface Answer {
  /** 0 where none has come, or only a part of one. */
  status: number;
  ok: boolean;
  body: unknown;
}

/** What a line of 250 kbit/s takes in a millisecond. Bodies that are long hold files, as Base64: a byte a letter. */
const SLOW_LINE = 250 / 8;

/** Without it a phone keeps the answer to a GET as a readable file, which outlives the session. */
const keptNowhere = { 'Cache-Control': 'no-store' };

/** The whole body, however long it takes to arrive. Fails once nothing more of it has come for so many milliseconds. */
async function textOf(response: Response, patience: number): Promise<string> {
  const reader = response.body?.getReader();
  if (!reader) {
    return inTime(response.text(), patience);
  }
  // Pieces end anywhere, also within a letter.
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

/** The body of an answer that is neither a refusal, which comes with any status, nor none at all. */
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

/** What was enciphered is judged as if it had come in the clear. */
const opened = (sealed: unknown, open: NonNullable<CallOptions['open']>): Promise<unknown> =>
  open(sealed).then(
    (body) => bodyOf({ status: 200, ok: true, body }),
    () => bodyOf({ status: 0, ok: false, body: undefined }),
  );

/** A network that wants a login of its own, or a gateway whose server is down, answers everything with a page. */
const isPage = (body: unknown): boolean => typeof body === 'string' && /^\s*</.test(body);

async function check<Reply>(body: unknown, schema: Schema<Reply> | undefined): Promise<Reply> {
  const result = await (await schema?.())?.['~standard'].validate(body);
  if (result?.issues || isPage(body)) {
    throw CallFailure.unreadable(body);
  }
  // The body itself, not a copy: what a screen sends back must have its fields as they came.
  return body as Reply;
}

/** The client of one back end: makes its calls out of a path and a description of the reply. */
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
        check(await send('POST', path, request, options), schema),
    get:
      /** `Asked`: nothing, or one record for what stands behind the "?". */
        <Reply = unknown, Asked extends [] | [Query] = []>(
          path: string,
          schema?: Schema<Reply>,
          options?: CallOptions,
        ): ((...asked: Asked) => Promise<Reply>) =>
        async (...[query = {}]) =>
          check(await send('GET', withQuery(path, query), undefined, options), schema),
    send,
  };
}
