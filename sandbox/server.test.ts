import { decipher, encipher, encipherPayload } from './ciphers';
import type { Code } from './codes';
import { password } from './people';
import { createServer } from './server';
import { settings } from './settings';

const server = createServer();

/** A phone with the app on it: sends what the app's clients send. */
class Phone {
  readonly id: string;
  headers: Record<string, string> = {};

  constructor(id: string) {
    this.id = id;
  }

  send(path: string, body: unknown, headers: Record<string, string> = {}): Promise<Response> {
    const sent: Record<string, string> = {
      'Request-Agent': 'mobile',
      deviceUniqueId: encipher(settings.jumble1, this.id),
      appPackageName: encipher(settings.jumble1, 'org.orvisto.app'),
      appname: 'KWYX',
      ...this.headers,
      ...headers,
    };
    return Promise.resolve(
      server.request(`/revoz${path}`, {
        method: 'POST',
        headers: Object.fromEntries(Object.entries(sent).filter(([, value]) => value !== '')),
        body: typeof body === 'string' ? body : JSON.stringify(body),
      }),
    );
  }

  async ask(path: string, body: unknown, headers?: Record<string, string>): Promise<Reply> {
    return (await this.send(path, body, headers)).json();
  }

  async codes(): Promise<Code[]> {
    return (await server.request(`/sandbox/codes?device=${this.id}`)).json();
  }

  async newestCode(purpose: string): Promise<string> {
    return (await this.codes()).find((code) => code.purpose === purpose)?.text ?? '';
  }
}

type Reply = Record<string, string> & { error?: { code: string; message: string } };

const auth = '/prodkwyx/authService/kwyx/auth';
