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
 * Says that nobody was found, and offers to enrol the person as new. A server may also say so by refusing the search:
 * then its own words stand here. Without an answer in words nothing does: the person may be on a list.
 */
function Nobody({
  navigation,
  result,
}: Pick<Props, 'navigation'> & Pick<SeniorSearch, 'result'>): ReactElement | null {
  const strings = useStrings();
  if (!(result?.isAnswer || result?.refusal)) {
    return null;
  }
  // The person who was looked for, whatever has been typed since.
  const { aadhaar, familyId, refusal } = result;
  const said = refusal ?? `${strings.noRecordsFound}.`;
  // The id of the family may be mistyped: the person may be on the list of another one.
  if (familyId !== '') {
    const advice = fillText(strings.searchByNumberAlone, { field: strings.familyID });
    return (
      <View style={styles.nobody}>
        <EmptyState text={`${said}\n${advice}`} />
      </View>
    );
  }
  const enrol = async (): Promise<void> => {
    const { enrolAllTheSame, cancel, proceed } = strings;
    // The words may be about something else, such as a mistyped captcha: only the operator can tell.
    if (!refusal || (await showAlert(enrolAllTheSame, refusal, [cancel, proceed])) === 1) {
      // The state is that of a family, and there is none.
      navigation.navigate('NewSenvoriaEnrollment', { aadhaar, selectedState: '00' });
    }
  };
  return (
    <View style={styles.nobody}>
      <EmptyState text={said} />
      <Button
        kind="outline"
        onPress={() => void enrol()}
        title={strings.SenvoriaEnrolButtonDashboard}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  nobody: { gap: space.medium, marginHorizontal: space.medium },
});
