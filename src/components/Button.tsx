import { createContext, type ReactElement, useContext } from 'react';
import { Pressable, StyleSheet, type ViewStyle } from 'react-native';
import { border, colors, iconSize, radius, space, themeColors, touch } from '@/settings/theme';
import { AppText, useGround } from './AppText';
import { Icon, type IconName } from './Icon';

/** Says whether the buttons inside may do their work now. */
export const MayPress = createContext<() => boolean>(() => true);

interface Props {
  title: string;
  onPress: () => void;
  /** `main` once a screen, `outline` beside it, `plain` for links. */
  kind?: 'main' | 'outline' | 'plain';
  icon?: IconName;
  /** Say near the button why it is off. */
  disabled?: boolean;
  /** Looks as if it were off, yet can be pressed: something is amiss that only the servers may judge. */
  dimmed?: boolean;
  /** Spoken instead of the title where that alone says too little. */
  label?: string;
  style?: ViewStyle;
}

export function Button({
  title,
  onPress,
  kind = 'main',
  icon,
  disabled = false,
  dimmed = false,
  label = title,
  style,
}: Props): ReactElement {
  const dark = useGround() === 'dark';
  const mayPress = useContext(MayPress);
  const onGround = kind === 'plain' && dark;
  const on = kind === 'main' || onGround ? colors.onDark : themeColors.color2;
  const off = onGround ? colors.disabledOnDark : colors.disabledText;
  const looksOff = disabled || dimmed;
  const word = looksOff ? off : on;
  return (
    <Pressable
      accessibilityLabel={label}
      accessibilityRole="button"
      accessibilityState={{ disabled }}
      disabled={disabled}
      onPress={() => mayPress() && onPress()}
      style={({ pressed }) => [
        styles.button,
        styles[kind],
        pressed && kind === 'main' && styles.pressed,
        looksOff && kind !== 'plain' && styles.off,
        style,
      ]}
    >
      {icon && <Icon color={word} name={icon} size={iconSize.small} />}
      <AppText
        align="center"
        color={word}
        strong
        style={[styles.word, onGround && styles.underlined]}
      >
        {title}
      </AppText>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: {
    alignItems: 'center',
    borderRadius: radius.field,
    flexDirection: 'row',
    gap: space.small,
    justifyContent: 'center',
    minHeight: touch,
    paddingHorizontal: space.large,
    paddingVertical: space.small,
  },
  main: { backgroundColor: themeColors.color2 },
  pressed: { backgroundColor: themeColors.color1 },
  outline: {
    backgroundColor: colors.surface,
    borderColor: themeColors.color2,
    borderWidth: border.strong,
  },
  plain: {},
  off: { backgroundColor: colors.disabled, borderWidth: 0 },
  word: { flexShrink: 1 },
  underlined: { textDecorationLine: 'underline' },
});
