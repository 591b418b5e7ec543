/*
 * Draws the search field of a worklist, the line that counts the results, and the sheet with the
 * date filter. The text and the narrowed cases belong to the caller and arrive as props, while the
 * two dates and the state of the sheet are kept here. Text goes to `search` as it is typed, but
 * the dates reach `keepDays` only when the filter is applied.
 */
import { type ReactElement, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { CustomTextInputWithTitle } from '@/components/fields/CustomTextInputWithTitle';
import { Icon } from '@/components/Icon';
import { PrimaryModal } from '@/components/PrimaryModal';
import { border, colors, space, themeColors, touch } from '@/settings/theme';
import type { WorklistKind } from './kinds';
import type { useNarrowing } from './useNarrowing';

/**
 * Joins what `useNarrowing` returns with the `search` entry of a kind, so the caller can spread
 * both. A name that occurred in both would be overwritten by the later spread.
 */
type Props = ReturnType<typeof useNarrowing> &
  NonNullable<WorklistKind['search']> & {
    /** False while there is no answer, so that the screen doesn't say that 0 cases were found. */
    isListed: boolean;
  };

/** Searches the cases of the page that is shown, and says how many were found. */
export function CaseSearch({
  title,
  Filter,
  text,
  search,
  keepDays,
  shown,
  foundFor,
  isListed,
}: Props): ReactElement {
  // These are the days as picked in the sheet. Picking one doesn't narrow the list yet, and null
  // means that no day is picked.
  const [from, setFrom] = useState<string | null>(null);
  const [to, setTo] = useState<string | null>(null);
  const [isOpen, setOpen] = useState(false);
  // The count is that of the narrowed cases, not of the whole page: if 3 of 10 cases match "Asha",
  // it reads "3 results were found against Asha". Without a `foundFor`, the sentence ends after
  // "found".
  return (
    <>
      <CustomTextInputWithTitle
        AccessoryView={
          <Pressable
            accessibilityLabel="Filter"
            accessibilityRole="button"
            onPress={() => setOpen(true)}
            style={styles.filter}
          >
            <Icon color={themeColors.color2} name="filter-list" />
          </Pressable>
        }
        hasAccessoryView
        label="Search"
        mandatory
        placeholder="Search"
        setText={search}
        text={text}
        title={title}
      />
      <View style={styles.results}>
        <AppText accessibilityRole="header" strong tone="accent">
          Beneficiary Search Results
        </AppText>
        {isListed && (
          <AppText accessibilityLiveRegion="polite" kind="label">
            {`${shown.length} results were found`}
            {foundFor !== '' && ' against '}
            <AppText kind="label" strong>
              {foundFor}
            </AppText>
          </AppText>
        )}
      </View>
      <PrimaryModal
        childView={
          <Filter
            FromDate={from}
            handleApply={() => keepDays(from, to)}
            open={isOpen}
            setFromDate={setFrom}
            setOpen={setOpen}
            setToDate={setTo}
            ToDate={to}
          />
        }
        open={isOpen}
        setOpen={setOpen}
        title="Filter"
      />
    </>
  );
}

const styles = StyleSheet.create({
  filter: {
    alignItems: 'center',
    height: touch,
    justifyContent: 'center',
    marginRight: -space.medium,
    marginVertical: -border.focus,
    width: touch,
  },
  results: {
    borderTopColor: colors.line,
    borderTopWidth: border.hair,
    paddingTop: space.medium,
  },
});
