/*
 * Checks the way of a call from the app's state to the request, and from the raw answer to a
 * result or a `CallFailure`. Most tests save a state in the shared store, tell a fake server what
 * to answer, and make a call through a real client such as `kwyx`. They then look at the request
 * that the server has recorded, or at how the call ended. The store and the server start afresh
 * before each test, because what one test leaves there would change the headers or answers of the
 * next.
 */
import * as v from 'valibot';
import { type AppState, defaults, saveTogether } from '@/Store/state';
import { store } from '@/Store/store';
import { constants } from '@/settings/constants';
import { fakeServer, type Sent } from '../../test/server';
import { aesUtil } from './ciphers';
import { drux } from './drux';
import { type CallFailure, orNone, orNoPast } from './failures';
import { fixed } from './headers';
import { dropAnswers, makeClient, sendRequest } from './http';
import { kwyx } from './kwyx';
import { list, text } from './replies/replyFields';
import { riru } from './riru';

declare const global: { __DEV__: boolean };

/**
 * The five values differ, so that a header filled from the wrong field shows. Only then can a test
 * tell `ustate` "p1", the parent, from the "e1" that DRUX wants.
 */
const entity = {
  clusterId: 'c1',
  entityId: 'e1',
  stateCode: 's1',
  parentEntityId: 'p1',
  entityType: 't1',
};
/**
 * Has all that the rules ask for before they send a login: a `userid`, an access token and a time
 * for it that isn't null. The name is in Devanagari because such a header has to be encoded.
 */
const operator: Partial<AppState> = {
  IDMToken: 'anonymous',
  accessToken: 'mine',
  accessTokenTime: 1,
  decryptResponse: { userid: 'USER7', username: 'सुनीता' },
  validateResponse: { transactionid: 'login-1' },
  currentUser: 'Operator-KWYX',
  currentUserRole: entity,
  selectedCurrentApp: 'RIRU-Provider',
  deviceUniqueId: 'phone-1',
};
/**
 * The empty role has no `clusterId`, so `isChosen` is false and the rules for a missing entity
 * apply.
 */
const beneficiary: Partial<AppState> = {
  ...operator,
  decryptResponse: { userid: 'BEN7' },
  isBenUser: true,
  benSelectedStateCode: '27',
  currentUser: 'PB',
  currentUserRole: {},
};

const captcha = { captcha: 'picture', transactionid: 'captcha-1' };

let server: ReturnType<typeof fakeServer>;
let print: jest.SpyInstance;
// The silent `console.error` keeps expected complaints out of the output, and lets a test count
// them. The captcha gets a good answer in advance, which a test may replace with its own.
beforeEach(() => {
  print = jest.spyOn(console, 'error').mockReturnValue();
  server = fakeServer();
  server.answer('/generateCaptcha', { body: captcha });
  store.dispatch(saveTogether(defaults));
});

// One test fakes the clock, and others shorten the timeout or switch `__DEV__` off. If this
// stayed, later tests would hang or fail too early.
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

const last = (): Sent => server.sent.at(-1) as Sent;
/**
 * Turns the failure of a call into a value to look at. A call that succeeds makes the test fail,
 * because the second handler doesn't catch what the first one throws.
 */
const failure = (call: Promise<unknown>): Promise<CallFailure> =>
  call.then(
    () => Promise.reject(new Error('it succeeded')),
    (error: CallFailure) => error,
  );

// Each row has a title, the state, the call, the end of the address and some headers. A header
// given as undefined must be missing from the request; headers that a row doesn't name aren't
// compared.
test.each<[string, Partial<AppState>, () => Promise<unknown>, string, Record<string, unknown>]>([
  [
    'before a login only the anonymous token goes out',
    { IDMToken: 'anonymous', accessToken: 'stale' },
    () => kwyx.capturedCaptcha({}),
    '/revoz/prodkwyx/authService/kwyx/auth/generateCaptcha',
    {
      Authorization: 'Bearer anonymous',
      appname: 'KWYX',
      UAuthorization: undefined,
      uid: undefined,
    },
  ],
  [
    'an operator acts for the chosen entity',
    operator,
    () => kwyx.getMasterSchemelist({}),
    '/revoz/prodkwyx/configkwyx/kwyx/V5/get/schemes/master/list',
    {
      UAuthorization: 'Bearer mine',
      tid: 'login-1',
      ustate: 'p1',
      pid: 'p1',
      urole: 'Operator-KWYX',
    },
  ],
  [
    'a beneficiary without an entity sends the state of the search',
    beneficiary,
    () => kwyx.getMasterSchemelist({}),
    '/list',
    { scode: '27', urole: 'PB', cid: undefined },
  ],
  [
    'DRUX gets every role header, and the entity as its state',
    operator,
    () =>
      drux.updateUserDetails({
        userid: '',
        transactionid: '',
        stateCode: '',
        ekycFlag: '',
        date: '',
      }),
    '/revoz/proddrux/drux/drux/update/ekycData',
    { appName: 'KWYX', ustate: 'e1', pid: 'p1', utype: 'user' },
  ],
  [
    'DRUX gets "0" in the role headers of a beneficiary',
    beneficiary,
    () => drux.updatePwd({ password: '', transactionid: '' }),
    '/revoz/proddrux/drux/drux/mobile/update/pwd',
    { appName: 'DRUX', scode: '0', cid: '0', pid: '0', ustate: '0', etype: '' },
  ],
  [
    'RIRU gets the agency as the parent entity while no role is chosen',
    { ...beneficiary, parentEntityIDs: { entityId: 'above' } },
    () => riru.countApi({ hospitalid: 'h' }),
    '/revoz/provider/provider/V2/beneficiary/count',
    { Appname: 'RIRU-Provider', pid: 'above', hid: '0', source: 'internal', scode: '27' },
  ],
  [
    'the audit of a login names the chosen system',
    operator,
    () => kwyx.storeLoginLogoutDetailsKwyx({} as never),
    '/storeLoginLogoutDetails',
    { appName: 'RIRU-Provider', appname: undefined },
  ],
  [
    'the demographic check goes without the anonymous token',
    operator,
    () => kwyx.DemoAuth({} as never),
    '/userauth/auth/omed/poiu/2.5',
    { Authorization: undefined, UAuthorization: 'Bearer mine' },
  ],
])('%s', async (_what, state, call, address, headers) => {
  store.dispatch(saveTogether(state));
  // The test only looks at the request, so the answer doesn't matter.
  await call().catch(() => undefined);
  expect(last().url.endsWith(address)).toBe(true);
  expect(last().headers['Cache-Control']).toBe('no-store');
  for (const [name, value] of Object.entries(headers)) {
    // The name is compared along with the value, so that a failed test tells which header is
    // wrong.
    expect([name, last().headers[name]]).toEqual([name, value]);
  }
});

test('each request carries the device enciphered anew, and a name that any phone can send', async () => {
  store.dispatch(saveTogether(operator));
  await Promise.all([kwyx.capturedCaptcha({}), kwyx.capturedCaptcha({})]);
  // The two calls run at the same time with the same phone, so equal texts would mean that an
  // enciphered header had been reused.
  const [first, second] = server.sent.map(({ headers }) => headers.deviceUniqueId ?? '');
  expect(first).not.toBe(second);
  expect(await aesUtil.decrypt(constants.jumble1, first ?? '')).toBe('phone-1');
  expect(decodeURI(last().headers.uname ?? '')).toBe('सुनीता');
  expect(last().headers.uname).toMatch(/^[\x20-\x7e]+$/);
});

test('a text is sent without quotes, and an answer that looks like a number stays a text', async () => {
  // The first two bodies don't look like JSON and stay texts, of which the second loses its line
  // end. The third is JSON: parsing removes the quotes and turns the escape into a line end, which
  // is then trimmed.
  for (const body of ['1.10', '1.10\r\n', '"1.10\\n"']) {
    server.answer('/properties', { body });
    expect(await kwyx.getConfigProperties()).toBe('1.10');
  }
  const { post } = makeClient({ base: () => 'https://terms', rules: [] });
  server.answer('/drugs', { body: '"quoted"' });
  expect(await post<string>('/drugs')('para 500')).toBe('quoted');
  expect(last().body).toBe('para 500');
});

test('null and an empty line are not taken for texts', async () => {
  // The first body is read as null, the second is trimmed to an empty text, and the third is a
  // list whose only entry is null. None may reach a screen as an entry of the list.
  for (const body of [' null\n', '\n', '[null]']) {
    server.answer('/get/schemes/list/mob', { body });
    expect(await kwyx.getSchemelist({ statecode: '27' })).toEqual([]);
  }
  server.answer('/generateCaptcha', { body: 'null' });
  expect(await failure(kwyx.capturedCaptcha({}))).toMatchObject({ kind: 'unreadable' });
  server.answer('/checkUserName', { body: 'true' });
  expect(await drux.checkUserName({ username: 'meena' })).toBe(true);
});

test('a client, and a single call of it, can send nothing but its own headers, and wait longer', async () => {
  store.dispatch(saveTogether(operator));
  const own = { rules: [fixed({ Accept: 'text/plain' })], namesDevice: false };
  const client = makeClient({ ...own, base: () => 'https://wallet' });
  const accept = { Accept: 'text/plain', 'Cache-Control': 'no-store' };
  // `page` has no value and so is left out. The "&" in `benId` must be encoded, or it would begin
  // another field.
  await client.get<unknown, [{ benId: string; page: undefined }]>('/history')({
    benId: 'M&1 2',
    page: undefined,
  });
  expect(last()).toMatchObject({ method: 'GET', url: 'https://wallet/history?benId=M%261%202' });
  expect(last().headers).toEqual(accept);

  jest.replaceProperty(constants, 'timeout', 10 as never);
  const rich = makeClient({ rules: [fixed({ tid: 'login-1' })], base: () => '' });
  server.answer('/slow', async () => {
    await new Promise((resolve) => setTimeout(resolve, 50));
    return { body: 'late' };
  });
  // The call's own `rules` replace those of the client and aren't added to them, so `tid` is
  // missing here. Its patience of 5000 ms outlasts the 50 ms of the server, which the timeout of
  // 10 ms would not.
  expect(await rich.post('/slow', undefined, { ...own, patience: 5000 })({})).toBe('late');
  expect(last().headers).toEqual(accept);
  // The body "{}" adds less than a tenth of a millisecond to the 10 ms, so the wait ends before
  // the answer. The 100,000 letters of the next call add 100,000 / 31.25 = 3200 ms, which is
  // enough.
  expect(await failure(rich.post('/slow')({}))).toMatchObject({ kind: 'unreachable' });
  // Sending a recording over a slow line takes time, and the app must wait for that long.
  expect(await rich.post('/slow')('A'.repeat(100_000))).toBe('late');
});

const letter = { text: 'सुनीता की चिट्ठी' };
/**
 * A Devanagari letter takes three bytes in UTF-8. The 55 bytes in eight pieces make 7 for each but
 * the last, and the second piece ends two bytes into a letter, so a decoder that forgets the rest
 * would spoil the text.
 */
const bytes = new TextEncoder().encode(JSON.stringify(letter));

/**
 * A body that comes in several pieces, with a pause of `pause` milliseconds before each. Without `ends`, the body stays
 * open after the last piece.
 */
const inPieces = (pieces: number, pause: number, ends: boolean) => {
  const size = Math.ceil(bytes.length / pieces);
  let sent = 0;
  return new ReadableStream<Uint8Array>({
    pull: async (controller) => {
      await new Promise((resolve) => setTimeout(resolve, pause));
      controller.enqueue(bytes.slice(sent, sent + size));
      sent += size;
      if (sent >= bytes.length) {
        // While this promise is pending, the stream is neither closed nor asked for more, like a
        // connection that has gone silent.
        await (ends ? controller.close() : new Promise(() => undefined));
      }
    },
  });
};

test('an answer may take long to arrive, but not stop on the way', async () => {
  jest.useFakeTimers({ doNotFake: ['nextTick', 'queueMicrotask', 'setImmediate'] });
  const request = { method: 'GET', address: '/letter', headers: {} };
  // Each pause is 1 ms shorter than the patience, but together they last nearly eight times as
  // long. This only succeeds if the wait starts again with each piece.
  server.answer('/letter', { body: inPieces(8, constants.timeout - 1, true) });
  const slow = sendRequest(request);
  await jest.advanceTimersByTimeAsync(8 * constants.timeout);
  expect(await slow).toEqual(letter);

  server.answer('/letter', { body: inPieces(1, 0, false) });
  const heard = jest.fn();
  sendRequest(request).catch(heard);
  // The only piece comes at once and the end never does. Nothing may be reported just before the
  // patience has run out, and the failure must be there just after.
  await jest.advanceTimersByTimeAsync(constants.timeout - 1);
  expect(heard).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(2);
  expect(heard).toHaveBeenCalledWith(expect.objectContaining({ kind: 'unreachable' }));
});

test.each([
  [
    'a refusal in a 200 reply',
    { body: { error: { code: 'K1', message: 'Wrong captcha' } } },
    'refused',
    'Wrong captcha',
  ],
  [
    'one with a list of messages',
    { status: 400, body: { error: { errorMessage: ['First', 'Second'] } } },
    'refused',
    'First',
  ],
  [
    'one that is nothing but its words',
    { body: { error: 'No bed is free' } },
    'refused',
    'No bed is free',
  ],
  [
    'the name of a status in the place of words',
    { status: 404, body: { error: 'Not Found' } },
    'unreachable',
    'Server is not responding, please try after some time',
  ],
  [
    'the page of a network that wants a login',
    { body: '\n<!DOCTYPE html><title>Log in</title>' },
    'unreadable',
    "The server's answer could not be read, please try after some time",
  ],
  [
    'an error without words',
    { status: 500, body: '<html>' },
    'unreachable',
    'Server is not responding, please try after some time',
  ],
  [
    'no answer at all',
    'no answer' as const,
    'unreachable',
    'Server is not responding, please try after some time',
  ],
  [
    'an answer that broke off',
    { body: '{"captcha":"pict' },
    'unreachable',
    'Server is not responding, please try after some time',
  ],
  [
    'an answer that never ends',
    () => new Promise<never>(() => undefined),
    'unreachable',
    'Server is not responding, please try after some time',
  ],
])('%s is a failure with words for the person', async (_what, answer, kind, message) => {
  // The answer that never ends is given up after 100 ms, so the test needn't wait for the real
  // timeout.
  jest.replaceProperty(constants, 'timeout', 100 as never);
  server.answer('/generateCaptcha', answer);
  expect(await failure(kwyx.capturedCaptcha({}))).toMatchObject({ kind, message });
});

test.each([
  [
    'the wrong fields',
    { id: 2704, members: [{ name: 'Ramesh' }, { name: ['Savita'] }, { name: { first: 'Aarav' } }] },
    'id, members.name',
  ],
  ['no key that may be a number of a person', { id: '', proofs: { 234567890123: 1 } }, 'proofs'],
  ['no text of a web page', '<html>Ramesh</html>', 'the whole answer'],
])("if an answer can't be read, the console names the call and %s", async (_what, body, wrong) => {
  const family = v.object({
    id: v.string(),
    members: list(v.object({ name: text })),
    proofs: v.nullish(v.record(v.string(), v.string())),
  });
  const { get } = makeClient({ base: () => 'https://families', rules: [] });
  const ask = get<unknown, [{ id: string }]>('/family', async () => family);
  // The server is asked with the id in the address, but the printed path must be without it,
  // because it may belong to a person.
  server.answer('/family?id=2704', { body });
  await failure(ask({ id: '2704' }));
  // `members.name` is wrong in two entries and yet is named once, without their positions or
  // values.
  expect(print.mock.calls).toEqual([[`The answer to /family can't be read. Wrong: ${wrong}`]]);

  // Outside of development the same failure prints nothing, so the count stays at 1.
  jest.replaceProperty(global, '__DEV__', false);
  await failure(ask({ id: '2704' }));
  expect(print).toHaveBeenCalledTimes(1);
});

const no = (code?: string) => ({ error: { code, message: 'No case found' } });

// After the status and the body come the results expected from `orNone`, from `orNoPast`, and from
// an `orNone` that takes any error status for a no. For example, 404 with a plain text is no
// refusal with a reason, so the first is false, but `isBareNo` makes the second true. With 500 the
// server itself has failed, so only the third is true.
test.each<[number, unknown, boolean, boolean, boolean]>([
  [200, no(), true, true, true],
  [404, no(), true, true, true],
  [404, 'No past history found', false, true, true],
  [404, '<html>', false, false, true],
  [404, '', false, false, true],
  [500, no(), false, false, true],
  [500, '', false, false, true],
  [502, 'Bad gateway', false, false, false],
  [503, no(), false, false, false],
  [504, '', false, false, false],
  [200, no('401'), false, false, false],
  [500, no('KWYXM00200'), false, false, false],
  [401, no(), false, false, false],
  [401, 'Unauthorized', false, false, false],
  [408, no(), false, false, false],
  [429, no(), false, false, false],
  [200, '{"torn', false, false, false],
])(
  '%i %j tells that there is nothing: %s, no past cases: %s, nothing where any error status says so: %s',
  async (status, body, ...expected) => {
    server.answer('/generateCaptcha', { status, body });
    // A handler that gives its `none` leads to true, and one that throws the failure again leads
    // to false.
    const isNothing = (none: (error: unknown) => unknown) =>
      kwyx
        .capturedCaptcha({})
        .catch(none)
        .then(
          () => true,
          () => false,
        );
    // The order must match the last three columns of the table.
    const ways = [orNone([]), orNoPast, orNone([], () => true)];
    expect(await Promise.all(ways.map(isNothing))).toEqual(expected);
  },
);

test('an error without a message is no failure', async () => {
  // `errorIn` finds no text here, and `error` is a record and not a text itself. The message is
  // therefore empty, and with a good status the body is passed on.
  server.answer('/generateCaptcha', { body: { ...captcha, error: { message: '' } } });
  expect(await kwyx.capturedCaptcha({})).toMatchObject(captcha);
});

test.each([
  ['still waits to be sent', 0],
  ['is on its way', 1],
])('a call that %s when the session ends reaches nobody', async (_when, requests) => {
  let end = (): void => undefined;
  const isOver = new Promise<void>((resolve) => {
    end = resolve;
  });
  // The answer is held back until `end` is called, so the session can end while the request is
  // under way.
  server.answer('/generateCaptcha', () => isOver.then(() => ({ body: captcha })));
  const heard = jest.fn();
  // Both outcomes go to `heard`, because a late failure would be as wrong as a late answer. The
  // promise isn't awaited, as it should never settle.
  void kwyx.capturedCaptcha({}).then(heard, heard);
  // Lets the event loop turn until the request has reached the server. With 0 requests the loop is
  // skipped, and the session ends before anything is sent.
  while (server.sent.length < requests) {
    await new Promise(setImmediate);
  }
  // In the first case `sendRequest` only starts after this and notes the new session. The old call
  // is then held back by the check around the whole of `send`, which noted the session when the
  // call began.
  dropAnswers();
  end();
  // This call of the next session is sent last. When it is answered, the old call would have been answered too.
  await kwyx.capturedCaptcha({});
  expect(heard).not.toHaveBeenCalled();
});
