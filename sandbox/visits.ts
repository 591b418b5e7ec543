import { randomUUID } from 'node:crypto';
import type { HttpBindings } from '@hono/node-server';
import type { Context } from 'hono';
import { getCookie, setCookie } from 'hono/cookie';
import { createMiddleware } from 'hono/factory';
import type { ContentfulStatusCode } from 'hono/utils/http-status';
import * as v from 'valibot';
import { decipher } from './ciphers';
import type { Headers } from './gate';
import { settings } from './settings';
import { livelyWorlds, remembered, type World, worldOf } from './worlds';

/** Without the gateway's and the app mode's part: as the app's table of services writes it. */
export function plainPath(path: string): string {
  return path.replace(/^\/?(revoz\/)?(prod[a-z]+\/)?/, '/').replace(/\?.*/, '');
}

/** A request as a test can read it afterwards. */
export interface Received {
  readonly method: string;
  readonly path: string;
  readonly at: string;
  readonly headers: Headers;
  readonly body: unknown;
  /** What the sandbox deciphered of the body, by field. */
  readonly deciphered: Record<string, string>;
}

/** What a path answers next, in place of the truth. */
export const replacement = v.strictObject({
  device: v.optional(v.string()),
  path: v.pipe(v.string(), v.transform(plainPath)),
  status: v.optional(v.pipe(v.number(), v.minValue(200), v.maxValue(599))),
  body: v.optional(v.unknown()),
  /** Breaks the connection off. */
  drop: v.optional(v.boolean(), false),
  times: v.optional(v.number(), 1),
});
type Replacement = v.InferOutput<typeof replacement>;
export type ReplacementRequest = v.InferInput<typeof replacement>;

export const received = remembered((): Received[] => []);
export const replacements = remembered((): Replacement[] => []);

export interface Env {
  Bindings: HttpBindings;
  Variables: { world: World; received: Received };
}

/** Finds the world that a request belongs to. */
export const visit = createMiddleware<Env>(async (c, next) => {
  const body = bodyOf(await c.req.text());
  const headers = readable(c.req.header());
  const { method, path } = c.req;
  const at = new Date().toISOString();
  const world = worldFor(c, body, headers.deviceuniqueid);
  if (headers.deviceuniqueid) {
    world.seen = Date.now();
  }
  world.speaksOtherwise = headers['sandbox-speaks'] === 'otherwise';
  c.set('world', world);
  c.set('received', { method, path: plainPath(path), at, headers, body, deciphered: {} });
  await next();
});

/** A record or list, else the text itself: some services take a bare text. */
function bodyOf(text: string): unknown {
  try {
    return /^\s*[[{]/.test(text) ? JSON.parse(text) : text;
  } catch {
    return text;
  }
}

const readable = (headers: Record<string, string>): Headers => ({
  ...headers,
  deviceuniqueid: decipher(settings.jumble1, headers.deviceuniqueid ?? '') ?? '',
  apppackagename: decipher(settings.jumble1, headers.apppackagename ?? '') ?? '',
});

/** These change a world: a caller who names none must not change somebody else's. */
const changes = ['next', 'sign-in', 'decide', 'inquire', 'reset', 'expire'].map(
  (name) => `/sandbox/${name}`,
);

function worldFor(c: Context<Env>, body: unknown, device = ''): World {
  const named = c.req.path.startsWith('/sandbox/') ? Object(body).device : undefined;
  const asked = named ?? c.req.query('device');
  if (asked) {
    return worldOf(String(asked));
  }
  const cookie = getCookie(c, 'sandbox') ?? '';
  const [last] = livelyWorlds();
  if (!(cookie || device) && last && !changes.includes(c.req.path)) {
    // Some clients of the app send no device id, nor any cookie while Expo serves it.
    return last;
  }
  const names = [cookie, device].filter((name) => name !== '');
  const world = worldOf(...(names.length > 0 ? names : [randomUUID()]));
  if (!cookie) {
    setCookie(c, 'sandbox', [...world.names][0] ?? '', { sameSite: 'Lax' });
  }
  return world;
}

/** Keeps the request for who wants to read it, and gives the answer that a test has put in its place. */
export const rehearse = createMiddleware<Env>(async (c, next) => {
  const { path } = c.get('received');
  const requests = received(c.get('world'));
  requests.push(c.get('received'));
  requests.splice(0, requests.length - 200);
  const { drop, status, body } = takeReplacement(c.get('world'), path) ?? {};
  if (drop) {
    return await breakOff(c);
  }
  if (status === undefined && body === undefined) {
    return next();
  }
  return replyWith(c, body, status);
});

function takeReplacement(world: World, path: string): Replacement | undefined {
  const waiting = replacements(world);
  const index = waiting.findIndex((replacement) => replacement.path === path);
  const found = waiting[index];
  if (found) {
    const times = found.times - 1;
    waiting.splice(index, 1, ...(times > 0 ? [{ ...found, times }] : []));
  }
  return found;
}

/** The answer has begun before the connection breaks: a browser would quietly ask again otherwise. */
function breakOff(c: Context<Env>): Response | Promise<never> {
  const { outgoing } = c.env ?? {};
  if (!outgoing) {
    return Response.error();
  }
  outgoing.writeHead(200, { 'content-length': 1 });
  outgoing.flushHeaders();
  outgoing.destroy();
  // Nobody is left to be answered, and a second answer would be an error.
  return new Promise(() => undefined);
}

/** Texts go bare, as the servers send them. */
export function replyWith(c: Context<Env>, body: unknown, status = 200): Response {
  const code = status as ContentfulStatusCode;
  if (body === undefined) {
    return c.body(null, code);
  }
  return typeof body === 'string' ? c.text(body, code) : c.json(body as object, code);
}
