import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Card } from '@/components/Card';
import { ProblemBox } from '@/components/ProblemBox';
import { positiveAmount } from '@/features/caseRows/texts';
import type { AmountDetails } from '@/services/replies/caseReplies';
import type { Identifier, Maybe } from '@/settings/records';
import { space } from '@/settings/theme';
import { walletNotice } from './wallet';

/** A line with one amount. `none` is the text that is shown if there is no amount. */
export type Total = readonly [
  label: string,
  field: Exclude<keyof AmountDetails, 'calculatedamount'>,
  none: string,
];

/** The totals of a case that the payer is processing, or is about to get. */
export const processedTotals: readonly Total[] = [
  ['Total Package Amount(without any incentives): ', 'packageamount', '₹ 0.00'],
  ['Total Adjusted Package Amount(As per the guideline): ', 'totalamount', '₹ 0.00'],
  ['Total Payable Amount (As per bill processing): ', 'claimamountapproved', 'NA'],
  ['Erupi Amount: ', 'erupiamount', 'NA'],
  ['Miscellaneous Amount: ', 'misamount', 'NA'],
];

/** The totals of a case from its approval to its claim. */
export const treatedTotals: readonly Total[] = [
  ['Total Package Amount(without any incentives): ', 'packageamount', '₹ 0.00'],
  ['Total Adjusted Package Amount(As per the guideline): ', 'totalpackageamount', '₹ 0.00'],
  ['Total Payable Amount (after incentives): ', 'totalamount', 'NA'],
  ['e-RUPI Amount: ', 'erupiamount', 'NA'],
  ['Miscellaneous Amount: ', 'misamount', 'NA'],
];

/** The totals of a resubmission or an enhancement. */
export const reopenedTotals: readonly Total[] = [
  ['Total Package Amount(without incentives): ', 'packageamount', '₹ 0.00'],
  ['Total Adjusted Package Amount(As per the guidelines): ', 'totalpackageamount', '₹ 0.00'],
  ['Total Payable Amount (after incentives): ', 'totalamount', 'NA'],
  ['Erupi Amount: ', 'erupiamount', 'NA'],
  ['Miscellaneous Amount: ', 'misamount', 'NA'],
];

export const Totals = ({
  amount,
  lines,
}: {
  amount: AmountDetails | undefined;
  lines: readonly Total[];
}): ReactElement => (
  <Card>
    {lines.map(([label, field, none]) => (
      <View key={label} style={styles.line}>
        <AppText kind="label" style={styles.label}>
          {label}
        </AppText>
        <AppText kind="label" strong>
          {positiveAmount(amount?.[field], none)}
        </AppText>
      </View>
    ))}
  </Card>
);

interface Costs {
  total: Maybe<Identifier>;
  wallet: Maybe<Identifier>;
  /** The hospital lets the patient pay the part that the wallet can't pay. */
  patientPays: boolean;
}

export function WalletNotice({ total, wallet, patientPays }: Costs): ReactElement | null {
  const text = walletNotice(total, wallet, patientPays);
  return text === undefined ? null : <ProblemBox text={text} />;
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', gap: space.medium, justifyContent: 'space-between' },
  label: { flex: 1 },
});
