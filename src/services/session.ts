import { operatingSystem } from '../platform/device';
import type { Position } from '../platform/position';
import type { DecryptResponse, EntityRoleRecord, ValidateResponse } from '../Store/records';
import { type AppState, actions, resetAllData, restore } from '../Store/state';
import { store } from '../Store/store';
import { constants } from '../settings/constants';
import { Obstacle } from './failures';
import { dropAnswers } from './http';
import { kwyx } from './kwyx';
import { startAgainAt } from './navigation';
import { plainUserId } from './tokens';

const {
  App_Name: identification,
  App_Name_Drux: userManagement,
  App_Name_Riru_Provider: hospitals,
  App_Name_Riru_Payer: payers,
} = constants;

type Roles = Readonly<Record<string, readonly string[] | 'all'>>;

/** The roles that the app has screens for, by system. */
const rolesServed = (isNewApp: boolean): Roles => ({
  [identification]: ['Operator-KWYX', 'Agency Operator', 'WEXLA'],
  ...(isNewApp && {
    [payers]: 'all',
    [hospitals]: ['Medical-Superintendent', 'RUVER', 'WEXLA'],
  }),
});

function withRolesServed(entity: EntityRoleRecord, served: Roles): EntityRoleRecord {
  const systems = Object.entries(entity.appRoleList ?? {})
    .filter(([system]) => system !== userManagement)
    .map(([system, roles]) => {
      const known = served[system] ?? 'all';
      return [
        system,
        roles && known !== 'all' ? roles.filter((role) => known.includes(role)) : roles,
      ];
    });
  return { ...entity, appRoleList: Object.fromEntries(systems) };
}

interface Admitted {
  /** The user's record as it is stored. */
  user: DecryptResponse;
  /** Where the user can work with this app. An entity is listed once for each system that it offers. */
  entities: EntityRoleRecord[];
}

/** An operator keeps the roles that the app serves. */
export function admitOperator(user: DecryptResponse, isNewApp = constants.isNewApp): Admitted {
  const served = rolesServed(isNewApp);
  const all = user.entityapprolelist?.map((entity) => withRolesServed(entity, served)) ?? [];
  const entities = all.flatMap((entity) =>
    Object.keys(served)
      .filter((system) => entity.appRoleList?.[system]?.length)
      .map(() => entity),
  );
  return { user: { ...user, entityapprolelist: all }, entities };
}

const admitBeneficiary = (user: DecryptResponse): Admitted => ({
  user,
  entities: (user.entityapprolelist ?? []).filter((entity) => entity.appRoleList?.[identification]),
});

export interface Login {
  isBenUser: boolean;
  /** How a beneficiary has proved who they are, and their enciphered mobile number. */
  benAuthMode: string;
  primaryBenMobile: string;
  validated: ValidateResponse;
  user: DecryptResponse;
}

/** All that the state holds of a session, but whether it has begun. */
function sessionOf(login: Login): Partial<AppState> {
  const { isBenUser, validated } = login;
  const { user, entities } = (isBenUser ? admitBeneficiary : admitOperator)(login.user);
  const [currentUserRole] = entities;
  if (!currentUserRole) {
    throw new Obstacle('ERROR', "Sorry, It seems you don't have access to this App", {
      button: 'Ok',
      lasting: true,
    });
  }
  const systems = Object.keys(currentUserRole.appRoleList ?? {});
  const selectedCurrentApp = isBenUser ? identification : (systems[0] ?? '');
  const userRoleArr = currentUserRole.appRoleList?.[selectedCurrentApp] ?? [];
  const currentUser = userRoleArr[0] ?? '';
  return {
    validateResponse: validated,
    accessTokenTime: Date.now(),
    accessToken: validated.authtoken ?? '',
    decryptResponse: user,
    userRoleArr,
    currentUser,
    selectedCurrentApp,
    userRoleList: entities,
    currentUserRole,
    selectedCurrentUser: {
      currentUser,
      currentUserRole,
      currentUserIndex: 0,
      currentAppIndex: systems.indexOf(selectedCurrentApp),
      currentAppRoleIndex: 0,
    },
    isBenUser,
    benAuthMode: isBenUser ? login.benAuthMode : '',
    primaryBenMobile: isBenUser ? login.primaryBenMobile : '',
  };
}

/**
 * Writes the session that a login has opened, in one step, so that nobody ever sees half of one. False for an operator
 * who must prove their own identity first: the requests for that carry the session, but a restart forgets it.
 */
export function startSession(login: Login): boolean {
  const isLogin = login.isBenUser || login.user.ekycFlag !== 'N';
  store.dispatch(restore({ ...sessionOf(login), isLogin }));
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

let forget = (): void => undefined;

/** Has the answers of a session forgotten when its screens are gone. */
export function whenLeft(action: () => void): void {
  forget = action;
}

/** Drops every screen, and whatever is still on its way to one of them. */
export async function leaveSession(way: WayOut): Promise<void> {
  dropAnswers();
  if (way === 'reset') {
    store.dispatch(resetAllData());
    await new Promise((resolve) => setTimeout(resolve, 200));
  } else if (way === 'login') {
    store.dispatch(actions.isLogin(false));
  }
  startAgainAt(way === 'login' ? 'LoginView' : 'SplashScreen');
  forget();
}

/** Ends the session on the phone: nothing of it stays, and no way leads back into it. */
export const endSession = (): Promise<void> => leaveSession('reset');
