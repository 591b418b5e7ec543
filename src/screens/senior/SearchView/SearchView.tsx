import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import images from '@/Assets/Images';
import type { ScreenProps } from '@/app/routes';
import { Button } from '@/components/Button';
import { EmptyState } from '@/components/EmptyState';
import { PictureGround } from '@/components/PictureGround';
import { CaptchaGate } from '@/features/familySearch/CaptchaGate';
import { FamilyPage } from '@/features/familySearch/FamilyPage';
import { refusals } from '@/features/member/refusals';
import { useStrings } from '@/Store/useStrings';
import { showAlert } from '@/services/alerts';
import { fillText } from '@/settings/helpers';
import type { BenMemberRecord } from '@/settings/records';
import { space } from '@/settings/theme';
import { nextStepOf } from './nextStep';
import { SeniorForm } from './SeniorForm';
import { SeniorRow } from './SeniorRow';
import { type SeniorSearch, useSeniorSearch } from './useSeniorSearch';

type Props = ScreenProps<'SearchView'>;

/** Finds people of 70 years or more, who are enrolled and get their cards here. */
export function SearchView({ navigation }: Props): ReactElement {
  const { bottom } = useSafeAreaInsets();
  const search = useSeniorSearch();
  const { result, asked } = search;

  const open = (member: BenMemberRecord): void => {
    const step = nextStepOf(member);
    if (step === 'in production') {
      const [title, message] = refusals[step];
      void showAlert(title, message);
    } else {
      navigation.navigate(step === 'card' ? 'YexaDirectCardDownload' : 'EnrollmentForExistingBen', {
        Beninfo: member,
      });
    }
  };
  return (
    <PictureGround source={images.YexaBG} style={{ paddingBottom: bottom }}>
      <FamilyPage
        empty={<Nobody navigation={navigation} result={result} />}
        form={<SeniorForm {...search} />}
        found={result?.families.length ?? 0}
        result={result}
        row={(member) => <SeniorRow member={member} onPress={() => open(member)} />}
      />
      <CaptchaGate
        captcha={search.captcha}
        onCancel={() => search.ask(undefined)}
        onProceed={search.proceed}
        open={asked !== undefined}
      />
    </PictureGround>
  );
}

/**
 * The way to enrol a person who is on no list. It is hidden after a failure, which doesn't tell whether they are on
 * one, and after a search in one family, whose id may be mistyped.
 */
function Nobody({
  navigation,
  result,
}: Pick<Props, 'navigation'> & Pick<SeniorSearch, 'result'>): ReactElement | null {
  const strings = useStrings();
  if (!result?.isAnswer) {
    return null;
  }
  // The person who was looked for, whatever has been typed since.
  const { aadhaar, familyId } = result;
  if (familyId !== '') {
    const advice = fillText(strings.searchByNumberAlone, { field: strings.familyID });
    return (
      <View style={styles.nobody}>
        <EmptyState text={`${strings.noRecordsFound}.\n${advice}`} />
      </View>
    );
  }
  return (
    <View style={styles.nobody}>
      <EmptyState text={`${strings.noRecordsFound}.`} />
      <Button
        onPress={() =>
          // The state is that of a family, and there is none.
          navigation.navigate('NewSenvoriaEnrollment', { aadhaar, selectedState: '00' })
        }
        kind="outline"
        title={strings.SenvoriaEnrolButtonDashboard}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  nobody: { gap: space.medium, marginHorizontal: space.medium },
});
