import * as dialog from '../platform/dialog';
import { actions } from '../Store/state';
import { store } from '../Store/store';
import { CallFailure } from './failures';
import { queryClient, reportFailure } from './queries';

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

test.each([
  [
    new Error('TypeError: x is undefined'),
    {},
    'Server is not responding, please try after some time',
  ],
  [new CallFailure('refused', 'Wrong captcha'), {}, 'Wrong captcha'],
  [CallFailure.offline(), {}, 'Sorry, It seems your device not connected to internet'],
  [
    CallFailure.offline(),
    { offline: 'Oops!, ' as const },
    'Oops!, It seems your device not connected to internet',
  ],
])('%s is told in words', async (error, meta, message) => {
  const told = reportFailure(error, meta);
  expect(openDialog).toHaveBeenCalledWith('ERROR', message, ['Dismiss']);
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

test('where there is no session to lose, the same code is an ordinary refusal', async () => {
  const told = reportFailure(expired, { expired: 'stay' });
  close(0);
  await told;
  expect(store.getState().isLogin).toBe(true);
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
