/*
 * Collects the date of birth, gender, name and birth certificate of a new-born in a modal and
 * hands them to the parent component as one `NewBornDetails` object. The answers sit in local
 * state, so nothing reaches the registration form before DONE is pressed. The gaps in those
 * answers are worked out at each render: they feed the hint in the footer and keep DONE disabled
 * until none is left.
 */
import { type ReactElement, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Button } from '@/components/Button';
import { Card } from '@/components/Card';
import { CustomFilePicker } from '@/components/fields/CustomFilePicker';
import { DatePickerNew } from '@/components/fields/DateField';
import { Dropdown } from '@/components/fields/Dropdown';
import { NextGap } from '@/components/fields/MissingInfo';
import { PlainTextField } from '@/components/fields/PlainTextField';
import { PrimaryModal } from '@/components/PrimaryModal';
import { useStrings } from '@/Store/useStrings';
import { attachmentFromPick, showAttachment } from '@/services/attachments';
import type { BeneficiarySearchRecord } from '@/services/replies/hospitalReplies';
import { constantStrings } from '@/settings/buttonLabels';
import { hasFile } from '@/settings/helpers';
import type { FileAttachment } from '@/settings/records';
import { space } from '@/settings/theme';
import type { NewBornDetails } from './form';

interface Props {
  /** The parent under whose card the baby is admitted. */
  selectedBeneficiaryData: BeneficiarySearchRecord;
  /**
   * Receives the finished details when DONE is pressed. The popup doesn't close itself, so the
   * caller has to take it off the screen.
   */
  responseNewBorn: (baby: NewBornDetails) => void;
  /** Called when the clerk closes the sheet. What was typed is lost. */
  onClose: () => void;
}

const genders = ['MALE', 'FEMALE'] as const;

/** Asks for the details and the birth certificate of a new-born. The form is blank each time it opens. */
export function NewBabyFormPopup({
  selectedBeneficiaryData: { name: parent, gender: parentGender },
  responseNewBorn,
  onClose,
}: Props): ReactElement {
  const strings = useStrings();
  // Starts at the moment of opening, so the date counts as given even if the clerk doesn't touch
  // the field. The function form creates this Date on the first render only.
  const [birth, setBirth] = useState<Date | null>(() => new Date());
  const [gender, setGender] = useState<NewBornDetails['childGender']>();
  const [name, setName] = useState('');
  const [certificate, setCertificate] = useState<FileAttachment>({});
  // Holds the label of each unanswered field; the filter drops the `false` of the answered ones.
  // With a gender chosen, a name of two spaces and no file, the label of the name and 'Birth
  // Certificate' are left. The name is trimmed for this check only and goes out as typed.
  const missing = [
    !birth && strings.dob,
    !gender && strings.gender,
    !name.trim() && strings.name,
    !hasFile(certificate) && 'Birth Certificate',
  ].filter((gap) => gap !== false);
  // Checking `birth` and `gender` narrows their types, as both may be unset in the state. The name
  // and the certificate are guarded only by the disabled button.
  const done = (): void => {
    if (birth && gender) {
      responseNewBorn({
        childname: name,
        childBirth: birth,
        childGender: gender,
        childCerty: certificate,
      });
    }
  };
  return (
    <PrimaryModal
      childView={
        <View style={styles.form}>
          <Card>
            <Told of="Mother Name: ">{parent ?? ''}</Told>
            <Told of="Relation: ">{parentGender === 'Male' ? 'Father' : 'Mother'}</Told>
          </Card>
          <DatePickerNew
            DateVal={birth}
            label={strings.dob}
            mandatory
            maximumDate={new Date()}
            setDateVal={setBirth}
          />
          <Dropdown
            items={genders}
            mandatory
            mode={gender}
            setMode={setGender}
            title={strings.gender}
          />
          <PlainTextField setText={setName} text={name} title={strings.name} />
          <CustomFilePicker
            attachment={certificate}
            fileName={certificate.attachmentname}
            mandatory
            setFile={async (answer) => {
              const next = await attachmentFromPick(answer, { sorry: 'Sorry, ' });
              // Without a result, the certificate picked before stays.
              if (next) {
                setCertificate(next);
              }
            }}
            showFile={showAttachment}
            title="Birth Certificate"
          />
        </View>
      }
      footer={
        <>
          <NextGap missing={[...missing, ' ']} />
          <View style={styles.ways}>
            <Button
              kind="outline"
              onPress={onClose}
              style={styles.way}
              title={constantStrings.close}
            />
            <Button disabled={missing.length > 0} onPress={done} style={styles.way} title="DONE" />
          </View>
        </>
      }
      hideCloseButton
      open
      title="Enter Baby Details"
    />
  );
}

/**
 * The label brings its own colon and space, since JSX drops the line break between it and the
 * value.
 */
const Told = ({ of, children }: { of: string; children: string }): ReactElement => (
  <AppText>
    {of}
    <AppText strong>{children}</AppText>
  </AppText>
);

/**
 * `way` gives both buttons of the footer an equal share of the row.
 */
const styles = StyleSheet.create({
  form: { gap: space.medium },
  ways: { flexDirection: 'row', gap: space.medium },
  way: { flex: 1 },
});
