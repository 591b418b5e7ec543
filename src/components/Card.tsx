import type { ReactElement, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { border, colors, radius, space } from '../settings/theme';
import { AppText, OnGround } from './AppText';

interface Props {
  title: string;
  children: ReactNode;
}

/** One step of a page, under its name. */
export function Card({ title, children }: Props): ReactElement {
  return (
    <OnGround ground="light">
      <View style={styles.card}>
        <AppText accessibilityRole="header" strong tone="accent">
          {title}
        </AppText>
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
