import { act, renderHook } from '@testing-library/react-native';
import { startActivityAsync } from 'expo-intent-launcher';
import { type RdCaptureResult, RdServices } from '@/platform/rdServices';
import { storage } from '@/platform/storage';
import { useRdCapture } from './useRdCapture';

const good = { status: 'SUCCESS', message: "<Resp errCode='0'/>" };
const pass = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds));

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

test('a capture searches for the device, captures and keeps the answer', async () => {
  const getIris = jest.spyOn(RdServices, 'getIris').mockResolvedValue(good);
  const { result } = renderHook(useRdCapture);
  act(() => result.current.start('iris', 'IRIS Scan'));
  expect(result.current.capture?.step).toBe('searching');
  await pass(2000);
  expect(result.current.capture?.step).toBe('capturing');
  expect(getIris).not.toHaveBeenCalled();
  await pass(2000);
  expect(getIris).toHaveBeenCalledWith('I', expect.stringContaining("pTimeout='20000'"));
  expect(result.current.capture).toMatchObject({ step: 'captured', result: good });
});

test.each([
  ['never answers', () => new Promise<never>(() => undefined)],
  ['breaks', () => Promise.reject(new Error('no activity'))],
  ['answers nothing', () => Promise.resolve(undefined as unknown as RdCaptureResult)],
  ['refuses', () => Promise.resolve({ status: 'FAILED', message: 'cancelled' })],
])('a capture app that %s is a failed capture', async (_, answer) => {
  jest.spyOn(RdServices, 'getFace').mockImplementation(answer);
  const { result } = renderHook(useRdCapture);
  act(() => result.current.start('face', 'Face Auth'));
  await pass(2000);
  await pass(2000);
  await pass(60_000);
  expect(result.current.capture).toMatchObject({ step: 'failed', result: { status: 'FAILED' } });
});

test('a capture that took longer than a minute succeeds', async () => {
  let answer: (result: Awaited<ReturnType<typeof startActivityAsync>>) => void = () => undefined;
  jest.mocked(startActivityAsync).mockReturnValue(
    new Promise((resolve) => {
      answer = resolve;
    }),
  );
  // The phone takes 90 seconds to store that the capture app has closed. The result must not wait for this.
  jest
    .spyOn(storage, 'write')
    .mockImplementation((_, text) =>
      text === '' ? new Promise((written) => setTimeout(written, 90_000)) : Promise.resolve(),
    );
  const { result } = renderHook(useRdCapture);
  act(() => result.current.start('iris', 'IRIS Scan'));
  await pass(2000);
  await pass(2000);
  // Android stops the timers while the capture app is in front. After that, it gives the result and then runs the
  // timers.
  await act(async () => answer({ resultCode: -1, extra: { PID_DATA: good.message } }));
  await pass(90_000);
  expect(result.current.capture).toMatchObject({ step: 'captured', result: good });
});

test('the answer to a dropped capture is dropped too', async () => {
  let answer: (result: RdCaptureResult) => void = () => undefined;
  jest.spyOn(RdServices, 'getFingerPrint').mockReturnValue(
    new Promise((resolve) => {
      answer = resolve;
    }),
  );
  const { result } = renderHook(useRdCapture);
  act(() => result.current.start('fingerprint', 'Finger Print'));
  await pass(2000);
  await pass(2000);
  act(() => result.current.reset());
  await act(async () => answer(good));
  expect(result.current.capture).toBeUndefined();

  act(() => result.current.start('iris', 'IRIS Scan'));
  await act(async () => answer(good));
  expect(result.current.capture).toMatchObject({ kind: 'iris', step: 'searching' });
});
