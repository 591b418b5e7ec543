/*
 * Draws one member's wallet screen by handing MemberPatient a `details` callback that turns a
 * record and a wallet into labelled rows. The card and mobile numbers come from the route's
 * member, so they need no answer from a server. The plan, the address and both amounts come from
 * the callback's arguments, which may be absent, hence the optional chaining. The spent amount
 * isn't read from the wallet but worked out by `consumedOf`.
 */
import type { ReactElement } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { ScreenProps } from '@/app/routes';
import { EmptyRecords } from '@/components/EmptyState';
import { HeaderBarSmall } from '@/components/HeaderBand';
import { addressLine } from '@/features/patient/address';
import { carePlanOf } from '@/features/patient/carePlanOf';
import { MemberPatient } from '@/features/patient/MemberPatient';
import { useMemberRecord } from '@/features/patient/memberRecord';
import { useStrings } from '@/Store/useStrings';
import { emptyOrNullCheck, maskValue, parseStrintToINR } from '@/settings/helpers';
import { colors, space } from '@/settings/theme';
import { consumedOf } from './consumed';

/** What is left of a member's cover, and what was spent of it. */
export function WalletBal({ navigation, route }: ScreenProps<'WalletBal'>): ReactElement {
  const { bottom } = useSafeAreaInsets();
  const { BeninfoItem: member } = route.params;
  // Strictly null brings up the empty note below the card. An undefined `data` doesn't, so the
  // note can't appear merely because there is no result yet.
  const isUnknown = useMemberRecord(member).data === null;
  const strings = useStrings();
  return (
    <View style={styles.screen}>
      <HeaderBarSmall navigation={navigation} title={strings.wallet} />
      <ScrollView contentContainerStyle={[styles.page, { paddingBottom: bottom + space.large }]}>
        <MemberPatient
          balanceLabel={`${strings.walletBal}: `}
          details={(record, wallet) => [
            { label: strings.carePlan, value: carePlanOf(record)?.careplancode },
            { label: strings.revozID, value: member.cardNo },
            {
              label: strings.mobileNumber,
              value: maskValue(emptyOrNullCheck(member.mobileNumber, 'NA'), 4),
            },
            { label: strings.consumedAmount, value: consumedOf(wallet) },
            { label: strings.address, value: addressLine(record?.permanentaddress) },
            {
              label: strings.totalWalletAmount,
              value: parseStrintToINR(wallet?.policyTotalAmount),
            },
          ]}
          isAlwaysOpen
          member={member}
        />
        {isUnknown && <EmptyRecords />}
      </ScrollView>
    </View>
  );
}

/**
 * The component adds its own `paddingBottom` to `page`. It wins over the general `padding` at that
 * edge, so the last row can scroll clear of the phone's bottom inset.
 */
const styles = StyleSheet.create({
  screen: { backgroundColor: colors.ground, flex: 1 },
  page: { gap: space.medium, padding: space.medium },
});
