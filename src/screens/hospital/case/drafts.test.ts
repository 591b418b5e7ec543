/*
 * Checks when drafts are sent, held back or deleted, on a fake clock and with the server calls
 * mocked. `change` adds a diagnosis and schedules a draft, `drafted` lists the diagnoses in each
 * draft sent so far, and `open` tells what the clerk would see: 'Theirs' from the server, or the
 * names in the draft on the phone.
 */
import { actions } from '@/Store/state';
import { store } from '@/Store/store';
import { CallFailure } from '@/services/failures';
import * as navigation from '@/services/navigation';
import { queryClient } from '@/services/queries';
import { riru } from '@/services/riru';
import { leaveSession } from '@/services/session';
import { draftLater, dropDrafts, leaveDraft, listCases, submitWithoutDrafts } from './drafts';
import { type Edits, nothing, reduce } from './edits';
import { storedRequest } from './facts/queries';
import type { RequestMode } from './requestModes';

const id = '1000';
const admission = { admissiondate: '', surgerydate: '', admissiontype: '' };

let edits: Edits;
let save: jest.SpyInstance;
const change = (display: string): void => {
  edits = reduce(edits, { type: 'add', list: 'diagnosis', record: { display } });
  // The callback reads `edits` when the draft is sent, not when the change is made.
  draftLater(id, () => {
    const { rows, remarks } = edits;
    return { registrationid: id, person: {}, amount: undefined, admission, rows, remarks };
  });
};
const namesIn = ({ diagnosis }: { diagnosis?: unknown }) =>
  (diagnosis as { display: string }[]).map(({ display }) => display).join();
const drafted = () => save.mock.calls.map(([request]) => namesIn(request));
const wait = (time: number) => jest.advanceTimersByTimeAsync(time);

/** The diagnoses that a clerk sees after opening the case. */
const open = async (mode: RequestMode = 'N') => {
  // Without this, a second opening could be answered from the cache and wouldn't try the draft
  // again.
  queryClient.clear();
  return namesIn(await queryClient.query(storedRequest(id, 'request', mode)));
};

beforeEach(() => {
  jest.useFakeTimers();
  save = jest.spyOn(riru, 'preauthDraftSave').mockResolvedValue('saved');
  const theirs = { requestid: 'P1', diagnosis: [{ display: 'Theirs' }] };
  jest.spyOn(riru, 'getPreAuthInfo').mockResolvedValue(theirs);
  edits = nothing;
  // The drafts live in the module and outlast a test, so each test has to start by deleting them.
  dropDrafts(id);
});
afterEach(async () => {
  // Runs the timers that a test left behind while the mocks are still in place, so that none
  // reaches the next test.
  await wait(60_000);
  jest.useRealTimers();
  jest.restoreAllMocks();
});

test('quick changes are sent in one draft, and changes during a slow save in one more', async () => {
  save.mockImplementation(() => new Promise((resolve) => setTimeout(resolve, 30_000, 'saved')));
  change('A');
  change('B');
  await wait(4001);
  for (const name of ['C', 'D', 'E']) {
    change(name);
    await wait(5000);
  }
  // The sends for C, D and E already wait for the slow save, and this call joins them. Still only
  // one more draft goes out: C and D have been replaced, and the last sender finds the draft
  // deleted.
  leaveDraft(id);
  expect(drafted()).toEqual(['A,B']);
  await wait(60_000);
  expect(drafted()).toEqual(['A,B', 'A,B,C,D,E']);
  expect(await open()).toBe('Theirs');
});

const refused = (message: string, details: object) => new CallFailure('refused', message, details);

test.each<[string, CallFailure, tries: number]>([
  ['a lost connection', CallFailure.offline(), 3],
  ['a server error', refused('Out of memory', { status: 500 }), 3],
  ['the end of the session', refused('Log in', { status: 401, code: '401' }), 3],
  ['a refusal for its size', new CallFailure('unreachable', '', { status: 413 }), 1],
  ['a refusal', refused('Not now', { status: 400 }), 1],
])('a case shows its unsaved draft after %s', async (_what, failure, tries) => {
  save.mockRejectedValue(failure);
  change('A');
  leaveDraft(id);
  await wait(0);
  expect([await open(), await open()]).toEqual(['A', 'A']);
  // Leaving the screen is the first try, and each of the two openings is another. After a refusal
  // `isDue` is false, so the openings don't try again.
  expect(save).toHaveBeenCalledTimes(tries);
  save.mockResolvedValue('saved');
  // A new change makes a new draft that is due again, even after a refusal.
  change('B');
  expect([await open(), await open()]).toEqual(['Theirs', 'Theirs']);
  expect(drafted().at(-1)).toBe('A,B');
});

test('a draft that was being sent when the session ended is sent again in the next session', async () => {
  jest.spyOn(navigation, 'startAgainAt').mockReturnValue();
  // This save never settles, so opening the case would hang if the end of the session didn't clear
  // the running saves.
  save.mockReturnValueOnce(new Promise(() => undefined));
  change('A');
  leaveDraft(id);
  await leaveSession('login');
  expect(await open()).toBe('Theirs');
  expect(drafted()).toEqual(['A', 'A']);
});

/**
 * Unlike an offline failure, this one leaves open whether the request has arrived.
 */
const lost = new CallFailure('unreachable', 'No answer', { status: 0 });
const submit = (failure: CallFailure) =>
  submitWithoutDrafts(id, () => Promise.reject(failure)).catch(() => undefined);

/**
 * The default status counts as registered in `listCases`.
 */
const page = (status = 15, registrationid = id) => ({ status, cases: [{ registrationid }] });
/** Loads a list with one case. */
const list = (...given: Parameters<typeof page>) =>
  listCases(() => Promise.resolve(page(...given)));

test('after a submission whose answer was lost, no draft is sent until a list that was loaded later shows the case as registered', async () => {
  save.mockImplementationOnce(
    () => new Promise((_, fail) => setTimeout(fail, 9000, CallFailure.offline())),
  );
  change('A');
  await wait(4001);
  change('B');
  const isEnded = jest.fn();
  void submit(lost).then(isEnded);
  await wait(8000);
  // The submission waits for the running save of A, which began about 4 seconds in and takes 9. At
  // 12 seconds it hasn't ended.
  expect(isEnded).not.toHaveBeenCalled();
  await wait(9000);
  expect(isEnded).toHaveBeenCalled();
  change('C');
  await wait(5000);
  // This list is asked for at 26 seconds and answers at 28. The second submission fails at 27, so
  // the list is too old to release the draft.
  const early = listCases(
    () =>
      new Promise<ReturnType<typeof page>>((resolve) => {
        setTimeout(resolve, 2000, page());
      }),
  );
  await wait(1000);
  // The first submission may have arrived, even if this one is refused.
  const refusal = refused('Submitted already', { status: 409 });
  // The list inside loads while the submission is running. The recorded time is then infinite, so
  // it releases nothing either.
  const again = submitWithoutDrafts(id, () => list().then(() => Promise.reject(refusal)));
  await expect(again).rejects.toBe(refusal);
  await wait(1000);
  await early;
  change('D');
  await wait(5000);
  leaveDraft(id);
  // A list with another status, or without this case, doesn't release the draft.
  await list(14);
  await list(15, '2000');
  jest.spyOn(riru, 'getPreAuthInfo').mockRejectedValueOnce(CallFailure.offline());
  await expect(open()).rejects.toThrow();
  leaveDraft(id);
  store.dispatch(actions.saveRefreshDashboard(false));
  expect(await open()).toBe('A,B,C,D');
  expect(drafted()).toEqual(['A']);
  // The list that has opened the case may be old, so the worklist must load again.
  expect(store.getState().refreshDashboard).toBe(true);
  await list();
  expect(drafted()).toEqual(['A', 'A,B,C,D']);
  change('E');
  await wait(5000);
  expect(drafted()).toEqual(['A', 'A,B,C,D', 'A,B,C,D,E']);
});

test('if the session ended during a submission, the draft is sent when a list of the next session shows the case as registered', async () => {
  jest.spyOn(navigation, 'startAgainAt').mockReturnValue();
  change('A');
  void submitWithoutDrafts(id, () => new Promise(() => undefined));
  await leaveSession('login');
  await wait(5000);
  expect(drafted()).toEqual([]);
  // The end of the session recorded the submission as failed 5 seconds earlier, so this list is
  // recent enough.
  await list();
  expect(drafted()).toEqual(['A']);
});

test.each([
  ['never left the phone', CallFailure.offline()],
  ['was refused', refused('The wallet is empty', { status: 400 })],
])(
  'after a submission that %s, both the waiting draft and later drafts are sent',
  async (...row) => {
    change('A');
    await submit(row[1]);
    // The draft is sent without being awaited, so this lets it finish. It goes out at once, not
    // after the usual delay.
    await wait(0);
    expect(drafted()).toEqual(['A']);
    change('B');
    await wait(5000);
    expect(drafted()).toEqual(['A', 'A,B']);
  },
);

test('a successful submission deletes the draft', async () => {
  change('A');
  await submit(lost);
  change('B');
  // Success deletes both the draft and the mark of the lost submission, so the timers of A and B
  // find nothing to send.
  await submitWithoutDrafts(id, () => Promise.resolve());
  expect(await open()).toBe('Theirs');
  await wait(5000);
  expect(save).not.toHaveBeenCalled();
});

test('a draft on the phone opens the case, even if the server can’t load the stored request', async () => {
  save.mockRejectedValue(CallFailure.offline());
  change('A');
  jest.spyOn(riru, 'getPreAuthInfo').mockRejectedValue(refused('Out of memory', { status: 500 }));
  expect(await open()).toBe('A');
});

test('opening a case for a resubmission deletes the draft of its first request', async () => {
  change('A');
  // The second opening, in the normal mode, shows that the draft is gone and not merely passed
  // over.
  expect([await open('R'), await open()]).toEqual(['Theirs', 'Theirs']);
  await wait(5000);
  expect(save).not.toHaveBeenCalled();
});
