import { encipher } from './ciphers';
import type { Code } from './codes';
import { kwyx } from './kwyx';
import type { BackEnd } from './operations';
import { type Entity, password } from './people';
import { createServer } from './server';
import { settings } from './settings';

const server = createServer();
const auth = '/authService/kwyx/auth';

/**
 * An answer as tests read it. All its fields are typed as texts, so that a test can read them without further checks.
 */
export type Reply = Record<string, string> & { error?: { code: string; message: string } };

/**
 * A phone for tests of the sandbox's operations. It sends what the app's clients send. First call `await
 * phone.signIn('meena')`, then for instance `await phone.ask(drux, '/drux/drux/profile/photo', {...})`.
 */
export class Phone {
  readonly id: string;
  /** The transaction id of the login. It is empty until somebody has signed in. */
  transaction = '';
  private headers: Record<string, string> = {};

  constructor(id: string) {
    this.id = id;
  }

  private headersFor(app: string): Record<string, string> {
    return {
      'Request-Agent': 'mobile',
      deviceUniqueId: encipher(settings.jumble1, this.id),
      appPackageName: encipher(settings.jumble1, 'org.orvisto.app'),
      appname: app,
      ...this.headers,
    };
  }

  /** Sends a GET request with the headers of the app's clients. */
  async get({ prefix, app }: BackEnd, path: string): Promise<Response> {
    return await server.request(`/revoz${prefix}${path}`, { headers: this.headersFor(app) });
  }

  /** Sends a GET request that names the user and their entity, but not the device. */
  async getBare({ prefix }: BackEnd, path: string, entity: Entity): Promise<Response> {
    const { UAuthorization: Authorization = '', uid = '', uname = '' } = this.headers;
    const headers = {
      ...{ Authorization, uid, uname, Cookie: `sandbox=${this.id}` },
      Accept: 'application/json',
      'Content-Type': 'application/json; charset=UTF-8',
      ...{ cid: entity.clusterId ?? '', hid: entity.entityId, pid: entity.parentEntityId ?? '' },
      urole: entity.appRoleList.KWYX?.[0] ?? '',
    };
    return await server.request(`/revoz${prefix}${path}`, { headers });
  }

  async send(
    { prefix, app }: BackEnd,
    path: string,
    body: unknown,
    changed: Record<string, string> = {},
  ): Promise<Response> {
    const headers = { ...this.headersFor(app), ...changed };
    const text = typeof body === 'string' ? body : JSON.stringify(body);
    return await server.request(`/revoz${prefix}${path}`, { method: 'POST', headers, body: text });
  }

  async ask(backEnd: BackEnd, path: string, body: unknown): Promise<Reply> {
    return (await this.send(backEnd, path, body)).json();
  }

  /** Calls an address that only the sandbox has: `control('codes')`, `control('next', { path, status })`. */
  async control(name: string, body?: object): Promise<Response> {
    return await server.request(`/sandbox/${name}`, {
      headers: { Cookie: `sandbox=${this.id}` },
      ...(body && { method: 'POST', body: JSON.stringify(body) }),
    });
  }

  /** The code that a person would read in a captcha, in a message or in a mail. */
  async code(purpose: string): Promise<string> {
    const codes: Code[] = await (await this.control('codes')).json();
    return codes.find((code) => code.purpose === purpose)?.text ?? '';
  }

  async start(): Promise<void> {
    const request = encipher(settings.jumble, `${this.id}Mo122026083045123`);
    const answer = await this.send(kwyx, '/configkwyx/kwyx/token/data', request);
    this.headers = { Authorization: `Bearer ${await answer.text()}` };
  }

  async check(loginid: string, typed?: string): Promise<Reply> {
    const { transactionid = '' } = await this.ask(kwyx, `${auth}/generateCaptcha`, {});
    const captcha = encipher(transactionid, typed ?? (await this.code('captcha')));
    const body = { role: 'user', loginid, captcha, captchaId: transactionid };
    return this.ask(kwyx, `${auth}/V3/check`, body);
  }

  async init(loginid: string, authmode: string): Promise<Reply> {
    const { userid } = await this.check(loginid);
    const body = { role: 'user', userid, authmode, usertype: 'string' };
    return this.ask(kwyx, `${auth}/V3/init`, body);
  }

  /** Sends the proof of a login. A capture is sent as it is, a password or a code is enciphered. */
  async validate({ transactionid = '', authtransaction }: Reply, token: string): Promise<Reply> {
    return this.ask(kwyx, `${auth}/V3/validate`, {
      role: 'user',
      transactionid,
      authtransaction,
      token: token.startsWith('<') ? token : encipher(transactionid, token),
      captcha: encipher(transactionid, await this.code('captcha')),
      language: 'English',
    });
  }

  /** Signs an operator in, and gives the record of the user. */
  async signIn(loginid: string, secret = password): Promise<Reply> {
    await this.start();
    return this.open(await this.validate(await this.init(loginid, 'Password'), secret));
  }

  /** Reads the user's record after a successful login, and keeps the session for the next requests. */
  async open({ transactionid = '', authtoken = '' }: Reply): Promise<Reply> {
    const body = { role: 'user', transactionid, authtoken };
    const user = await this.ask(kwyx, `${auth}/decrypt`, body);
    this.transaction = transactionid;
    this.headers = {
      ...this.headers,
      UAuthorization: `Bearer ${authtoken}`,
      uid: user.userid ?? '',
      uname: user.username ?? '',
      tid: transactionid,
    };
    return user;
  }
}
