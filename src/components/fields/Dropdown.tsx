import { memo, type ReactElement, useState } from 'react';
import { FlatList, Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Icon, type IconName } from '@/components/Icon';
import { ModalCard } from '@/components/ModalCard';
import { useStrings } from '@/Store/useStrings';
import type { Maybe } from '@/settings/records';
import { colors, font, space, themeColors, touch } from '@/settings/theme';
import { labelOf, matching, relabelled, shownChoice, yearsOfBirth } from './choices';
import { Field, type FieldProps, useBoxStyle } from './Field';
import { SearchBox } from './SearchBox';
import { sameValues, useSteadyCallbacks } from './steady';

interface Props<Entry> extends FieldProps {
  /** Texts or numbers. With `isObjVal` they are records, and the list shows their field `labelKey`. */
  items?: Maybe<readonly Entry[]>;
  isObjVal?: boolean | undefined;
  labelKey?: (keyof Entry & string) | undefined;
  /** The chosen entry. Nothing is chosen if it is missing, empty or called "Select". */
  mode: Maybe<string | number | Partial<NoInfer<Entry>>>;
  /** Gets the chosen entry and its place among the rows shown. */
  setMode: (entry: Entry, index: number) => void;
  /** The entries are records, but `mode` is a text that the field shows as it is. */
  isShowValueAsMode?: boolean | undefined;
  withSearch?: boolean | undefined;
  disableEditing?: boolean | undefined;
  /** Shown while nothing is chosen. */
  placeholder?: string | undefined;
  icon?: IconName | undefined;
}

function Picker<Entry>(props: Props<Entry>): ReactElement {
  const { items, title } = props;
  const [open, setOpen] = useState(false);
  const { text, marked, none } = shownChoice(props, useStrings().select);
  const off = props.disableEditing || items?.length === 0;
  const color = none ? colors.placeholder : colors.text;
  const box = useBoxStyle({ focused: open, off });
  return (
    <Field {...props}>
      <Pressable
        accessibilityLabel={title ? `${title}, ${text}` : text}
        accessibilityRole="button"
        aria-expanded={open}
        disabled={off}
        onPress={() => setOpen(true)}
        style={box}
      >
        <AppText color={off ? colors.disabledText : color} style={styles.choice}>
          {text}
        </AppText>
        <Icon
          color={off ? colors.disabledText : colors.quietText}
          name={props.icon ?? (open ? 'expand-less' : 'expand-more')}
        />
      </Pressable>
      {open && (
        <Choices
          entries={items ?? []}
          labelKey={props.isObjVal ? props.labelKey : undefined}
          marked={marked}
          onClose={() => setOpen(false)}
          onPick={props.setMode}
          withSearch={props.withSearch ?? false}
        />
      )}
    </Field>
  );
}

interface ChoicesProps<Entry> {
  entries: readonly Entry[];
  labelKey?: string | undefined;
  /** The label of the chosen row. */
  marked: string;
  withSearch?: boolean;
  onPick: (entry: Entry, index: number) => void;
  onClose: () => void;
}

/** The open list. A choice closes it, and so do the back key and a tap beside it. */
export function Choices<Entry>({
  entries,
  labelKey,
  marked,
  withSearch = false,
  onPick,
  onClose,
}: ChoicesProps<Entry>): ReactElement {
  const strings = useStrings();
  const { fontScale } = useWindowDimensions();
  const [search, setSearch] = useState('');
  const height = Math.max(touch, 2 * space.medium + font.body.lineHeight * fontScale);
  // Numbers need only one line, so all their rows are equally high. A long list of them can open at the chosen number.
  const start = typeof entries[0] === 'number' && {
    getItemLayout: (_: unknown, index: number) => ({
      index,
      length: height,
      offset: height * index,
    }),
    initialScrollIndex: Math.max(0, entries.findIndex((entry) => String(entry) === marked) - 3),
  };
  return (
    <ModalCard onClose={onClose}>
      {withSearch && (
        // Takes the taps beside the search box, which would otherwise close the list.
        <View onStartShouldSetResponder={() => true} style={styles.search}>
          <SearchBox onChange={setSearch} placeholder="Search here" text={search} />
        </View>
      )}
      <FlatList
        {...start}
        data={matching(entries, search, labelKey)}
        initialNumToRender={15}
        keyboardShouldPersistTaps="handled"
        keyExtractor={(_, index) => String(index)}
        ListEmptyComponent={
          search === '' ? null : (
            <AppText align="center" style={styles.row} tone="quiet">
              {strings.noRecordsFound}
            </AppText>
          )
        }
        renderItem={({ item, index }) => {
          const label = labelOf(item, labelKey);
          return (
            <Row
              chosen={label !== '' && label === marked}
              label={relabelled(label)}
              onPress={() => {
                onPick(item, index);
                onClose();
              }}
            />
          );
        }}
        style={styles.rows}
      />
    </ModalCard>
  );
}

function Row({
  label,
  chosen,
  onPress,
}: {
  label: string;
  chosen: boolean;
  onPress: () => void;
}): ReactElement {
  return (
    <Pressable
      accessibilityLabel={label}
      accessibilityRole="button"
      aria-selected={chosen}
      onPress={onPress}
      style={({ pressed }) => [styles.row, pressed && styles.pressed, chosen && styles.chosen]}
    >
      <AppText color={chosen ? colors.onDark : colors.text} strong={chosen} style={styles.choice}>
        {label}
      </AppText>
      {chosen && <Icon color={colors.onDark} name="check" />}
    </Pressable>
  );
}

const Drawn = memo(Picker, sameValues) as typeof Picker;

/** A field with a title that opens a list to choose from. Its parent component keeps the choice. */
export const Dropdown = <Entry,>(props: Props<Entry>): ReactElement => (
  <Drawn {...useSteadyCallbacks(props)} />
);

/** A list of diagnoses. An entry called "Select" means that the search has found none, and locks the field. */
export const DropdownDiagnosis = <Entry,>(props: Props<Entry>): ReactElement => {
  const nothingFound = labelOf(props.mode, props.labelKey) === 'Select';
  return <Dropdown {...props} disableEditing={props.disableEditing || nothingFound} />;
};

export const HorizontalDropdown = <Entry,>(props: Props<Entry>): ReactElement => (
  <Dropdown placeholder={useStrings().select} {...props} inRow />
);

export const YearDropdown = (props: Omit<Props<number>, 'items'>): ReactElement => {
  const [years] = useState(() => yearsOfBirth());
  return <Dropdown icon="calendar-month" items={years} placeholder="Select" {...props} />;
};

interface Term {
  term?: Maybe<string>;
}

interface SelectListProps<Entry extends Term> {
  data: readonly Entry[];
  mode: Maybe<Partial<NoInfer<Entry>>>;
  onSelect: (entry: Entry, index: number) => void;
  defaultButtonText: string;
}

/** A list of the medical terms that a search has found. */
export const SelectListPicker = <Entry extends Term>({
  data,
  onSelect,
  defaultButtonText,
  ...rest
}: SelectListProps<Entry>): ReactElement => (
  <Dropdown
    {...rest}
    isObjVal
    items={data}
    labelKey={'term' as keyof Entry & string}
    placeholder={defaultButtonText}
    setMode={onSelect}
    withSearch
  />
);

const styles = StyleSheet.create({
  choice: { flex: 1 },
  rows: { flexGrow: 0, flexShrink: 1 },
  row: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: space.small,
    minHeight: touch,
    paddingHorizontal: 20,
    paddingVertical: space.medium,
  },
  pressed: { backgroundColor: themeColors.color3 },
  chosen: { backgroundColor: themeColors.color2 },
  search: { padding: space.medium },
});
