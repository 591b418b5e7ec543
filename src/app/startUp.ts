import { appVersion, uniqueId } from '@/platform/device';
import { removeCopies } from '@/platform/files';
import { isOnline } from '@/platform/network';
import { actions } from '@/Store/state';
import { store } from '@/Store/store';
import { CallFailure, isRefusal, noAnswerMessage, offlineMessage } from '@/services/failures';
import { kwyx } from '@/services/kwyx';
import { requestAnonymousToken, resumeSession } from '@/services/tokens';
import { constants } from '@/settings/constants';

/** The result of the start-up, which tells the splash screen what to do. */
export type Outcome =
  | { kind: 'update' }
  | { kind: 'maintenance' }
  /** Something has failed that may work at the next try. */
  | { kind: 'problem'; title: string; message: string }
  /** No user is logged in. The logos stay on the screen for `wait` milliseconds. */
  | { kind: 'landing'; wait: number }
  | { kind: 'dashboard'; wait: number }
  /** The server refused the stored session. */
  | { kind: 'expired'; wait: number };

const LOGOS = 5000;

/**
 * Whether the version `a` is newer than the version `b`. A missing part counts as 0, and a text that is no version is
 * never newer.
 */
export function isNewer(a: unknown, b: string): boolean {
  const parts = (text: string): number[] => text.split('.').map(Number);
  if (typeof a !== 'string' || !/^\d+(\.\d+)*$/.test(a)) {
    return false;
  }
  const [left, right] = [parts(a), parts(b)];
  for (let place = 0; place < Math.max(left.length, right.length); place++) {
    const difference = (left[place] ?? 0) - (right[place] ?? 0);
    if (difference !== 0) {
      return difference > 0;
    }
  }
  return false;
}

const ownWords = (failure: CallFailure, name: string): string | undefined => {
  const value = (failure.data as Record<string, unknown> | null | undefined)?.[name];
  return typeof value === 'string' && value !== '' ? value : undefined;
};

/** Whether a server has answered, even if only with an error. Without an answer the app can't know what is wrong. */
const answered = (error: unknown): error is CallFailure =>
  error instanceof CallFailure && (error.status ?? 0) !== 0;

/** Whether a stored session can't go on, because the server has refused it or says that it has expired. */
const hasEnded = (error: unknown): boolean =>
  isRefusal(error) || (answered(error) && (error.status === 401 || error.sessionExpired));

const problem = (message: string, title = 'ERROR'): Outcome => ({
  kind: 'problem',
  title,
  message,
});

async function noAnswer(): Promise<Outcome> {
  return problem((await isOnline()) ? noAnswerMessage : `Sorry, ${offlineMessage}`);
}

async function fetchToken(then: Outcome): Promise<Outcome> {
  try {
    await requestAnonymousToken(store.getState().deviceUniqueId);
    return then;
  } catch (error) {
    return answered(error)
      ? problem(
          ownWords(error, 'error_description') ?? 'Error in generating auth token',
          ownWords(error, 'error') ?? 'Error',
        )
      : noAnswer();
  }
}

async function decide(): Promise<Outcome> {
  const { isLogin, accessToken, decryptResponse } = store.getState();
  if (!isLogin) {
    return fetchToken({ kind: 'landing', wait: LOGOS });
  }
  if (!(accessToken && decryptResponse.userid)) {
    return { kind: 'landing', wait: LOGOS };
  }
  try {
    await resumeSession();
    return { kind: 'dashboard', wait: constants.loaderTimeout };
  } catch (error) {
    // A bad network must not log anybody out. A stored session ends only if the server refuses it, or if the session
    // itself is broken and every further try would fail too.
    return hasEnded(error) || error instanceof TypeError
      ? fetchToken({ kind: 'expired', wait: constants.loaderTimeout })
      : noAnswer();
  }
}

/**
 * Does everything that comes before the first screen, and says which screen that is. After a problem it can run again.
 */
export async function startUp(): Promise<Outcome> {
  // If the phone has closed the app during a session, copies of photos and papers are still there.
  removeCopies();
  try {
    store.dispatch(actions.saveDeviceUniqueId(await uniqueId()));
  } catch {
    return problem('The phone did not tell its device id, please try again');
  }
  const serverVersion = await kwyx.getConfigProperties().catch(() => undefined);
  if (isNewer(serverVersion, appVersion)) {
    return { kind: 'update' };
  }
  try {
    if ((await kwyx.getIsAppActive()) !== 'Y') {
      return { kind: 'maintenance' };
    }
  } catch (error) {
    return answered(error) ? { kind: 'maintenance' } : noAnswer();
  }
  return decide();
}
