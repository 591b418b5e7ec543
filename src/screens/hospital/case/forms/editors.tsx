import { type ReactElement, useContext, useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';
import { CustomFilePicker } from '@/components/fields/CustomFilePicker';
import {
  CustomMultilineTextInputWithTitle,
  CustomTextInputWithTitle,
} from '@/components/fields/CustomTextInputWithTitle';
import { CustomDatePicker } from '@/components/fields/DateField';
import { Dropdown } from '@/components/fields/Dropdown';
import { FieldTitle } from '@/components/fields/FieldTitle';
import { RadioButton } from '@/components/fields/RadioButton';
import { useAttachment } from '@/features/attachment/useAttachment';
import { LivePhoto } from '@/features/livePhoto/LivePhoto';
import { useStrings } from '@/Store/useStrings';
import { attachmentFromPick, type FileAnswer } from '@/services/attachments';
import { turnedDate } from '@/settings/dates';
import { entriesOf, fileNameOf, fillText, isSameId, recordOf } from '@/settings/helpers';
import type { Identifier, Maybe } from '@/settings/records';
import { space } from '@/settings/theme';
import { CaseAround } from './around';
import { chooseWithDependents } from './dependents';
import { type EditorProps, filling } from './openForms';
import { fieldsIn, patternIn } from './rules';

export function FileEditor({ open, place, field, mandatory, locked }: EditorProps): ReactElement {
  const label = field.label ?? '';
  const attachments = recordOf(field.attachments);
  const { largest } = open.kind;
  const openFile = useAttachment();
  const take = async (answer: FileAnswer): Promise<void> => {
    // The servers read null as "no file".
    const next = 'isDelete' in answer ? null : await attachmentFromPick(answer, { largest });
    if (next !== undefined) {
      open.change(filling(place, { attachments: next }));
    }
  };
  return (
    <CustomFilePicker
      attachment={attachments}
      fileName={fileNameOf(attachments, label)}
      largest={largest}
      locked={locked}
      mandatory={mandatory}
      setFile={take}
      showFile={() => openFile(attachments)}
      title={label}
    />
  );
}

/**
 * Takes a photo of the patient. The photo belongs to this field only: another form with such a field has a photo of its
 * own.
 */
export function PhotoEditor({ open, place, field }: EditorProps): ReactElement {
  const [, photo = ''] = (recordOf(field.attachments).attachmentcontent ?? '').split(';base64,');
  const keep = (taken: string): void => {
    const attachments = {
      attachmentname: `photo-${field.fieldid}.jpg`,
      // The servers expect "image/png" for every photo, although the app takes a JPEG.
      attachmentcontent: `data:image/png;base64,${taken}`,
    };
    open.change(filling(place, { attachments }));
  };
  return (
    <View style={styles.photo}>
      <FieldTitle title={field.label ?? ''} />
      <LivePhoto photo={photo} setPhoto={keep} />
    </View>
  );
}

/** A field for a few lines of text. */
export const LinesEditor = ({
  open,
  place,
  field,
  mandatory,
  locked,
}: EditorProps): ReactElement => (
  <CustomMultilineTextInputWithTitle
    disableEditing={locked}
    mandatory={mandatory}
    maxCharaterAllowed={100}
    setText={(value) => open.change(filling(place, { value }))}
    text={field.value}
    title={field.label ?? ''}
  />
);

/** A field for a short text. If the form has a pattern of its own for the field, it is used instead of the app's. */
export function TextEditor({ open, place, field, mandatory, locked }: EditorProps): ReactElement {
  const { isComputed, isNumeric, ...own } = open.kind.fields?.[field.fieldid] ?? {};
  const pattern = patternIn(field.validation);
  return (
    <CustomTextInputWithTitle
      {...(pattern ? { validation: pattern, errorMsg: 'Please enter a valid value.' } : own)}
      disableEditing={locked || isComputed}
      keyBoardType={isNumeric ? 'numeric' : 'default'}
      mandatory={mandatory}
      setText={(value) => open.change(filling(place, { value }))}
      text={field.value}
      title={field.label ?? ''}
    />
  );
}

/**
 * The text that tells that a date was emptied. It is shown at that date or, if the date is in another form, at the day
 * that has emptied it.
 */
function useEmptied({ open, field: { fieldid } }: EditorProps): string | undefined {
  const { day, forms, kind } = open;
  const strings = useStrings();
  const emptied = useSyncExternalStore(day.emptied.subscribe, day.emptied.get);
  if (!emptied) {
    return undefined;
  }
  const { field, before } = emptied;
  const isElsewhere = !fieldsIn(forms()).some((other) => isSameId(other.fieldid, field.fieldid));
  return isSameId(fieldid, field.fieldid) || (isElsewhere && String(fieldid) === kind.dayField)
    ? fillText(strings.dateEmptied, { field: field.label ?? '', day: before })
    : undefined;
}

export function DateEditor(props: EditorProps): ReactElement {
  const { open, place, field, mandatory, locked } = props;
  const { day, kind, setDay } = open;
  const { backDatedDays = '' } = useContext(CaseAround);
  const shared = useSyncExternalStore(day.subscribe, day.get);
  const error = useEmptied(props);
  const { disableEditing, ...bounds } = kind.daysFor?.(field.fieldid, shared, backDatedDays) ?? {};
  const choose = (chosen: string | null): void => {
    const value = turnedDate(chosen);
    open.change(filling(place, { value }));
    if (isSameId(day.emptied.get()?.field.fieldid, field.fieldid)) {
      day.emptied.set(undefined);
    }
    if (String(field.fieldid) === kind.dayField) {
      setDay(value);
    }
  };
  return (
    <CustomDatePicker
      {...bounds}
      DateVal={turnedDate(String(field.value ?? ''))}
      disableEditing={locked || disableEditing}
      error={error}
      label={field.label ?? ''}
      mandatory={mandatory}
      setDateVal={choose}
    />
  );
}

/** Fills a field with a choice. For some fields it also asks the servers which other fields this adds or removes. */
function useChoice({ open, place, field }: EditorProps) {
  const around = useContext(CaseAround);
  return ({ value }: { value?: Maybe<Identifier> }): void => {
    if (field.dependencyapplicable === 'Y') {
      // If no answer comes, the fields stay as they are.
      void chooseWithDependents(open, place, value, around).catch(() => undefined);
    } else {
      open.change(filling(place, { value }));
    }
  };
}

export function DependentRadioEditor(props: EditorProps): ReactElement {
  const { field, mandatory, locked } = props;
  return (
    <RadioButton
      comparisionKey="value"
      disableEditing={locked}
      label={field.label ?? ''}
      mandatory={mandatory}
      optionList={entriesOf(field.options).map(({ label, value }) => ({
        label: label ?? '',
        value,
      }))}
      selectedItem={field.value}
      setSelectedItem={useChoice(props)}
    />
  );
}

export function SelectEditor({ open, place, ...props }: EditorProps): ReactElement {
  return <Selection {...props} choose={({ value }) => open.change(filling(place, { value }))} />;
}

export const DependentSelectEditor = (props: EditorProps): ReactElement => (
  <Selection {...props} choose={useChoice(props)} />
);

interface SelectionProps extends Pick<EditorProps, 'field' | 'mandatory' | 'locked'> {
  choose: ReturnType<typeof useChoice>;
}

/** Shows the stored value, which may differ from the label of the option. */
const Selection = ({ field, mandatory, locked, choose }: SelectionProps): ReactElement => (
  <Dropdown
    disableEditing={locked}
    isObjVal
    isShowValueAsMode
    items={entriesOf(field.options)}
    labelKey="label"
    mandatory={mandatory}
    mode={field.value}
    setMode={choose}
    title={field.label ?? ''}
  />
);

const styles = StyleSheet.create({ photo: { gap: space.small } });
