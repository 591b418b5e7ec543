import { Fragment, type ReactElement } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Card } from '@/components/Card';
import { Icon } from '@/components/Icon';
import { useStrings } from '@/Store/useStrings';
import { entriesOf } from '@/settings/helpers';
import type { BenFamilyRecord, BenMemberRecord } from '@/settings/records';
import { cardColors, colors, space, touch } from '@/settings/theme';

interface Props {
  family: BenFamilyRecord;
  /** The place of the family in the list, which decides the colour of the card. */
  index: number;
  isExpanded: boolean;
  onToggle: () => void;
  /** Draws a member of the family. */
  row: (member: BenMemberRecord) => ReactElement;
}

/** A family with its members. */
export function FamilyCard({ family, index, isExpanded, onToggle, row }: Props): ReactElement {
  const strings = useStrings();
  const color = cardColors[index % cardColors.length] ?? colors.text;
  const members = entriesOf(family.familyMember);
  return (
    <Card style={styles.card}>
      <Pressable
        accessibilityRole="button"
        aria-expanded={isExpanded}
        onPress={onToggle}
        style={styles.head}
      >
        <View style={styles.names}>
          <AppText color={color} strong>
            {`${strings.familyID}: ${family.familyId || 'NA'}`}
          </AppText>
          {isExpanded && (
            <AppText kind="label" tone="quiet">
              {`${strings.source}: ${family.sourceType || 'NA'}`}
            </AppText>
          )}
        </View>
        <Icon color={color} name={isExpanded ? 'expand-less' : 'expand-more'} />
      </Pressable>
      {isExpanded && (
        <>
          <AppText kind="label" style={styles.address} tone="quiet">
            {`${strings.address}: ${family.address || 'NA'}`}
          </AppText>
          {members.map((member, place) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: some members have no id, and a row holds nothing of its own
            <Fragment key={place}>{row(member)}</Fragment>
          ))}
        </>
      )}
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: 0, marginHorizontal: space.medium, paddingHorizontal: 11, paddingVertical: 0 },
  head: {
    alignItems: 'center',
    columnGap: space.small,
    flexDirection: 'row',
    minHeight: touch,
    paddingVertical: space.small,
  },
  // If the id of the family is long, the source moves below it.
  names: {
    alignItems: 'baseline',
    columnGap: space.small,
    flex: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
  },
  address: { paddingBottom: space.medium },
});
