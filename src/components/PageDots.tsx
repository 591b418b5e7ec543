/*
 * Draws one dot for each page, with the current one wider and in a stronger colour. The row is
 * hidden from screen readers, so it can't be the only sign of the current page.
 */
import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors, radius, space, themeColors } from '@/settings/theme';
import { useGround } from './AppText';

/**
 * One pair of colours for each value that useGround can give.
 */
const marks = {
  light: { here: themeColors.color2, other: colors.fieldBorder },
  dark: { here: themeColors.color5, other: colors.quietOnDark },
} as const;

/** Shows how many pages lie side by side, and which of them is shown. */
export function PageDots({ count, current }: { count: number; current: number }): ReactElement {
  // The nearest OnGround above decides the colours, so callers pass none.
  const { here, other } = marks[useGround()];
  return (
    <View accessibilityElementsHidden aria-hidden importantForAccessibility="no" style={styles.row}>
      {Array.from({ length: count }, (_, at) => (
        <View
          // biome-ignore lint/suspicious/noArrayIndexKey: dots are identified by their place
          key={at}
          style={[
            styles.dot,
            at === current ? [styles.here, { backgroundColor: here }] : { backgroundColor: other },
          ]}
        />
      ))}
    </View>
  );
}

/**
 * `here` comes after `dot` in the style list, so its width of 24 replaces 8.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: space.small, justifyContent: 'center' },
  dot: { borderRadius: radius.round, height: 8, width: 8 },
  here: { width: 24 },
});
