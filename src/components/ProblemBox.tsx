import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors, radius, space } from '@/settings/theme';
import { AppText } from './AppText';

/** Says what is wrong, and why the person can't go on. */
export const ProblemBox = ({ text }: { text: string }): ReactElement => (
  <View accessibilityLiveRegion="polite" style={styles.box}>
    <AppText tone="error">{text}</AppText>
  </View>
);

const styles = StyleSheet.create({
  box: { backgroundColor: colors.errorGround, borderRadius: radius.card, padding: space.medium },
});
