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

/** What is said of an amount, which one it is, and what stands there for none. */
export type Total = readonly [
  label: string,
  field: Exclude<keyof AmountDetails, 'calculatedamount'>,
  none: string,
];

/** Of a request that a payer works on, or soon will. */
export const processedTotals: readonly Total[] = [
  ['Total Package Amount(without any incentives): ', 'packageamount', '₹ 0.00'],
  ['Total Adjusted Package Amount(As per the guideline): ', 'totalamount', '₹ 0.00'],
  ['Total Payable Amount (As per bill processing): ', 'claimamountapproved', 'NA'],
  ['Erupi Amount: ', 'erupiamount', 'NA'],
  ['Miscellaneous Amount: ', 'misamount', 'NA'],
];

/** From the approval to the claim. */
export const treatedTotals: readonly Total[] = [
  ['Total Package Amount(without any incentives): ', 'packageamount', '₹ 0.00'],
  ['Total Adjusted Package Amount(As per the guideline): ', 'totalpackageamount', '₹ 0.00'],
  ['Total Payable Amount (after incentives): ', 'totalamount', 'NA'],
  ['e-RUPI Amount: ', 'erupiamount', 'NA'],
  ['Miscellaneous Amount: ', 'misamount', 'NA'],
];

/** Of an approved request that is asked for again, or for more. */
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
  /** The hospital lets the patient pay what the wallet does not. */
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
