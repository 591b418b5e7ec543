/*
 * Draws the login button as an outlined row of a word and an arrow block, and leaves the login
 * itself to the caller. One colour, chosen by `disabled`, paints the border, the word and the
 * ground of the arrow, so the three change together.
 */
import type { ReactElement } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Icon } from '@/components/Icon';
import { useStrings } from '@/Store/useStrings';
import { border, colors, radius, themeColors, touch } from '@/settings/theme';

interface Props {
  /**
   * Not called while `disabled` is set, because the `Pressable` gets the same flag.
   */
  onPress: () => void;
  disabled?: boolean;
  /** What has to be done before the button works. Screen readers say it after the button's name. */
  hint?: string | undefined;
}

/** The button for the login. It is made for dark backgrounds. */
export function LoginButton({ onPress, disabled = false, hint }: Props): ReactElement {
  const strings = useStrings();
  const color = disabled ? colors.disabledOnDark : colors.onDark;
  return (
    <Pressable
      accessibilityHint={hint}
      accessibilityRole="button"
      accessibilityState={{ disabled }}
      disabled={disabled}
      onPress={onPress}
      style={({ pressed }) => [
        styles.button,
        { borderColor: color },
        pressed && { backgroundColor: themeColors.color1 },
      ]}
    >
      <View style={styles.words}>
        <AppText align="center" color={color} strong>
          {strings.login}
        </AppText>
      </View>
      <View style={[styles.arrow, { backgroundColor: color }]}>
        <Icon color={themeColors.color1} name="keyboard-double-arrow-right" />
      </View>
    </Pressable>
  );
}

/**
 * `overflow: 'hidden'` cuts the square corners of the arrow block to the rounded border. `words`
 * may shrink, so a long translation wraps and leaves the arrow its full width.
 */
const styles = StyleSheet.create({
  button: {
    borderRadius: radius.field,
    borderWidth: border.strong,
    flexDirection: 'row',
    minHeight: touch,
    overflow: 'hidden',
  },
  words: { flexShrink: 1, justifyContent: 'center', paddingHorizontal: 20 },
  arrow: { alignItems: 'center', justifyContent: 'center', width: touch },
});
