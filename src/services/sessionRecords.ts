import type { DecryptResponse, EntityRoleRecord, ValidateResponse } from '@/Store/records';
import type { AppState } from '@/Store/state';
import { constants } from '@/settings/constants';
import { entriesOf, recordOf } from '@/settings/helpers';
import { Obstacle } from './failures';

const {
  App_Name: identification,
  App_Name_Drux: userManagement,
  App_Name_Riru_Provider: hospitals,
  App_Name_Riru_Payer: payers,
} = constants;

type Roles = Readonly<Record<string, readonly string[] | 'all'>>;

/** The roles for which the app has screens, by system. */
const rolesServed = (isNewApp: boolean): Roles => ({
  [identification]: ['Operator-KWYX', 'Agency Operator', 'WEXLA'],
  ...(isNewApp && {
    [payers]: 'all',
    [hospitals]: ['Medical-Superintendent', 'RUVER', 'WEXLA'],
  }),
});

/** The names of the user's roles for an entity, in one of its systems. */
export const rolesIn = (entity: EntityRoleRecord, system: string): readonly string[] =>
  entriesOf(recordOf(entity.appRoleList)[system]);

function withRolesServed(entity: EntityRoleRecord, served: Roles): EntityRoleRecord {
  const systems = Object.entries(recordOf(entity.appRoleList))
    .filter(([system]) => system !== userManagement)
    .map(([system, roles]) => {
      const known = served[system] ?? 'all';
      return [
        system,
        roles && known !== 'all' ? entriesOf(roles).filter((role) => known.includes(role)) : roles,
      ];
    });
  return { ...entity, appRoleList: Object.fromEntries(systems) };
}

interface Admitted {
  /** The user's record as it is stored. */
  user: DecryptResponse;
  /**
   * The entities for which the user can work with this app. An entity is listed once for each system that it offers.
   */
  entities: EntityRoleRecord[];
}

/** Removes an operator's roles for which the app has no screens. */
export function admitOperator(user: DecryptResponse, isNewApp: boolean): Admitted {
  const served = rolesServed(isNewApp);
  // Some screens find an entity by its place in this list, so an entity that is null must stay in it.
  const all = (user.entityapprolelist ?? []).map(
    (entity) => entity && withRolesServed(entity, served),
  );
  const entities = entriesOf(all).flatMap((entity) =>
    Object.keys(served)
      .filter((system) => rolesIn(entity, system).length > 0)
      .map(() => entity),
  );
  return { user: { ...user, entityapprolelist: all }, entities };
}

const admitBeneficiary = (user: DecryptResponse): Admitted => ({
  user,
  entities: entriesOf(user.entityapprolelist).filter(
    ({ appRoleList }) => identification in recordOf(appRoleList),
  ),
});

export interface Login {
  isBenUser: boolean;
  /** How a beneficiary has proved who they are. `primaryBenMobile` is their mobile number, enciphered. */
  benAuthMode: string;
  primaryBenMobile: string;
  validated: ValidateResponse;
  user: DecryptResponse;
}

/** All values that the state holds of a session, except `isLogin`. Fails for a user who has no role in this app. */
export function sessionOf(login: Login, isNewApp = constants.isNewApp): Partial<AppState> {
  const { isBenUser, validated } = login;
  const { user, entities } = isBenUser
    ? admitBeneficiary(login.user)
    : admitOperator(login.user, isNewApp);
  const [currentUserRole] = entities;
  if (!currentUserRole) {
    throw new Obstacle('ERROR', "Sorry, It seems you don't have access to this App", {
      button: 'Ok',
      lasting: true,
    });
  }
  const systems = Object.keys(recordOf(currentUserRole.appRoleList));
  const system = systems.find((name) => rolesIn(currentUserRole, name).length > 0) ?? '';
  const selectedCurrentApp = isBenUser ? identification : system;
  const userRoleArr = rolesIn(currentUserRole, selectedCurrentApp);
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
