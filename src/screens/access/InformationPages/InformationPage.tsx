/*
 * Gives the information pages a common look: a header bar with the title, then a scroller with an
 * icon tile on top and the page's own content below.
 */
import { useNavigation } from '@react-navigation/native';
import type { ReactElement, ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { HeaderBarSmall } from '@/components/HeaderBand';
import { Icon, type IconName } from '@/components/Icon';
import { colors, radius, space, themeColors } from '@/settings/theme';

interface Props {
  title: string;
  icon: IconName;
  children: ReactNode;
}

/** The frame of the pages that only inform. */
export function InformationPage({ title, icon, children }: Props): ReactElement {
  // Taken from the hook, so the pages need not pass it on. This frame therefore has to be rendered
  // inside a navigator.
  const navigation = useNavigation();
  // Added to the end of the scrolled content, so the last card can be scrolled clear of the
  // system's bar. The paddingBottom made from it overrides the general padding of the content
  // style on that side only.
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={styles.page}>
      <HeaderBarSmall navigation={navigation} title={title} />
      <ScrollView
        contentContainerStyle={[styles.content, { paddingBottom: bottom + space.medium }]}
      >
        <View style={styles.tile}>
          <Icon color={themeColors.color2} name={icon} size={32} />
        </View>
        {children}
      </ScrollView>
    </View>
  );
}

/**
 * The tile is 56 wide and high and its icon 32, which leaves 12 on each side.
 */
const styles = StyleSheet.create({
  page: { backgroundColor: colors.ground, flex: 1 },
  content: { gap: space.medium, padding: space.medium },
  tile: {
    alignItems: 'center',
    alignSelf: 'center',
    backgroundColor: themeColors.color3,
    borderRadius: radius.card,
    height: 56,
    justifyContent: 'center',
    width: 56,
  },
});
