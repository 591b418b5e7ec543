import type { EntityRoleRecord, RoleSelection } from '@/Store/records';
import { entriesOf, recordOf } from '@/settings/helpers';

/** A role of an entity, as the list shows it, with its places in the entity's record. */
export interface RoleItem {
  /** With its system: two systems may have a role of the same name. */
  currentUser: string;
  appName: string;
  appNameIndex: number;
  appRoleShortName: string;
  appRoleNameIndex: number;
}

export const rolesOf = (entity: EntityRoleRecord = {}): RoleItem[] =>
  Object.entries(recordOf(entity.appRoleList)).flatMap(([appName, roles], appNameIndex) =>
    entriesOf(roles).map((appRoleShortName, appRoleNameIndex) => ({
      currentUser: `${appRoleShortName}(${appName})`,
      appName,
      appNameIndex,
      appRoleShortName,
      appRoleNameIndex,
    })),
  );

/** In another entity the old role means nothing. */
export const withEntity = (
  selection: RoleSelection,
  currentUserRole: EntityRoleRecord,
  currentUserIndex: number,
): RoleSelection => ({ ...selection, currentUserRole, currentUserIndex, currentUser: '' });

export const withRole = (selection: RoleSelection, role: RoleItem): RoleSelection => ({
  ...selection,
  currentUser: role.appRoleShortName,
  currentAppIndex: role.appNameIndex,
  currentAppRoleIndex: role.appRoleNameIndex,
});

/** What the whole app goes by: the clients' headers, the dashboard's home, the record of the logout. */
export function sessionFor(selection: RoleSelection) {
  const { currentUser = '', currentUserRole = {}, currentAppIndex = 0 } = selection;
  return {
    selectedCurrentApp: Object.keys(recordOf(currentUserRole.appRoleList))[currentAppIndex] ?? '',
    currentUserRole,
    currentUser,
    selectedCurrentUser: selection,
  };
}
