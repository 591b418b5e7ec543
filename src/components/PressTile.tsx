/*
 * Offers two tiles that run an action when pressed and look different while a finger is on them.
 * Both take the same props and keep no state: Pressable tells the render function whether it is
 * pressed, and that picks the icon and colours. The title is also the label of the whole button,
 * so the icon is kept from screen readers.
 */
import type { ReactElement } from 'react';
import { Image, type ImageRequireSource, Pressable, StyleSheet, View } from 'react-native';
import { border, colors, radius, space, themeColors } from '@/settings/theme';
import { AppText } from './AppText';

interface Props {
  title: string;
  onPress: () => void;
  /** Shown while a finger is on the tile. */
  activeIcon: ImageRequireSource;
  /**
   * Shown the rest of the time. Both icons are drawn at 32 by 32, so the tile doesn't change its
   * size when they are swapped.
   */
  inActiveIcon: ImageRequireSource;
}

/** A small tile with its title below it, for an action on a card. Tiles in a row are equally wide. */
export const CustomButton = ({ title, onPress, activeIcon, inActiveIcon }: Props): ReactElement => (
  <Pressable
    accessibilityLabel={title}
    accessibilityRole="button"
    onPress={onPress}
    style={styles.button}
  >
    {({ pressed }) => (
      <>
        <View style={[styles.box, pressed && styles.pressed]}>
          <Image
            accessible={false}
            source={pressed ? activeIcon : inActiveIcon}
            style={styles.icon}
          />
        </View>
        <AppText align="center" color={themeColors.color2} kind="small" strong>
          {title}
        </AppText>
      </>
    )}
  </Pressable>
);

/** A large tile with its title inside, for a service. It fills the space that it gets. */
export const CustomGridItemWithIcon = ({
  title,
  onPress,
  activeIcon,
  inActiveIcon,
}: Props): ReactElement => (
  <Pressable
    accessibilityLabel={title}
    accessibilityRole="button"
    onPress={onPress}
    style={({ pressed }) => [styles.card, pressed && styles.pressed]}
  >
    {({ pressed }) => (
      <>
        <View style={styles.disc}>
          <Image
            accessible={false}
            source={pressed ? activeIcon : inActiveIcon}
            style={styles.icon}
          />
        </View>
        <AppText align="center" color={pressed ? colors.onDark : colors.text} kind="label" strong>
          {title}
        </AppText>
      </>
    )}
  </Pressable>
);

/**
 * `pressed` has to come after `box` or `card` in a style list, or their own background would win.
 * `flex: 1` in `button` gives the tiles of a row equal widths, while `card` grows from a height of
 * at least 124. In the large tile the whole card changes colour, so its title turns light too; in
 * the small one only the box does.
 */
const styles = StyleSheet.create({
  pressed: { backgroundColor: themeColors.color2 },
  icon: { height: 32, width: 32 },
  button: { alignItems: 'center', flex: 1, gap: space.hair },
  box: {
    alignItems: 'center',
    backgroundColor: colors.surface,
    borderColor: themeColors.color2,
    borderRadius: radius.card,
    borderWidth: border.field,
    height: 64,
    justifyContent: 'center',
    width: 64,
  },
  card: {
    alignItems: 'center',
    backgroundColor: colors.surface,
    borderColor: colors.line,
    borderRadius: radius.card,
    borderWidth: border.hair,
    flexGrow: 1,
    gap: space.small,
    justifyContent: 'center',
    minHeight: 124,
    padding: space.medium,
  },
  disc: {
    alignItems: 'center',
    backgroundColor: themeColors.color3,
    borderRadius: radius.round,
    height: 56,
    justifyContent: 'center',
    width: 56,
  },
});
