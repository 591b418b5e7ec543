/*
 * Draws one member as a pressable row: badge, name, three details and two status lines. The member
 * decides everything here: nextStepOf tells whether the row can be pressed, and statusOf gives the
 * words and colours. The row doesn't know what a press opens, since that is left to the caller's
 * onPress.
 */
import type { ReactElement } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Icon } from '@/components/Icon';
import { MemberBadge } from '@/features/member/MemberBadge';
import { StatusWord } from '@/features/member/StatusWord';
import { useStrings } from '@/Store/useStrings';
import { capitalizeString } from '@/settings/helpers';
import { getBenCardStatusDetails, getSenvoriaBenCardStatusDetails } from '@/settings/memberStatus';
import type { BenMemberRecord } from '@/settings/records';
import { border, colors, space, themeColors } from '@/settings/theme';
import { nextStepOf } from './nextStep';

interface Props {
  member: BenMemberRecord;
  onPress: () => void;
}

/**
 * The row of a member of a senior citizen's family. It shows whether they are enrolled, and the status of their card.
 */
export function SeniorRow({ member, onPress }: Props): ReactElement {
  const strings = useStrings();
  // The caller's press handler uses nextStepOf as well, so both must agree on which members lead
  // nowhere. A 'YEXA' member with cardStatus 'P' is disabled and loses the chevron, while the same
  // status from another source gives 'enrol' and stays active. A card in production also stays
  // active, because the press explains the wait.
  const isOff = nextStepOf(member) === undefined;
  // The title is also the React key of its detail, so the three titles must differ. A value that
  // is empty, null or the number 0 is shown as 'NA'.
  const details = [
    [strings.age, member.age],
    [strings.gender, member.gender],
    [strings.relation, member.relation],
  ] as const;
  const { enrolment, card, ring } = statusOf(member);
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityState={{ disabled: isOff }}
      disabled={isOff}
      onPress={onPress}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      <MemberBadge color={ring} photo={member.photo} size={56} status={card.status} />
      <View style={styles.words}>
        <View style={styles.head}>
          <AppText strong style={styles.words}>
            {capitalizeString(member.name) || 'NA'}
          </AppText>
          {!isOff && <Icon color={themeColors.color2} name="chevron-right" />}
        </View>
        <View style={styles.line}>
          {details.map(([title, value]) => (
            <AppText key={title} kind="label" tone="quiet">
              {`${title}: ${value || 'NA'}`}
            </AppText>
          ))}
        </View>
        <Status
          {...enrolment}
          status={enrolment.status === 'Enrolled' ? strings.enrolled : strings.notEnrolled}
          title={strings.enrolmentStatus}
        />
        <Status {...card} title={strings.cardStatus} />
      </View>
    </Pressable>
  );
}

/**
 * Brings two lookups into one shape, so that the row needs no cases of its own. If the senior
 * lookup gives nothing, the enrolment status is '', which the row words as not enrolled, because
 * only 'Enrolled' counts as enrolled.
 */
function statusOf(member: BenMemberRecord) {
  const senior = getSenvoriaBenCardStatusDetails(member);
  return senior
    ? {
        enrolment: { status: senior.enrolStatus, color: senior.enrolColor },
        card: { status: senior.cardStatus, color: senior.cardColor },
        ring: senior.actualStatusColor,
      }
    : {
        enrolment: { status: '', color: colors.quietText },
        // The scheme for senior citizens has no status for such a card, so the status from the general search is shown.
        card: getBenCardStatusDetails(member),
        ring: colors.fieldBorder,
      };
}

/**
 * Takes the title out and hands the remaining props to StatusWord. For the enrolment line the row
 * puts its translated status after the spread, and that order matters: the other way round, the
 * untranslated word would win.
 */
const Status = ({
  title,
  ...status
}: {
  title: string;
  status: string;
  color: string;
}): ReactElement => (
  <View style={styles.line}>
    <AppText kind="label" tone="quiet">
      {`${title}:`}
    </AppText>
    <StatusWord {...status} />
  </View>
);

const styles = StyleSheet.create({
  row: {
    alignItems: 'center',
    borderTopColor: colors.line,
    borderTopWidth: border.hair,
    flexDirection: 'row',
    gap: space.medium,
    paddingVertical: space.medium,
  },
  pressed: { backgroundColor: themeColors.color3 },
  words: { flex: 1 },
  head: { flexDirection: 'row' },
  line: { columnGap: space.small, flexDirection: 'row', flexWrap: 'wrap' },
});
