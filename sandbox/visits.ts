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

/** Removes the prefixes of the gateway and of the app mode from a path, and the query. */
export function plainPath(path: string): string {
  return path.replace(/^\/?(revoz\/)?(prod[a-z]+\/)?/, '/').replace(/\?.*/, '');
}

/** A request that the sandbox has received, for tests to read. */
export interface Received {
  readonly method: string;
  readonly path: string;
  readonly at: string;
  readonly headers: Headers;
  readonly body: unknown;
  /** The texts that the sandbox deciphered, by the name of their field. */
  readonly deciphered: Record<string, string>;
}

/** An answer that a test wants to get in the place of the real one, for the next requests to a path. */
export const replacement = v.strictObject({
  device: v.optional(v.string()),
  path: v.pipe(v.string(), v.transform(plainPath)),
  status: v.optional(v.pipe(v.number(), v.minValue(200), v.maxValue(599))),
  body: v.optional(v.unknown()),
  /** Breaks the connection, and sends no answer. */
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

/** Reads a body that is a record or a list. Any other body stays a text, because some operations expect a text. */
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

/** These paths change a world. If the caller names no world, they must not change the one that was used last. */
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
    // Some requests of the app have no device id and, while Expo serves the app, no cookie either. They belong to the
    // world that was used last.
    return last;
  }
  const names = [cookie, device].filter((name) => name !== '');
  const world = worldOf(...(names.length > 0 ? names : [randomUUID()]));
  if (!cookie) {
    setCookie(c, 'sandbox', [...world.names][0] ?? '', { sameSite: 'Lax' });
  }
  return world;
}

/** Keeps the request for tests to read. If a test has replaced the answer, the replacement is sent. */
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

/**
 * Breaks the connection after the answer has begun. If it broke earlier, a browser would send the request again by
 * itself.
 */
function breakOff(c: Context<Env>): Response | Promise<never> {
  const { outgoing } = c.env ?? {};
  if (!outgoing) {
    return Response.error();
  }
  outgoing.writeHead(200, { 'content-length': 1 });
  outgoing.flushHeaders();
  outgoing.destroy();
  // The connection is closed, so a second answer would be an error.
  return new Promise(() => undefined);
}

/** Sends an answer. Texts are sent without quotes, as the real servers do. */
export function replyWith(c: Context<Env>, body: unknown, status = 200): Response {
  const code = status as ContentfulStatusCode;
  if (body === undefined) {
    return c.body(null, code);
  }
  return typeof body === 'string' ? c.text(body, code) : c.json(body as object, code);
}
