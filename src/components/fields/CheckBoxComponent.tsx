import { memo, type ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Icon } from '@/components/Icon';
import { acceptance } from '@/settings/strings/everyLanguage';
import { border, colors, iconSize, radius, space, themeColors } from '@/settings/theme';
import { Choice } from './Choice';
import { sameValues, useSteadyCallbacks } from './steady';

/**
 * Only the box with its tick. The component around it takes the taps and tells a screen reader whether it is ticked.
 */
export function CustomCheckBox({ isChecked }: { isChecked: boolean }): ReactElement {
  return (
    <View style={[styles.box, isChecked && styles.ticked]}>
      {isChecked && <Icon color={colors.onDark} name="check" size={iconSize.small} />}
    </View>
  );
}

interface Props {
  isChecked: boolean;
  /** Gets the opposite of `isChecked`. */
  setChecked: (checked: boolean) => void;
  /** The text above the box, such as a consent. */
  label?: string | undefined;
  /** The words beside the box. */
  label2?: string | undefined;
  disableEditing?: boolean | undefined;
}

function TickLine({
  isChecked,
  setChecked,
  label,
  label2,
  disableEditing = false,
}: Props): ReactElement {
  return (
    <View style={styles.all}>
      {Boolean(label) && <AppText>{label}</AppText>}
      <Choice
        about={label}
        checked={isChecked}
        disabled={disableEditing}
        onPress={() => setChecked(!isChecked)}
        role="checkbox"
        words={label2 || acceptance}
      >
        <CustomCheckBox isChecked={isChecked} />
      </Choice>
    </View>
  );
}

const Drawn = memo(TickLine, sameValues);

/** A box to tick, with words beside it. A longer text, such as a consent, can be above it. */
export const CheckBoxComponent = (props: Props): ReactElement => (
  <Drawn {...useSteadyCallbacks(props)} />
);

const styles = StyleSheet.create({
  all: { gap: space.hair },
  box: {
    alignItems: 'center',
    backgroundColor: colors.surface,
    borderColor: colors.fieldBorder,
    borderRadius: radius.small,
    borderWidth: border.strong,
    height: 24,
    justifyContent: 'center',
    width: 24,
  },
  ticked: { backgroundColor: themeColors.color1, borderColor: themeColors.color1 },
});
