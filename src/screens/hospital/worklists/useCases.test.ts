/*
 * Runs useCases against a fake server and checks what it shows and which calls it sends. The hook
 * first counts the cases of each status, then loads one page for the chosen status, so a test
 * prepares both answers and can replace them midway. The tests follow the clerk's choice of
 * status, page and size through late answers, cancellations, updates and failures. Each test gets
 * a new server, whose record of sent calls serves as evidence.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { Alert } from 'react-native';
import { actions } from '@/Store/state';
import { store } from '@/Store/store';
import { fakeServer, type Sent } from '../../../../test/server';
import { Ground } from '../../../../test/show';
import { draftLater, leaveDraft, submitWithoutDrafts } from '../case/drafts';
import { nothing } from '../case/edits';
import { kinds, type WorklistKind } from './kinds';
import { useCases } from './useCases';

const role = { entityId: '61007' };
const count = (status: number) => ({ status, statusdescription: 'Registered', count: 12 });
const one = (registrationid: string) => ({ registrationid });
/**
 * Shortens a list request to its status, page and page size, such as '15 1 10'. Answers that use
 * this as a registration id show on the screen which request they belong to.
 */
const asked = ({ body }: Sent) => {
  const { pagenumber, pagesize, searchcriteria } = JSON.parse(body ?? '');
  return [searchcriteria[0].value, pagenumber, pagesize].join(' ');
};

let server: ReturnType<typeof fakeServer>;
beforeEach(() => {
  server = fakeServer();
  // Status 14 comes first here, yet a list without a choice opens at 15, because the hook prefers
  // registered cases to the first row.
  server.answer('/beneficiary/count', { body: { patientcount: [14, 15].map(count) } });
});
const lists = () => server.sent.filter(({ url }) => url.endsWith('/beneficiary/list')).map(asked);
const open = (kind: WorklistKind, given?: Parameters<typeof useCases>[2]) =>
  renderHook(() => useCases(kind, role, given), { wrapper: Ground }).result;

test('a late answer for a page that was left is ignored; another size or status starts at page 1', async () => {
  // Holds the functions that release the delayed answers, so the test decides when they arrive.
  const late: (() => void)[] = [];
  server.answer('/beneficiary/list', async (request) => {
    if (asked(request) === '15 2 10') {
      await new Promise<void>((resolve) => late.push(resolve));
    }
    return { body: { cases: [one(asked(request))], totalcount: 25 } };
  });
  const list = open(kinds.DashboardScreenPro);
  const shown = () => list.current.listed?.cases[0]?.registrationid;
  await waitFor(() => expect(shown()).toBe('15 1 10'));
  act(() => list.current.turnTo(2));
  await waitFor(() => expect(late).toHaveLength(1));
  // Page 2 is still on its way, so the former page stays on the screen as a placeholder.
  expect(shown()).toBe('15 1 10');
  act(() => list.current.resize(20));
  await waitFor(() => expect(shown()).toBe('15 1 20'));
  // The released answer belongs to the key with page 2 and size 10, which the list has left by
  // now, so it can't replace the page of 20.
  await act(async () => late[0]?.());
  expect(shown()).toBe('15 1 20');
  act(() => list.current.turnTo(2));
  await waitFor(() => expect(shown()).toBe('15 2 20'));
  act(() => list.current.choose(14));
  await waitFor(() => expect(shown()).toBe('14 1 20'));
  expect(list.current.listed?.status).toBe(14);
});

test('a list that came with the route shows at once, and keeps its page after a cancellation', async () => {
  server.answer('/beneficiary/list', (request) => ({
    body: { cases: [one('a'), one(asked(request))], totalcount: 25 },
  }));
  // The order is the reverse of the server's, which later tells the counts of the route from new
  // ones.
  const gridList = [15, 14].map(count);
  const list = open(kinds.PreAuthSearchList, {
    data: [one('handed over')],
    mode: count(14),
    selectedGridLabel: 1,
    currentUserRole: role,
    gridList,
  });
  expect(list.current.listed?.cases).toEqual([one('handed over')]);
  await waitFor(() => expect(lists()).toEqual(['14 1 10']));
  act(() => list.current.turnTo(2));
  await waitFor(() => expect(list.current.listed?.cases[1]).toEqual(one('14 2 10')));
  // Both calls asked for lists: the counts came with the route, so none had to be loaded.
  expect(server.sent).toHaveLength(2);

  // dropCancelled takes the id of the cancelled case from the store, so the case must be saved
  // there first.
  store.dispatch(actions.saveSelectedWorklist(one('a')));
  act(() => list.current.dropCancelled());
  await waitFor(() => expect(list.current.listed?.cases).toEqual([one('14 2 10')]));
  // The new count gets a new answer number, which is part of the list's key, so the list is loaded
  // again. This kind of list keeps its choice even then, hence page 2 once more.
  await waitFor(() => expect(lists()).toEqual(['14 1 10', '14 2 10', '14 2 10']));
  // The fake server still sends case 'a', so its return proves that the list came from the server
  // again.
  await waitFor(() => expect(list.current.listed?.cases).toHaveLength(2));
  // This list shows the servers' own names for the statuses, in the servers' order.
  expect(list.current.rows.map(({ label }) => label)).toEqual(['Registered(12)', 'Registered(12)']);
  // The route had 15 in the first place, so 14 here shows that the new counts have arrived.
  expect(list.current.rows[0]?.status).toBe(14);
});

test('after a change of a case the list is updated, and the clerk keeps status and page', async () => {
  server.answer('/beneficiary/list', (request) => ({
    body: { cases: [one(asked(request))], totalcount: 25 },
  }));
  const list = open(kinds.DashboardScreenPro);
  await waitFor(() => expect(list.current.listed).toBeDefined());
  act(() => list.current.choose(14));
  act(() => list.current.turnTo(2));
  await waitFor(() => expect(list.current.listed?.cases).toEqual([one('14 2 10')]));

  // This failure makes the hook count again: 12 cases are more than the 10 before page 2, so the
  // page can't be empty and the error stands.
  server.answer('/beneficiary/list', { status: 500 });
  act(() => list.current.catchUp());
  await waitFor(() => expect(list.current.retry).toBeDefined());
  expect(list.current.listed?.cases).toEqual([one('14 2 10')]);

  server.answer('/beneficiary/count', { body: { patientcount: [{ ...count(14), count: 11 }] } });
  // An empty array is a proper list and is taken as it is, without another count.
  server.answer('/beneficiary/list', { body: { cases: [] } });
  act(() => list.current.retry?.());
  await waitFor(() => expect(list.current.listed?.cases).toEqual([]));
  // The new counts were stored under the old answer number. With a new number, the choice of
  // status 14 and page 2 would no longer hold.
  expect(list.current).toMatchObject({ status: 14, page: 2, retry: undefined });
  expect(list.current.rows.map(({ label }) => label)).toEqual([
    'Preauthorization to be Submitted(11)',
  ]);
});

const none = { error: { message: 'No cases' } };

// A refused list on page 1 is empty only if the new count for status 15 isn't above 0; with 3
// cases left, the refusal remains an error. The gateway's 503 doesn't count as a refusal, so it
// stays an error even with 0 cases.
test.each<[string, { status?: number; body: unknown }, left: number, isEmpty: boolean]>([
  ['a refusal in words', { body: none }, 0, true],
  ['a refusal with an error status', { status: 404, body: none }, 0, true],
  ['an error status without words', { status: 404, body: '' }, 0, true],
  ['a sentence in place of the list', { body: 'No cases' }, 0, true],
  ['a list that is missing', { body: { cases: null } }, 0, true],
  ['a refusal although there are cases', { body: none }, 3, false],
  ['an error status although there are cases', { status: 500, body: '' }, 3, false],
  ['a sentence although there are cases', { body: 'Service is busy' }, 3, false],
  ['a missing list although there are cases', { body: {} }, 3, false],
  ['an error of a gateway', { status: 503, body: none }, 0, false],
])('after %s the list is empty, or can be loaded again', async (_, answer, left, isEmpty) => {
  const alert = jest.spyOn(Alert, 'alert').mockImplementation((_title, _text, [button] = []) => {
    button?.onPress?.();
  });
  // Spying again on the same method returns the existing mock, which could still hold the calls of
  // the row before.
  alert.mockClear();
  server.answer('/beneficiary/list', () => {
    // The first counts are old by now, so only new ones show how many cases are left.
    const now = { patientcount: [{ ...count(15), count: left }] };
    server.answer('/beneficiary/count', { body: now });
    return answer;
  });
  const list = open(kinds.DashboardScreenPro);
  await waitFor(() => expect(list.current.listed ?? list.current.retry).toBeDefined());
  expect(list.current.listed?.cases).toEqual(isEmpty ? [] : undefined);
  expect(list.current.retry === undefined).toBe(isEmpty);
  expect(alert).toHaveBeenCalledTimes(isEmpty ? 0 : 1);
});

test('neither an answer without counts nor one refusal in the background changes the list on the screen', async () => {
  server.answer('/beneficiary/list', { body: { cases: [one('a')], totalcount: 11 } });
  const list = open(kinds.DashboardScreenPro);
  await waitFor(() => expect(list.current.listed).toBeDefined());
  act(() => list.current.choose(14));
  act(() => list.current.turnTo(2));
  // The three lists are the first page of 15, the first page of 14 and its second page.
  await waitFor(() => expect(lists()).toHaveLength(3));
  const shown = { status: 14, page: 2, rows: list.current.rows, listed: { cases: [one('a')] } };

  server.answer('/beneficiary/count', { body: {} });
  act(() => list.current.reload());
  // One count and three lists were sent before, so the fifth call is the repeated count.
  await waitFor(() => expect(server.sent).toHaveLength(5));
  // Leaves time for a list call that must not come: an answer without counts keeps the former
  // answer number, and so the key of the list.
  await act(() => new Promise((resolve) => setTimeout(resolve, 50)));
  expect(list.current).toMatchObject(shown);
  expect(lists()).toHaveLength(3);

  server.answer('/beneficiary/list', { body: none });
  act(() => list.current.catchUp());
  await waitFor(() => expect(list.current.retry).toBeDefined());
  expect(list.current).toMatchObject(shown);

  // Page 2 starts after 10 cases. With 12 the refusal was an error; with exactly 10 nothing is
  // left for this page, so it is empty.
  server.answer('/beneficiary/count', { body: { patientcount: [{ ...count(14), count: 10 }] } });
  act(() => list.current.retry?.());
  await waitFor(() => expect(list.current.listed?.cases).toEqual([]));
  expect(list.current).toMatchObject({ status: 14, page: 2, retry: undefined });
});

// With no former counts to keep, a missing list of counts gives no rows, and entries without a
// status are dropped. Without rows the list is never requested.
test.each([null, {}, { patientcount: '' }, { patientcount: [null, {}] }])(
  'the answer %j to the count means that there are no cases',
  async (body) => {
    server.answer('/beneficiary/count', { body });
    const list = open(kinds.DashboardScreenPro);
    await waitFor(() => expect(list.current.listed?.cases).toEqual([]));
    expect(list.current.retry).toBeUndefined();
    expect(lists()).toEqual([]);
  },
);

test('if the answer to a submission was lost, the draft is sent when the updated list still has the case', async () => {
  server.answer('/beneficiary/list', { body: { cases: [one('7')] } });
  const list = open(kinds.DashboardScreenPro);
  await waitFor(() => expect(list.current.listed?.cases).toHaveLength(1));
  // The draft also starts a timer, which must not outlast the test.
  jest.useFakeTimers();
  draftLater('7', () => ({
    ...{ registrationid: '7', person: {}, amount: undefined, remarks: '', rows: nothing.rows },
    admission: { admissiondate: null, surgerydate: null, admissiontype: '' },
  }));
  // The draft's timer stays on the fake clock, so it can't send the draft later; waitFor goes on
  // in real time.
  jest.useRealTimers();
  const lost = new Error('No answer');
  await expect(submitWithoutDrafts('7', () => Promise.reject(lost))).rejects.toBe(lost);
  leaveDraft('7');
  const drafts = () => server.sent.filter(({ url }) => url.endsWith('/preauth/draft'));
  // Leaving the case sends nothing after a lost answer. Only the updated list, which still has
  // case '7', leads to the draft.
  expect(drafts()).toEqual([]);
  act(() => list.current.catchUp());
  await waitFor(() => expect(drafts()).toHaveLength(1));
});
