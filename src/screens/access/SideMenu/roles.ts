import type { EntityRoleRecord, RoleSelection } from '@/Store/records';
import { entriesOf, recordOf } from '@/settings/helpers';

/** A role in an entity, as the list shows it. Its indexes say where it stands in the entity's record. */
export interface RoleItem {
  /** The name of the role and of its system, because two systems may have a role of the same name. */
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

/** The role is emptied, because the new entity may not have it. */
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

/**
 * The part of the session that depends on the role. It decides the headers of all calls and the home page, and is noted
 * at the logout.
 */
export function sessionFor(selection: RoleSelection) {
  const { currentUser = '', currentUserRole = {}, currentAppIndex = 0 } = selection;
  return {
    selectedCurrentApp: Object.keys(recordOf(currentUserRole.appRoleList))[currentAppIndex] ?? '',
    currentUserRole,
    currentUser,
    selectedCurrentUser: selection,
  };
}
