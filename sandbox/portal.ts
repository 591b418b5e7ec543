import { randomUUID } from 'node:crypto';
import { EventEmitter, once } from 'node:events';
import { type Context, Hono } from 'hono';
import { html, raw } from 'hono/html';
import QRCode from 'qrcode';
import { pidOptions } from '@/features/capture/rules';
import { encipher } from './ciphers';
import { button, frame } from './frame';
import { settings } from './settings';
import { type Env, rehearse } from './visits';
import type { World } from './worlds';

/** A page of the web portal that uses a phone as its camera, or waits for a phone. */
interface Session {
  readonly suid: string;
  /** The content of the QR code, which the phone reads. */
  readonly code: string;
  readonly world: World;
  readonly ends: number;
  /** The time when the page was last loaded or refreshed. */
  seen: number;
  state: 'shown' | 'paired' | 'ended';
  /**
   * The commands that the phone has not fetched yet. `news` is emitted when one is added, and when the session ends.
   */
  readonly wanted: object[];
  readonly news: EventEmitter;
  /** The captures that the phone has sent, the newest one first. */
  readonly captures: string[];
}

/** The sessions belong to no world, because the page and the phone may belong to different ones. */
const sessions = new Map<string, Session>();

const LIFE = 30 * 60_000;
/**
 * A page that has sent no request for longer than this counts as closed. A tab in the background sends one each minute.
 */
const SILENCE = 65_000;

function openSession(world: World, relay: string): Session {
  const suid = randomUUID();
  const session: Session = {
    suid,
    code: encipher(settings.pairingPhrase, JSON.stringify({ curl: relay, suid })),
    world,
    ends: Date.now() + LIFE,
    seen: Date.now(),
    state: 'shown',
    wanted: [],
    news: new EventEmitter(),
    captures: [],
  };
  sessions.set(suid, session);
  return session;
}

const bodyOf = (c: Context<Env>): Record<string, unknown> => Object(c.get('received').body);

const sessionIn = (c: Context<Env>): Session | undefined =>
  sessions.get(String(bodyOf(c).suid ?? c.req.param('suid') ?? c.req.header('suid') ?? ''));

const views = {
  shown: async ({ code }: Session) => html`
    <p>Scan this code with the app: “Scan QR code to connect” in its menu. An app in a browser has no camera, and reads
      it by itself as soon as its scanner is open.</p>
    <div style="max-width: 320px">${raw(await QRCode.toString(code, { type: 'svg' }))}</div>`,
  paired: ({ suid, captures }: Session) => html`
    <p>A phone is paired.</p>
    ${button('Ask for a face', '/sandbox/portal/ask', { suid })}
    ${button('End the session', '/sandbox/portal/end', { suid })}
    ${captures.map(
      (
        message,
      ) => html`<p><b>${/errCode='0'/.test(message) ? 'A face has come' : 'The capture failed'}</b><br />
        <small style="overflow-wrap: anywhere">${message}</small></p>`,
    )}`,
  ended: () => html`<p>This session has ended. <a href="/sandbox/portal">Show a new code</a></p>`,
};

/** The web portal's page, with which developers can try the face camera. */
export const portal = new Hono<Env>()
  .get('/', (c) => {
    const { suid } = openSession(c.get('world'), new URL('/sandbox/relay/', c.req.url).href);
    return c.redirect(`/sandbox/portal/${suid}`);
  })

  /**
   * Takes the place of a phone's camera, and gives the newest code on an open page. Pages of the visitor's own world
   * come first.
   */
  .get('/code', (c) => {
    const shown = [...sessions.values()]
      .filter(({ state, seen }) => state === 'shown' && Date.now() - seen < SILENCE)
      .reverse();
    const own = shown.find(({ world }) => world === c.get('world'));
    return c.json((own ?? shown[0])?.code ?? null);
  })

  .post('/ask', (c) => {
    const session = sessionIn(c);
    const { wadh } = settings;
    const options = { appMode: 'PROD', isPreProdENVActive: false, wadh };
    session?.wanted.push({ cmd: 'facerd', pload: pidOptions('face', options) });
    session?.news.emit('news');
    return c.body(null, 204);
  })

  .post('/end', (c) => {
    const session = sessionIn(c);
    if (session) {
      session.state = 'ended';
      session.news.emit('news');
    }
    return c.body(null, 204);
  })

  .get('/:suid', async (c) => {
    const session = sessionIn(c);
    if (session) {
      session.seen = Date.now();
    }
    const view = session ? await views[session.state](session) : views.ended();
    return c.html(
      frame(
        'Web portal',
        html`<a href="/sandbox/">Sandbox</a>`,
        html`<h2>Camera</h2><section id="live">${view}</section>`,
      ),
    );
  });

/** The server between the portal and the phones. Its answers to a phone are result codes ("RC:1101") or records. */
export const relay = new Hono<Env>()
  .use(rehearse)

  .post('/6', (c) => {
    const session = sessionIn(c);
    if (!session || session.state === 'ended') {
      return c.text('RC:1101');
    }
    if (session.ends < Date.now()) {
      return c.text('RC:1102');
    }
    if (session.state === 'paired') {
      return c.text('RC:1104');
    }
    session.state = 'paired';
    return c.json({ ret: 'Y', nsuid: `phone-${session.suid}` });
  })

  /** Waits until there is a command for the phone, but no longer than the phone allows in `wtimeout`. */
  .get('/2', async (c) => {
    const session = sessionIn(c);
    if (!session) {
      return c.text('RC:1201');
    }
    const { wanted, news, ends } = session;
    if (wanted.length === 0 && session.state === 'paired') {
      const patience = AbortSignal.timeout(Number(c.req.header('wtimeout') ?? 0));
      await once(news, 'news', { signal: AbortSignal.any([patience, c.req.raw.signal]) }).catch(
        () => undefined,
      );
    }
    if (session.state === 'ended') {
      return c.text('RC:1208');
    }
    if (ends < Date.now()) {
      return c.text('RC:1202');
    }
    // If the phone has closed the connection, the command must stay in the list for the phone's next request.
    const next = c.req.raw.signal.aborted ? undefined : wanted.shift();
    return next ? c.json(next) : c.text(`RC:1205,${ends - Date.now()}`);
  })

  .post('/4', (c) => {
    const session = sessionIn(c);
    const { nsuid, pload } = bodyOf(c);
    if (session && nsuid === `phone-${session.suid}`) {
      session.captures.unshift(String(pload));
    }
    return c.text('OK');
  });
