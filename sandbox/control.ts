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
 * The addresses that only the sandbox has, below `/sandbox`: its page, what a phone would provide, and the controls for
 * tests. Each of them acts on the caller's own world (worlds.ts), or on the world that the field or query `device`
 * names.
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

  /** The requests that were sent to the path in `?path=`, the newest one last. */
  .get('/requests', (c) => {
    const path = plainPath(c.req.query('path') ?? '');
    return c.json(received(c.get('world')).filter((each) => path === '/' || each.path === path));
  })

  /** One-time passwords, captcha texts and links in mails, the newest one first. */
  .get('/codes', (c) => c.json(codes(c.get('world'))))

  /** The link in the mail that is sent during a sign-up. */
  .get('/confirm', (c) => {
    confirmMail(c.get('world'), c.req.query('address') ?? '');
    return c.text('Your e-mail address is confirmed. You can go back to the app.');
  })

  /** Signs a person in without the login screen, and gives what the app would hold after a login. */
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

  /** Plays the payer, who decides on a request or a claim. */
  .post('/decide', (c) => {
    const { id, decision } = v.parse(verdict, c.get('received').body);
    decide(c.get('world'), id, decision);
    return c.body(null, 204);
  })

  /** Plays the officer of a grievance, who asks for a document. */
  .post('/inquire', (c) => {
    inquire(c.get('world'), v.parse(inquiry, c.get('received').body).id);
    return c.body(null, 204);
  })

  .post('/reset', (c) => {
    startAfresh(c.get('world'));
    return c.body(null, 204);
  })

  /** Ends every session, as the servers do after a long time without a request. */
  .post('/expire', (c) => {
    endSessions(c.get('world'));
    return c.body(null, 204);
  })

  /** Takes the place of the phone's app store. */
  .get('/store', (c) => c.text(`Here a phone opens its app store: ${c.req.query('id') ?? ''}`))

  /** Takes the place of the phone's dialler. */
  .get('/dial', (c) => c.text(`Here a phone is ready to call ${c.req.query('number') ?? ''}`))

  .get('/videos', (c) => c.text('Here a phone opens the playlist of help videos.'))

  .post('/capture', rehearse, (c) => {
    const result = v.safeParse(captureRequest, c.get('received').body);
    return result.success
      ? c.json(capture(c.get('world'), result.output.kind, result.output.options))
      : c.text(v.summarize(result.issues), 400);
  })

  /** Whether the phone allows the app to read its position. */
  .get('/permission', rehearse, (c) => c.json(true))

  .get('/position', rehearse, (c) => c.json({ latitude: 17.8846, longitude: 74.0239 }));
