import { createContext, type ReactElement, useContext } from 'react';
import { Pressable, StyleSheet, type ViewStyle } from 'react-native';
import { border, colors, iconSize, radius, space, themeColors, touch } from '@/settings/theme';
import { AppText, useGround } from './AppText';
import { Icon, type IconName } from './Icon';

/** A check that runs when a button inside this context is pressed. If it gives false, the press does nothing. */
export const MayPress = createContext<() => boolean>(() => true);

interface Props {
  title: string;
  onPress: () => void;
  /** `main` is for the most important button of a screen, `outline` for the others, and `plain` looks like a link. */
  kind?: 'main' | 'outline' | 'plain';
  icon?: IconName;
  /** A text near the button should say why it is off. */
  disabled?: boolean;
  /** The button looks off, but can be pressed. For input that seems wrong, but that only the servers can judge. */
  dimmed?: boolean;
  /** A screen reader reads this instead of the title. Set it if the title alone says too little. */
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
