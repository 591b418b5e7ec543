/*
 * Lays out a small icon beside a quiet text that the caller passes as children.
 */
import type { ReactElement, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Icon } from '@/components/Icon';
import { iconSize, space, themeColors } from '@/settings/theme';

/** A short explanation with an info icon. */
export const SearchNote = ({ children }: { children: ReactNode }): ReactElement => (
  <View style={styles.note}>
    <Icon color={themeColors.color2} name="info" size={iconSize.small} />
    <AppText kind="label" style={styles.words} tone="quiet">
      {children}
    </AppText>
  </View>
);

/**
 * With `flex: 1` the text takes the width left beside the icon, so a long note wraps there instead
 * of running past the edge.
 */
const styles = StyleSheet.create({
  note: { flexDirection: 'row', gap: space.small },
  words: { flex: 1 },
});
