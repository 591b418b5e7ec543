/*
 * Draws the search form from the state that useSeniorSearch holds, and keeps none of its own. What
 * is typed passes through withAadhaar or withFamilyId before it is set, so the rules that tie
 * number, family and state together hold here too. The list of states appears only while there is
 * a family id, and the captcha box only while no search is being asked about. The foot gets the
 * gaps that remain, and calls start or reset.
 */
import type { ReactElement } from 'react';
import { StyleSheet } from 'react-native';
import { AppText } from '@/components/AppText';
import { Card } from '@/components/Card';
import { HorizontalTextInputWithTitle } from '@/components/fields/CustomTextInputWithTitle';
import { ListField } from '@/components/fields/ListField';
import { useMissing } from '@/components/fields/MissingInfo';
import { aadhaarText, plainText } from '@/components/fields/typedText';
import { CaptchaBox } from '@/features/familySearch/CaptchaBox';
import { SearchFoot } from '@/features/familySearch/SearchFoot';
import { SearchNote } from '@/features/familySearch/SearchNote';
import { useStrings } from '@/Store/useStrings';
import { space } from '@/settings/theme';
import { searchGaps, withAadhaar, withFamilyId } from './criteria';
import type { SeniorSearch } from './useSeniorSearch';

/** The form of the search for senior citizens: an Aadhaar number, and perhaps the family that the person belongs to. */
export function SeniorForm({
  criteria,
  setCriteria,
  captcha,
  asked,
  resets,
  states,
  start,
  reset,
}: SeniorSearch): ReactElement {
  const strings = useStrings();
  const { hasNoPicture, typed } = captcha;
  // The gaps follow from the current criteria and captcha on each render. When hasNoPicture is
  // true, the typed text counts as '', so an answer left from before can't fill the captcha gap.
  // With a family id of '12' and no state, the YexaSate gap is open. With a family id of '' no
  // state is needed.
  const missing = useMissing(searchGaps, { ...criteria, captcha: hasNoPicture ? '' : typed });
  return (
    <Card style={styles.card}>
      <AppText accessibilityRole="header" kind="title" strong tone="accent">
        {strings.searchForBeneficiary}
      </AppText>
      <SearchNote>{strings.YexaDashboardNote}</SearchNote>
      <HorizontalTextInputWithTitle
        {...aadhaarText(criteria.aadhaar)}
        hideCharCount
        mandatory
        maxCharaterAllowed={12}
        secureTextEntry
        setText={(aadhaar) => setCriteria(withAadhaar(criteria, aadhaar))}
        text={criteria.aadhaar}
        title={strings.aadhaarNumber}
      />
      <HorizontalTextInputWithTitle
        {...plainText}
        resets={resets}
        setText={(familyId) => setCriteria(withFamilyId(criteria, familyId))}
        text={criteria.familyId}
        title={strings.familyID}
      />
      {criteria.familyId !== '' && (
        <ListField
          {...states}
          inRow
          labelKey="name"
          mode={criteria.state}
          setMode={(state) => setCriteria({ ...criteria, state })}
          title={strings.YexaSate}
          withSearch
        />
      )}
      {captcha.captcha && !asked && <CaptchaBox {...captcha} inRow />}
      <SearchFoot hasNoPicture={hasNoPicture} missing={missing} onReset={reset} onSearch={start} />
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: space.small, marginHorizontal: space.medium },
});
