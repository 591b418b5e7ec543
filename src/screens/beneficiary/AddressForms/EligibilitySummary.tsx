import type { ReactElement } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { AppText } from '@/components/AppText';
import { Card } from '@/components/Card';
import { useStrings } from '@/Store/useStrings';
import type { NewFamilyEligibilityRecord } from '@/screens/beneficiary/newFamily';
import { showAttachment } from '@/services/attachments';
import type { Identifier, Maybe } from '@/settings/records';
import { font, touch } from '@/settings/theme';
import { Fact, Facts, stateNameOf } from './facts';

const capitals = (text: Maybe<Identifier>): string => String(text ?? '').toUpperCase();

/** The details of the head of the family, as they were typed on the screen before. */
export function EligibilitySummary({
  record,
}: {
  record: NewFamilyEligibilityRecord;
}): ReactElement {
  const { newEnrollmentLink } = useStrings();
  const { age, attachmentUrl, categroy, fatherName, gender, schemeCode, yearOfBirth } = record;
  const name = capitals(record.name);
  return (
    <Card title={`${newEnrollmentLink} -   ${name || 'NA'}`}>
      <Facts>
        <AppText kind="label" strong>
          {`${name ? `${name} |` : 'NA'} ${age}YR | ${capitals(gender.label)}`}
        </AppText>
        <Fact name="SCHEME :" value={capitals(schemeCode.schemename)} />
        <Fact name="STATE :" value={capitals(stateNameOf(record.stateCode))} />
        <Fact name="YEAR OF BIRTH :" value={yearOfBirth} />
        <Fact name="FATHER'S NAME:" value={capitals(fatherName)} />
        <Fact name="CATEGORY:" value={capitals(categroy.categorycode)} />
        <Pressable
          accessibilityRole="button"
          onPress={() => showAttachment(attachmentUrl.attachmentcontent)}
          style={styles.file}
        >
          <Fact isLink name="ATTACHMENT(S):" value={capitals(attachmentUrl.attachmentname)} />
        </Pressable>
      </Facts>
    </Card>
  );
}

const reach = (touch - font.label.lineHeight) / 2;

const styles = StyleSheet.create({
  // The area that reacts to a touch is as tall as that of a button, but the line looks no taller than those above it.
  file: { marginVertical: -reach, maxWidth: '100%', paddingVertical: reach },
});
