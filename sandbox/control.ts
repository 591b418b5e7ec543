import { Hono } from 'hono';
import * as v from 'valibot';
import { capture } from './captures';
import { codes } from './codes';
import { endSessions } from './sessions';
import { type Env, plainPath, received, rehearse, replacements, visit } from './visits';
import { startAfresh } from './worlds';

const replacement = v.strictObject({
  device: v.optional(v.string()),
  path: v.pipe(v.string(), v.transform(plainPath)),
  status: v.optional(v.pipe(v.number(), v.minValue(200), v.maxValue(599))),
  body: v.optional(v.unknown()),
  delay: v.optional(v.number()),
  drop: v.optional(v.boolean()),
  times: v.optional(v.number()),
});

const captureRequest = v.object({
  kind: v.picklist(['F', 'I', 'FC']),
  options: v.string(),
});

/**
 * What only the sandbox has, under /sandbox: its page for people, what a phone would provide, and the controls for
 * tests. Each acts on the caller's own world (worlds.ts), or on that of the field or query `device`.
 */
export const control = new Hono<Env>()
  .use(visit)

  /** `{ path, status?, body?, delay?, drop?, times? }` replaces the next answer of a path. */
  .post('/next', (c) => {
    const result = v.safeParse(replacement, c.get('received').body);
    if (!result.success) {
      return c.text(v.summarize(result.issues), 400);
    }
    replacements(c.get('world')).push(result.output);
    return c.body(null, 204);
  })

  /** The requests that `?path=` got, the last one at the end. */
  .get('/requests', (c) => {
    const path = plainPath(c.req.query('path') ?? '');
    return c.json(received(c.get('world')).filter((each) => path === '/' || each.path === path));
  })

  /** One-time passwords, captcha texts and links in mails, the last one first. */
  .get('/codes', (c) => c.json(codes(c.get('world'))))

  .post('/reset', (c) => {
    startAfresh(c.get('world'));
    return c.body(null, 204);
  })

  /** Ends every session, as servers do after a long silence. */
  .post('/expire', (c) => {
    endSessions(c.get('world'));
    return c.body(null, 204);
  })

  .post('/capture', rehearse, (c) => {
    const result = v.safeParse(captureRequest, c.get('received').body);
    return result.success
      ? c.json(capture(c.get('world'), result.output.kind, result.output.options))
      : c.text(v.summarize(result.issues), 400);
  })

  .get('/position', rehearse, (c) => c.json({ latitude: 17.8846, longitude: 74.0239 }));
