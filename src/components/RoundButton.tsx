import type { ReactElement } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { border, colors, iconSize, radius, themeColors, touch } from '@/settings/theme';
import { Icon, type IconName } from './Icon';

interface Props {
  icon: IconName;
  /** Spoken: the picture alone says too little. */
  label: string;
  onPress: () => void;
  /** For what takes something away. */
  quiet?: boolean;
}

/** Stands at the lower end of a card, under the thumb. */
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
