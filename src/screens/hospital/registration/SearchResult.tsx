/*
 * Lets a clerk search for beneficiaries and start the registration of one of them. One list makes
 * up the page: the search form and the summary are its header and the patients its rows, so
 * everything scrolls together. The form keeps its input to itself and passes it to `useSearch`
 * only when a search starts; the hook's answer then feeds both the summary and the rows. Pressing
 * a card calls `check` of `useEligibility`, and as long as that hook holds a candidate, the
 * verification is shown as well.
 */
import { type ReactElement, useState } from 'react';
import { FlatList, Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { ScreenProps } from '@/app/routes';
import { AppText } from '@/components/AppText';
import { Button } from '@/components/Button';
import { Card } from '@/components/Card';
import { EmptyRecords } from '@/components/EmptyState';
import { CustomTextInputWithTitle } from '@/components/fields/CustomTextInputWithTitle';
import { Dropdown } from '@/components/fields/Dropdown';
import { HeaderBarSmall } from '@/components/HeaderBand';
import { Icon } from '@/components/Icon';
import { ProviderPagination } from '@/components/Pagination';
import { carePlanOf } from '@/features/patient/carePlanOf';
import { useStrings } from '@/Store/useStrings';
import { constantStrings } from '@/settings/buttonLabels';
import { colors, iconSize, space, themeColors, touch } from '@/settings/theme';
import { PatientFacts } from '../PatientFacts';
import { factsOf, type Patient } from './patients';
import { useEligibility } from './useEligibility';
import { useSearch } from './useSearch';
import { VerifyPatient } from './VerifyPatient';

/**
 * Derived from the hook, so the props of the parts below follow when its result changes.
 */
type Search = ReturnType<typeof useSearch>;

/** Finds the patient whom a hospital wants to register. */
export function SearchResult({ navigation, route }: ScreenProps<'SearchResult'>): ReactElement {
  const { bottom } = useSafeAreaInsets();
  const search = useSearch();
  const { candidate, check, close } = useEligibility(navigation);
  // The rows are keyed by position, so after a new search or a change of page a row is reused for
  // another patient; state kept inside a card would pass to the wrong person. The empty state
  // waits for `found`, otherwise it would claim that there are no records before anybody has
  // searched. Taps are handled while the keyboard is open, so a button works at the first press.
  return (
    <View style={styles.screen}>
      <HeaderBarSmall navigation={navigation} title="Search Beneficiary" />
      <FlatList
        contentContainerStyle={[styles.content, { paddingBottom: bottom + space.large }]}
        data={search.shown}
        initialNumToRender={3}
        keyboardShouldPersistTaps="handled"
        keyExtractor={(_, index) => String(index)}
        ListEmptyComponent={search.found ? EmptyRecords : null}
        ListHeaderComponent={
          <>
            <SearchForm {...route.params.data} search={search.search} />
            <Found {...search} />
          </>
        }
        renderItem={({ item }) => <ResultCard onPress={() => check(item)} patient={item} />}
      />
      {candidate && <VerifyPatient {...candidate} navigation={navigation} onClose={close} />}
    </View>
  );
}

function SearchForm({
  searchText,
  mode,
  participantdetails,
  search,
}: ScreenProps<'SearchResult'>['route']['params']['data'] & Pick<Search, 'search'>): ReactElement {
  // The route's values are only starting values. Once the form is mounted, what the clerk types or
  // chooses replaces them, and new route params would not reach these states.
  const [text, setText] = useState(searchText);
  const [agency, setAgency] = useState(mode);
  const [isExplained, explain] = useState(false);
  // The keyboard's search key calls this too, and the disabled button can't stop that, so the
  // empty text has to be refused here as well.
  const start = (): void => {
    if (text !== '') {
      search({ text, agency });
    }
  };
  return (
    <Card>
      <Dropdown
        isObjVal
        items={participantdetails}
        labelKey="participantname"
        mode={agency}
        setMode={setAgency}
        title="Implementing Agency"
      />
      <View>
        <CustomTextInputWithTitle
          action={<About isOpen={isExplained} setOpen={explain} />}
          autoCapitalize="none"
          hideCharCount
          mandatory
          returnKeyAction={start}
          returnKeyType="search"
          setText={setText}
          text={text}
          title="Search Beneficiary"
        />
        {isExplained && (
          <AppText accessibilityLiveRegion="polite" kind="small" tone="quiet">
            Search by Miravel ID/Mobile Number/ZAZIZ Number
          </AppText>
        )}
      </View>
      <Button disabled={text === ''} icon="search" onPress={start} title="SEARCH" />
    </Card>
  );
}

/** The button that explains by which numbers a patient can be found. */
const About = ({
  isOpen,
  setOpen,
}: {
  isOpen: boolean;
  setOpen: (open: boolean) => void;
}): ReactElement => (
  <Pressable
    accessibilityLabel="What to type"
    accessibilityRole="button"
    aria-expanded={isOpen}
    onPress={() => setOpen(!isOpen)}
    style={styles.about}
  >
    <Icon color={themeColors.color2} name="info-outline" size={iconSize.small} />
  </Pressable>
);

/**
 * Says how many patients were found, and has the buttons for other pages. It shows nothing without an answer, since
 * only an answer can tell that nobody was found.
 */
function Found({ found, pages }: Pick<Search, 'found' | 'pages'>): ReactElement | null {
  // No answer and an answer without patients are different: the first shows nothing, the second
  // reads "0 results were found against" and the text, without buttons for pages.
  if (!found) {
    return null;
  }
  // The text is the one kept with the answer, not what stands in the field now, so the summary
  // stays true while the clerk types the next search.
  return (
    <View style={styles.found}>
      <AppText accessibilityRole="header" strong tone="accent">
        Beneficiary Search Results
      </AppText>
      <AppText accessibilityLiveRegion="polite" kind="label">
        {`${found.patients.length} results were found against `}
        <AppText kind="label" style={styles.sought}>
          {found.text}
        </AppText>
      </AppText>
      {found.patients.length > 0 && <ProviderPagination {...pages} items={[10, 20, 30]} />}
    </View>
  );
}

function ResultCard({ patient, onPress }: { patient: Patient; onPress: () => void }): ReactElement {
  const strings = useStrings();
  // An empty or missing number counts as none. `wayOn` in `patients.ts` draws the same line, so
  // the two have to agree, or the title would promise another step than the one that follows.
  const title = constantStrings[patient.aadhaar ? 'verify' : 'register'];
  // The rules are asked with the id of the care plan. A patient without a plan therefore gets a
  // notice and a disabled button.
  const hasCarePlan = Boolean(carePlanOf(patient));
  // The label adds the patient's name, since a screen reader would otherwise read the same title
  // on card after card.
  return (
    <Card>
      <PatientFacts facts={factsOf(patient)} patient={patient} />
      {!hasCarePlan && (
        <AppText kind="label" tone="error">
          {strings.noCarePlan}
        </AppText>
      )}
      <Button
        disabled={!hasCarePlan}
        kind="outline"
        label={`${title}, ${patient.name}`}
        onPress={onPress}
        title={title}
      />
    </Card>
  );
}

/**
 * The `about` button is at least `touch` high and wide. Its negative vertical margin takes back
 * part of that height, so that the button adds less to the row it sits in.
 */
const styles = StyleSheet.create({
  screen: { backgroundColor: colors.ground, flex: 1 },
  content: { gap: space.medium, padding: space.medium },
  found: { gap: space.small, paddingTop: space.large },
  sought: { fontStyle: 'italic' },
  about: {
    alignItems: 'flex-end',
    justifyContent: 'center',
    marginVertical: -space.medium,
    minHeight: touch,
    minWidth: touch,
  },
});
