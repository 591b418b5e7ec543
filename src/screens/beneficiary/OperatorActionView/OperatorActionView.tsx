import { type ReactElement, Suspense, useRef } from 'react';
import { ActivityIndicator, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { ScreenProps } from '../../../app/routes';
import { HeaderBarSmall } from '../../../components/HeaderBand';
import { TopTabbedView, tabLabels } from '../../../components/TopTabbedView';
import { useStrings } from '../../../Store/useStrings';
import { colors, space, themeColors } from '../../../settings/theme';
import { bodies } from './bodies';
import type { Tab } from './tabs';
import { useActionView } from './useActionView';

/** One member of a family, and all that can be done for them. */
export function OperatorActionView(props: ScreenProps<'OperatorActionView'>): ReactElement {
  const strings = useStrings();
  const { bottom } = useSafeAreaInsets();
  const page = useRef<ScrollView>(null);
  const { tabs, showTab, ...view } = useActionView(props);
  const Body = bodies[view.tab];
  const current = tabs.indexOf(view.tab);
  const goTo = (tab: Tab): void => {
    page.current?.scrollTo({ animated: false, y: 0 });
    showTab(tab);
  };
  return (
    <View style={styles.screen}>
      <HeaderBarSmall navigation={props.navigation} title={strings[tabLabels[view.tab]]} />
      {(current >= 0 || !view.isApplicable) && (
        <TopTabbedView currentTabIndex={current} enableScroll setCurrentTab={goTo} tabList={tabs} />
      )}
      <ScrollView
        contentContainerStyle={[styles.page, { paddingBottom: bottom + space.wide }]}
        keyboardShouldPersistTaps="handled"
        ref={page}
      >
        <Suspense fallback={<ActivityIndicator color={themeColors.color2} size="large" />}>
          <Body {...view} schemecode={props.route.params.schemecode} showTab={goTo} />
        </Suspense>
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: colors.ground, flex: 1 },
  page: { gap: space.medium, padding: space.medium },
});
