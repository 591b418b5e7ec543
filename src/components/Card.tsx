import type { ReactElement, ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { border, colors, radius, space } from '../settings/theme';
import { AppText, OnGround } from './AppText';

interface Props {
  title?: string;
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** One thing of a page on its own white sheet. */
export function Card({ title, children, style }: Props): ReactElement {
  return (
    <OnGround ground="light">
      <View style={[styles.card, style]}>
        {title !== undefined && (
          <AppText accessibilityRole="header" strong tone="accent">
            {title}
          </AppText>
        )}
        {children}
      </View>
    </OnGround>
  );
}

const styles = StyleSheet.create({
  card: {
    backgroundColor: colors.surface,
    borderColor: colors.line,
    borderRadius: radius.card,
    borderWidth: border.hair,
    gap: space.medium,
    padding: space.medium,
  },
});
