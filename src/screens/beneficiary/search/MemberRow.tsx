/*
 * Draws one member of a found family as a row with a badge, numbers and a button for the next
 * step. `MemberRow` binds the actions to its member and hands them through `useSteadyCallbacks` to
 * `Drawn`, the memoized form of `Row`. `Row` and `StepButton` both read the member's status from
 * `getBenCardStatusDetails`, so the words, the colours and the button follow from the same record.
 */
import { memo, type ReactElement } from 'react';
import { ActivityIndicator, Pressable, StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Button } from '@/components/Button';
import { sameValues, useSteadyCallbacks } from '@/components/fields/steady';
import { Icon, type IconName } from '@/components/Icon';
import { MemberBadge } from '@/features/member/MemberBadge';
import { StatusWord } from '@/features/member/StatusWord';
import { useAppState } from '@/Store/store';
import { useStrings } from '@/Store/useStrings';
import type { StringKey } from '@/settings/AppString';
import { constants } from '@/settings/constants';
import { capitalizeString, maskValue } from '@/settings/helpers';
import { getBenCardStatusDetails } from '@/settings/memberStatus';
import type { BenFamilyRecord, BenMemberRecord } from '@/settings/records';
import { border, colors, iconSize, radius, space, touch, wordColor } from '@/settings/theme';
import { isAtRest } from './memberRoute';
import type { MemberActions } from './useMemberActions';

/**
 * Derived from the status helper, so that the two can't drift apart: an action status added there
 * needs an entry in `steps` before this compiles.
 */
type Step = ReturnType<typeof getBenCardStatusDetails>['actionstatus'];

/**
 * The key of the title and the icon for each action status. The title is kept as a key because the
 * text depends on the strings in use when the button is drawn.
 */
const steps: Readonly<Record<Step, readonly [StringKey, IconName]>> = {
  'Do e-KYC': ['doEkyc', 'fingerprint'],
  'Download Card': ['downloadCard', 'file-download'],
  'Link Aadhaar': ['linkAadhaar', 'add-link'],
  Pending: ['pending', 'hourglass-full'],
  Rejected: ['rejected', 'block'],
  Disabled: ['disabled', 'block'],
  Expired: ['expired', 'block'],
  Suspicious: ['suspicious', 'block'],
};

/** All buttons have the same width, because they stand below each other. */
const STEP = 148;

interface RowProps {
  member: BenMemberRecord;
  onPress: () => void;
  onServices: () => void;
  /** The button of this member waits for an answer. */
  isWaiting: boolean;
}

function Row({ member, onPress, onServices, isWaiting }: RowProps): ReactElement {
  const strings = useStrings();
  // The button for more services needs both this and `constants.isNewApp`. If either is false, the
  // row ends with the numbers and the step button.
  const isBeneficiary = useAppState('isBenUser');
  const { status, color } = getBenCardStatusDetails(member);
  // With `||` an empty name becomes 'NA' too, which `??` would let through. The name is also part
  // of both buttons' labels, so that a screen reader can tell the same button in different rows
  // apart.
  const name = capitalizeString(member.name) || 'NA';
  return (
    <View style={styles.row}>
      <View style={styles.person}>
        <MemberBadge color={color} photo={member.photo} status={status} />
        <View style={styles.words}>
          <AppText strong>{name}</AppText>
          <View style={styles.line}>
            <StatusWord color={color} status={status} />
            <AppText kind="label" tone="quiet">
              {`${strings.relation}: ${member.relation || 'NA'}`}
            </AppText>
          </View>
        </View>
      </View>
      <View style={styles.line}>
        <View style={styles.numbers}>
          <AppText kind="small" tone="quiet">
            {`${strings.mobileNumber}: ${maskValue(member.mobileNumber, 4) || 'NA'}`}
          </AppText>
          <AppText kind="small" tone="quiet">
            {`${strings.familyID}: ${member.familyId || 'NA'}`}
          </AppText>
        </View>
        <StepButton isWaiting={isWaiting} member={member} name={name} onPress={onPress} />
      </View>
      {constants.isNewApp && isBeneficiary && (
        <Button
          kind="plain"
          label={`${strings.moreServices}, ${name}`}
          onPress={onServices}
          style={styles.services}
          title={strings.moreServices}
        />
      )}
    </View>
  );
}

/**
 * Must be made once, outside any render: a memo created while rendering would be a new component
 * type each time, and React would mount the row afresh. `sameValues` compares the old and new
 * props.
 */
const Drawn = memo(Row, sameValues);

interface Props {
  member: BenMemberRecord;
  family: BenFamilyRecord;
  /**
   * `actions.waiting` is compared with `member` by identity, so it has to be the very same object.
   * An equal copy would show no spinner. Each row gets only the resulting boolean, so when the
   * wait moves from one member to another, `isWaiting` stays the same for the other rows.
   */
  actions: MemberActions;
}

/** A member of a family that was found, with the button for their next step. */
export const MemberRow = ({ member, family, actions }: Props): ReactElement => (
  <Drawn
    {...useSteadyCallbacks({
      member,
      isWaiting: member === actions.waiting,
      // The family is bound here, so `Row` doesn't need it as a prop.
      onPress: () => actions.press({ member, family }),
      onServices: () => actions.openServices(member),
    })}
  />
);

/**
 * Only `isAtRest` disables the button. Waiting swaps the icon for a spinner and reports the button
 * as busy.
 */
function StepButton({
  member,
  name,
  isWaiting,
  onPress,
}: {
  member: BenMemberRecord;
  name: string;
  isWaiting: boolean;
  onPress: () => void;
}): ReactElement {
  const { actionstatus, color } = getBenCardStatusDetails(member);
  // For 'Do e-KYC' this gives the key 'doEkyc' and the icon 'fingerprint'.
  const [key, icon] = steps[actionstatus];
  const title = useStrings()[key];
  const isOff = isAtRest(member);
  // Shared by the spinner, the icon and the title. The border takes the status colour as it is,
  // while the words get theirs through `wordColor`.
  const ink = isOff ? colors.disabledText : wordColor(color);
  return (
    <Pressable
      accessibilityLabel={`${title}, ${name}`}
      accessibilityRole="button"
      accessibilityState={{ busy: isWaiting, disabled: isOff }}
      disabled={isOff}
      onPress={onPress}
      style={[styles.step, isOff ? styles.off : { borderColor: color }]}
    >
      {isWaiting ? (
        <ActivityIndicator color={ink} size="small" />
      ) : (
        <Icon color={ink} name={icon} size={iconSize.small} />
      )}
      <AppText align="center" color={ink} kind="label" strong style={styles.stepWords}>
        {title}
      </AppText>
    </Pressable>
  );
}

/**
 * A `line` wraps when its parts no longer fit: the numbers start from 150 and the button takes
 * 148, plus the gap between them. The button's automatic left margin then keeps it at the right
 * edge. The negative margin of `services` cancels the row's gap above it.
 */
const styles = StyleSheet.create({
  row: {
    borderTopColor: colors.line,
    borderTopWidth: border.hair,
    gap: space.small,
    paddingVertical: space.medium,
  },
  person: { alignItems: 'center', flexDirection: 'row', gap: space.medium },
  words: { flex: 1 },
  line: {
    alignItems: 'center',
    columnGap: space.small,
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    rowGap: space.hair,
  },
  // With large type there is no room beside the numbers, so the button moves below them.
  numbers: { flexBasis: 150, flexGrow: 1, flexShrink: 1 },
  step: {
    alignItems: 'center',
    borderRadius: radius.field,
    borderWidth: border.strong,
    flexDirection: 'row',
    gap: 6,
    justifyContent: 'center',
    marginLeft: 'auto',
    minHeight: touch,
    paddingHorizontal: space.hair,
    paddingVertical: space.hair,
    width: STEP,
  },
  off: { backgroundColor: colors.disabled, borderColor: colors.disabled },
  stepWords: { flexShrink: 1 },
  services: { alignSelf: 'flex-end', marginVertical: -space.small, minWidth: STEP },
});
