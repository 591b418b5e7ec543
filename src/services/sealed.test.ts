/*
 * Checks the enciphered exchange with the services for senior citizens, from the request that
 * leaves to the list or failure that comes back. A test sets an answer for a path on the fake
 * server, calls a `kwyx` method, then looks at its result and sometimes at `server.sent`. Each
 * test gets a new server and a state whose `transactionid` is 'login-1', because the check before
 * an enrolment takes its pass phrase from there.
 */
import { defaults, saveTogether } from '@/Store/state';
import { store } from '@/Store/store';
import { constants } from '@/settings/constants';
import { fakeServer } from '../../test/server';
import { aesUtil, kwyxEncrypt } from './ciphers';
import { noAnswerMessage } from './failures';
import { kwyx, type SeniorSearchRequest } from './kwyx';

const request = { valueUid: 'number', captcha: 'जन' } as SeniorSearchRequest;
/**
 * The search uses `constants.jumble2` in both directions. Only answers that belong to a login, or
 * are meant to be undecipherable, pass another phrase.
 */
const seal = (body: unknown, passPhrase: string = constants.jumble2): Promise<string> =>
  kwyxEncrypt.encrypt(passPhrase, JSON.stringify(body));

let server: ReturnType<typeof fakeServer>;
beforeEach(() => {
  server = fakeServer();
  store.dispatch(saveTogether({ ...defaults, validateResponse: { transactionid: 'login-1' } }));
});

test('the search for a senior citizen sends one enciphered text, and deciphers the answer', async () => {
  // `unknown` is no declared field of a family member, yet it is expected back: a field that the
  // schema doesn't list must neither fail the answer nor disappear.
  const families = [{ familyId: 'F1', familyMember: [{ name: 'जानकी', unknown: 1 }] }];
  server.answer('/yexa/v2', { body: await seal(families) });
  expect(await kwyx.getSenvoriaNameSearch(request)).toEqual(families);
  const [sent] = server.sent;
  expect(JSON.parse(await kwyxEncrypt.decrypt(constants.jumble2, sent?.body ?? ''))).toEqual(
    request,
  );
});

const expired = { error: { code: 'KWYXM00200', message: 'Log in again' } };
const noAnswer = { kind: 'unreachable', message: noAnswerMessage, rejected: true };
// The answers are functions because `seal` gives a promise, which is awaited inside the test.
// `toMatchObject` compares only the fields named here.
test.each<[string, () => unknown, object]>([
  [
    'a refusal that was enciphered',
    () => seal(expired),
    { kind: 'refused', message: 'Log in again', sessionExpired: true, rejected: false },
  ],
  ['one in the clear', () => expired, { kind: 'refused', sessionExpired: true }],
  ['another kind of record', () => seal('nobody'), { kind: 'unreadable' }],
  ['a text under another pass phrase', () => seal([], 'login-1'), noAnswer],
  ['an empty record', () => ({}), noAnswer],
  ['a web page', () => '<html></html>', noAnswer],
])('%s in place of families is a failure, never "nobody found"', async (_, answer, failure) => {
  server.answer('/yexa/v2', { body: await answer() });
  await expect(kwyx.getSenvoriaNameSearch(request)).rejects.toMatchObject(failure);
});

test.each(['', 'null', '[]'])(
  'the answer %j, which is not enciphered, says that nobody was found',
  async (body) => {
    server.answer('/yexa/v2', { body });
    expect(await kwyx.getSenvoriaNameSearch(request)).toEqual([]);
    server.answer('/yexa/v2', { status: 500, body });
    // The body is the same as above, but the status 500 must win: a failing server may not look
    // like an empty result.
    await expect(kwyx.getSenvoriaNameSearch(request)).rejects.toMatchObject(noAnswer);
  },
);

test('the check before an enrolment enciphers each value with the pass phrase of the login', async () => {
  server.answer('/checkVsEligibility', { body: await seal({ status: 'true' }, 'login-1') });
  const asked = {
    aadhaarnbr: '1',
    ekycDate: 2,
    familyId: null,
    stateCode: '9',
    transactionid: 't',
  };
  expect(await kwyx.checkVsEligibility(asked)).toEqual({ status: 'true' });
  // The order of the keys survives the enciphering and JSON, so the texts line up with `asked`.
  // The number 2 comes out as '2' and null as ''.
  const texts = Object.values<string>(JSON.parse(server.sent[0]?.body ?? ''));
  expect(await Promise.all(texts.map((text) => aesUtil.decrypt('login-1', text)))).toEqual([
    '1',
    '2',
    '',
    '9',
    't',
  ]);
});
