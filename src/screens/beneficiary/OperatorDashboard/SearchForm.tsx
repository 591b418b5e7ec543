/*
 * Draws the search form, in which earlier choices decide which later fields appear. The functions
 * from `criteria` make those decisions, `useFormLists` and `useAreaLists` supply the choices, and
 * changes go back through `pick`, `setValue` and `setGender` of the search. The form keeps no
 * criteria of its own, so what it shows is what `start` has to work with. The foot names what is
 * still missing.
 */
import type { ReactElement } from 'react';
import { StyleSheet } from 'react-native';
import { AppText } from '@/components/AppText';
import { Card } from '@/components/Card';
import { HorizontalTextInputWithTitle } from '@/components/fields/CustomTextInputWithTitle';
import { ListField } from '@/components/fields/ListField';
import { missingIn } from '@/components/fields/MissingInfo';
import { aadhaarText, plainText } from '@/components/fields/typedText';
import { AreaFields } from '@/features/area/AreaFields';
import { useAreaLists } from '@/features/area/useAreaLists';
import { CaptchaBox } from '@/features/familySearch/CaptchaBox';
import { SearchFoot } from '@/features/familySearch/SearchFoot';
import { SearchNote } from '@/features/familySearch/SearchNote';
import { genders } from '@/features/member/genders';
import { useStrings } from '@/Store/useStrings';
import {
  areaOf,
  hasForces,
  isBroad,
  isByState,
  searchGaps,
  takesValue,
  titlesOf,
  typeOf,
} from '@/screens/beneficiary/search/criteria';
import { space } from '@/settings/theme';
import type { FamilySearch } from './useFamilySearch';
import { useFormLists } from './useFormLists';

/** The form of the search for families, from the scheme down to the captcha. */
export function SearchForm(search: FamilySearch): ReactElement {
  const strings = useStrings();
  const { criteria, captcha, pick } = search;
  // `lists.type` has a second use below: the note appears only if none of the offered types is
  // broad.
  const lists = useFormLists(criteria);
  const titles = titlesOf(criteria, strings);
  const byState = isByState(criteria);
  const area = areaOf(criteria);
  // Two groups of area fields share these props, because the scheme and the type of search stand
  // between the state and the district. The lists are fetched by a hook, which must run on every
  // render, even if `byState` is false and neither group is drawn.
  const areaFields = { area, choose: pick, inRow: true, lists: useAreaLists(area) };
  // The state is locked until a master scheme is chosen. The captcha box gives way while `asked`
  // is set, because the dashboard's captcha gate is open then and uses the same captcha.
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

/**
 * The field for the text to search by. Its title comes from the caller, since it changes with the
 * criteria.
 */
function ValueField({ criteria, setValue, title }: FamilySearch & { title: string }): ReactElement {
  const isAadhaar = typeOf(criteria) === 'uid';
  // For the type "uid" the field follows the Aadhaar rules and hides what is typed. It is also the
  // one type whose value `findFamilies` encrypts.
  const rules = isAadhaar ? { ...aadhaarText(criteria.value), secureTextEntry: true } : plainText;
  return (
    <HorizontalTextInputWithTitle
      {...rules}
      hideCharCount
      // The field keeps a text that it refuses. With a new `key` it is empty when the type of search or the district
      // changes.
      key={`${typeOf(criteria)} ${criteria.district?.code}`}
      mandatory
      setText={setValue}
      text={criteria.value}
      title={title}
    />
  );
}

const Note = (): ReactElement => {
  const strings = useStrings();
  return (
    <SearchNote>
      <AppText kind="label" strong tone="quiet">
        {strings.searchDashboardNote1}
      </AppText>
      {strings.searchDashboardNote2}
    </SearchNote>
  );
};

/**
 * The end of the form, with the buttons to search and reset. It gets the titles of the missing
 * fields, worded as they are above the fields themselves.
 */
function Foot({ criteria, captcha, start, reset }: FamilySearch): ReactElement {
  const titles = titlesOf(criteria, useStrings());
  const { hasNoPicture, typed } = captcha;
  // Without a picture, the typed text is replaced by an empty one before the gaps are looked for,
  // so a text left over in the box doesn't count as an answer.
  const missing = missingIn(searchGaps, { ...criteria, captcha: hasNoPicture ? '' : typed });
  return (
    <SearchFoot
      hasNoPicture={hasNoPicture}
      missing={missing.map((field) => titles[field])}
      onReset={reset}
      onSearch={start}
    />
  );
}

const styles = StyleSheet.create({
  card: { gap: space.small, marginHorizontal: space.medium },
});
