/*
 * Shows a member's details in one card and switches that card between reading and editing. The
 * state lives in useProfile: `typed` is undefined while reading, and once it is set, input fields
 * take the place of the health rows. Input goes through `change` into the hook and comes back
 * merged in `typed`, along with `problems`, whose texts are handed to the send button. If no
 * profile could be loaded, a notice with a retry stands above the card. After a save, closing the
 * result sheet calls `finish`, which returns the card to reading.
 */
import type { ComponentProps, ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Button } from '@/components/Button';
import { Card } from '@/components/Card';
import { type Detail, DetailGrid } from '@/components/DetailGrid';
import { CustomTextInputWithTitle } from '@/components/fields/CustomTextInputWithTitle';
import { Dropdown } from '@/components/fields/Dropdown';
import { SendButton } from '@/components/fields/MissingInfo';
import { NextStep } from '@/components/NextStep';
import { NotLoaded } from '@/components/NotLoaded';
import { ResultSheet } from '@/components/ResultSheet';
import { TextLink } from '@/components/TextLink';
import { useStrings } from '@/Store/useStrings';
import { maskValue } from '@/settings/helpers';
import type { BenMemberRecord } from '@/settings/records';
import { space } from '@/settings/theme';
import { bloodGroups, type Health, type TypedValue } from './profile';
import { useProfile } from './useProfile';

/** The member's numbers and address, which come from the scheme's lists, and the values that the family can change. */
export function ProfileDetails({ member }: { member: BenMemberRecord }): ReactElement {
  const strings = useStrings();
  // `stored` holds text even before the server has answered, with '' for each unknown value, so
  // the rows below can be built at once. Until `at.isKnown` is true, the edit link stays disabled.
  const { stored, typed, ...at } = useProfile(member);
  const { aadharDispCode, familyId, mobileNumber, memberId } = member;
  // These values come from the member record, so they are shown even if the health profile fails
  // to load. A code of '1234' appears as 'XXXXXXXX1234'. The `&&` keeps an absent code from
  // appearing as eight X's with nothing after them.
  const numbers: Detail[] = [
    {
      label: strings.aadhaarNumberNVirtualID,
      value: aadharDispCode && `XXXXXXXX${aadharDispCode}`,
    },
    { label: strings.familyID, value: familyId },
    { label: strings.mobileNumber, value: maskValue(mobileNumber, 4) },
    { label: strings.memberID, value: maskValue(memberId, 4) },
  ];
  // Built from `stored`, not from `typed`: the rows are rendered only while reading, so unsaved
  // input does not appear in them.
  const health: Detail[] = [
    { label: strings.height, value: stored.height },
    { label: strings.weight, value: stored.weight },
    { label: strings.bloodGroup, value: stored.blood_group },
    { label: strings.email, value: stored.ben_email_id, wide: true },
  ];
  // Kept apart from the other rows because it also follows the input fields while editing. Empty
  // parts are dropped before joining, so a member with only addr2 'Wai' gets 'Wai' without a
  // leading comma.
  const address: Detail = {
    label: strings.address,
    value: [member.addr1, member.addr2].filter(Boolean).join(', '),
    wide: true,
  };
  return (
    <>
      {at.isMissing && (
        <NextStep>
          <NotLoaded onRetry={at.retry} text={strings.profileNotLoaded}>
            {at.startEmpty && (
              <>
                <AppText align="center">{strings.profileMayBeReplaced}</AppText>
                <Button kind="outline" onPress={at.startEmpty} title={strings.startEmptyProfile} />
              </>
            )}
          </NotLoaded>
        </NextStep>
      )}
      <Card>
        <View style={styles.toggle}>
          <TextLink
            disabled={!at.isKnown}
            onPress={at.toggle}
            title={typed ? strings.cancel : strings.edit}
          />
        </View>
        {typed ? (
          <>
            <DetailGrid details={numbers} />
            <NextStep>
              <HealthFields change={at.change} problems={at.problems} typed={typed} />
              <DetailGrid details={[address]} />
              <SendButton
                missing={Object.values(at.problems)}
                onPress={at.save}
                title={strings.update}
              />
            </NextStep>
          </>
        ) : (
          <DetailGrid details={[...numbers, ...health, address]} />
        )}
      </Card>
      <ResultSheet
        message="Beneficiary Details updated successfully"
        onClose={at.finish}
        open={at.isSaved}
      />
    </>
  );
}

interface FieldsProps {
  typed: Health;
  /**
   * Has a key only for a value that breaks its rule. The blood group can have none, since it is
   * picked from a list.
   */
  problems: Partial<Record<TypedValue, string>>;
  /**
   * Takes just the values that changed. The hook merges them over earlier changes, so input in one
   * field does not discard another's.
   */
  change: (change: Partial<Health>) => void;
}

function HealthFields({ typed, problems, change }: FieldsProps): ReactElement {
  const strings = useStrings();
  // One name selects the value, the error and the key that is written, so these can't get out of
  // step within a text field.
  const field = (name: TypedValue): ComponentProps<typeof CustomTextInputWithTitle> => ({
    generalError: problems[name],
    hideCharCount: true,
    // The brackets use the name as the key: typing '171' in the height field calls change({
    // height: '171' }).
    setText: (text) => change({ [name]: text }),
    showGeneralError: true,
    text: typed[name],
  });
  return (
    <>
      <CustomTextInputWithTitle
        {...field('height')}
        keyBoardType="numeric"
        title={strings.height}
      />
      <CustomTextInputWithTitle
        {...field('weight')}
        keyBoardType="numeric"
        title={strings.weight}
      />
      <Dropdown
        items={bloodGroups}
        mode={typed.blood_group}
        setMode={(group) => change({ blood_group: group })}
        title={strings.bloodGroup}
      />
      <CustomTextInputWithTitle
        {...field('ben_email_id')}
        autoCapitalize="none"
        keyBoardType="email-address"
        title={strings.email}
      />
    </>
  );
}

const styles = StyleSheet.create({
  toggle: { alignItems: 'flex-end', marginBottom: -space.small },
});
