import * as dialog from '@/platform/dialog';
import { actions } from '@/Store/state';
import { store } from '@/Store/store';
import { CallFailure, Obstacle } from './failures';
import { type CallMeta, once, queryClient, reportFailure } from './queries';
import * as session from './session';

let close: (place: number) => void;
let openDialog: jest.SpyInstance;
beforeEach(() => {
  openDialog = jest.spyOn(dialog, 'openDialog').mockImplementation(
    () =>
      new Promise((resolve) => {
        close = resolve;
      }),
  );
  store.dispatch(actions.isLogin(true));
});
afterEach(() => jest.restoreAllMocks());

const expired = new CallFailure('refused', 'Session expired', { code: 'KWYXM00200' });

const silence = 'Server is not responding, please try after some time';
const refused = (status: number) => new CallFailure('refused', 'No', { status });
const rejected = { title: ' ', button: 'Ok' };

test.each<[Error, CallMeta, string[]]>([
  [new Error('TypeError: x is undefined'), {}, ['ERROR', silence, 'Dismiss']],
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
])('failure %# is told in words', async (error, meta, [title, message, button]) => {
  const told = reportFailure(error, meta);
  expect(openDialog).toHaveBeenCalledWith(title, message, [button]);
  close(0);
  await told;
});

test('ten calls that fail alike tell it once, and a silent one not at all', async () => {
  const all = Array.from({ length: 10 }, () => reportFailure(new CallFailure('refused', 'No')));
  await reportFailure(new CallFailure('refused', 'Hidden'), { alert: false });
  expect(openDialog).toHaveBeenCalledTimes(1);
  close(0);
  await Promise.all(all);
});

test('an expired session ends when its message is closed, also after a silent call', async () => {
  const told = reportFailure(expired, { alert: false });
  expect(store.getState().isLogin).toBe(true);
  close(0);
  await told;
  expect(store.getState().isLogin).toBe(false);
});

test('a session ends once, whatever else is still to be read of its end', async () => {
  const leave = jest.spyOn(session, 'leaveSession');
  const first = reportFailure(expired);
  const closeFirst = close;
  const second = reportFailure(new CallFailure('refused', 'Log in again', { code: '401' }));
  closeFirst(0);
  await first;
  close(0);
  await second;
  expect(leave).toHaveBeenCalledTimes(1);
});

test('where there is no session to lose, the same code is an ordinary refusal', async () => {
  const told = reportFailure(expired, { expired: 'stay' });
  close(0);
  await told;
  expect(store.getState().isLogin).toBe(true);
});

test('of two presses one counts, but what runs beside the person holds up its own button alone', () => {
  const begin = (meta: CallMeta, mutationKey: string[] = []) => {
    const mutationFn = () => new Promise(() => undefined);
    const mutation = { mutationFn, mutationKey, meta };
    void queryClient.getMutationCache().build(queryClient, mutation).execute(undefined);
  };
  const save = jest.fn(() => begin({ overlay: false }, ['save']));
  once(save, ['save'])();
  once(save, ['save'])();
  expect(save).toHaveBeenCalledTimes(1);

  const next = jest.fn(() => begin({}));
  once(next)();
  once(next)();
  expect(next).toHaveBeenCalledTimes(1);
  queryClient.clear();
});

test('what a screen does after a failed action waits for the message', async () => {
  const after = jest.fn();
  const mutation = queryClient.getMutationCache().build(queryClient, {
    mutationFn: () => Promise.reject(new CallFailure('refused', 'No')),
    onError: after,
  });
  const run = mutation.execute(undefined).catch(() => undefined);
  await new Promise(setImmediate);
  expect(after).not.toHaveBeenCalled();
  close(0);
  await run;
  expect(after).toHaveBeenCalled();
});
