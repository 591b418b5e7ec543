import { memo, type ReactElement } from 'react';
import { type DimensionValue, StyleSheet, View } from 'react-native';
import { useGround } from '@/components/AppText';
import type { Identifier, Maybe } from '@/settings/records';
import { border, colors, radius, space, themeColors } from '@/settings/theme';
import { Choice } from './Choice';
import { FieldTitle } from './FieldTitle';
import { sameValues, useSteadyCallbacks } from './steady';

interface Props<Option extends { label: string }> {
  optionList: readonly Option[];
  /** The field of an option that `selectedItem` is compared with. */
  comparisionKey: keyof Option;
  selectedItem?: Maybe<Identifier>;
  /** Gets the pressed option, even if it was chosen before. */
  setSelectedItem: (option: Option) => void;
  label?: string | undefined;
  mandatory?: boolean | undefined;
  disableEditing?: boolean | undefined;
  /** The width of each option. If it is left out, two options share a line. */
  width?: DimensionValue | undefined;
}

function Options<Option extends { label: string }>({
  optionList,
  comparisionKey,
  selectedItem,
  setSelectedItem,
  label = '',
  mandatory = false,
  disableEditing = false,
  width = '45%',
}: Props<Option>): ReactElement {
  const chosen = String(selectedItem ?? '');
  return (
    <View aria-label={label || undefined} role="radiogroup">
      {label !== '' && <FieldTitle mandatory={mandatory} title={label} />}
      <View style={styles.options}>
        {optionList.map((option) => {
          const key = String(option[comparisionKey]);
          const checked = chosen !== '' && key === chosen;
          return (
            <Choice
              checked={checked}
              disabled={disableEditing}
              key={`${key} ${option.label}`}
              onPress={() => setSelectedItem(option)}
              role="radio"
              style={{ width }}
              words={option.label}
            >
              <Ring filled={checked} off={disableEditing} />
            </Choice>
          );
        })}
      </View>
    </View>
  );
}

function Ring({ filled, off }: { filled: boolean; off: boolean }): ReactElement {
  const dark = useGround() === 'dark';
  const onLight = off ? colors.disabledText : themeColors[filled ? 'color1' : 'color2'];
  const color = dark ? colors.onDark : onLight;
  return (
    <View style={[styles.ring, { borderColor: color }]}>
      {filled && <View style={[styles.dot, { backgroundColor: color }]} />}
    </View>
  );
}

const Drawn = memo(Options, sameValues) as typeof Options;

/** A few options, of which one can be chosen. The parent component keeps the choice. */
export const RadioButton = <Option extends { label: string }>(
  props: Props<Option>,
): ReactElement => <Drawn {...useSteadyCallbacks(props)} />;

/** Each option is only as wide as its words, so that more options share a line. */
export const HorizontalRadioButton = <Option extends { label: string }>(
  props: Props<Option>,
): ReactElement => <RadioButton width="auto" {...props} />;

const styles = StyleSheet.create({
  options: { columnGap: space.large, flexDirection: 'row', flexWrap: 'wrap' },
  ring: {
    alignItems: 'center',
    borderRadius: radius.round,
    borderWidth: border.strong,
    height: 22,
    justifyContent: 'center',
    marginTop: 1,
    width: 22,
  },
  dot: { borderRadius: radius.round, height: 12, width: 12 },
});
