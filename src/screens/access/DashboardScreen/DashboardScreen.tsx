import { type ComponentType, lazy, type ReactElement, Suspense } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ScreenProps } from '@/app/routes';
import { useAppState } from '@/Store/store';
import { BottomTabMenu } from '@/screens/access/BottomTabMenu';
import { colors } from '@/settings/theme';
import { type Body, bodyOf } from './bodies';

type Props = Pick<ScreenProps<'DashboardScreen'>, 'navigation'>;

const load = (get: () => Promise<ComponentType<Props>>) =>
  lazy(async () => ({ default: await get() }));

/** Like the screens of the stack, each is loaded when it is first shown. They scroll by themselves. */
const bodies: Record<Body, ComponentType<Props>> = {
  OperatorDashboard: load(
    async () =>
      (await import('@/screens/beneficiary/OperatorDashboard/OperatorDashboard')).OperatorDashboard,
  ),
  OtherServicesUsers: load(
    async () =>
      (await import('@/screens/services/OtherServicesUsers/OtherServicesUsers')).OtherServicesUsers,
  ),
  NotificationScreen: load(
    async () =>
      (await import('@/screens/access/NotificationScreen/NotificationScreen')).NotificationScreen,
  ),
  MyProfileScreen: load(
    async () => (await import('@/screens/access/MyProfileScreen')).MyProfileScreen,
  ),
};

/** Where everybody who is signed in begins, and comes back to. */
export function DashboardScreen({ navigation }: ScreenProps<'DashboardScreen'>): ReactElement {
  const selectedMenuTab = useAppState('selectedMenuTab');
  const currentUser = useAppState('currentUser');
  const selectedCurrentApp = useAppState('selectedCurrentApp');
  const body = bodyOf({ selectedMenuTab, currentUser, selectedCurrentApp });
  const Shown = body && bodies[body];
  return (
    <View style={styles.page}>
      <View style={styles.body}>
        {/* Each visit to a tab begins anew. */}
        <Suspense key={selectedMenuTab}>{Shown && <Shown navigation={navigation} />}</Suspense>
      </View>
      <BottomTabMenu selectedMenuTab={selectedMenuTab} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { backgroundColor: colors.ground, flex: 1 },
  body: { flex: 1 },
});
