/*
 * Checks what a person sees when a call fails, when the session ends, and when a second press is
 * ignored. The dialog is mocked and stays open until a test calls `close`, so the tests can look
 * at the state before and after. The usual order is to start a report, check, close the dialog and
 * only then await the report. The store and the query client are the real ones, shared by all
 * tests.
 */
import * as dialog from '@/platform/dialog';
import { actions } from '@/Store/state';
import { store } from '@/Store/store';
import { CallFailure, Obstacle } from './failures';
import { type CallMeta, once, queryClient, reportFailure } from './queries';
import * as session from './session';

declare const global: { __DEV__: boolean };

/**
 * Closes the dialog that was opened last, because each new dialog replaces this function.
 */
let close: (place: number) => void;
let openDialog: jest.SpyInstance;
let print: jest.SpyInstance;
beforeEach(() => {
  print = jest.spyOn(console, 'error').mockReturnValue();
  openDialog = jest.spyOn(dialog, 'openDialog').mockImplementation(
    () =>
      new Promise((resolve) => {
        close = resolve;
      }),
  );
  // Logged in before each test, so that the end of a session shows as a change to false.
  store.dispatch(actions.isLogin(true));
});
afterEach(() => jest.restoreAllMocks());

const expired = new CallFailure('refused', 'Session expired', { code: 'KWYXM00200' });

const silence = 'Server is not responding, please try after some time';
const refused = (status: number) => new CallFailure('refused', 'No', { status });
const rejected = { title: ' ', button: 'Ok' };

// The words in `rejected` apply to status 400, but not to 200 or a missing connection. An
// `Obstacle` keeps its own words, and of a mistake in the code only the first line is shown.
test.each<[Error, CallMeta, string[]]>([
  [new Error('x is undefined\n> 25 |'), {}, ['ERROR', 'Error: x is undefined', 'Dismiss']],
  [refused(400), {}, ['ERROR', 'No', 'Dismiss']],
  [refused(200), { rejected }, ['ERROR', 'No', 'Dismiss']],
  [refused(400), { rejected }, [' ', 'No', 'Ok']],
  [
    CallFailure.offline(),
    { rejected },
    ['ERROR', 'Sorry, It seems your device not connected to internet', 'Dismiss'],
  ],
  [
    CallFailure.offline(),
    { offline: 'Oops!, ' },
    ['ERROR', 'Oops!, It seems your device not connected to internet', 'Dismiss'],
  ],
  [new Obstacle('Permission', 'Allow it'), { rejected }, ['Permission', 'Allow it', 'Dismiss']],
])('failure %# shows the right alert', async (error, meta, [title, message, button]) => {
  // Not awaited yet, because the report only settles after `close`.
  const told = reportFailure(error, meta);
  expect(openDialog).toHaveBeenCalledWith(title, message, [button]);
  close(0);
  await told;
});

test('a released app says nothing of a mistake in its code', async () => {
  jest.replaceProperty(global, '__DEV__', false);
  const told = reportFailure(new Error('x is undefined'));
  expect(openDialog).toHaveBeenCalledWith('ERROR', silence, ['Dismiss']);
  close(0);
  await told;
  await reportFailure(new Error('x is undefined'), { alert: false });
  expect(print).not.toHaveBeenCalled();
});

test('if a call without alerts fails, only a mistake in the code reaches the console', async () => {
  const mistake = new Error('x is undefined');
  for (const error of [refused(400), new Obstacle('Permission', 'Allow it'), mistake]) {
    await reportFailure(error, { alert: false });
  }
  expect(print.mock.calls).toEqual([[mistake]]);
});

test('ten calls that fail in the same way show one alert, and a call without alerts shows none', async () => {
  const all = Array.from({ length: 10 }, () => reportFailure(new CallFailure('refused', 'No')));
  // This can be awaited while the other alert is still open, because it has no alert of its own to
  // wait for.
  await reportFailure(new CallFailure('refused', 'Hidden'), { alert: false });
  expect(openDialog).toHaveBeenCalledTimes(1);
  close(0);
  await Promise.all(all);
});

test('an expired session ends when the alert about it is closed, even after a call without alerts', async () => {
  const told = reportFailure(expired, { alert: false });
  expect(store.getState().isLogin).toBe(true);
  close(0);
  await told;
  expect(store.getState().isLogin).toBe(false);
});

test('a session ends only once, even if several alerts tell that it has expired', async () => {
  const leave = jest.spyOn(session, 'leaveSession');
  const first = reportFailure(expired);
  // Kept here, because the second dialog may replace `close`.
  const closeFirst = close;
  // Both reports remember the same count of sessions left. The first one raises it when its alert
  // closes, so the second finds another number and doesn't leave again.
  const second = reportFailure(new CallFailure('refused', 'Log in again', { code: '401' }));
  closeFirst(0);
  await first;
  close(0);
  await second;
  expect(leave).toHaveBeenCalledTimes(1);
});

test('a call can keep the session open, although the servers say that it has expired', async () => {
  const told = reportFailure(expired, { expired: 'stay' });
  close(0);
  await told;
  expect(store.getState().isLogin).toBe(true);
});

test('only the first of two presses counts, but a call without an overlay blocks only its own button', () => {
  const begin = (meta: CallMeta, mutationKey: string[] = []) => {
    // Never settles, so the call is still running at the second press.
    const mutationFn = () => new Promise(() => undefined);
    const mutation = { mutationFn, mutationKey, meta };
    void queryClient.getMutationCache().build(queryClient, mutation).execute(undefined);
  };
  const save = jest.fn(() => begin({ overlay: false }, ['save']));
  once(save, ['save'])();
  once(save, ['save'])();
  expect(save).toHaveBeenCalledTimes(1);

  // The save is still running, but it has no overlay and `next` gives no key, so the first press
  // gets through. The second is stopped by the call that the first one began.
  const next = jest.fn(() => begin({}));
  once(next)();
  once(next)();
  expect(next).toHaveBeenCalledTimes(1);
  // Removes the two endless calls, which would otherwise still count as running.
  queryClient.clear();
});

test('after a failed action, the screen waits until the alert is closed', async () => {
  const after = jest.fn();
  const mutation = queryClient.getMutationCache().build(queryClient, {
    mutationFn: () => Promise.reject(new CallFailure('refused', 'No')),
    onError: after,
  });
  const run = mutation.execute(undefined).catch(() => undefined);
  // Lets the waiting promise callbacks run, so an `onError` that didn't wait for the alert would
  // have been called by now.
  await new Promise(setImmediate);
  expect(after).not.toHaveBeenCalled();
  close(0);
  await run;
  expect(after).toHaveBeenCalled();
});
