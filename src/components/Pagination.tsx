/*
 * Draws the bar above a paged list, on a dark or a light ground. The caller owns the page and the
 * page size: the bar only reports a wish through `setCurrentPage` or `setMode` and shows the
 * change once new props arrive. The one state kept here is whether the list of sizes is open.
 * PageBar picks the colours and hands the same props to both halves, PageSize and Pages.
 */
import { type ReactElement, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useStrings } from '@/Store/useStrings';
import { fillText } from '@/settings/helpers';
import { colors, iconSize, radius, space, themeColors, touch } from '@/settings/theme';
import { AppText, OnGround } from './AppText';
import { Choices } from './fields/Dropdown';
import { Icon } from './Icon';
import { pageWindow } from './pageWindow';

interface Props {
  /** How many rows a page has, or "Select". */
  mode: number | string;
  /**
   * Gets the picked size. The bar doesn't go back to page 1 by itself, so `currentPage` may then
   * lie beyond the last page.
   */
  setMode: (size: number) => void;
  /** The sizes to choose from. */
  items: readonly number[];
  /** Counted from 1. */
  currentPage: number;
  setCurrentPage: (page: number) => void;
  /**
   * May be 0 for an empty list, and may be less than `currentPage`.
   */
  totalnumOfPage: number;
}

/**
 * `here` fills the disc behind the current page and `onHere` is the number on it, so these two
 * must contrast with each other. `mark` and `off` stand directly on `ground`.
 */
const looks = {
  dark: {
    ground: themeColors.color1,
    mark: colors.onDark,
    off: colors.disabledOnDark,
    here: colors.onDark,
    onHere: themeColors.color1,
  },
  light: {
    ground: colors.surface,
    mark: colors.text,
    off: colors.disabledText,
    here: themeColors.color2,
    onHere: colors.onDark,
  },
} as const;

type Look = (typeof looks)['dark' | 'light'];

/** The bar above a list with pages. It sets how many rows a page has, and leads to the other pages. */
function PageBar({
  ground,
  label,
  ...props
}: Props & { ground: 'dark' | 'light'; label: string }): ReactElement {
  const look = looks[ground];
  return (
    <OnGround ground={ground}>
      <View style={[styles.bar, { backgroundColor: look.ground }]}>
        <PageSize {...props} label={label} look={look} />
        <Pages {...props} look={look} />
      </View>
    </OnGround>
  );
}

/**
 * The label and the size form one button, which a screen reader reads as one phrase. "Select" gets
 * the colour of something disabled, because no size is chosen yet, but the button still works.
 */
function PageSize({
  label,
  look,
  mode,
  setMode,
  items,
}: Pick<Props, 'mode' | 'setMode' | 'items'> & { label: string; look: Look }): ReactElement {
  // Choices is mounted only while this is true, so each opening starts with a fresh list.
  const [open, setOpen] = useState(false);
  return (
    <>
      <Pressable
        accessibilityLabel={`${label} ${mode}`}
        accessibilityRole="button"
        aria-expanded={open}
        onPress={() => setOpen(true)}
        style={styles.size}
      >
        <AppText kind="small" style={styles.label}>
          {label}
        </AppText>
        <AppText color={mode === 'Select' ? look.off : look.mark} strong>
          {mode}
        </AppText>
        <Icon color={look.mark} name="arrow-drop-down" size={iconSize.small} />
      </Pressable>
      {open && (
        <Choices
          entries={items}
          marked={String(mode)}
          onClose={() => setOpen(false)}
          onPick={setMode}
        />
      )}
    </>
  );
}

function Pages({
  look,
  currentPage,
  setCurrentPage,
  totalnumOfPage,
}: Pick<Props, 'currentPage' | 'setCurrentPage' | 'totalnumOfPage'> & {
  look: Look;
}): ReactElement {
  const strings = useStrings();
  // These pages get a button of their own. The last page may get one more, after the dots.
  const shown = pageWindow(totalnumOfPage, currentPage);
  // With page 12 of 4, the arrow back leads to 11, which is not above max(12, 4), while 13 is, so
  // the arrow forward is off. With page 1 of 0, both are off, as 0 is below 1 and 2 is above 1.
  const arrow = (icon: 'chevron-left' | 'chevron-right', label: string, page: number) => {
    // The current page may no longer exist, because each page now has more rows. The arrow back still works then.
    const off = page < 1 || page > Math.max(currentPage, totalnumOfPage);
    return (
      <Pressable
        accessibilityLabel={label}
        accessibilityRole="button"
        disabled={off}
        onPress={() => setCurrentPage(page)}
        style={styles.page}
      >
        <Icon color={off ? look.off : look.mark} name={icon} />
      </Pressable>
    );
  };
  // The current page is disabled, so a press on it can't load the same page again. The touch area
  // is larger than the disc of 28 inside it.
  const number = (page: number) => {
    const here = page === currentPage;
    return (
      <Pressable
        accessibilityLabel={fillText(strings.page, { page })}
        accessibilityRole="button"
        aria-current={here ? 'page' : undefined}
        disabled={here}
        key={page}
        onPress={() => setCurrentPage(page)}
        style={styles.page}
      >
        <View style={[styles.number, here && { backgroundColor: look.here }]}>
          <AppText color={here ? look.onHere : look.mark} kind="label" strong>
            {page}
          </AppText>
        </View>
      </Pressable>
    );
  };
  // With more than 3 pages, dots and the last page follow the window. If the window is empty, both
  // are left out.
  return (
    <View style={styles.pages}>
      {arrow('chevron-left', strings.previousPage, currentPage - 1)}
      {shown.map(number)}
      {totalnumOfPage > 3 && shown.length > 0 && (
        <>
          <AppText kind="label" strong>
            ...
          </AppText>
          {number(totalnumOfPage)}
        </>
      )}
      {arrow('chevron-right', strings.nextPage, currentPage + 1)}
    </View>
  );
}

/** For lists of families and cases on a dark ground. */
export const Pagination = (props: Props): ReactElement => (
  <PageBar {...props} ground="dark" label={useStrings().familyPerPage} />
);

export const ProviderPagination = (props: Props): ReactElement => (
  <PageBar {...props} ground="light" label="Rows per page" />
);

/**
 * `marginLeft: 'auto'` in `pages` pushes the page buttons to the right edge, even when they have
 * wrapped to a line of their own.
 */
const styles = StyleSheet.create({
  bar: {
    alignItems: 'center',
    columnGap: space.small,
    flexDirection: 'row',
    // On a phone, the buttons for many pages leave no room for the page size beside them. They then get a line of their
    // own.
    flexWrap: 'wrap',
    paddingLeft: space.medium,
  },
  size: {
    alignItems: 'center',
    flexDirection: 'row',
    flexShrink: 1,
    gap: space.hair,
    minHeight: touch,
  },
  label: { flexShrink: 1 },
  pages: { alignItems: 'center', flexDirection: 'row', marginLeft: 'auto' },
  page: { alignItems: 'center', justifyContent: 'center', minHeight: touch, minWidth: 44 },
  number: {
    alignItems: 'center',
    borderRadius: radius.round,
    height: 28,
    justifyContent: 'center',
    minWidth: 28,
    paddingHorizontal: space.hair,
  },
});
