/*
 * Shows one member as a card with a photo, a status and a line of details, and changes nothing.
 * The status and its colour come from `statusIn`, so the card agrees with the member's tile in the
 * same tab. Values that may be missing go through `Detail` or `emptyOrNullCheck`, which are given
 * 'NA' to show in their place.
 */
import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText, OnGround } from '@/components/AppText';
import { useStrings } from '@/Store/useStrings';
import { capitalizeString, emptyOrNullCheck, maskValue } from '@/settings/helpers';
import type { BenMemberRecord } from '@/settings/records';
import { border, colors, radius, space } from '@/settings/theme';
import type { Tab } from './actionTabs';
import { MemberBadge } from './MemberBadge';
import { statusIn } from './memberStrip';
import { StatusWord } from './StatusWord';

interface Props {
  item: BenMemberRecord;
  /** The tab that shows the card. */
  action?: Tab | undefined;
}

/** The member whom the forms below are about. */
export function MainBenCard({ item, action }: Props): ReactElement {
  const strings = useStrings();
  // One colour is used for the border of the card, the ring of the photo and the status word, so
  // the three can't differ.
  const { status, color } = statusIn(action, item);
  const { aadharDispCode, familyId, mobileNumber, memberId } = item;
  // Empty parts are dropped before joining, so a member with only `addr2` gets no comma in front.
  // With neither part this is an empty string.
  const address = [item.addr1, item.addr2].filter(Boolean).join(', ');
  // The X's are put before `aadharDispCode` only if there is one. Otherwise the empty value itself
  // goes to `Detail`, and not a row of X's with nothing behind it.
  return (
    <OnGround ground="light">
      <View style={[styles.card, { borderColor: color }]}>
        <View style={styles.person}>
          <MemberBadge color={color} photo={item.photo} size={48} status={status} />
          <View style={styles.fill}>
            <AppText strong>{capitalizeString(item.name) || 'NA'}</AppText>
            <View style={styles.facts}>
              <AppText kind="small" tone="quiet">
                {emptyOrNullCheck(item.age, 'NA')} Yr | {emptyOrNullCheck(item.gender, 'NA')}
              </AppText>
              <StatusWord color={color} status={status} />
            </View>
          </View>
        </View>
        <View style={styles.facts}>
          <Detail
            name={strings.aadhaarNumberNVirtualID}
            value={aadharDispCode && `XXXXXXXX${aadharDispCode}`}
          />
          <Detail name={strings.familyID} value={familyId} />
          <Detail name={strings.sourceType} value={item.sourceType} />
          <Detail name={strings.mobileNumber} value={maskValue(mobileNumber, 4)} />
          <Detail name={strings.memberID} value={maskValue(memberId, 4)} />
          <Detail name={strings.address} value={address} />
        </View>
      </View>
    </OnGround>
  );
}

const Detail = ({
  name,
  value,
}: {
  name: string;
  /**
   * The type is borrowed from a field of the record that may be missing, so callers can pass such
   * fields without a check of their own.
   */
  value: BenMemberRecord['familyId'];
}): ReactElement => (
  <AppText kind="small" tone="quiet">
    {name}:{' '}
    <AppText kind="small" strong>
      {emptyOrNullCheck(value, 'NA')}
    </AppText>
  </AppText>
);

const styles = StyleSheet.create({
  card: {
    backgroundColor: colors.surface,
    borderRadius: radius.card,
    borderWidth: border.strong,
    gap: space.hair,
    padding: 10,
  },
  fill: { flex: 1 },
  person: { alignItems: 'center', flexDirection: 'row', gap: space.medium },
  // Each line holds as many facts as fit. So the card stays low, and the next step is in view sooner.
  facts: { alignItems: 'center', columnGap: space.medium, flexDirection: 'row', flexWrap: 'wrap' },
});
