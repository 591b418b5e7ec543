/*
 * Joins the search form, the list of families and the two panels that can interrupt them.
 * `useFamilySearch` owns the search: the form edits its criteria, `ask` requests a page, and while
 * `asked` is set the captcha gate is open, to be proceeded with or cancelled. `useMemberActions`
 * owns what happens to a member in the list, including the member whose Aadhaar must be proven
 * before they are opened.
 */
import { useQuery } from '@tanstack/react-query';
import { LinearGradient } from 'expo-linear-gradient';
import type { ReactElement } from 'react';
import { Image, Pressable, StyleSheet, View } from 'react-native';
import images from '@/Assets/Images';
import type { ScreenProps } from '@/app/routes';
import { AppText, OnGround } from '@/components/AppText';
import { EmptyState } from '@/components/EmptyState';
import { Icon } from '@/components/Icon';
import { Pagination } from '@/components/Pagination';
import { AadhaarAuthPanel } from '@/features/aadhaarExchange/AadhaarAuthPanel';
import { CaptchaGate } from '@/features/familySearch/CaptchaGate';
import { FamilyPage } from '@/features/familySearch/FamilyPage';
import { useStrings } from '@/Store/useStrings';
import { MemberRow } from '@/screens/beneficiary/search/MemberRow';
import { useMemberActions } from '@/screens/beneficiary/search/useMemberActions';
import { beside } from '@/services/queries';
import { constants } from '@/settings/constants';
import { colors, radius, space, themeColors } from '@/settings/theme';
import { fetchEnrolmentFlag } from './calls';
import { SearchForm } from './SearchForm';
import { type FamilySearch, type Result, useFamilySearch } from './useFamilySearch';

type Navigation = Pick<ScreenProps<'DashboardScreen'>, 'navigation'>;

/** The dashboard of field operators. They search for a family here, and open one of its members. */
export function OperatorDashboard({ navigation }: Navigation): ReactElement {
  const search = useFamilySearch();
  // The servers are asked at each visit, although nothing on the screen depends on the answer yet.
  useQuery({
    queryKey: ['enrolment flag'],
    queryFn: fetchEnrolmentFlag,
    meta: beside,
  });
  const { result, criteria, asked, isSearching } = search;
  // `criteria` is what the form holds now, and may have changed since `result` was found. Of the
  // captcha only the typed text is passed on.
  const page = { result, criteria, asked, isSearching, captcha: search.captcha.typed };
  // The first argument is the criteria that the shown families were found with, and is undefined
  // while there is no result. The rows and the Aadhaar panel share these actions: `toProve` names
  // the member for the panel, which ends in `openProven` or `endProof`.
  const actions = useMemberActions(result?.criteria, page, navigation);
  return (
    <OnGround ground="dark">
      <LinearGradient
        colors={[themeColors.color1, themeColors.color2]}
        end={{ x: 0.4, y: 1 }}
        style={styles.page}
      >
        <FamilyPage
          empty={<NoFamilies navigation={navigation} result={result} />}
          form={<SearchForm {...search} />}
          found={search.found}
          pages={result && <Pages {...search} result={result} />}
          result={result}
          row={(member, family) => <MemberRow actions={actions} family={family} member={member} />}
        />
      </LinearGradient>
      <CaptchaGate
        captcha={search.captcha}
        onCancel={() => search.ask(undefined)}
        onProceed={search.proceed}
        open={search.asked !== undefined}
      />
      <AadhaarAuthPanel
        member={actions.toProve}
        onAuthenticated={actions.openProven}
        onClose={actions.endProof}
      />
    </OnGround>
  );
}

/**
 * The bar to move through the pages of a result. It asks again with the criteria of the result,
 * not those in the form, so edits that weren't searched for can't slip into the next page. A new
 * size goes back to page 1, because the old page may not exist: 23 families fill 8 pages of 3, but
 * only 3 pages of 10.
 */
function Pages({
  result: { criteria, page },
  found,
  size,
  ask,
}: FamilySearch & { result: Result }): ReactElement {
  return (
    <Pagination
      currentPage={page}
      items={[3, 5, 10]}
      mode={size}
      setCurrentPage={(chosen) => ask({ criteria, page: chosen, size })}
      setMode={(chosen) => ask({ criteria, page: 1, size: chosen })}
      totalnumOfPage={Math.ceil(found / size)}
    />
  );
}

/** What is shown when there are no families. After a failed search it is empty, because the family may exist. */
function NoFamilies({
  result,
  ...rest
}: Navigation & { result: Result | undefined }): ReactElement | null {
  // There is no result to judge yet, so the banner takes the place of the list.
  if (!result) {
    return <SeniorBanner {...rest} />;
  }
  // Only a real answer may say that there are no families.
  return result.isAnswer ? (
    <View style={styles.below}>
      <EmptyState />
    </View>
  ) : null;
}

/** The link to the search for people of 70 years or more, who are enrolled from there. */
function SeniorBanner({ navigation }: Navigation): ReactElement | null {
  const strings = useStrings();
  // The banner depends on a constant of the app. If that is off, the space under the form stays
  // empty until there is a result.
  return constants.withSenvoria ? (
    <Pressable
      accessibilityRole="button"
      onPress={() => navigation.navigate('SearchView')}
      style={({ pressed }) => [styles.banner, pressed && styles.pressed]}
    >
      <Image accessible={false} source={images.YexaBanner} style={styles.picture} />
      <AppText color={themeColors.color2} strong style={styles.words}>
        {strings.SenvoriaEnrolButtonDashboard}
      </AppText>
      <Icon color={themeColors.color2} name="chevron-right" />
    </Pressable>
  ) : null;
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  below: { marginHorizontal: space.medium },
  banner: {
    alignItems: 'center',
    backgroundColor: colors.surface,
    borderRadius: radius.card,
    flexDirection: 'row',
    gap: space.small,
    marginHorizontal: space.medium,
    padding: space.small,
  },
  pressed: { backgroundColor: themeColors.color3 },
  picture: { height: 60, width: 108 },
  words: { flex: 1 },
});
