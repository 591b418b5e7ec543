import dayjs from 'dayjs';
import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { useStrings } from '@/Store/useStrings';
import { maskValue } from '@/settings/helpers';
import type { Maybe } from '@/settings/records';
import { border, colors, space } from '@/settings/theme';
import type { AddedMember } from './FamilyMemberDetailsWithEKYC';

interface Props {
  /** In the order in which they were added. */
  familyMember: readonly AddedMember[];
}

/** Who joins the family of a senior citizen. */
export function FamilyMemberCard({ familyMember }: Props): ReactElement[] {
  const strings = useStrings();
  return familyMember.map(({ name, gender, birth, aadhaar, relation }, place) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: nobody leaves the list, and somebody may stand in it twice
    <View key={place} style={styles.member}>
      <AppText strong>{`${place + 1}. ${name || 'NA'}`}</AppText>
      <View style={styles.line}>
        <Value title={strings.relation} value={relation?.relationname} />
        <Value title={strings.gender} value={gender} />
        <Value title={strings.dob} value={dayjs(birth).format('DD-MM-YYYY')} />
        <Value title={strings.aadhaar} value={maskValue(aadhaar, 4)} />
      </View>
      <View style={styles.line}>
        <AppText kind="label" tone="quiet">{`${strings.demoAuth}:`}</AppText>
        {/* Nobody else can be added. */}
        <AppText kind="label" strong tone="success">
          Successful
        </AppText>
      </View>
    </View>
  ));
}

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
  line: { columnGap: space.medium, flexDirection: 'row', flexWrap: 'wrap' },
});
