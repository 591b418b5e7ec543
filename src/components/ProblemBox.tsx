import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors, radius, space } from '@/settings/theme';
import { AppText } from './AppText';

/** Says why the button below it leads nowhere yet. */
export const ProblemBox = ({ text }: { text: string }): ReactElement => (
  <View accessibilityLiveRegion="polite" style={styles.box}>
    <AppText tone="error">{text}</AppText>
  </View>
);

const styles = StyleSheet.create({
  box: { backgroundColor: colors.errorGround, borderRadius: radius.card, padding: space.medium },
});
