/*
 * Draws the row of tabs and turns a press into one of two effects. The selected tab comes in as a
 * prop and is not kept here: a press on HOME or PROFILE writes the tab's name to the store, and
 * the highlight moves once the parent passes the new name down. MENU goes through the navigator
 * instead and writes nothing to the store.
 */
import { StackActions, useNavigation } from '@react-navigation/native';
import type { ReactElement } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { RouteName } from '@/app/routes';
import { AppText } from '@/components/AppText';
import { Icon, type IconName } from '@/components/Icon';
import { actions } from '@/Store/state';
import { store } from '@/Store/store';
import { useStrings } from '@/Store/useStrings';
import type { StringKey } from '@/settings/AppString';
import { border, colors, iconSize, radius, themeColors } from '@/settings/theme';

interface Tab {
  /**
   * Both the value saved as the selected tab and the React key, so it has to be unique. Apart from
   * MENU, it must also be a name that bodyOf has a page for, else the dashboard stays empty above
   * the tabs.
   */
  name: string;
  icon: IconName;
  label: StringKey;
}

const tabs: readonly Tab[] = [
  { name: 'HOME', icon: 'home', label: 'home' },
  { name: 'PROFILE', icon: 'person', label: 'profile' },
  { name: 'MENU', icon: 'menu', label: 'menu' },
];

/**
 * The bar at the bottom of the dashboard. Two of its tabs change what the dashboard shows. The third one opens the
 * menu, which is a screen of its own.
 */
export function BottomTabMenu({ selectedMenuTab }: { selectedMenuTab: string }): ReactElement {
  const navigation = useNavigation();
  const { bottom } = useSafeAreaInsets();
  const strings = useStrings();
  const open = (name: string): void => {
    if (name === 'MENU') {
      // A replace takes the dashboard off the stack, so going back from the menu does not lead to
      // this instance of it. The satisfies check makes a misspelt route name a compile error.
      navigation.dispatch(StackActions.replace('SideMenu' satisfies RouteName));
    } else {
      store.dispatch(actions.saveSelectedTab(name));
    }
  };
  return (
    <View accessibilityRole="tablist" style={[styles.bar, { paddingBottom: bottom }]}>
      {tabs.map(({ name, icon, label }) => {
        // The store can also hold a tab without a button here, such as NOTI or SERVICES. Then no
        // tab is highlighted.
        const selected = name === selectedMenuTab;
        const color = selected ? themeColors.color4 : colors.quietText;
        return (
          <Pressable
            accessibilityRole="tab"
            aria-selected={selected}
            key={name}
            onPress={() => open(name)}
            style={[styles.tab, selected && styles.selected]}
          >
            <Icon color={color} name={icon} size={iconSize.normal} />
            <AppText color={color} kind="small" strong>
              {strings[label]}
            </AppText>
          </Pressable>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    alignItems: 'center',
    backgroundColor: colors.surface,
    borderTopColor: colors.line,
    borderTopWidth: border.hair,
    flexDirection: 'row',
    justifyContent: 'space-evenly',
    minHeight: 64,
  },
  tab: {
    alignItems: 'center',
    borderRadius: radius.card,
    flexShrink: 1,
    justifyContent: 'center',
    marginVertical: 6,
    minHeight: 52,
    width: 96,
  },
  selected: { backgroundColor: themeColors.color3 },
});
