import type { DecryptResponse, EntityRoleRecord, ValidateResponse } from '@/Store/records';
import type { AppState } from '@/Store/state';
import { constants } from '@/settings/constants';
import { Obstacle } from './failures';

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
export function admitOperator(user: DecryptResponse, isNewApp: boolean): Admitted {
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

/** All that the state holds of a session, but whether it has begun. Fails for who has no role here. */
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
