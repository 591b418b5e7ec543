import { CallFailure } from '@/services/failures';
import * as navigation from '@/services/navigation';
import { queryClient } from '@/services/queries';
import { riru } from '@/services/riru';
import { leaveSession } from '@/services/session';
import { draftLater, dropDrafts, leaveDraft, submitWithoutDrafts } from './drafts';
import { type Edits, nothing, reduce } from './edits';
import { storedRequest } from './facts/queries';
import type { RequestMode } from './requestModes';

const id = '1000';
const admission = { admissiondate: '', surgerydate: '', admissiontype: '' };

let edits: Edits;
let save: jest.SpyInstance;
const change = (display: string): void => {
  edits = reduce(edits, { type: 'add', list: 'diagnosis', record: { display } });
  draftLater(id, () => {
    const { rows, remarks } = edits;
    return { registrationid: id, person: {}, amount: undefined, admission, rows, remarks };
  });
};
const namesIn = ({ diagnosis }: { diagnosis?: unknown }) =>
  (diagnosis as { display: string }[]).map(({ display }) => display).join();
const drafted = () => save.mock.calls.map(([request]) => namesIn(request));
const wait = (time: number) => jest.advanceTimersByTimeAsync(time);

/** As whoever opens the case sees it. */
const open = async (mode: RequestMode = 'N') => {
  queryClient.clear();
  return namesIn(await queryClient.query(storedRequest(id, 'request', mode)));
};

beforeEach(() => {
  jest.useFakeTimers();
  save = jest.spyOn(riru, 'preauthDraftSave').mockResolvedValue('saved');
  const theirs = { requestid: 'P1', diagnosis: [{ display: 'Theirs' }] };
  jest.spyOn(riru, 'getPreAuthInfo').mockResolvedValue(theirs);
  edits = nothing;
  dropDrafts(id);
});
afterEach(async () => {
  await wait(60_000);
  jest.useRealTimers();
  jest.restoreAllMocks();
});

test('quick changes are one draft, and those behind a slow one another', async () => {
  save.mockImplementation(() => new Promise((resolve) => setTimeout(resolve, 30_000, 'saved')));
  change('A');
  change('B');
  await wait(4001);
  for (const name of ['C', 'D', 'E']) {
    change(name);
    await wait(5000);
  }
  leaveDraft(id);
  expect(drafted()).toEqual(['A,B']);
  await wait(60_000);
  expect(drafted()).toEqual(['A,B', 'A,B,C,D,E']);
  expect(await open()).toBe('Theirs');
});

const refused = (message: string, details: object) => new CallFailure('refused', message, details);

test.each<[string, CallFailure, tries: number]>([
  ['met no connection', CallFailure.offline(), 3],
  ['met a server in trouble', refused('Out of memory', { status: 500 }), 3],
  ['met the end of the session', refused('Log in', { status: 401, code: '401' }), 3],
  ['was too large', new CallFailure('unreachable', '', { status: 413 }), 1],
  ['was turned down', refused('Not now', { status: 400 }), 1],
])('a draft that %s opens the case all the same', async (_what, failure, tries) => {
  save.mockRejectedValue(failure);
  change('A');
  leaveDraft(id);
  await wait(0);
  expect([await open(), await open()]).toEqual(['A', 'A']);
  expect(save).toHaveBeenCalledTimes(tries);
  save.mockResolvedValue('saved');
  change('B');
  expect([await open(), await open()]).toEqual(['Theirs', 'Theirs']);
  expect(drafted().at(-1)).toBe('A,B');
});

test('a draft whose session ended on its way is sent in the next one', async () => {
  jest.spyOn(navigation, 'startAgainAt').mockReturnValue();
  save.mockReturnValueOnce(new Promise(() => undefined));
  change('A');
  leaveDraft(id);
  await leaveSession('login');
  expect(await open()).toBe('Theirs');
  expect(drafted()).toEqual(['A', 'A']);
});

const lost = new CallFailure('unreachable', 'No answer', { status: 0 });
const submit = (failure: CallFailure) =>
  submitWithoutDrafts(id, () => Promise.reject(failure)).catch(() => undefined);

test('no draft follows a request that was sent, though its answer may be lost', async () => {
  save.mockImplementationOnce(
    () => new Promise((_, fail) => setTimeout(fail, 9000, CallFailure.offline())),
  );
  change('A');
  await wait(4001);
  change('B');
  const isEnded = jest.fn();
  void submit(lost).then(isEnded);
  await wait(8000);
  expect(isEnded).not.toHaveBeenCalled();
  await wait(9000);
  expect(isEnded).toHaveBeenCalled();
  change('C');
  await wait(5000);
  // The first one may have arrived, whatever becomes of the next.
  await submit(refused('Submitted already', { status: 409 }));
  change('D');
  await wait(5000);
  leaveDraft(id);
  expect(await open()).toBe('A,B,C,D');
  expect(drafted()).toEqual(['A']);
  change('E');
  await wait(5000);
  expect(drafted()).toEqual(['A', 'A,B,C,D,E']);
});

test.each([
  ['never left the phone', CallFailure.offline()],
  ['was refused in words', refused('The wallet is empty', { status: 400 })],
])(
  'a submission that %s holds back neither the draft that waited nor a later one',
  async (...row) => {
    change('A');
    await submit(row[1]);
    await wait(0);
    expect(drafted()).toEqual(['A']);
    change('B');
    await wait(5000);
    expect(drafted()).toEqual(['A', 'A,B']);
  },
);

test('a request that has arrived leaves no draft behind', async () => {
  change('A');
  await submit(lost);
  change('B');
  await submitWithoutDrafts(id, () => Promise.resolve());
  expect(await open()).toBe('Theirs');
  await wait(5000);
  expect(save).not.toHaveBeenCalled();
});

test('what the phone alone has opens a case, though the server can’t say what it has', async () => {
  save.mockRejectedValue(CallFailure.offline());
  change('A');
  jest.spyOn(riru, 'getPreAuthInfo').mockRejectedValue(refused('Out of memory', { status: 500 }));
  expect(await open()).toBe('A');
});

test('a case that has moved on gets no draft, nor does one that is opened later', async () => {
  change('A');
  expect([await open('R'), await open()]).toEqual(['Theirs', 'Theirs']);
  await wait(5000);
  expect(save).not.toHaveBeenCalled();
});
