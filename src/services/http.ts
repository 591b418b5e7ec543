import type { GenericSchema } from 'valibot';
import { isOnline } from '../platform/network';
import { store } from '../Store/store';
import { constants } from '../settings/constants';
import { deployment } from '../settings/deployment';
import { inTime } from '../settings/inTime';
import { CallFailure, errorIn, noAnswerMessage } from './failures';
import { buildHeaders, deviceHeaders, type HeaderRule } from './headers';

/** Loaded with the first reply that it describes, so that the app starts without the library. */
export type Schema<Reply> = () => Promise<GenericSchema<unknown, Reply>>;

/** `schemas(() => import('./loginReplies'))('checkReply')`: one schema of a file of them. */
export const schemas =
  <File>(load: () => Promise<File>) =>
  <Name extends keyof File>(name: Name) =>
  async (): Promise<File[Name]> =>
    (await load())[name];

export type Call<Request, Reply> = (request: Request) => Promise<Reply>;

interface Exchange {
  method: string;
  address: string;
  headers: Record<string, string>;
  body?: string;
}

export interface ClientOptions {
  base: (path: string) => string;
  rules: readonly HeaderRule[];
  /** Sees every exchange; only the test mode passes one. */
  trace?: ((exchange: Exchange, answer?: unknown) => void) | undefined;
}

let session = 0;

/** Whatever is still on its way belongs to a session that has ended: its answers reach nobody. */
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
 * Records, lists and quoted texts are read; any other text stays one, or version "1.10" would become 1.1. Fails for a
 * torn one: a phone hands over what had arrived when the connection broke, as if it were all.
 */
const read = (text: string): unknown => (/^\s*[{["]/.test(text) ? JSON.parse(text) : text);

interface Answer {
  /** 0 where none has come, or only a part of one. */
  status: number;
  ok: boolean;
  body: unknown;
}

async function answerTo({ address, ...options }: Exchange): Promise<Answer> {
  const patience = new AbortController();
  const ask = async (): Promise<Answer> => {
    const response = await fetch(address, { ...options, signal: patience.signal });
    return { status: response.status, ok: response.ok, body: read(await response.text()) };
  };
  try {
    return await inTime(ask(), constants.timeout);
  } catch {
    patience.abort();
    return { status: 0, ok: false, body: undefined };
  }
}

/** Sends one request and gives the body of its answer; fails with a `CallFailure`. */
export const exchange = (request: Exchange, trace?: ClientOptions['trace']): Promise<unknown> =>
  whileSessionLasts(async () => {
    trace?.(request);
    const { status, ok, body } = await answerTo(request);
    trace?.(request, body);
    const { code, message } = errorIn(body);
    const details = { status, data: body, ...(code === undefined ? {} : { code }) };
    if (!ok && message === '') {
      throw new CallFailure('unreachable', noAnswerMessage, details);
    }
    if (message !== '') {
      throw new CallFailure('refused', message, details);
    }
    return body;
  });

async function check<Reply>(body: unknown, schema: Schema<Reply> | undefined): Promise<Reply> {
  const result = await (await schema?.())?.['~standard'].validate(body);
  if (result?.issues) {
    throw CallFailure.unreadable(body);
  }
  // The body itself, not a copy: what a screen sends back must have its fields as they came.
  return body as Reply;
}

/** The client of one back end: makes its calls out of a path and a description of the reply. */
export function makeClient({ base, rules, trace }: ClientOptions) {
  const send = (method: string, path: string, body?: unknown): Promise<unknown> =>
    whileSessionLasts(async () => {
      const device = deviceHeaders(store.getState().deviceUniqueId);
      if (!(await isOnline())) {
        throw CallFailure.offline();
      }
      const enciphered = await device;
      const headers = buildHeaders([...rules, () => enciphered], store.getState(), path);
      const address = `${base(path)}/${path.replace(/^\//, '')}`;
      return exchange(
        { method, address, headers, ...(body === undefined ? {} : { body: write(body) }) },
        trace,
      );
    });
  return {
    post:
      <Request, Reply = unknown>(path: string, schema?: Schema<Reply>): Call<Request, Reply> =>
      async (request) =>
        check(await send('POST', path, request), schema),
    get:
      <Reply = unknown>(path: string, schema?: Schema<Reply>): (() => Promise<Reply>) =>
      async () =>
        check(await send('GET', path), schema),
    send,
  };
}
