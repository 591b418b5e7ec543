/*
 * Lays out the header, the bar of tabs and the body of the open tab. `useActionView` holds the
 * member, the tab and the refusal, and `bodies` turns the tab into a component that receives them
 * as props. Changes of tab, from the bar or from a body, pass through `goTo`, which asks before an
 * e-KYC is lost.
 */
import { type ReactElement, useRef } from 'react';
import { type ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { ScreenProps } from '@/app/routes';
import { HeaderBarSmall } from '@/components/HeaderBand';
import { ScrollPage } from '@/components/NextStep';
import { TopTabbedView } from '@/components/TopTabbedView';
import { askBeforeLeaving } from '@/components/useLeaveQuestion';
import { type Tab, tabLabels } from '@/features/member/actionTabs';
import { useStrings } from '@/Store/useStrings';
import { colors, space } from '@/settings/theme';
import { bodies } from './bodies';
import { useActionView } from './useActionView';

/** Shows one member of a family, with a tab for each thing that can be done for them. */
export function OperatorActionView(props: ScreenProps<'OperatorActionView'>): ReactElement {
  const strings = useStrings();
  const { bottom } = useSafeAreaInsets();
  const page = useRef<ScrollView>(null);
  // `showTab` is taken out of `view` so that the bodies get `goTo` under that name, and can't skip
  // the question.
  const { tabs, showTab, ...view } = useActionView(props);
  const Body = bodies[view.tab];
  // This is -1 if the screen was opened for a tab that the member's list lacks. The bar is then
  // hidden, unless a refusal is shown and the user needs another way out.
  const current = tabs.indexOf(view.tab);
  const labelOf = (tab: Tab): string => strings[tabLabels[tab]];
  const goTo = (tab: Tab): void => {
    if (tab === 'Search') {
      // This tab leaves the screen. The question whether to lose an e-KYC is then asked by `useLeaveQuestion`.
      showTab(tab);
    } else if (tab !== view.tab) {
      // One scroll view serves all tabs, so without the jump to the top a new tab would open
      // halfway down.
      askBeforeLeaving(() => {
        page.current?.scrollTo({ animated: false, y: 0 });
        showTab(tab);
      });
    }
  };
  return (
    <View style={styles.screen}>
      <HeaderBarSmall navigation={props.navigation} title={labelOf(view.tab)} />
      {(current >= 0 || view.refusal) && (
        <TopTabbedView
          currentTabIndex={current}
          enableScroll
          labelOf={labelOf}
          setCurrentTab={goTo}
          tabList={tabs}
        />
      )}
      <ScrollPage
        contentContainerStyle={[styles.page, { paddingBottom: bottom + space.wide }]}
        ref={page}
      >
        <Body {...view} schemecode={props.route.params.schemecode} showTab={goTo} />
      </ScrollPage>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: colors.ground, flex: 1 },
  page: { gap: space.medium, padding: space.medium },
});
