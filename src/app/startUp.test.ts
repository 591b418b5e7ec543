/*
 * Checks which outcome the start-up reports for each state of the server, the stored session and
 * the network. Each case fills the store, sets the answers of a fake server and runs the real
 * `startUp`. The comparison of versions has its own table.
 */
import * as network from '@/platform/network';
import { defaults, saveTogether } from '@/Store/state';
import { store } from '@/Store/store';
import { fakeServer } from '../../test/server';
import { isNewer, startUp } from './startUp';

// Jest moves this call above the imports, so `startUp` already sees these values when it loads.
// The installed version is fixed at 1.9, which the server's versions below are measured against.
jest.mock('@/platform/device', () => ({
  appVersion: '1.9',
  packageId: 'test',
  uniqueId: () => Promise.resolve('phone-1'),
}));

// The parts are compared as numbers. For "1.10" and "1.9" the first parts are equal and 10 - 9 = 1
// decides, whereas a comparison of texts would put "1.9" later.
test.each([
  ['1.10', '1.9', true],
  ['1.9', '1.10', false],
  ['2', '1.9.9', true],
  ['1.9.0', '1.9', false],
  ['<html>', '1.9', false],
  [undefined, '1.9', false],
])('version %s is newer than %s: %s', (a, b, expected) => {
  expect(isNewer(a, b)).toBe(expected);
});

type Server = ReturnType<typeof fakeServer>;
/**
 * The user id matters as well as the token: without either of them, `decide` returns "landing" and
 * doesn't try to resume.
 */
const session = { isLogin: true, accessToken: 'old', decryptResponse: { userid: 'USER1' } };
const refused = { status: 400, body: { error: { code: '401', message: 'expired' } } };

/**
 * The app asks for its newest version and for its status at the same address, so the answer depends on the body of the
 * request.
 */
const config = (server: Server, version: string, active: unknown): void =>
  server.answer('/get/config/properties', () =>
    Promise.resolve({
      body: server.sent.at(-1)?.body?.includes('mobileAppVersion') ? version : active,
    }),
  );

// A row holds its title, the state laid over the defaults, a change to the server, and the part of
// the outcome that must match. The rows for `/refreshToken` draw the important line: a refusal
// gives "expired", but a busy or silent server gives "problem", so that nobody is logged out by a
// bad network.
test.each<[string, object, (server: Server) => void, object]>([
  ['a first start', {}, () => undefined, { kind: 'landing', wait: 5000 }],
  ['a newer version', {}, (s) => config(s, '1.10', 'Y'), { kind: 'update' }],
  ['a newer version with a line end', {}, (s) => config(s, '1.10\n', 'Y'), { kind: 'update' }],
  ['a line end after the status', {}, (s) => config(s, '1.9', 'Y\r\n'), { kind: 'landing' }],
  ['an app that is switched off', {}, (s) => config(s, '1.9', 'N'), { kind: 'maintenance' }],
  [
    'a server in trouble',
    {},
    (s) => s.answer('/get/config/properties', { status: 503 }),
    { kind: 'maintenance' },
  ],
  [
    'no answer',
    session,
    (s) => s.answer('/get/config/properties', 'no answer'),
    { kind: 'problem', message: 'Server is not responding, please try after some time' },
  ],
  [
    'a refused token',
    {},
    (s) =>
      s.answer('/token/data', {
        status: 400,
        body: { error: 'blocked', error_description: 'Unknown phone' },
      }),
    { kind: 'problem', title: 'blocked', message: 'Unknown phone' },
  ],
  [
    'a session without its token',
    { ...session, accessToken: '' },
    () => undefined,
    { kind: 'landing' },
  ],
  ['a stored session', session, () => undefined, { kind: 'dashboard', wait: 1000 }],
  [
    'a stored session that cannot be read',
    { ...session, decryptResponse: { userid: 1 } },
    () => undefined,
    { kind: 'expired' },
  ],
  ...[
    refused,
    { status: 401 },
    { body: { error: 'invalid_token' } },
    { status: 500 },
    { status: 500, body: { error: { message: 'Unknown token' } } },
  ].map((answer): [string, object, (server: Server) => void, object] => [
    `a session refused by ${JSON.stringify(answer)}`,
    session,
    (s) => s.answer('/refreshToken', answer),
    { kind: 'expired' },
  ]),
  ...[
    'no answer' as const,
    { status: 503, body: '<html>' },
    { status: 503, body: { error: { message: 'Out of order' } } },
    ...[408, 429, 502, 504].map((status) => ({ status })),
  ].map((answer): [string, object, (server: Server) => void, object] => [
    `a session and ${JSON.stringify(answer)}`,
    session,
    (s) => s.answer('/refreshToken', answer),
    { kind: 'problem', message: 'Server is not responding, please try after some time' },
  ]),
])('%s', async (_what, state, prepare, outcome) => {
  const server = fakeServer();
  // These are the answers of a healthy server. `prepare` comes after them, so that a row's own
  // answer counts.
  config(server, '1.9', 'Y');
  server.answer('/token/data', { body: 'fresh' });
  server.answer('/refreshToken', { body: { token: 'renewed' } });
  store.dispatch(saveTogether({ ...defaults, ...state }));
  prepare(server);
  expect(await startUp()).toMatchObject(outcome);
  // Even "expired" leaves the login in the store, because the splash screen does the reset.
  expect(store.getState().isLogin).toBe('isLogin' in state);
});

test('without a connection it says so, and the session stays', async () => {
  fakeServer();
  // `isOnline` is asked only after a call got no answer, and it only chooses the message.
  jest.spyOn(network, 'isOnline').mockResolvedValue(false);
  store.dispatch(saveTogether({ ...defaults, ...session }));
  expect(await startUp()).toMatchObject({
    kind: 'problem',
    message: 'Sorry, It seems your device not connected to internet',
  });
  expect(store.getState().accessToken).toBe('old');
});
