import { operatingSystem } from '@/platform/device';
import { removeCopies } from '@/platform/files';
import type { Position } from '@/platform/position';
import { actions, resetAllData, saveTogether } from '@/Store/state';
import { store } from '@/Store/store';
import { forgetKeys } from './ciphers';
import { dropAnswers } from './http';
import { kwyx } from './kwyx';
import { startAgainAt } from './navigation';
import { type Login, sessionOf } from './sessionRecords';
import { plainUserId } from './tokens';

/**
 * Saves the session that a login has opened. This is one step, so that no screen sees half of it. Gives false for an
 * operator who must first prove their own identity. The requests for this proof carry the session, but a restart of the
 * app forgets it.
 */
export function startSession(login: Login): boolean {
  const isLogin = login.isBenUser || login.user.ekycFlag !== 'N';
  store.dispatch(saveTogether({ ...sessionOf(login), isLogin }));
  return isLogin;
}

/** Tells the servers that the user has logged in or out, and where. It must be sent while the session still exists. */
export function auditSession(action: 'Login' | 'Logout', place?: Position): Promise<unknown> {
  const state = store.getState();
  return kwyx.storeLoginLogoutDetailsKwyx({
    userrole: state.currentUser,
    userid: plainUserId(state),
    transactionid: state.validateResponse.transactionid ?? '',
    location: place ? `${place.latitude}, ${place.longitude}` : '0.0, 0.0',
    action,
    browserName: 'Mobile App',
    applicationName: state.selectedCurrentApp,
    operatingSystem,
  });
}

/**
 * The way in which a session is left. `reset`: the session ends, and the app starts again. `splash`: the splash screen
 * tries to continue the session. `login`: the user has to log in again.
 */
export type WayOut = 'reset' | 'splash' | 'login';

const forgetting: (() => void)[] = [];

/** Adds an action that forgets data of the session. It is called when the screens of the session are closed. */
export function whenLeft(action: () => void): void {
  forgetting.push(action);
}

/** Closes all screens. Answers that are still on their way reach none of them any more. */
export async function leaveSession(way: WayOut): Promise<void> {
  dropAnswers();
  forgetKeys();
  removeCopies();
  if (way === 'reset') {
    store.dispatch(resetAllData());
    await new Promise((resolve) => setTimeout(resolve, 200));
  } else if (way === 'login') {
    store.dispatch(actions.isLogin(false));
  }
  startAgainAt(way === 'login' ? 'LoginView' : 'SplashScreen');
  for (const forget of forgetting) {
    forget();
  }
}

/** Ends the session on the phone: nothing of it stays, and no way leads back into it. */
export const endSession = (): Promise<void> => leaveSession('reset');
