/*
 * Renders a numbered block for each added member, with a button that hands the member back to the
 * caller for removal. It keeps no state, so the members and their order are those of the array
 * that it is given. The Aadhaar number goes through `maskValue` before it is shown.
 */
import dayjs from 'dayjs';
import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { RoundButton } from '@/components/RoundButton';
import { useStrings } from '@/Store/useStrings';
import { maskValue } from '@/settings/helpers';
import type { Maybe } from '@/settings/records';
import { border, colors, space } from '@/settings/theme';
import type { AddedMember } from './family';

interface Props {
  /** In the order in which they were added. */
  familyMember: readonly AddedMember[];
  /**
   * Gets the very object from `familyMember`, not a copy. `without` finds the member to drop by
   * identity, so a rebuilt object would remove nobody.
   */
  onRemove: (member: AddedMember) => void;
}

/** The members who were added to the family of a senior citizen. */
export function FamilyMemberCard({ familyMember, onRemove }: Props): ReactElement[] {
  const strings = useStrings();
  // The number comes from the place in the array: if the first of three members is removed, the
  // other two become 1 and 2. The key must not depend on the place, and the Aadhaar number is
  // unique within a family.
  return familyMember.map((member, place) => (
    <View key={member.aadhaar} style={styles.member}>
      <View style={styles.head}>
        <AppText strong style={styles.name}>{`${place + 1}. ${member.name}`}</AppText>
        <RoundButton
          icon="close"
          label={`${strings.remove}: ${member.name}`}
          onPress={() => onRemove(member)}
          quiet
        />
      </View>
      <View style={styles.line}>
        <Value title={strings.relation} value={member.relation.relationname} />
        <Value title={strings.gender} value={member.gender} />
        <Value title={strings.dob} value={dayjs(member.birth).format('DD-MM-YYYY')} />
        <Value title={strings.aadhaar} value={maskValue(member.aadhaar, 4)} />
      </View>
      <View style={styles.line}>
        <AppText kind="label" tone="quiet">{`${strings.demoAuth}:`}</AppText>
        {/* Only members whose details match their Aadhaar number can be added. */}
        <AppText kind="label" strong tone="success">
          Successful
        </AppText>
      </View>
    </View>
  ));
}

/**
 * An empty text is shown as NA too, not only null or undefined.
 */
const Value = ({ title, value }: { title: string; value: Maybe<string> }): ReactElement => (
  <AppText kind="label" tone="quiet">{`${title}: ${value || 'NA'}`}</AppText>
);

const styles = StyleSheet.create({
  member: {
    borderTopColor: colors.line,
    borderTopWidth: border.hair,
    gap: space.hair,
    paddingTop: space.medium,
  },
  head: { alignItems: 'center', flexDirection: 'row', gap: space.medium },
  name: { flex: 1 },
  line: { columnGap: space.medium, flexDirection: 'row', flexWrap: 'wrap' },
});
