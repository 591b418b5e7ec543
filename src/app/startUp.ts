import { appVersion, uniqueId } from '@/platform/device';
import { removeCopies } from '@/platform/files';
import { isOnline } from '@/platform/network';
import { actions } from '@/Store/state';
import { store } from '@/Store/store';
import { CallFailure, noAnswerMessage, offlineMessage } from '@/services/failures';
import { kwyx } from '@/services/kwyx';
import { requestAnonymousToken, resumeSession } from '@/services/tokens';
import { constants } from '@/settings/constants';

/** What the splash does when the start-up has run as far as it could. */
export type Outcome =
  | { kind: 'update' }
  | { kind: 'maintenance' }
  /** Something that another try may mend. */
  | { kind: 'problem'; title: string; message: string }
  /** No user is logged in; `wait` is how long the logos stay. */
  | { kind: 'landing'; wait: number }
  | { kind: 'dashboard'; wait: number }
  /** The server refused the stored session. */
  | { kind: 'expired'; wait: number };

const LOGOS = 5000;

/** Whether dotted version `a` is newer than `b`; a missing part counts as 0, and no version is newer than none. */
export function isNewer(a: unknown, b: string): boolean {
  const parts = (text: string): number[] => text.trim().split('.').map(Number);
  if (typeof a !== 'string' || !/^\s*\d+(\.\d+)*\s*$/.test(a)) {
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

/** Whether a server said something, be it an error; without a word from it nothing is decided. */
const answered = (error: unknown): error is CallFailure =>
  error instanceof CallFailure && (error.status ?? 0) !== 0;

/** Whether the server refused the session, even without words. A server in trouble or too busy has not judged it. */
const refused = (error: unknown): boolean => {
  if (!(error instanceof CallFailure)) {
    return false;
  }
  const { status = 0 } = error;
  const isNo = status >= 400 && status < 500 && ![408, 429].includes(status);
  return isNo || error.isNo || error.sessionExpired;
};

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
    // A bad network must not log anybody out: only the server's word ends a stored session, or a fault within it, which
    // would stop each further try as well.
    return refused(error) || error instanceof TypeError
      ? fetchToken({ kind: 'expired', wait: constants.loaderTimeout })
      : noAnswer();
  }
}

/** From a cold start to where the app goes next; can be run again after a problem. */
export async function startUp(): Promise<Outcome> {
  // A session that the phone cut short could not tidy up.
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
