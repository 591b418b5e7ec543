import type { ReactElement } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { font, touch } from '@/settings/theme';
import { AppText, useGround } from './AppText';

/** A small link at the end of a title's line. Its touch area is as high as that of a button, but the line stays low. */
export function TextLink({
  title,
  onPress,
  disabled = false,
  label = title,
}: {
  title: string;
  onPress: () => void;
  disabled?: boolean;
  /** A screen reader reads this instead of the title. Set it if several links on a screen have the same title. */
  label?: string;
}): ReactElement {
  const isDark = useGround() === 'dark';
  return (
    <Pressable
      accessibilityLabel={label}
      accessibilityRole="button"
      disabled={disabled}
      onPress={onPress}
      style={styles.link}
    >
      <AppText
        kind="label"
        strong
        style={isDark && styles.underlined}
        tone={disabled ? 'off' : 'accent'}
      >
        {title}
      </AppText>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  link: {
    alignItems: 'flex-end',
    justifyContent: 'center',
    marginVertical: (font.label.lineHeight - touch) / 2,
    minHeight: touch,
    minWidth: touch,
  },
  underlined: { textDecorationLine: 'underline' },
});
