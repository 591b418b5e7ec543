/*
 * Draws a bordered box around its children, with an optional line for a heading and an action
 * above them. It also sets the ground to light for everything inside, so texts and buttons keep
 * readable colours even when the card lies in a dark area.
 */
import type { ReactElement, ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { border, colors, radius, space } from '@/settings/theme';
import { AppText, OnGround } from './AppText';

interface Props {
  /**
   * Without a title the whole line is left out, and `action` with it.
   */
  title?: string;
  /** Shown at the end of the title's line. */
  action?: ReactNode;
  children: ReactNode;
  /**
   * Comes after the card's own style, so its values win, as with the larger padding of
   * `EmptyState`.
   */
  style?: StyleProp<ViewStyle>;
}

/** A white card for one subject of a page. */
export function Card({ title, action, children, style }: Props): ReactElement {
  return (
    <OnGround ground="light">
      <View style={[styles.card, style]}>
        {title !== undefined && (
          <View style={styles.head}>
            <AppText accessibilityRole="header" strong style={styles.title} tone="accent">
              {title}
            </AppText>
            {action}
          </View>
        )}
        {children}
      </View>
    </OnGround>
  );
}

/**
 * The title takes the free width, which pushes the action to the end, and it shrinks so that a
 * long title wraps instead of pushing the action out.
 */
const styles = StyleSheet.create({
  head: { alignItems: 'center', flexDirection: 'row', gap: space.small },
  title: { flexGrow: 1, flexShrink: 1 },
  card: {
    backgroundColor: colors.surface,
    borderColor: colors.line,
    borderRadius: radius.card,
    borderWidth: border.hair,
    gap: space.medium,
    padding: space.medium,
  },
});
