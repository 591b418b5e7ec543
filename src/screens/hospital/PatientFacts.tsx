/*
 * Shows a patient's name with an optional status beside it, then a line with age and gender, then
 * one line for each fact. It holds no state, and the age is worked out from the date of birth at
 * each render.
 */
import type { ReactElement, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import type { BeneficiarySearchRecord } from '@/services/replies/hospitalReplies';
import { calculate_age_from_year } from '@/settings/dates';
import type { Identifier } from '@/settings/records';
import { space } from '@/settings/theme';

/**
 * The label is also the React key of its line, so no two facts of one patient may share a label.
 */
export interface Fact {
  label: string;
  value: Identifier;
}

/**
 * With the default `years`, age 42 and gender "F" read "42 Yr   |   F". A missing or empty gender
 * reads "NA".
 */
interface Props {
  patient: Pick<BeneficiarySearchRecord, 'name' | 'dateofbirth' | 'gender'>;
  /** The text between age and gender. */
  years?: string | undefined;
  facts: readonly Fact[];
  /** Shown beside the name. */
  status?: ReactNode;
}

/** Name, age and gender of a patient, with some more details below. */
export const PatientFacts = ({
  patient,
  years = ' Yr   |   ',
  facts,
  status,
}: Props): ReactElement => (
  <View>
    <View style={styles.line}>
      <AppText strong style={styles.name} tone="accent">
        {patient.name}
      </AppText>
      {status}
    </View>
    <AppText kind="label" tone="quiet">
      {`${calculate_age_from_year(patient.dateofbirth)}${years}${patient.gender || 'NA'}`}
    </AppText>
    {facts.map(({ label, value }) => (
      <AppText kind="label" key={label}>
        {`${label}: `}
        <AppText kind="label" strong>
          {value}
        </AppText>
      </AppText>
    ))}
  </View>
);

/**
 * The name takes the width that the status leaves, and the status stays at the top when a long
 * name wraps.
 */
const styles = StyleSheet.create({
  line: { alignItems: 'flex-start', flexDirection: 'row', gap: space.small },
  name: { flex: 1 },
});
