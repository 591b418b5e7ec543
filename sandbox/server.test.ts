import { decipher, encipher } from './ciphers';
import type { Code } from './codes';
import { createServer } from './server';
import { settings } from './settings';
import type { Received } from './visits';

const server = createServer();
const auth = '/prodkwyx/authService/kwyx/auth';

type Reply = Record<string, string> & { error?: { code: string; message: string } };

/** A phone with the app on it: sends what the app's clients send. */
class Phone {
  headers: Record<string, string> = {};
  private readonly id: string;

  constructor(id: string) {
    this.id = id;
  }

  async send(path: string, body: unknown, changed: Record<string, string> = {}): Promise<Response> {
    const headers = {
      'Request-Agent': 'mobile',
      deviceUniqueId: encipher(settings.jumble1, this.id),
      appPackageName: encipher(settings.jumble1, 'org.orvisto.app'),
      appname: 'KWYX',
      ...this.headers,
      ...changed,
    };
    const text = typeof body === 'string' ? body : JSON.stringify(body);
    return await server.request(`/revoz${path}`, { method: 'POST', headers, body: text });
  }

  async ask(path: string, body: unknown): Promise<Reply> {
    return (await this.send(path, body)).json();
  }

  async start(): Promise<void> {
    const request = encipher(settings.jumble, `${this.id}Mo122026083045123`);
    const token = await (await this.send('/prodkwyx/configkwyx/kwyx/token/data', request)).text();
    this.headers = { Authorization: `Bearer ${token}` };
  }

  /** What a person reads in a picture or on their phone. */
  async code(purpose: string): Promise<string> {
    const codes: Code[] = await (await server.request(`/sandbox/codes?device=${this.id}`)).json();
    return codes.find((code) => code.purpose === purpose)?.text ?? '';
  }

  async check(loginid: string, typed?: string): Promise<Reply> {
    const { transactionid = '' } = await this.ask(`${auth}/generateCaptcha`, {});
    const captcha = encipher(transactionid, typed ?? (await this.code('captcha')));
    const body = { role: 'user', loginid, captcha, captchaId: transactionid };
    return this.ask(`${auth}/V3/check`, body);
  }

  async validate(init: Reply, token: string): Promise<Reply> {
    const { transactionid = '', authtransaction } = init;
    return this.ask(`${auth}/V3/validate`, {
      role: 'user',
      transactionid,
      authtransaction,
      token: encipher(transactionid, token),
      captcha: encipher(transactionid, await this.code('captcha')),
      language: 'English',
    });
  }
}

test('a login goes through all its steps, and each wrong one is refused', async () => {
  const phone = new Phone('login');
  await phone.start();
  expect((await phone.check('meena', 'WRONG1')).error?.message).toMatch('captcha');
  expect((await phone.check('nobody')).error?.message).toMatch('not registered');

  const { userid } = await phone.check('meena');
  const choice = { role: 'user', userid, authmode: 'Mobile_OTP', usertype: 'string' };
  const init = await phone.ask(`${auth}/V3/init`, choice);
  const picture = decipher(init.transactionid ?? '', init.captcha ?? '') ?? '';
  expect(Buffer.from(picture, 'base64').subarray(1, 4).toString()).toBe('PNG');

  const code = await phone.code('sign in');
  const wrong = code === '000000' ? '000001' : '000000';
  expect((await phone.validate(init, wrong)).error?.message).toBe('Authentication failed');
  const { transactionid = '', authtoken = '' } = await phone.validate(init, code);
  expect(transactionid).not.toBe(init.transactionid);
  expect((await phone.validate(init, code)).error?.message).toMatch('has ended');

  const user = await phone.ask(`${auth}/decrypt`, { role: 'user', transactionid, authtoken });
  const photo = { adminUserId: '', transactionid, userid: '4101' };
  const path = '/proddrux/drux/drux/profile/photo';
  phone.headers = {
    ...phone.headers,
    appname: 'DRUX',
    UAuthorization: `Bearer ${authtoken}`,
    uid: user.userid ?? '',
    uname: user.username ?? '',
    tid: transactionid,
  };
  expect((await phone.ask(path, photo)).photo).toMatch(/^iVBOR/);
  const stranger = await phone.send(path, photo, { UAuthorization: 'Bearer other' });
  expect([stranger.status, (await stranger.json()).error.code]).toEqual([401, '401']);
  expect((await phone.send(path, photo, { uid: 'USER4104' })).status).toBe(400);
});

test.each([
  ['Request-Agent', 'browser', 400],
  ['deviceUniqueId', 'in clear', 400],
  ['appPackageName', '', 400],
  ['appname', 'DRUX', 400],
  ['Authorization', 'Bearer made-up', 401],
])('a request whose %s is %j is refused', async (name, value, status) => {
  const phone = new Phone('headers');
  await phone.start();
  const answer = await phone.send(`${auth}/generateCaptcha`, {}, { [name]: value });
  expect(answer.status).toBe(status);
  expect((await answer.json()).error.code).toBe(String(status));
});

test('a replaced answer reaches one device, as often as asked, and tests read what was sent', async () => {
  const [phone, other] = [new Phone('replaced'), new Phone('other')];
  const path = '/configkwyx/kwyx/get/config/properties';
  const ask = async (from: Phone) =>
    (await from.send(`/prodkwyx${path}`, { key: 'isAppActive' })).text();
  const next = { device: 'replaced', path, body: 'N', times: 2 };
  const set = await server.request('/sandbox/next', { method: 'POST', body: JSON.stringify(next) });
  expect(set.status).toBe(204);
  expect([await ask(phone), await ask(other), await ask(phone), await ask(phone)]).toEqual([
    'N',
    'Y',
    'N',
    'Y',
  ]);
  const sent = await server.request(`/sandbox/requests?device=other&path=${path}`);
  const requests: Received[] = await sent.json();
  expect(requests).toHaveLength(1);
  expect(requests[0]?.headers.deviceuniqueid).toBe('other');
  expect(requests[0]?.body).toEqual({ key: 'isAppActive' });
});
