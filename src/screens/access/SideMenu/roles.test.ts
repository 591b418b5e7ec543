/*
 * Follows a role from the entity's record, through the list and the selection, to the fields of
 * the session.
 */
import { rolesOf, sessionFor, withEntity, withRole } from './roles';

/**
 * DRUX has an empty string in place of a list. It yields no role, yet it still takes index 1 among
 * the systems.
 */
const hospital = {
  entityName: 'Hospital',
  appRoleList: {
    KWYX: ['Operator-KWYX'],
    DRUX: '' as const,
    'RIRU-Provider': ['RUVER', 'Medical-Superintendent'],
  },
};

test('every role is listed with its system, and choosing a role chooses its system too', () => {
  const roles = rolesOf(hospital);
  expect(roles.map(({ currentUser }) => currentUser)).toEqual([
    'Operator-KWYX(KWYX)',
    'RUVER(RIRU-Provider)',
    'Medical-Superintendent(RIRU-Provider)',
  ]);
  const moved = withEntity({ currentUser: 'WEXLA', currentAppIndex: 1 }, hospital, 3);
  expect(moved.currentUser).toBe('');
  // The third role has system index 2, as DRUX is counted, and index 1 within its own system's
  // list.
  const [, , head] = roles;
  expect(head && sessionFor(withRole(moved, head))).toEqual({
    selectedCurrentApp: 'RIRU-Provider',
    currentUserRole: hospital,
    currentUser: 'Medical-Superintendent',
    selectedCurrentUser: {
      currentUser: 'Medical-Superintendent',
      currentUserRole: hospital,
      currentUserIndex: 3,
      currentAppIndex: 2,
      currentAppRoleIndex: 1,
    },
  });
});
