/*
 * Shows the present role in a menu row and lets the user pick another entity and role in a modal.
 * The picks build up a local draft, which withEntity and withRole copy and change, while the store
 * keeps the old role. When the user proceeds, sessionFor turns the draft into the session's
 * fields, these are saved in one dispatch, and the cached answers are dropped or fetched again.
 */
import { useQueryClient } from '@tanstack/react-query';
import { type ReactElement, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { DecisionButtons } from '@/components/DecisionButtons';
import { Dropdown } from '@/components/fields/Dropdown';
import { Icon } from '@/components/Icon';
import { PrimaryModal } from '@/components/PrimaryModal';
import { saveTogether } from '@/Store/state';
import { store, useAppState } from '@/Store/store';
import { useStrings } from '@/Store/useStrings';
import { iconSize, space, themeColors } from '@/settings/theme';
import { MenuRow } from './MenuRow';
import { rolesOf, sessionFor, withEntity, withRole } from './roles';

/** Users who have several roles, or work for several entities, choose here which one they act for. */
export function UserRoleDropdown(): ReactElement {
  const strings = useStrings();
  const queries = useQueryClient();
  const entities = useAppState('userRoleList');
  const current = useAppState('selectedCurrentUser');
  const [open, setOpen] = useState(false);
  // Picks in the modal change this draft alone, so the menu row goes on showing the stored role
  // until proceed has run.
  const [selection, setSelection] = useState(current);

  // The buttons are ready only while the draft has a role. withEntity empties the role, so after a
  // change of entity the user must pick a role again before this can run.
  const proceed = (): void => {
    // The save comes first, because calls take their role from the session: a refetch started
    // before it would ask for the old role.
    store.dispatch(saveTogether(sessionFor(selection)));
    // The servers answer for a role and an entity, so the answers for the old role must not be used any more.
    queries.removeQueries({ type: 'inactive' });
    // Removing a query does not make a mounted component ask again, so the queries still in use
    // are marked stale and refetched here. Nothing waits for them, and the modal closes at once.
    void queries.invalidateQueries();
    setOpen(false);
  };

  return (
    <>
      <MenuRow
        action={
          <View style={styles.action}>
            <AppText kind="label" strong tone="accent">
              {strings.switchRole}
            </AppText>
            <Icon color={themeColors.color2} name="repeat" size={iconSize.small} />
          </View>
        }
        icon="person"
        onPress={() => setOpen(true)}
        title={strings.role}
        value={current.currentUser ?? ''}
      />
      <PrimaryModal
        childView={
          <View style={styles.fields}>
            <Dropdown
              isObjVal
              items={entities}
              labelKey="entityName"
              mode={selection.currentUserRole}
              setMode={(entity, place) => setSelection(withEntity(selection, entity, place))}
              title={strings.entityName}
            />
            {selection.currentUserRole && (
              <Dropdown
                isObjVal
                isShowValueAsMode
                items={rolesOf(selection.currentUserRole)}
                labelKey="currentUser"
                mode={selection.currentUser}
                setMode={(role) => setSelection(withRole(selection, role))}
                title={strings.role}
              />
            )}
          </View>
        }
        footer={
          <DecisionButtons
            isReady={Boolean(selection.currentUser)}
            onCancel={() => setOpen(false)}
            onProceed={proceed}
          />
        }
        hideCloseButton
        open={open}
        title={strings.switchRole}
      />
    </>
  );
}

const styles = StyleSheet.create({
  action: { alignItems: 'center', flexDirection: 'row', gap: space.hair },
  fields: { gap: space.large },
});
