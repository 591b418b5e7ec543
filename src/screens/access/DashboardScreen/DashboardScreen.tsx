import type { ComponentType, ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ScreenProps } from '@/app/routes';
import { loadWhenShown } from '@/components/loadWhenShown';
import { useAppState } from '@/Store/store';
import { BottomTabMenu } from '@/screens/access/BottomTabMenu';
import { colors, themeColors } from '@/settings/theme';
import { type Body, bodyOf } from './bodies';

type Props = Pick<ScreenProps<'DashboardScreen'>, 'navigation'>;

/** What the dashboard can show. Each of these pages is loaded when it is first shown, and scrolls by itself. */
const bodies: Record<Body, ComponentType<Props>> = {
  OperatorDashboard: loadWhenShown(
    async () =>
      (await import('@/screens/beneficiary/OperatorDashboard/OperatorDashboard')).OperatorDashboard,
    // This page is dark, and so is the screen before the dashboard. Without this colour, white would flash between them.
    <View style={{ backgroundColor: themeColors.color1, flex: 1 }} />,
  ),
  OtherServicesUsers: loadWhenShown(
    async () =>
      (await import('@/screens/services/OtherServicesUsers/OtherServicesUsers')).OtherServicesUsers,
  ),
  NotificationScreen: loadWhenShown(
    async () =>
      (await import('@/screens/access/NotificationScreen/NotificationScreen')).NotificationScreen,
  ),
  MyProfileScreen: loadWhenShown(
    async () => (await import('@/screens/access/MyProfileScreen')).MyProfileScreen,
  ),
};

/** The first screen after the login, and the one that the user comes back to. */
export function DashboardScreen({ navigation }: ScreenProps<'DashboardScreen'>): ReactElement {
  const selectedMenuTab = useAppState('selectedMenuTab');
  const currentUser = useAppState('currentUser');
  const selectedCurrentApp = useAppState('selectedCurrentApp');
  const body = bodyOf({ selectedMenuTab, currentUser, selectedCurrentApp });
  const Shown = body && bodies[body];
  return (
    <View style={styles.page}>
      <View style={styles.body}>
        {/* The key changes with the tab, so that each tab starts anew when it is opened. */}
        {Shown && <Shown key={selectedMenuTab} navigation={navigation} />}
      </View>
      <BottomTabMenu selectedMenuTab={selectedMenuTab} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { backgroundColor: colors.ground, flex: 1 },
  body: { flex: 1 },
});
