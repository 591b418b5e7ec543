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
 * Writes the session that a login has opened, in one step: no screen may see half of one. False for an operator
 * who must prove their own identity first: the requests for that carry the session, but a restart forgets it.
 */
export function startSession(login: Login): boolean {
  const isLogin = login.isBenUser || login.user.ekycFlag !== 'N';
  store.dispatch(saveTogether({ ...sessionOf(login), isLogin }));
  return isLogin;
}

/** Tells the servers who has come or gone, and from where. Sent while the session stands. */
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
 * `reset`: the session ends, and the app starts again. `splash`: the splash tries to resume it. `login`: the user logs
 * in again.
 */
export type WayOut = 'reset' | 'splash' | 'login';

const forgetting: (() => void)[] = [];

/** Has what belongs to a session forgotten when its screens are gone. */
export function whenLeft(action: () => void): void {
  forgetting.push(action);
}

/** Drops every screen, and whatever is still on its way to one of them. */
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
