import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText, OnGround } from '@/components/AppText';
import { useStrings } from '@/Store/useStrings';
import { capitalizeString, emptyOrNullCheck, maskValue } from '@/settings/helpers';
import type { BenMemberRecord } from '@/settings/records';
import { border, colors, radius, space } from '@/settings/theme';
import { MemberBadge } from './MemberBadge';
import { statusIn } from './memberStrip';
import { StatusWord } from './StatusWord';

interface Props {
  item: BenMemberRecord;
  /** The tab that shows the card. */
  action?: string | undefined;
}

/** Who the forms below are about. */
export function MainBenCard({ item, action }: Props): ReactElement {
  const strings = useStrings();
  const { status, color } = statusIn(action, item);
  const { aadharDispCode, familyId, mobileNumber, memberId } = item;
  const address = [item.addr1, item.addr2].filter(Boolean).join(', ');
  return (
    <OnGround ground="light">
      <View style={[styles.card, { borderColor: color }]}>
        <View style={styles.person}>
          <MemberBadge color={color} photo={item.photo} size={60} status={status} />
          <View style={styles.fill}>
            <AppText strong>{capitalizeString(item.name) || 'NA'}</AppText>
            <AppText kind="label" tone="quiet">
              {emptyOrNullCheck(item.age, 'NA')} Yr | {emptyOrNullCheck(item.gender, 'NA')}
            </AppText>
            <View style={styles.source}>
              <AppText kind="small" tone="quiet">
                {strings.sourceType} : {emptyOrNullCheck(item.sourceType, 'NA')}
              </AppText>
              <StatusWord color={color} status={status} />
            </View>
          </View>
        </View>
        <View style={styles.line} />
        <View style={styles.details}>
          <Detail
            name={strings.aadhaarNumberNVirtualID}
            value={aadharDispCode && `XXXXXXXX${aadharDispCode}`}
          />
          <Detail name={strings.familyID} value={familyId} />
          <Detail name={strings.mobileNumber} value={maskValue(mobileNumber, 4)} />
          <Detail name={strings.memberID} value={maskValue(memberId, 4)} />
          <Detail name={strings.address} value={address} wide />
        </View>
      </View>
    </OnGround>
  );
}

function Detail({
  name,
  value,
  wide = false,
}: {
  name: string;
  value: BenMemberRecord['familyId'];
  wide?: boolean;
}): ReactElement {
  return (
    <View style={wide ? styles.wide : styles.half}>
      <AppText kind="small" tone="quiet">
        {name}
      </AppText>
      <AppText kind="label" strong>
        {emptyOrNullCheck(value, 'NA')}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    backgroundColor: colors.surface,
    borderRadius: radius.card,
    borderWidth: border.strong,
    gap: space.small,
    padding: space.medium,
  },
  fill: { flex: 1 },
  person: { alignItems: 'center', flexDirection: 'row', gap: space.medium },
  source: {
    alignItems: 'center',
    columnGap: space.small,
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
  },
  line: { backgroundColor: colors.line, height: 1 },
  details: { flexDirection: 'row', flexWrap: 'wrap', rowGap: space.small },
  half: { paddingRight: space.small, width: '50%' },
  wide: { width: '100%' },
});
