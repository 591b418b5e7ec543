/*
 * Shows a strip of tabs and reports which one was pressed. It keeps no state: the parent passes
 * the current index and has to change it after a press, or the marked tab stays the same.
 * `CenteredRow` gets the same index as the tabs.
 */
import type { ReactElement } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { border, colors, radius, space, themeColors, touch } from '@/settings/theme';
import { AppText } from './AppText';
import { CenteredRow } from './CenteredRow';

interface Props<Tab extends string> {
  /**
   * Each tab is also its React key, so the list must not hold the same one twice.
   */
  tabList: readonly Tab[];
  /** Gives the title of a tab in the person's language. */
  labelOf: (tab: Tab) => string;
  /**
   * Counted from 0. An index outside the list marks no tab.
   */
  currentTabIndex: number;
  setCurrentTab?: ((tab: Tab) => void) | undefined;
  setCurrentTabIndex?: ((index: number) => void) | undefined;
  enableScroll?: boolean | undefined;
  disableUserInteraction?: boolean | undefined;
}

export function TopTabbedView<Tab extends string>({
  tabList,
  labelOf,
  currentTabIndex,
  setCurrentTab,
  setCurrentTabIndex,
  enableScroll = false,
  disableUserInteraction = false,
}: Props<Tab>): ReactElement {
  return (
    <View accessibilityRole="tablist" style={styles.strip}>
      <CenteredRow current={currentTabIndex} enableScroll={enableScroll} style={styles.tabs}>
        {tabList.map((tab, index) => {
          const current = index === currentTabIndex;
          return (
            <Pressable
              accessibilityRole="tab"
              aria-selected={current}
              disabled={disableUserInteraction}
              key={tab}
              onPress={() => {
                // A parent may pass either setter or both. They also run when the current tab is
                // pressed again.
                setCurrentTab?.(tab);
                setCurrentTabIndex?.(index);
              }}
              style={[styles.tab, current && styles.current]}
            >
              <AppText color={current ? themeColors.color2 : colors.quietText} kind="label" strong>
                {labelOf(tab)}
              </AppText>
            </Pressable>
          );
        })}
      </CenteredRow>
    </View>
  );
}

/**
 * Each tab has a border in the colour of the strip, so marking one changes only the colour and
 * moves nothing.
 */
const styles = StyleSheet.create({
  strip: {
    backgroundColor: colors.surface,
    borderBottomColor: colors.line,
    borderBottomWidth: border.hair,
  },
  tabs: { gap: space.hair, paddingHorizontal: space.small, paddingVertical: space.hair },
  tab: {
    borderColor: colors.surface,
    borderRadius: radius.field,
    borderWidth: border.strong,
    justifyContent: 'center',
    minHeight: touch,
    paddingHorizontal: 14,
  },
  current: { borderColor: themeColors.color2 },
});
