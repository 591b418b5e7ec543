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

/** The search for people of 70 years or more. They are enrolled from here, and get their cards here. */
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
 * Says that nobody was found, and offers to enrol the person as new. If the server has refused the search, its own
 * words are shown, because they may say the same. After any other failure nothing is shown, because the person may be
 * on a list.
 */
function Nobody({
  navigation,
  result,
}: Pick<Props, 'navigation'> & Pick<SeniorSearch, 'result'>): ReactElement | null {
  const strings = useStrings();
  if (!(result?.isAnswer || result?.refusal)) {
    return null;
  }
  // The person who was searched for, even if something else has been typed since.
  const { aadhaar, familyId, refusal } = result;
  const said = refusal ?? `${strings.noRecordsFound}.`;
  // The family id may be wrong. The person can be enrolled as new only if a search by number alone finds nobody.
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
    // The server may have refused the search for another reason, such as a wrong captcha. Only the operator can tell,
    // so they are asked.
    if (!refusal || (await showAlert(enrolAllTheSame, refusal, [cancel, proceed])) === 1) {
      // The code 00 stands for no state, because no family was found whose state could be used.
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
