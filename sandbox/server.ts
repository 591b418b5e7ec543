/**
 * The sandbox stands in for the real servers, so that the whole app runs without them.
 *
 * To add an operation, write it in a file of its back end's folder, by the method and path that the app calls:
 *
 *     'POST /configkwyx/kwyx/get/search/params/mob': session(({ text }) => searchTypes[text('schemeCd')]),
 *
 * `anybody`, `open`, `anonymous`, `session` and `bare` say who may call the operation. The function returns the answer:
 * a text is sent without quotes, everything else as JSON. If only the success matters, return `done()`. To refuse a
 * request with a message for the user, call `refuse('…')`. A new file also needs a line in the folder's index.
 *
 * Some browser tests run a second time with the same answers written in another way. otherwise.ts changes the answers
 * for this, and says on what the app may rely.
 *
 * Keep data that changes in `remembered(…)`, which worlds.ts explains. people.ts says how to add a person. Unit tests
 * call operations through phone.ts. control.ts has what browser tests can replace and read.
 */
import { type Context, Hono } from 'hono';
import { cors } from 'hono/cors';
import { control } from './control';
import { drux } from './drux';
import { admitAnybody, admitBare, admitDevice, admitUser } from './gate';
import { kwyx } from './kwyx';
import { type BackEnd, type Operation, Refusal, readersOf } from './operations';
import { worded } from './otherwise';
import { pluq } from './pluq';
import { record } from './recorder';
import { riru } from './riru';
import { settings } from './settings';
import { type Env, rehearse, replyWith, visit } from './visits';
import { zelvo } from './zelvo';

export function createServer(): Hono<Env> {
  const server = new Hono<Env>({ strict: false });
  server.use(cors({ origin: '*', maxAge: 3600 }));
  server.use('/revoz/*', visit, rehearse);
  for (const backEnd of [drux, kwyx, pluq, riru, zelvo]) {
    addBackEnd(server, backEnd);
  }
  server.all('/revoz/*', (c) =>
    c.json(errorBody(`The sandbox has no operation ${c.req.method} ${c.req.path}`, '404'), 404),
  );
  server.route('/sandbox', control);
  server.onError((error, c) => {
    process.stderr.write(`${c.req.method} ${c.req.path}: ${error.stack}\n`);
    return c.json(errorBody(`The sandbox failed: ${error.message}`, '500'), 500);
  });
  return server;
}

function addBackEnd(server: Hono<Env>, backEnd: BackEnd): void {
  for (const operations of Object.values(backEnd.files)) {
    for (const [route, operation] of Object.entries(operations)) {
      const [method = '', path = ''] = route.split(' ');
      const isPrefixed = settings.hasPathPrefixes && !operation.withoutPrefix;
      const address = `/revoz${isPrefixed ? backEnd.prefix : ''}${path}`;
      if (server.routes.some((known) => known.method === method && known.path === address)) {
        throw new Error(`Two files of the sandbox answer ${route}`);
      }
      server.on(method, address, (c) =>
        answer(c, backEnd, operation.instead?.(c.req.query()) ?? operation),
      );
    }
  }
}

async function answer(c: Context<Env>, backEnd: BackEnd, operation: Operation): Promise<Response> {
  const world = c.get('world');
  const { headers, body, deciphered, path } = c.get('received');
  const call = {
    world,
    device: headers.deviceuniqueid ?? '',
    body,
    part: (name: string) => c.req.param(name) ?? c.req.query(name) ?? '',
    worded: (said: unknown) => {
      record(`${c.req.method} ${path}`, said);
      return worded(world, said, path);
    },
    ...readersOf(body, deciphered, world),
  };
  const reply = (said: unknown): Response => replyWith(c, call.worded(said));
  try {
    if (operation.access === 'bare') {
      return reply(await operation.answer({ ...call, ...admitBare(headers, world) }));
    }
    if (operation.access === 'anybody') {
      admitAnybody(operation, headers);
      return reply(await operation.answer(call));
    }
    admitDevice(operation, backEnd, headers, world);
    const result =
      operation.access === 'session'
        ? operation.answer({ ...call, ...admitUser(operation, headers, world) })
        : operation.answer(call);
    return reply(await result);
  } catch (error) {
    if (error instanceof Refusal) {
      const { message, code, status = backEnd.refusalStatus } = error;
      return c.json((operation.refusal ?? errorBody)(message, code), status);
    }
    throw error;
  }
}

/** The screens look for the message in three different fields. */
const errorBody = (message: string, code: string): object => ({
  message,
  error: { code, message, errorMessage: [message] },
});
