/*
 * Runs `useFacts` against a fake server and checks which facts a case shows, and when it counts as
 * ready or failed. Each test sets the answers by path, renders the hook inside `Ground` and waits
 * for a flag before it compares the rest. The tests vary the order in which answers arrive, their
 * status and whether they are empty. Some answers are replaced halfway through a test, so there
 * the order of the calls matters.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { fakeServer } from '../../../../test/server';
import { Ground } from '../../../../test/show';
import { caseViewOf } from './kinds/caseView';
import type { CaseKind } from './kinds/kind';
import { preAuth } from './kinds/preAuth';
import { preAuthQueried } from './kinds/preAuthQueried';
import { resubmission } from './kinds/resubmission';
import { underTreatment } from './kinds/underTreatment';
import { useFacts } from './useFacts';

/**
 * Holds an answer back for `time` milliseconds, so that the other request of the same test, which
 * has no such delay, is answered first.
 */
const after = (time: number, body: object) => async () => {
  await new Promise((resolve) => setTimeout(resolve, time));
  return { body };
};

type Answer = Parameters<ReturnType<typeof fakeServer>['answer']>[1];

const someone = { body: { name: 'Asha' } };

const amount = { claimedamount: '900' };
const request = { requestid: 'P1', amount };
const trouble = { status: 500, body: '' };

// Each row gives the claim's answer, the stored request's answer, the id to show and the expected
// `basis`. The claim's id wins whatever the order: C1 is shown even if P1 arrives 40 ms earlier.
// P1 is used only when the claim fails or has a null id.
test.each<[string, Answer, Answer, shown: string | undefined, basis: object | undefined]>([
  ['before the request', { body: { requestid: 'C1' } }, after(40, request), 'C1', request],
  ['after the request', after(40, { requestid: 'C1' }), { body: request }, 'C1', request],
  ['without an id', after(40, { requestid: null }), { body: request }, 'P1', request],
  ['as a failure', trouble, after(40, request), 'P1', request],
  ['without the request', { body: { requestid: 'C1' } }, trouble, 'C1', undefined],
  ['as a failure, like the request', trouble, trouble, undefined, undefined],
])('a paid case whose claim comes %s', async (_when, claim, asked, shown, basis) => {
  const server = fakeServer();
  server.answer('/beneficiary/info', someone);
  server.answer('/claim/info', claim);
  server.answer('/preauth/info', asked);
  // Collects the id of every render, not just the last one, so a wrong id that shows up briefly is
  // caught too.
  const seen = new Set<unknown>();
  const { result } = renderHook(
    () => {
      const facts = useFacts({ registrationid: '7' }, caseViewOf(42));
      seen.add(facts.stored?.requestid);
      return facts;
    },
    { wrapper: Ground },
  );
  await waitFor(() => expect(result.current.isReady).toBe(true));
  // A set keeps the order of insertion and drops duplicates. With C1 this expects `[undefined,
  // 'C1']`, so P1 must not appear in between. If no id is shown, it expects just `[undefined]`.
  expect([...seen]).toEqual([...new Set([undefined, shown])]);
  // A case can be ready and failed at once: when only the claim loads, C1 is shown, but there is
  // no `basis` and `hasFailed` is true.
  expect([result.current.basis, result.current.hasFailed]).toEqual([basis, !basis]);
});

test('a treated case stays ready while the screen above it loads past cases', async () => {
  const server = fakeServer();
  server.answer('/beneficiary/info', someone);
  server.answer('/preauth/info', { body: { requestid: 'P1' } });
  server.answer('/dynamicform/info', { body: { forms: [{ formid: 1 }] } });
  // This promise never settles, so the past cases are still loading when the test ends.
  server.answer('/patienthistory', () => new Promise(() => undefined));
  const open = (kind: CaseKind) =>
    renderHook(() => useFacts({ registrationid: '7', programid: 'P1' }, kind), { wrapper: Ground });
  const { result } = open(underTreatment);
  await waitFor(() => expect(result.current.isReady).toBe(true));
  open(resubmission);
  // Without this wait, the last check could pass before the second screen has asked for anything.
  await waitFor(() =>
    expect(server.sent.some(({ url }) => url.endsWith('/patienthistory'))).toBe(true),
  );
  expect(result.current.isReady).toBe(true);
});

// A history that fails to load keeps its step. Only one that is known to be empty loses it.
test.each<[string, { status?: number; body: unknown }, boolean]>([
  ['with entries', { body: [{ sno: 1 }] }, true],
  ['without entries', { body: [] }, false],
  ['that can’t be loaded', { status: 500, body: '' }, true],
])('in a queried case, a history %s has a step: %s', async (_, answer, isThere) => {
  const server = fakeServer();
  server.answer('/beneficiary/info', someone);
  server.answer('/preauth/info', { body: { requestid: 'P1' } });
  server.answer('benId=P1', answer);
  server.answer('registrationid=7', answer);
  const { result } = renderHook(
    () => useFacts({ registrationid: '7', programid: 'P1' }, preAuthQueried),
    { wrapper: Ground },
  );
  await waitFor(() => expect(result.current.isReady).toBe(true));
  expect([result.current.hasPast, result.current.hasLog]).toEqual([isThere, isThere]);
});

test.each(['/beneficiary/info', '/preauth/info'])(
  'a queried case does not open if the answer of %s is empty',
  async (path) => {
    const server = fakeServer();
    server.answer('/beneficiary/info', someone);
    server.answer('/preauth/info', { body: { requestid: 'P1' } });
    // Has to come after the two usual answers, because it replaces one of them.
    server.answer(path, { body: {} });
    const { result } = renderHook(() => useFacts({ registrationid: '7' }, preAuthQueried), {
      wrapper: Ground,
    });
    // `isReady` is false before any answer as well, so the check below means something only once
    // the failure is known.
    await waitFor(() => expect(result.current.hasFailed).toBe(true));
    expect(result.current.isReady).toBe(false);
  },
);

/** Opens a new case. `answer` is what the server says when it is asked for the stored request. */
const openNew = (answer: Answer) => {
  const server = fakeServer();
  server.answer('/beneficiary/info', { body: { name: 'Asha', careplan: { careplanid: '27' } } });
  server.answer('/preauth/info', answer);
  const { result } = renderHook(() => useFacts({ registrationid: '7' }, preAuth), {
    wrapper: Ground,
  });
  return { server, result };
};

// The last column says both whether `startEmpty` is offered and whether the case becomes ready
// after it. Status 500 allows it, but 503 and no answer at all don't.
test.each<[string, Answer, boolean]>([
  ['fails', { status: 500, body: '' }, true],
  ['is too busy', { status: 503, body: '' }, false],
  ['can’t be reached', 'no answer', false],
])('if the server with a draft %s, the case can begin with empty lists: %s', async (...row) => {
  const [, answer, canStart] = row;
  const { result } = openNew(answer);
  await waitFor(() => expect(result.current.hasFailed).toBe(true));
  expect([result.current.isReady, Boolean(result.current.startEmpty)]).toEqual([false, canStart]);
  act(() => result.current.startEmpty?.());
  await waitFor(() => expect(result.current.isReady).toBe(canStart));
  // After an empty start `stored` is `{}` rather than undefined, and `startEmpty` is no longer
  // offered.
  expect([result.current.stored, result.current.startEmpty]).toEqual([
    canStart ? {} : undefined,
    undefined,
  ]);
});

test('a retry of the amount asks for a missing tax rate first', async () => {
  const { server, result } = openNew({ body: {} });
  const isTaxed = { propertyname: 'GST Applicable', propertyvalue: 'Y' };
  server.answer('/hospital/profile/details', { body: { propertylist: [isTaxed] } });
  const refusal = { body: { error: { message: 'No rate found' } } };
  server.answer('/gstdetails', refusal);
  // A refusal in the body of an answer doesn't hold up the amount, so the first retry gets through
  // to `ask`. The 503 below does hold it up.
  await waitFor(() => expect(result.current.unpriced).toBeUndefined());
  const ask = jest.fn();
  const retry = () => act(() => result.current.retryAmount(ask));
  await retry();
  expect(ask).toHaveBeenCalledTimes(1);
  server.answer('/gstdetails', { status: 503, body: '' });
  await retry();
  await waitFor(() => expect(result.current.unpriced).toEqual({ by: 'gst', hasFailed: true }));
  server.answer('/gstdetails', { body: [{ gstpercentage: '18' }] });
  await retry();
  await waitFor(() => expect(result.current.gstpercentage).toBe('18'));
  expect(result.current.unpriced).toBeUndefined();
  // The new rate starts a new query for the amount by itself.
  expect(ask).toHaveBeenCalledTimes(1);
});
