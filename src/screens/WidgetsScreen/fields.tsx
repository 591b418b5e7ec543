/*
 * Shows the form fields with sample values, in the states a form can put them in: empty, filled,
 * locked, masked, mandatory or checked by a pattern. FieldsSection stacks the groups, and each
 * group holds the values of its fields in local state. The fields are controlled: a value goes
 * down as a prop and comes back through a setter. Where a setter does nothing, the shown value is
 * fixed. Nothing that is entered here leaves the page.
 */
import dayjs from 'dayjs';
import { type ReactElement, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText, OnGround } from '@/components/AppText';
import { Button } from '@/components/Button';
import { AdvanceSearch } from '@/components/fields/AdvanceSearch';
import { CaptchaField } from '@/components/fields/CaptchaField';
import { CheckBoxComponent } from '@/components/fields/CheckBoxComponent';
import {
  CustomMultilineTextInputWithTitle,
  CustomQuantityTextInput,
  CustomTextInputWithoutTitle,
  CustomTextInputWithTitle,
  HorizontalTextInputWithTitle,
} from '@/components/fields/CustomTextInputWithTitle';
import { CustomDatePicker, DatePickerNew } from '@/components/fields/DateField';
import {
  Dropdown,
  DropdownDiagnosis,
  HorizontalDropdown,
  SelectListPicker,
  YearDropdown,
} from '@/components/fields/Dropdown';
import { FieldAction, PasswordEye, VerifiedMark } from '@/components/fields/fieldActions';
import { HorizontalRadioButton, RadioButton } from '@/components/fields/RadioButton';
import { ToggleViewWithoutLabel } from '@/components/fields/ToggleViewWithoutLabel';
import { WholeNumberInput } from '@/components/fields/WholeNumberInput';
import { PrimaryModal } from '@/components/PrimaryModal';
import { useStrings } from '@/Store/useStrings';
import { showAlert } from '@/services/alerts';
import { space, themeColors } from '@/settings/theme';

/**
 * Ten digits, the first from 6 to 9. The lookahead refuses a number that merely repeats its first
 * two digits: in 9898989898 the group holds 98 and the rest is 98 four times, so it fails, as does
 * 9999999999. In 9822014821 the rest is 22014821, so it passes.
 */
const mobile = /^([6-9]{1}[0-9])(?!\1+$)\d{8}$/;
/**
 * Each name gets its place in the list, counted from 1, as its code in text form: Ambekheda is '1'
 * and Vaghjhira is '7'. Putting a name in the middle moves the codes of those after it.
 */
const villages = [
  'Ambekheda',
  'Devnagar',
  'Karanjgaon',
  'Pimpalwadi',
  'Sonegaon',
  'Talodi (Khurd)',
  'Vaghjhira',
].map((lgdname, place) => ({ lgdname, lgdcode: String(place + 1) }));
/**
 * The value is what Choices stores, and the label is what the user reads.
 */
const answers = [
  { value: 'Y', label: 'Yes' },
  { value: 'N', label: 'No' },
];

/** Text fields in all their states. */
function Texts(): ReactElement {
  const strings = useStrings();
  const [name, setName] = useState('Savita Jadhav');
  const [number, setNumber] = useState('');
  // Counts the presses of the clear button. The number field gets the count as a prop, so a press
  // reaches it even if the text was already empty and setting it to '' changes nothing.
  const [resets, setResets] = useState(0);
  const [password, setPassword] = useState('');
  // One flag serves two props: the eye button switches it, and the password field hides its text
  // while it is false.
  const [shown, setShown] = useState(false);
  const [remarks, setRemarks] = useState('');
  return (
    <>
      <CustomTextInputWithTitle
        hideCharCount
        mandatory
        maxCharaterAllowed={50}
        setText={setName}
        text={name}
        title={strings.name}
      />
      <CustomTextInputWithTitle
        AccessoryView={
          <FieldAction disabled={number === ''} onPress={() => undefined} title={strings.verify} />
        }
        errorMsg="Please enter a valid Mobile Number"
        hasAccessoryView
        keyBoardType="numeric"
        mandatory
        maxCharaterAllowed={10}
        resets={resets}
        setText={setNumber}
        text={number}
        title={strings.mobileNumber}
        validation={mobile}
      />
      <Button
        kind="outline"
        onPress={() => {
          // The text lives here, so it is cleared here. The raised count tells the field itself
          // that this was a reset and not the user deleting the last character.
          setNumber('');
          setResets(resets + 1);
        }}
        title={strings.clearAll}
      />
      <CustomTextInputWithTitle
        AccessoryView={<VerifiedMark />}
        disableEditing
        hasAccessoryView
        text="9822014821"
        title={strings.mobileNumber}
      />
      <CustomTextInputWithTitle
        isMaskingEnabled
        text="123412341234"
        title={strings.aadhaarNumber}
      />
      <CustomTextInputWithTitle
        AccessoryView={<PasswordEye setShown={setShown} shown={shown} />}
        hasAccessoryView
        mandatory
        secureTextEntry={!shown}
        setText={setPassword}
        text={password}
        title={strings.password}
      />
      <CustomMultilineTextInputWithTitle
        maxCharaterAllowed={100}
        setText={setRemarks}
        text={remarks}
        title={strings.address}
      />
    </>
  );
}

function Amounts(): ReactElement {
  // Kept as text, so that an unfinished entry such as '12.' can stay in the field. The pattern
  // takes one to seven digits, then optionally a point with up to two decimals: '12500' and '12.5'
  // pass, while '12345678' and '.5' do not.
  const [amount, setAmount] = useState('12500');
  // Numbers above 2 are cut to '2' as they are typed: '3' and '25' both become '2'. An empty text
  // counts as 0 and stays empty, so the user can delete the digit and type another.
  const [quantity, setQuantity] = useState('2');
  // The starting value lies within the limits of 2 and 30 given to the field. The alert repeats
  // these limits in its text, so change them together.
  const [days, setDays] = useState('5');
  return (
    <>
      <View style={styles.line}>
        <CustomTextInputWithoutTitle
          errorMsg="Please enter a valid value."
          keyBoardType="decimal-pad"
          label="Amount"
          setText={setAmount}
          style={styles.grow}
          text={amount}
          validation={/^\d{1,7}(\.\d{0,2})?$/}
        />
        <CustomQuantityTextInput
          keyBoardType="numeric"
          label="Quantity"
          setText={(text) => setQuantity(Number(text) > 2 ? '2' : text)}
          text={quantity}
        />
      </View>
      <WholeNumberInput
        least={2}
        most={30}
        onRefused={() => showAlert('ERROR', 'Please enter days from 2 to 30')}
        setText={setDays}
        text={days}
        title="Days"
      />
    </>
  );
}

function Pickers(): ReactElement {
  const strings = useStrings();
  // With isObjVal the dropdown works with whole records and not just their names. Partial allows
  // the empty object, which stands for no choice yet. The other dropdowns here hold plain text and
  // start with ''.
  const [village, setVillage] = useState<Partial<(typeof villages)[number]>>({});
  const [gender, setGender] = useState('');
  // The state is text, so the setter passes what YearDropdown hands over through String. A year
  // given as the number 1984 is stored as '1984'.
  const [year, setYear] = useState('');
  return (
    <>
      <Dropdown
        isObjVal
        items={villages}
        labelKey="lgdname"
        mandatory
        mode={village}
        setMode={setVillage}
        title={strings.district}
        withSearch
      />
      <Dropdown
        items={['Male', 'Female', 'Other']}
        mode={gender}
        setMode={setGender}
        title={strings.gender}
      />
      <YearDropdown mode={year} setMode={(value) => setYear(String(value))} title={strings.yob} />
      <View style={styles.line}>
        <Dropdown
          disableEditing
          items={['Sahyadri Pradesh']}
          mode="Sahyadri Pradesh"
          setMode={() => undefined}
          style={styles.grow}
          title={strings.state}
        />
        <DropdownDiagnosis
          isObjVal
          items={[{ diagnosis_desc: 'Select' }]}
          labelKey="diagnosis_desc"
          mode={{ diagnosis_desc: 'Select' }}
          setMode={() => undefined}
          style={styles.grow}
          title="Selected Diagnosis"
        />
      </View>
      <SelectListPicker
        data={[{ term: 'Paracetamol 500 mg' }, { term: 'Amoxicillin 250 mg' }]}
        defaultButtonText="Select drug"
        mode={{}}
        onSelect={() => undefined}
      />
    </>
  );
}

function Dates(): ReactElement {
  const strings = useStrings();
  // CustomDatePicker works with dates as text, and null means that none is chosen. Its latest date
  // is today, also given as text and worked out anew at each render. The second picker shows a
  // fixed date and is locked.
  const [admitted, setAdmitted] = useState<string | null>(null);
  // DatePickerNew takes and returns Date objects, unlike the picker above, so the two states
  // cannot be exchanged.
  const [born, setBorn] = useState<Date | null>(null);
  // The modal and the search form inside it share this flag and its setter, so either of them can
  // close the sheet.
  const [filters, setFilters] = useState(false);
  // Both ends of the period are kept here and not in the search form, so they are still there when
  // the sheet is closed and opened again.
  const [from, setFrom] = useState<string | null>(null);
  const [to, setTo] = useState<string | null>(null);
  return (
    <>
      <CustomDatePicker
        DateVal={admitted}
        label="Admission Date"
        mandatory
        maximumDate={dayjs().format('YYYY-MM-DD')}
        setDateVal={setAdmitted}
      />
      <CustomDatePicker
        DateVal="1984/03/05"
        disableEditing
        label="Admission Date"
        setDateVal={() => undefined}
      />
      <DatePickerNew
        DateVal={born}
        label={strings.dob}
        maximumDate={new Date()}
        setDateVal={setBorn}
      />
      <Button kind="outline" onPress={() => setFilters(true)} title="Filter" />
      <PrimaryModal
        childView={
          <AdvanceSearch
            FromDate={from}
            open={filters}
            setFromDate={setFrom}
            setOpen={setFilters}
            setToDate={setTo}
            ToDate={to}
          />
        }
        open={filters}
        setOpen={setFilters}
        title="Advanced Search"
      />
    </>
  );
}

function Choices(): ReactElement {
  const strings = useStrings();
  // Just the value of the chosen option is stored, 'Y' or 'N', and comparisionKey names the
  // property to compare it with. The starting '' equals neither, so no option is selected at
  // first.
  const [answer, setAnswer] = useState('');
  // Belongs to the first checkbox. The second is always ticked, since its setter does nothing, and
  // gets its text through label2 instead of label.
  const [accepted, setAccepted] = useState(false);
  const [differences, setDifferences] = useState(true);
  return (
    <>
      <RadioButton
        comparisionKey="value"
        label={strings.haveMobile}
        mandatory
        optionList={answers}
        selectedItem={answer}
        setSelectedItem={({ value }) => setAnswer(value)}
      />
      <CheckBoxComponent
        isChecked={accepted}
        label={strings.declarationNote2}
        setChecked={setAccepted}
      />
      <CheckBoxComponent isChecked label2={strings.declarationNote2} setChecked={() => undefined} />
      <View style={[styles.line, styles.centred]}>
        <AppText style={styles.grow}>{strings.difference}</AppText>
        <ToggleViewWithoutLabel
          activeStateColor="#5E44E2"
          inActiveStateColor="#767676"
          isEnable={differences}
          label={strings.difference}
          setIsEnable={setDifferences}
          slidderColor="#EFEDFC"
        />
      </View>
    </>
  );
}

/** The fields of a search form or, if `inRow` is false, those of the login. */
function Search({ inRow }: { inRow: boolean }): ReactElement {
  const strings = useStrings();
  const [state, setState] = useState('');
  const [captcha, setCaptcha] = useState('');
  const [value, setValue] = useState('');
  // Equals the value of the second option, so the operator is selected from the start.
  const [user, setUser] = useState('user');
  const [resets, setResets] = useState(0);
  // The two layouts differ just in the components used, which take the same props here. A change
  // of inRow on a mounted form would swap the component types, and React would then build these
  // fields anew. Each form on this page keeps one value.
  const Picker = inRow ? HorizontalDropdown : Dropdown;
  const Entry = inRow ? HorizontalTextInputWithTitle : CustomTextInputWithTitle;
  return (
    <>
      <View style={[styles.line, styles.centred]}>
        <AppText strong>{strings.loginas}</AppText>
        <HorizontalRadioButton
          comparisionKey="value"
          optionList={[
            { value: 'ben', label: strings.ben },
            { value: 'user', label: strings.operator },
          ]}
          selectedItem={user}
          setSelectedItem={({ value: chosen }) => setUser(chosen)}
        />
      </View>
      <Picker
        items={['Sahyadri Pradesh', 'Konkan']}
        mandatory
        mode={state}
        setMode={setState}
        title={strings.state}
        withSearch
      />
      <Entry
        errorMsg="Please enter a valid Mobile Number"
        mandatory
        resets={resets}
        setText={setValue}
        text={value}
        title={strings.mobileNumber}
        validation={mobile}
      />
      <CaptchaField
        inRow={inRow}
        picture={null}
        refresh={() => {
          // A new captcha makes the typed answer useless, so it is cleared. The raised count goes
          // to the mobile number field, whose text is left as it is.
          setCaptcha('');
          setResets(resets + 1);
        }}
        setText={setCaptcha}
        text={captcha}
      />
    </>
  );
}

/**
 * The search form is shown twice, in a row layout on the light page and in the login layout on a
 * dark ground. Each copy has its own state, so what is typed in one does not appear in the other.
 */
export function FieldsSection(): ReactElement {
  return (
    <View style={styles.section}>
      <Texts />
      <Amounts />
      <Pickers />
      <Dates />
      <Choices />
      <Search inRow />
      <OnGround ground="dark">
        <View style={styles.dark}>
          <Search inRow={false} />
        </View>
      </OnGround>
    </View>
  );
}

/**
 * The negative margin of "dark" is as large as the padding of "section" and cancels it at the
 * sides, so the dark band reaches the edges of the page. Change the two together.
 */
const styles = StyleSheet.create({
  section: { gap: space.medium, padding: space.medium },
  line: { alignItems: 'flex-start', flexDirection: 'row', gap: space.medium },
  centred: { alignItems: 'center' },
  grow: { flex: 1 },
  dark: {
    backgroundColor: themeColors.color1,
    gap: space.large,
    marginHorizontal: -space.medium,
    padding: space.large,
  },
});
