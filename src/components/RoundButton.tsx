import type { ReactElement } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { border, colors, iconSize, radius, themeColors, touch } from '@/settings/theme';
import { Icon, type IconName } from './Icon';

interface Props {
  icon: IconName;
  /** For screen readers, because the button shows only an icon. */
  label: string;
  onPress: () => void;
  /** For a button that removes or cancels something. */
  quiet?: boolean;
}

/** A button for the lower end of a card, where the thumb reaches it easily. */
export const RoundButton = ({ icon, label, onPress, quiet = false }: Props): ReactElement => (
  <Pressable
    accessibilityLabel={label}
    accessibilityRole="button"
    onPress={onPress}
    style={({ pressed }) => [
      styles.round,
      quiet ? styles.quiet : pressed && { backgroundColor: themeColors.color1 },
    ]}
  >
    <Icon
      color={quiet ? colors.error : colors.onDark}
      name={icon}
      size={quiet ? iconSize.normal : 32}
    />
  </Pressable>
);

const styles = StyleSheet.create({
  round: {
    alignItems: 'center',
    backgroundColor: themeColors.color2,
    borderRadius: radius.round,
    height: touch,
    justifyContent: 'center',
    width: touch,
  },
  quiet: {
    backgroundColor: colors.surface,
    borderColor: colors.fieldBorder,
    borderWidth: border.field,
  },
});
