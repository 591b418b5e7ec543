import { useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import type { ReactElement } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { Routes } from '@/app/routes';
import { AppText } from '@/components/AppText';
import { Icon, type IconName } from '@/components/Icon';
import { actions } from '@/Store/state';
import { store, useAppState } from '@/Store/store';
import { inLanguage } from '@/settings/inLanguage';
import { border, colors, iconSize, radius, themeColors } from '@/settings/theme';

interface Tab {
  name: string;
  icon: IconName;
  label: readonly [string, string, string];
}

const tabs: readonly Tab[] = [
  { name: 'HOME', icon: 'home', label: ['HOME', 'घर', 'घर'] },
  { name: 'PROFILE', icon: 'person', label: ['Profile', 'प्रोफाइल', 'परिचय'] },
  { name: 'MENU', icon: 'menu', label: ['Menu', 'मेन्यू', 'मेनू'] },
];

/** The foot of the dashboard. Two of its buttons change what the dashboard shows, the menu is a screen of its own. */
export function BottomTabMenu({ selectedMenuTab }: { selectedMenuTab: string }): ReactElement {
  const navigation = useNavigation<NativeStackNavigationProp<Routes>>();
  const { bottom } = useSafeAreaInsets();
  const language = useAppState('localLang');
  const open = (name: string): void => {
    if (name === 'MENU') {
      navigation.replace('SideMenu');
    } else {
      store.dispatch(actions.saveSelectedTab(name));
    }
  };
  return (
    <View accessibilityRole="tablist" style={[styles.bar, { paddingBottom: bottom }]}>
      {tabs.map(({ name, icon, label }) => {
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
              {inLanguage(language, label)}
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
