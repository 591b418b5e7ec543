import { defaults, saveTogether } from '@/Store/state';
import { store } from '@/Store/store';
import { constants } from '@/settings/constants';
import { fakeServer } from '../../test/server';
import { aesUtil } from './ciphers';
import { refreshTken, requestAnonymousToken, timeStamp } from './tokens';

const MINUTE = 60_000;
const now = new Date(2026, 11, 21, 9, 5, 3, 7);

let server: ReturnType<typeof fakeServer>;
beforeEach(() => {
  server = fakeServer();
  jest.spyOn(Date, 'now').mockReturnValue(now.getTime());
});
afterEach(() => jest.restoreAllMocks());

const loggedIn = (age: number, more = {}): void => {
  store.dispatch(
    saveTogether({
      ...defaults,
      accessToken: 'old',
      accessTokenTime: now.getTime() - age,
      decryptResponse: { userid: 'USER00USER7' },
      ...more,
    }),
  );
};

test('the stamp begins with the English weekday, not the day of the month', () => {
  expect(timeStamp(now)).toBe('Mo122026090503007');
});

test('the anonymous token is asked for with the enciphered id of the phone, and stored without its line end', async () => {
  server.answer('/token/data', { body: '10.5\r\n' });
  await requestAnonymousToken('phone-1');
  const [{ body = '', headers } = {}] = server.sent;
  expect(await aesUtil.decrypt(constants.jumble, body)).toMatch(
    /^phone-1(Mo|Tu|We|Th|Fr|Sa|Su)\d{15}$/,
  );
  expect(headers).toMatchObject({ 'Content-Type': 'text/plain', 'Request-Agent': 'mobile' });
  expect(store.getState()).toMatchObject({ IDMToken: '10.5', IDMTokenTime: now.getTime() });
});

test.each(['', '<!DOCTYPE html><title>Free Wi-Fi</title>', 'Please log in', {}])(
  'an answer that is no token is not stored: %j',
  async (body) => {
    store.dispatch(saveTogether({ ...defaults, IDMToken: 'former' }));
    server.answer('/token/data', { body });
    await expect(requestAnonymousToken('phone-1')).rejects.toMatchObject({ kind: 'unreadable' });
    expect(store.getState().IDMToken).toBe('former');
  },
);

test.each([
  ['just before 8 minutes', 8 * MINUTE - 1, {}, 0],
  ['at 8 minutes', 8 * MINUTE, {}, 1],
  ['just before 10 minutes', 10 * MINUTE - 1, {}, 1],
  ['at 10 minutes', 10 * MINUTE, {}, 0],
  ['without a user', 9 * MINUTE, { decryptResponse: {} }, 0],
  ['without a time', 9 * MINUTE, { accessTokenTime: null }, 0],
])(
  'the timer renews a token that is 8 to 10 minutes old: %s',
  async (_when, age, more, requests) => {
    loggedIn(age, more);
    server.answer('/refreshToken', { body: { token: 'new' } });
    await refreshTken();
    expect(server.sent).toHaveLength(requests);
    expect(store.getState().accessToken).toBe(requests === 1 ? 'new' : 'old');
  },
);

test('a request for a new token has the kind of user and the rest of the id in two fields', async () => {
  loggedIn(9 * MINUTE);
  await refreshTken();
  expect(JSON.parse(server.sent[0]?.body ?? '')).toEqual({
    role: 'user',
    userid: '00USER7',
    authtoken: 'old',
  });
  expect(server.sent[0]?.headers).toMatchObject({ uid: 'USER00USER7', cid: '', ustate: '' });
});

test.each([
  ['a reply without a token', { body: {} }],
  ['a refusal', { body: { error: { code: '401', message: 'no' } } }],
  ['no answer', 'no answer' as const],
])('%s leaves the old token and its time', async (_what, answer) => {
  loggedIn(9 * MINUTE);
  server.answer('/refreshToken', answer);
  await refreshTken();
  expect(store.getState()).toMatchObject({
    accessToken: 'old',
    accessTokenTime: now.getTime() - 9 * MINUTE,
  });
});
