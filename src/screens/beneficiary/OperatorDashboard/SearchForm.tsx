import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { CaptchaField } from '@/components/fields/CaptchaField';
import { HorizontalTextInputWithTitle } from '@/components/fields/CustomTextInputWithTitle';
import { ListField } from '@/components/fields/ListField';
import { AreaFields } from '@/features/area/AreaFields';
import { useAreaLists } from '@/features/area/useAreaLists';
import type { CaptchaState } from '@/features/familySearch/useCaptcha';
import {
  areaOf,
  genders,
  hasForces,
  isBroad,
  isByState,
  nextField,
  takesValue,
  titlesOf,
  typeOf,
} from '@/screens/beneficiary/search/criteria';
import { AppText } from '../../../components/AppText';
import { Button } from '../../../components/Button';
import { Card } from '../../../components/Card';
import { Icon } from '../../../components/Icon';
import { useAppState } from '../../../Store/store';
import { useStrings } from '../../../Store/useStrings';
import { validateAadhar } from '../../../settings/aadhaar';
import { inLanguage } from '../../../settings/inLanguage';
import { iconSize, space, themeColors } from '../../../settings/theme';
import type { FamilySearch } from './useFamilySearch';
import { useFormLists } from './useFormLists';

/** Where a family is looked for, from the scheme down to the captcha. */
export function SearchForm(search: FamilySearch): ReactElement {
  const strings = useStrings();
  const { criteria, captcha, pick } = search;
  const lists = useFormLists(criteria);
  const titles = titlesOf(criteria, strings);
  const byState = isByState(criteria);
  const area = areaOf(criteria);
  const areaFields = { area, choose: pick, inRow: true, lists: useAreaLists(area) };
  return (
    <Card style={styles.card}>
      <AppText accessibilityRole="header" kind="title" strong tone="accent">
        {strings.searchForBeneficiary}
      </AppText>
      <ListField
        {...lists.master}
        inRow
        labelKey="schemename"
        mode={criteria.master}
        setMode={(master) => pick('master', master)}
        title={titles.master}
        withSearch
      />
      {byState && (
        <AreaFields {...areaFields} isStateLocked={!criteria.master} levels={['state']} />
      )}
      {(byState || hasForces(criteria)) && (
        <ListField
          {...lists.scheme}
          inRow
          labelKey="schemename"
          mode={criteria.scheme}
          setMode={(scheme) => pick('scheme', scheme)}
          title={titles.scheme}
          withSearch
        />
      )}
      <ListField
        {...lists.type}
        inRow
        labelKey="value"
        mode={criteria.type}
        setMode={(type) => pick('type', type)}
        title={titles.type}
      />
      {byState && <AreaFields {...areaFields} levels={['district', 'block', 'village']} />}
      {takesValue(criteria) && <ValueField {...search} title={titles.value} />}
      {typeOf(criteria) === 'name' && (
        <ListField
          inRow
          items={genders}
          labelKey="label"
          mode={criteria.gender}
          setMode={search.setGender}
          title={titles.gender}
        />
      )}
      {captcha.captcha && !search.asked && <CaptchaBox {...captcha} inRow />}
      {!lists.type.items.some(isBroad) && <Note />}
      <Foot {...search} />
    </Card>
  );
}

function ValueField({ criteria, setValue, title }: FamilySearch & { title: string }): ReactElement {
  const isAadhaar = typeOf(criteria) === 'uid';
  const rules = isAadhaar
    ? {
        generalError: 'Please enter a valid Aadhaar number.',
        keyBoardType: 'number-pad' as const,
        secureTextEntry: true,
        showGeneralError: !validateAadhar(criteria.value),
      }
    : { errorMsg: '&, * and % characters are not allowed', validation: /^[^%&*]*$/ };
  return (
    <HorizontalTextInputWithTitle
      {...rules}
      hideCharCount
      // Another search begins with an empty field, also where what was typed had been refused.
      key={`${typeOf(criteria)} ${criteria.district?.code}`}
      mandatory
      setText={setValue}
      text={criteria.value}
      title={title}
    />
  );
}

export const CaptchaBox = ({
  captcha,
  typed,
  type,
  get,
  inRow = false,
}: CaptchaState & { inRow?: boolean }): ReactElement => (
  <CaptchaField
    inRow={inRow}
    picture={captcha?.captcha}
    refresh={() => get()}
    setText={type}
    text={typed}
  />
);

const Note = (): ReactElement => {
  const strings = useStrings();
  return (
    <View style={styles.note}>
      <Icon color={themeColors.color2} name="info" size={iconSize.small} />
      <AppText kind="label" style={styles.words} tone="quiet">
        <AppText kind="label" strong tone="quiet">
          {strings.searchDashboardNote1}
        </AppText>
        {strings.searchDashboardNote2}
      </AppText>
    </View>
  );
};

function Foot({ criteria, captcha, start, reset }: FamilySearch): ReactElement {
  const strings = useStrings();
  const language = useAppState('localLang');
  const next = nextField(criteria, captcha.typed);
  const name = next && titlesOf(criteria, strings)[next];
  return (
    <>
      {/* Keeps its line, so that the button stays where it is. */}
      <AppText kind="label" tone="quiet">
        {name ? inLanguage(language, [`Next: ${name}`, `अब भरें: ${name}`, `आता भरा: ${name}`]) : ' '}
      </AppText>
      <Button disabled={next !== undefined} icon="search" onPress={start} title={strings.search} />
      <View style={styles.reset}>
        <AppText kind="label" tone="quiet">
          {strings.somethingWrong}
        </AppText>
        <Button kind="plain" onPress={reset} title={strings.resetToDefault} />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  card: { gap: space.small, marginHorizontal: space.medium },
  note: { flexDirection: 'row', gap: space.small },
  words: { flex: 1 },
  reset: { alignItems: 'center', flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center' },
});
