/*
 * Drives the hook through whole authentications against a fake server and checks what is sent,
 * what is refused and which step follows. The helpers of `run` build on each other: `consent`
 * chooses a mode and verifies, `allow` starts the authentication, and `type` gives the evidence
 * once the step is `evidence`. The store holds the login whose transaction id is the usual pass
 * phrase, so the records here are enciphered with it. The last tests also draw `ExchangePanel`, to
 * check what the person is told and shown.
 */
import { act, renderHook, screen, waitFor } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { Alert } from 'react-native';
import { defaults, saveTogether } from '@/Store/state';
import { store } from '@/Store/store';
import { aesUtil } from '@/services/ciphers';
import { fakeServer } from '../../../test/server';
import { allLoaded, Ground, show } from '../../../test/show';
import { ExchangePanel } from './ExchangePanel';
import { type ExchangeOptions, useAadhaarExchange } from './useAadhaarExchange';

const login = 'login-1';
/**
 * It has to pass `validateAadhar`, or `canVerify` would stay false and `consent` would wait in
 * vain.
 */
const aadhaar = '122222222221';
const init = '/aadhaar/init';
const validate = '/aadhaar/validate';

let server: ReturnType<typeof fakeServer>;
let alert: jest.SpyInstance;
beforeEach(() => {
  jest.restoreAllMocks();
  server = fakeServer();
  server.answer(init, { body: { transactionid: 'auth-1', mobileNo: 'XXXXXX0001' } });
  // Presses the first button at once, because nobody can close an alert here and its `onPress`
  // would never run.
  alert = jest.spyOn(Alert, 'alert').mockImplementation((_title, _text, [button] = []) => {
    button?.onPress?.();
  });
  // The store is shared by all tests, so the defaults undo what an earlier one saved.
  store.dispatch(
    saveTogether({
      ...defaults,
      validateResponse: { transactionid: login },
      selectedMasterSchemeCode: 'REVOZ',
      selectedSchemeCode: 'S1',
    }),
  );
});

/**
 * The status is enciphered with the `txn` of the same answer, and its last part repeats `ts`. For
 * auth-1 the plain text is true~auth-1~5, which fits the id that the server gives at the start.
 */
const answered = async (id: string) => ({
  body: { txn: 't-1', ts: 5, status: await aesUtil.encrypt('t-1', `true~${id}~5`) },
});
const sentTo = (end: string) =>
  server.sent.filter(({ url }) => url.endsWith(end)).map(({ body }) => JSON.parse(body ?? ''));

/**
 * `onRecord` is the number or, in the state that keeps digests, the digest. Either is enciphered
 * with the login's transaction id.
 */
const memberOf = async (memberId: string, onRecord = aadhaar) => ({
  stateCode: '27',
  familyId: 'F1',
  memberId,
  aadharId: await aesUtil.encrypt(login, onRecord),
});

function run(options: ExchangeOptions) {
  const { result, rerender } = renderHook(useAadhaarExchange, {
    initialProps: options,
    wrapper: Ground,
  });
  const reaches = (step: string) => waitFor(() => expect(result.current.state.step).toBe(step));
  // The number on record is deciphered asynchronously, so Verify has to wait for `canVerify`.
  // Verify then leads to the consent, or first to the checks if there are some.
  const consent = async () => {
    act(() => result.current.choose('AADHAAR_OTP'));
    await waitFor(() => expect(result.current.canVerify).toBe(true));
    act(() => result.current.verify());
  };
  // The tick comes before the start, and the accepted identity later carries this consent.
  const allow = () => {
    act(() => result.current.send({ type: 'tick', consent: true }));
    act(() => result.current.send({ type: 'allow' }));
  };
  // The one-time password goes out as `token` and the code, enciphered, as `captcha`. Once both
  // are there the exchange goes on without another event.
  const type = () => {
    act(() => result.current.send({ type: 'otp', text: '111111' }));
    act(() => result.current.send({ type: 'code', text: '222222' }));
  };
  return { result, rerender, reaches, consent, allow, type };
}

test('an e-KYC sends each request once, as the servers can read it, and hands on the whole identity', async () => {
  server.answer(validate, await answered('UKC:auth-1'));
  const onAccepted = jest.fn();
  const member = await memberOf('M1');
  const subject = { member, purpose: 'N' } as const;
  const { result, reaches, consent, allow, type } = run({ subject, authType: 'EKYC', onAccepted });
  await consent();
  // Verify alone sends nothing. The first request follows the consent.
  expect(server.sent).toHaveLength(0);
  allow();
  await reaches('evidence');
  // The countdown begins when the answer to the start arrives, so it is still full here.
  expect(result.current.secondsLeft).toBe(180);
  type();
  await reaches('accepted');

  // The rest of the list would catch a second start, such as one from an effect that ran again on
  // a new render.
  const [started, ...more] = sentTo(init);
  expect(more).toHaveLength(0);
  expect(started).toMatchObject({ authType: 'EKYC', authMode: 'AADHAAR_OTP' });
  const text = await aesUtil.decrypt(login, started.aadhaarNumber);
  expect(text).toBe(`27~S1~F1~M1~${aadhaar}~N`);
  const [proof, ...others] = sentTo(validate);
  expect(others).toHaveLength(0);
  expect(proof).toMatchObject({ transactionid: 'auth-1', txn: 'auth-1', token: '111111' });
  expect(await aesUtil.decrypt(login, proof.captcha)).toBe('222222');
  // Comparing the whole list of calls proves that there was just one. `toEqual` passes over
  // undefined keys, here `startMode`, because this answer to the start has no `authMode`.
  expect(onAccepted.mock.calls).toEqual([
    [
      {
        mode: 'AADHAAR_OTP',
        aadhaar,
        consent: true,
        transactionid: 'auth-1',
        reply: expect.objectContaining({ txn: 't-1' }),
      },
    ],
  ]);
});

test('an answer to another authentication proves nothing', async () => {
  // The verdict is true and the time fits, but the authentication was started as auth-1, so the id
  // alone makes `isProven` refuse.
  server.answer(validate, await answered('auth-2'));
  const member = await memberOf('M1');
  const { result, reaches, consent, allow, type } = run({
    subject: { member, purpose: 'K' },
    authType: 'AUTHENTICATION',
  });
  await consent();
  allow();
  await reaches('evidence');
  type();
  await reaches('open');
  expect(alert).toHaveBeenCalledTimes(1);
  // A new try needs a new consent, and the old password and code can't go out with it.
  expect(result.current.state).toMatchObject({ consent: false, code: '', otp: '' });
});

test('if the record holds a digest, only a number with this digest leads to the consent', async () => {
  // With these two codes `keepsDigests` holds. The rest of the state is passed along, because the
  // login's transaction id is still needed as pass phrase.
  store.dispatch(
    saveTogether({
      ...store.getState(),
      benSelectedStateCode: '29',
      selectedSchemeCode: 'ROZ-UVIZ',
    }),
  );
  // The digest is stored in capitals, and the right number has to match it all the same.
  const member = await memberOf('M1', aesUtil.encryptToSHA256(aadhaar).toUpperCase());
  const { result, reaches, consent } = run({
    subject: { member, purpose: 'K' },
    authType: 'AUTHENTICATION',
  });
  // The digest is not taken for a number, so the field starts empty, and the usual `masked` entry
  // becomes `plain` to let the person type.
  expect(result.current).toMatchObject({ aadhaar: '', entry: 'plain' });
  // This number is valid, so Verify is on, but its digest differs and the step `checking` refuses
  // it.
  act(() => result.current.send({ type: 'type', number: '111111111115' }));
  await consent();
  await waitFor(() => expect(alert).toHaveBeenCalledTimes(1));
  await reaches('open');
  act(() => result.current.send({ type: 'type', number: aadhaar }));
  await consent();
  await reaches('consent');
  // The digest is compared on the phone, so neither try reaches the server.
  expect(server.sent).toHaveLength(0);
});

test('a member without a digest on record can type a number only if it is their first one', async () => {
  store.dispatch(
    saveTogether({
      ...store.getState(),
      benSelectedStateCode: '29',
      selectedSchemeCode: 'ROZ-UVIZ',
    }),
  );
  // Without `aadharId` there is no digest to compare with.
  const member = { memberId: 'M1' };
  const begin = async (options: Partial<ExchangeOptions>) => {
    const road = run({
      subject: { member, purpose: 'N' },
      authType: 'EKYC',
      ...options,
    });
    act(() => road.result.current.send({ type: 'type', number: aadhaar }));
    await road.consent();
    return road;
  };
  // An entry that the caller made `plain` is not compared if the record is empty, so no check
  // stands before the consent.
  await (await begin({ number: { entry: 'plain' } })).reaches('consent');
  // The default entry is `masked`, which is compared even with an empty record, so the check
  // refuses. The single alert also shows that the first exchange raised none.
  const masked = await begin({});
  await waitFor(() => expect(alert).toHaveBeenCalledTimes(1));
  await masked.reaches('open');
});

test('the answer to a start is dropped if another person was picked meanwhile', async () => {
  // Replaced by the real resolver when the server gets the request, so the test decides when the
  // answer comes.
  let answer: () => void = () => undefined;
  server.answer(init, async () => {
    await new Promise<void>((resolve) => {
      answer = resolve;
    });
    return { body: { transactionid: 'auth-1' } };
  });
  const options = async (memberId: string): Promise<ExchangeOptions> => ({
    subject: {
      member: await memberOf(memberId, memberId === 'M2' ? '133333333331' : aadhaar),
      purpose: 'D',
    },
    authType: 'AUTHENTICATION',
  });
  const { result, rerender, consent, allow } = run(await options('M1'));
  await consent();
  allow();
  // The other person must be picked after the request has left and before its answer.
  await waitFor(() => expect(sentTo(init)).toHaveLength(1));
  rerender(await options('M2'));
  // The restart takes effect in the same render, so the number of M1 is gone before that of M2 is
  // deciphered.
  expect(result.current).toMatchObject({ aadhaar: '', state: { step: 'open', mode: undefined } });
  // Leaving the step `starting` has already cut off its call, so this answer must not set `init`
  // for M2.
  await act(async () => answer());
  await waitFor(() => expect(result.current.aadhaar).toBe('133333333331'));
  expect(result.current.state).toMatchObject({ step: 'open', init: undefined });
});

const Panel = (options: ExchangeOptions): ReactElement => (
  <ExchangePanel exchange={useAadhaarExchange(options)} />
);

/**
 * A hospital's patient has no field for a number. The number on record is enciphered with H1
 * instead of the login's transaction id, and null means that there is none.
 */
const patient = (sealed: string | null): ExchangeOptions => ({
  system: 'transaction',
  subject: { ids: ['27', 'C1', 'H1', 'P1'], purpose: 'K' },
  authType: 'AUTHENTICATION',
  number: { entry: 'none', sealed, passPhrase: 'H1' },
});

// In English the transaction system leaves out the one-time password, so three of the four modes
// remain.
test.each([
  ['ENG', 3],
  ['HND', 4],
  ['MARATHI', 4],
] as const)('in %s a hospital has %i ways to prove a patient', (localLang, ways) => {
  store.dispatch(saveTogether({ localLang }));
  expect(run(patient(null)).result.current.offered).toHaveLength(ways);
});

// The text "sealed" is no cipher text, so deciphering it fails. The operator has no number either,
// but a subject with a `userId` needs none from the record.
test.each<[who: string, options: (sealed: string) => ExchangeOptions, told: string]>([
  [
    'a patient without a number on record',
    () => patient(null),
    'There is no Aadhaar number on record',
  ],
  ['one with a number', patient, 'nothing'],
  [
    'one whose number nobody can read',
    () => patient('sealed'),
    'The Aadhaar number on record could not be read',
  ],
  [
    'an operator, whose number the servers know',
    () => ({ subject: { userId: 'U1' }, authType: 'EKYC', number: { entry: 'none' } }),
    'nothing',
  ],
])(
  'a missing or unreadable Aadhaar number is told before the consent: %s',
  async (_, options, told) => {
    show(<Panel {...options(await aesUtil.encrypt('H1', aadhaar))} />);
    await allLoaded();
    // No message on the screen counts as "nothing", so one comparison serves all rows.
    expect(screen.queryByText(/Aadhaar number on record/)?.children ?? ['nothing']).toEqual([told]);
    // A mode can be chosen only if there is no problem with the number.
    expect(screen.queryAllByRole('radio', { name: 'Finger Print' })).toHaveLength(
      told === 'nothing' ? 1 : 0,
    );
  },
);

test('the evidence of a new family has no `transactionid`, and the accepted number stays on the screen, locked', async () => {
  // `authMode` of this answer comes back as `startMode` of the identity.
  server.answer(init, { body: { transactionid: 'auth-1', authMode: 'OTP' } });
  server.answer(validate, await answered('UKC:auth-1'));
  const { result, reaches, consent, allow, type } = run({
    subject: { ids: ['27', 'S1', 'null', 'null'], purpose: 'F' },
    authType: 'EKYC',
    number: { entry: 'masked', known: aadhaar },
    isBrief: true,
  });
  await consent();
  allow();
  await reaches('evidence');
  type();
  await reaches('accepted');
  // The list of one also shows that the evidence went out only once.
  expect(sentTo(validate)).toEqual([expect.not.objectContaining({ transactionid: 'auth-1' })]);
  expect(result.current.state.identity?.startMode).toBe('OTP');

  // The panel gets the finished exchange as a fixed value, so only `stays` differs between the two
  // renders.
  const { rerender } = show(<ExchangePanel exchange={result.current} stays />);
  expect(screen.getByText('XXXXXXXX2221')).toBeVisible();
  expect(screen.getByRole('img', { name: 'Verified' })).toBeVisible();
  expect(screen.getByRole('radio', { name: 'Aadhaar OTP' })).toBeDisabled();
  rerender(<ExchangePanel exchange={result.current} />);
  expect(screen.queryByText('XXXXXXXX2221')).toBeNull();
});
