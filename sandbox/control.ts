import { Hono } from 'hono';
import * as v from 'valibot';
import { capture } from './captures';
import { encipher } from './ciphers';
import { codes, newId } from './codes';
import { confirmMail } from './drux/signUp';
import { worded } from './otherwise';
import { page } from './page';
import { beneficiaryBy, modes, operatorBy, userRecord } from './people';
import { portal, relay } from './portal';
import { decide, verdicts } from './riru/payer';
import { endSessions, giveAnonymousToken, startSession } from './sessions';
import {
  type Env,
  plainPath,
  received,
  rehearse,
  replacement,
  replacements,
  visit,
} from './visits';
import { startAfresh } from './worlds';
import { inquire } from './zelvo/grievances';

const captureRequest = v.object({
  kind: v.picklist(['F', 'I', 'FC']),
  options: v.string(),
});

const signIn = v.object({
  login: v.string(),
  phone: v.string(),
  mode: v.optional(v.picklist(modes), 'Mobile_OTP'),
});

const verdict = v.object({ id: v.string(), decision: v.picklist(verdicts) });
const inquiry = v.object({ id: v.string() });

/**
 * What only the sandbox has, under /sandbox: its page for people, what a phone would provide, and the controls for
 * tests. Each acts on the caller's own world (worlds.ts), or on that of the field or query `device`.
 */
export const control = new Hono<Env>()
  .use(visit)

  .get('/', (c) => c.html(page(c.get('world'))))

  .route('/portal', portal)
  .route('/relay', relay)

  /** `{ path, status?, body?, drop?, times? }` replaces the next answer of a path. */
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

  /** The link in the mail that a sign-up sends. */
  .get('/confirm', (c) => {
    confirmMail(c.get('world'), c.req.query('address') ?? '');
    return c.text('Your e-mail address is confirmed. You can go back to the app.');
  })

  /** Signs a person in without their login screen. Gives what the app would hold then. */
  .post('/sign-in', (c) => {
    const world = c.get('world');
    const { login, phone, mode } = v.parse(signIn, c.get('received').body);
    const person = operatorBy(world, login) ?? beneficiaryBy(world, login);
    const start = newId();
    return c.json({
      anonymousToken: giveAnonymousToken(world, phone),
      primaryBenMobile: encipher(start, person.mobile),
      validated: startSession(world, person, mode, start),
      user: worded(world, userRecord(person), ''),
    });
  })

  /** What the payer says to a request or a claim. */
  .post('/decide', (c) => {
    const { id, decision } = v.parse(verdict, c.get('received').body);
    decide(c.get('world'), id, decision);
    return c.body(null, 204);
  })

  /** The officer of a grievance wants to see a document. */
  .post('/inquire', (c) => {
    inquire(c.get('world'), v.parse(inquiry, c.get('received').body).id);
    return c.body(null, 204);
  })

  .post('/reset', (c) => {
    startAfresh(c.get('world'));
    return c.body(null, 204);
  })

  /** Ends every session, as servers do after a long silence. */
  .post('/expire', (c) => {
    endSessions(c.get('world'));
    return c.body(null, 204);
  })

  /** Where the phone would open its app store. */
  .get('/store', (c) => c.text(`Here a phone opens its app store: ${c.req.query('id') ?? ''}`))

  /** Where the phone would open its dialler. */
  .get('/dial', (c) => c.text(`Here a phone is ready to call ${c.req.query('number') ?? ''}`))

  .get('/videos', (c) => c.text('Here a phone opens the playlist of help videos.'))

  .post('/capture', rehearse, (c) => {
    const result = v.safeParse(captureRequest, c.get('received').body);
    return result.success
      ? c.json(capture(c.get('world'), result.output.kind, result.output.options))
      : c.text(v.summarize(result.issues), 400);
  })

  /** Whether the phone lets the app know where it is. */
  .get('/permission', rehearse, (c) => c.json(true))

  .get('/position', rehearse, (c) => c.json({ latitude: 17.8846, longitude: 74.0239 }));
