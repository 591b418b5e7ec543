import type { ReactElement } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Icon } from '@/components/Icon';
import { useStrings } from '@/Store/useStrings';
import { colors, space, themeColors, touch } from '@/settings/theme';

/** Buttons and icons that screens put inside the box of a text field, at its end. */

export function FieldAction({
  title,
  onPress,
  disabled = false,
  label = title,
}: {
  title: string;
  onPress: () => void;
  disabled?: boolean;
  /** A screen reader reads this instead of the title. Set it if several fields on a screen have the same title. */
  label?: string | undefined;
}): ReactElement {
  return (
    <Pressable
      accessibilityLabel={label}
      accessibilityRole="button"
      disabled={disabled}
      onPress={onPress}
      style={styles.action}
    >
      <AppText color={disabled ? colors.disabledText : themeColors.color2} strong={!disabled}>
        {title}
      </AppText>
    </Pressable>
  );
}

/** Shown beside a value that was verified. */
export const VerifiedMark = (): ReactElement => (
  <View accessibilityLabel="Verified" accessible role="img">
    <Icon color={colors.success} name="verified" />
  </View>
);

/** Shown beside a value that is not verified yet. */
export const PendingMark = (): ReactElement => (
  <View accessibilityLabel="Pending" accessible role="img">
    <Icon color={colors.quietText} name="watch-later" />
  </View>
);

/** Shows and hides what is typed into a password field. */
export function PasswordEye({
  shown,
  setShown,
}: {
  shown: boolean;
  setShown: (shown: boolean) => void;
}): ReactElement {
  return (
    <Pressable
      accessibilityLabel={shown ? 'Hide password' : 'Show password'}
      accessibilityRole="button"
      onPress={() => setShown(!shown)}
      style={styles.eye}
    >
      <Icon color={colors.quietText} name={shown ? 'visibility-off' : 'visibility'} />
    </Pressable>
  );
}

/** A button that asks for another captcha. `title` is the title of the captcha's field. */
export function Refresh({ title, onPress }: { title: string; onPress: () => void }): ReactElement {
  return (
    <Pressable
      accessibilityLabel={`${title}: ${useStrings().reset}`}
      accessibilityRole="button"
      onPress={onPress}
      style={styles.eye}
    >
      <Icon color={themeColors.color2} name="refresh" />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  action: { alignSelf: 'stretch', justifyContent: 'center', paddingLeft: space.small },
  eye: {
    alignItems: 'center',
    alignSelf: 'stretch',
    justifyContent: 'center',
    marginRight: -space.small,
    width: touch,
  },
});
