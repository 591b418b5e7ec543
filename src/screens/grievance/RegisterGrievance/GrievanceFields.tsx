/*
 * Draws the inputs of the grievance form from the descriptions in `grievanceFields`. Given some
 * keys, it keeps those that `at.isOpen` accepts, finds an editor by the kind of each field and
 * hands it the present text and a `fill` callback. What a person enters leaves as an event through
 * `at.dispatch` and comes back through `at.grievance.values`, so the form's state stays outside.
 * The scheme ID goes its own way, because it needs a search and a way to clear the card.
 */
import dayjs from 'dayjs';
import type { ReactElement } from 'react';
import { CustomTextInputWithTitle } from '@/components/fields/CustomTextInputWithTitle';
import { CustomDatePicker, TimePicker } from '@/components/fields/DateField';
import { Dropdown, YearDropdown } from '@/components/fields/Dropdown';
import { FieldAction, VerifiedMark } from '@/components/fields/fieldActions';
import { ListField } from '@/components/fields/ListField';
import { RadioButton } from '@/components/fields/RadioButton';
import { TextLink } from '@/components/TextLink';
import { genders } from '@/features/member/genders';
import { useStrings } from '@/Store/useStrings';
import { turnedDate } from '@/settings/dates';
import type { Row } from './form';
import { isWholeId, textOf } from './grievance';
import { type FieldKey, type GrievanceField, grievanceFields, isMarked } from './grievanceFields';
import type { GrievanceForm } from './useGrievance';

interface FieldProps {
  field: FieldKey;
  at: GrievanceForm;
}

interface EditorProps extends FieldProps {
  title: string;
  mandatory: boolean;
  disableEditing: boolean;
  text: string;
  fill: (value: string | Row) => void;
}

const genderWords = genders.map(({ label }) => label);
/**
 * These English words are what the form stores, not just what it shows. The blank form starts
 * `isHospitalDetailsCorrect` with 'Yes', so a translated label would no longer match it.
 */
const answers = [{ label: 'Yes' }, { label: 'No' }] as const;
const words = answers.map(({ label }) => label);

function TextEditor({ field, at, fill, ...rest }: EditorProps): ReactElement {
  // These three are taken out because the input has other names for them. The remaining rules are
  // passed on under their own names.
  const { most, isNumber, isLong, ...rules } = grievanceFields[field].rules ?? {};
  return (
    <CustomTextInputWithTitle
      {...rest}
      {...rules}
      hideCharCount
      isMultiLine={isLong}
      keyBoardType={isNumber && 'number-pad'}
      maxCharaterAllowed={most}
      refused={at.form.refused[field]}
      resets={at.form.resets}
      setRefused={(words) => at.dispatch({ type: 'refuse', key: field, text: words })}
      setText={fill}
      textInputHeight={isLong && 120}
    />
  );
}

/**
 * A field whose list isn't in `at.lists` gets an empty one. A value counts as the choice only if
 * it is a row, so a plain text shows as nothing chosen. The search appears from 11 rows on.
 */
function RowEditor({ field, at, text: _, fill, ...rest }: EditorProps): ReactElement {
  const value = at.grievance.values[field];
  return (
    <ListField<Row>
      {...(at.lists[field] ?? { items: [] })}
      {...rest}
      labelKey="labelValue"
      mode={typeof value === 'object' ? value : undefined}
      setMode={fill}
      withSearch={(at.lists[field]?.items.length ?? 0) > 10}
    />
  );
}

/**
 * `OneField` renders these entries as components, which is why `year` may call a hook. The entries
 * that spread `rest` into a control first take out `field` and `at`, so that these don't reach it.
 */
const editors: Record<GrievanceField['kind'], (props: EditorProps) => ReactElement> = {
  text: TextEditor,
  list: RowEditor,
  // `disableEditing` stands after the spread, so it wins over the value that `OneField` passes.
  shown: (props) => <RowEditor {...props} disableEditing />,
  // `turnedDate` converts the stored text for the picker and the picked date back again. If it
  // gives nothing back, an empty text is stored.
  date: ({ field: _, at: __, title, text, fill, ...rest }) => (
    <CustomDatePicker
      {...rest}
      DateVal={turnedDate(text)}
      label={title}
      maximumDate={dayjs().format('YYYY-MM-DD')}
      setDateVal={(date) => fill(turnedDate(date) ?? '')}
    />
  ),
  time: ({ field: _, at: __, title, text, fill, ...rest }) => (
    <TimePicker {...rest} label={title} setTimeVal={(time) => fill(time ?? '')} TimeVal={text} />
  ),
  year: ({ field: _, at: __, text, fill, ...rest }) => (
    <YearDropdown
      {...rest}
      mode={text}
      placeholder={useStrings().select}
      setMode={(year) => fill(String(year))}
    />
  ),
  gender: ({ field: _, at: __, text, fill, ...rest }) => (
    <Dropdown {...rest} items={genderWords} mode={text} setMode={fill} />
  ),
  yesOrNo: ({ field: _, at: __, text, fill, ...rest }) => (
    <Dropdown {...rest} items={words} mode={text} setMode={fill} />
  ),
  answer: ({ field: _, at: __, title, text, fill, ...rest }) => (
    <RadioButton
      {...rest}
      comparisionKey="label"
      label={title}
      optionList={answers}
      selectedItem={text}
      setSelectedItem={({ label }) => fill(label)}
    />
  ),
};

function OneField({ field, at }: FieldProps): ReactElement {
  const strings = useStrings();
  const { title, kind } = grievanceFields[field];
  // The editors are made once, outside the component, so React sees the same type at each drawing.
  // A component created here would be a new type every time, and the input would lose its state
  // while a person types.
  const Editor = editors[kind];
  return (
    <Editor
      at={at}
      disableEditing={at.isGiven(field)}
      field={field}
      fill={(value) => at.dispatch({ type: 'fill', key: field, value })}
      mandatory={isMarked(field, at.grievance.by)}
      text={textOf(at.grievance.values[field])}
      title={strings[title]}
    />
  );
}

/** The field for the number of the petitioner's card, with a button that loads the petitioner's details. */
function SchemeID({ at }: Pick<FieldProps, 'at'>): ReactElement {
  const strings = useStrings();
  const { values } = at.grievance;
  const text = textOf(values.schemeID);
  // The number can be typed only once a state is chosen, and is locked again as soon as a member
  // is found.
  const hasState = values.state !== undefined;
  return (
    <CustomTextInputWithTitle
      AccessoryView={
        at.hasMember ? (
          <VerifiedMark />
        ) : (
          <FieldAction
            disabled={!(hasState && isWholeId(text))}
            onPress={at.retrieve}
            title={strings.retrieve}
          />
        )
      }
      action={
        <TextLink onPress={() => at.dispatch({ type: 'clearCard' })} title={strings.clearAll} />
      }
      autoCapitalize="characters"
      disableEditing={!hasState || at.hasMember}
      generalError={at.isNobody ? strings.noCardHolder : ''}
      hasAccessoryView
      hideCharCount
      mandatory
      maxCharaterAllowed={9}
      setText={(value) => at.dispatch({ type: 'fill', key: 'schemeID', value })}
      showGeneralError
      text={text}
      title={strings.schemeID}
    />
  );
}

/** Draws those of the given fields that are open. */
export const GrievanceFields = ({
  fields,
  at,
}: {
  /**
   * The order given here is the order on the screen. The field itself is the React key, so a field
   * that opens or closes in between doesn't disturb the state of its neighbours.
   */
  fields: readonly FieldKey[];
  at: GrievanceForm;
}): ReactElement[] =>
  fields
    .filter(at.isOpen)
    .map((field) =>
      field === 'schemeID' ? (
        <SchemeID at={at} key={field} />
      ) : (
        <OneField at={at} field={field} key={field} />
      ),
    );
