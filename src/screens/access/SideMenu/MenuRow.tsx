/*
 * Draws one row of the side menu: an icon on a tile, a title with an optional value below it, and
 * an arrow or another element at the end. The whole row is one button, and what a press does is
 * left to the caller.
 */
import type { ReactElement, ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Icon, type IconName } from '@/components/Icon';
import { colors, iconSize, radius, space, themeColors, touch } from '@/settings/theme';

interface Props {
  icon: IconName;
  title: string;
  onPress: () => void;
  /** Shown at the end of the row, in place of the arrow. */
  action?: ReactNode;
  /** Shown below the title. */
  value?: string | undefined;
}

/**
 * Only an `undefined` value gives the plain title; an empty string still gives the small title
 * with an empty line below it. `action` replaces the arrow unless it is null or undefined, so
 * passing `false` leaves the end of the row empty.
 */
export const MenuRow = ({ icon, title, onPress, action, value }: Props): ReactElement => (
  <Pressable
    accessibilityRole="button"
    onPress={onPress}
    style={({ pressed }) => [styles.row, pressed && styles.pressed]}
  >
    <View style={styles.tile}>
      <Icon color={themeColors.color2} name={icon} size={iconSize.small} />
    </View>
    <View style={styles.words}>
      {value === undefined ? (
        <AppText>{title}</AppText>
      ) : (
        <>
          <AppText kind="small" tone="quiet">
            {title}
          </AppText>
          <AppText numberOfLines={2} strong>
            {value}
          </AppText>
        </>
      )}
    </View>
    {action ?? <Icon color={colors.quietText} name="chevron-right" />}
  </Pressable>
);

const styles = StyleSheet.create({
  row: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: space.medium,
    minHeight: touch,
    paddingHorizontal: space.medium,
    paddingVertical: space.hair,
  },
  pressed: { backgroundColor: themeColors.color3 },
  tile: {
    alignItems: 'center',
    backgroundColor: themeColors.color3,
    borderRadius: radius.field,
    height: 36,
    justifyContent: 'center',
    width: 36,
  },
  words: { flex: 1 },
});
