import { useQuery } from '@tanstack/react-query';
import { LinearGradient } from 'expo-linear-gradient';
import { type ReactElement, useCallback, useEffect, useRef, useState } from 'react';
import { FlatList, Image, type LayoutChangeEvent, Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AadhaarAuthPanel } from '@/features/aadhaarExchange/AadhaarAuthPanel';
import { CaptchaGate } from '@/features/familySearch/CaptchaGate';
import { FamilyCard } from '@/features/familySearch/FamilyCard';
import { useMemberActions } from '@/screens/beneficiary/search/useMemberActions';
import images from '../../../Assets/Images';
import type { ScreenProps } from '../../../app/routes';
import { AppText, OnGround } from '../../../components/AppText';
import { Button } from '../../../components/Button';
import { EmptyState } from '../../../components/EmptyState';
import { Brand } from '../../../components/HeaderBand';
import { Icon } from '../../../components/Icon';
import { Pagination } from '../../../components/Pagination';
import { useStrings } from '../../../Store/useStrings';
import { constants } from '../../../settings/constants';
import type { BenFamilyRecord } from '../../../settings/records';
import { colors, iconSize, space, themeColors, touch } from '../../../settings/theme';
import { fetchEnrolmentFlag } from './calls';
import { SearchForm } from './SearchForm';
import { type FamilySearch, type Result, useFamilySearch } from './useFamilySearch';

/** Which cards show their members: all or none, but for those that were pressed since. */
function useExpansion() {
  const [all, setAll] = useState(true);
  const [others, setOthers] = useState<readonly BenFamilyRecord[]>([]);
  return {
    all,
    isExpanded: (family: BenFamilyRecord) => all !== others.includes(family),
    toggle: (family: BenFamilyRecord) =>
      setOthers((now) =>
        now.includes(family) ? now.filter((each) => each !== family) : [...now, family],
      ),
    toggleAll: () => {
      setAll(!all);
      setOthers([]);
    },
  };
}

/** Scrolls to what a search has found: below the form nobody would notice it. */
function useReveal(result: Result | undefined) {
  const page = useRef<FlatList<BenFamilyRecord>>(null);
  const form = useRef({ height: 0, isSettling: false });
  const scroll = useCallback(
    () => page.current?.scrollToOffset({ animated: false, offset: form.current.height }),
    [],
  );
  useEffect(() => {
    if (!result?.isAnswer) {
      return;
    }
    scroll();
    // The form still takes its new height, while the overlay keeps the person from scrolling.
    form.current.isSettling = true;
    const timer = setTimeout(() => {
      form.current.isSettling = false;
    }, constants.loaderTimeout);
    return () => clearTimeout(timer);
  }, [result, scroll]);
  const onFormLayout = ({ nativeEvent }: LayoutChangeEvent): void => {
    form.current.height = nativeEvent.layout.height;
    if (form.current.isSettling) {
      scroll();
    }
  };
  return { page, onFormLayout };
}

type Expansion = ReturnType<typeof useExpansion>;

/** The home view of field operators: find a family, and open one of its members. */
export function OperatorDashboard({
  navigation,
}: Pick<ScreenProps<'DashboardScreen'>, 'navigation'>): ReactElement {
  const { top } = useSafeAreaInsets();
  const search = useFamilySearch();
  // Asked at each visit, though no control depends on the answer yet.
  useQuery({
    queryKey: ['enrolment flag'],
    queryFn: fetchEnrolmentFlag,
    meta: { alert: false, expired: 'stay', overlay: false },
  });
  const { result } = search;
  const { page, onFormLayout } = useReveal(result);
  const actions = useMemberActions(result?.criteria, navigation);
  const expansion = useExpansion();
  return (
    <OnGround ground="dark">
      <LinearGradient
        colors={[themeColors.color1, themeColors.color2]}
        end={{ x: 0.4, y: 1 }}
        style={styles.page}
      >
        <FlatList
          contentContainerStyle={[styles.content, { paddingTop: top }]}
          data={result?.families}
          initialNumToRender={3}
          keyboardShouldPersistTaps="handled"
          keyExtractor={(_, index) => String(index)}
          ListEmptyComponent={result ? <Nothing /> : <SeniorBanner navigation={navigation} />}
          ListHeaderComponent={
            <>
              <View onLayout={onFormLayout} style={styles.form}>
                <Brand />
                <SearchForm {...search} />
              </View>
              {result && result.families.length > 0 && (
                <ResultBar {...search} expansion={expansion} result={result} />
              )}
            </>
          }
          ref={page}
          renderItem={({ item: family, index }) => (
            <FamilyCard
              family={family}
              index={index}
              isExpanded={expansion.isExpanded(family)}
              onPress={(member) => actions.press({ member, family })}
              onServices={(Beninfo) => navigation.navigate('OtherServices', { Beninfo })}
              onToggle={() => expansion.toggle(family)}
              waiting={family.familyMember?.find((member) => member === actions.waiting)}
            />
          )}
          windowSize={5}
        />
      </LinearGradient>
      <CaptchaGate {...search} />
      <AadhaarAuthPanel
        member={actions.toProve}
        onAuthenticated={actions.openProven}
        onClose={actions.endProof}
      />
    </OnGround>
  );
}

/** The way to the other pages, and how many families they hold. */
function ResultBar({
  result,
  size,
  ask,
  expansion,
}: FamilySearch & { result: Result; expansion: Expansion }): ReactElement {
  const strings = useStrings();
  const { found, criteria, page } = result;
  const words = found === 1 ? [strings.family, strings.found] : [strings.families, strings.founds];
  return (
    <>
      <Pagination
        currentPage={page}
        items={[3, 5, 10]}
        mode={size}
        setCurrentPage={(chosen) => ask({ criteria, page: chosen, size })}
        setMode={(chosen) => ask({ criteria, page: 1, size: chosen })}
        totalnumOfPage={Math.ceil(found / size)}
      />
      <View style={styles.count}>
        <AppText accessibilityLiveRegion="polite" strong style={styles.found}>
          {[found, ...words].join(' ')}
        </AppText>
        <Pressable accessibilityRole="button" onPress={expansion.toggleAll} style={styles.all}>
          <Icon
            color={colors.onDark}
            name={expansion.all ? 'unfold-less' : 'unfold-more'}
            size={iconSize.small}
          />
          <AppText kind="label" strong>
            {expansion.all ? strings.collapse : strings.expand}
          </AppText>
        </Pressable>
      </View>
    </>
  );
}

const Nothing = (): ReactElement => (
  <View style={styles.below}>
    <EmptyState />
  </View>
);

/** Elderly people are enrolled by a search of their own. */
function SeniorBanner({
  navigation,
}: Pick<ScreenProps<'DashboardScreen'>, 'navigation'>): ReactElement | null {
  const strings = useStrings();
  return constants.withSenvoria ? (
    <View style={styles.below}>
      <Image
        accessible={false}
        resizeMode="contain"
        source={images.YexaBanner}
        style={styles.banner}
      />
      <Button
        kind="outline"
        onPress={() => navigation.navigate('SearchView')}
        title={strings.SenvoriaEnrolButtonDashboard}
      />
    </View>
  ) : null;
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { gap: space.medium, paddingBottom: space.large },
  form: { gap: space.small, paddingBottom: space.medium },
  count: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: space.small,
    marginBottom: -space.small,
    paddingHorizontal: space.medium,
  },
  found: { flex: 1 },
  all: { alignItems: 'center', flexDirection: 'row', gap: space.hair, minHeight: touch },
  below: { gap: space.small, marginHorizontal: space.medium },
  banner: { height: 120, width: '100%' },
});
