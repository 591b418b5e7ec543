import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { constants } from '@/settings/constants';
import { calculateProgress, parseStrintToINR } from '@/settings/helpers';
import type { Identifier, Maybe } from '@/settings/records';
import { border, colors, radius, space } from '@/settings/theme';

const [empty, low, half, good, full] = constants.barColorArray;

/**
 * The colour of a bar that shows which share of an amount is left. A share that is not between 0 and 1 gets the colour
 * of a full bar.
 */
export function barColor(share: number): string {
  if (!(share >= 0 && share <= 0.8)) {
    return full;
  }
  return [empty, low, half, good][Math.max(0, Math.ceil(share / 0.2 - 1e-9) - 1)] ?? full;
}

/** Whole rupees: the paise are left out, not rounded. */
export const rupees = (amount: Maybe<Identifier>): string =>
  parseStrintToINR(String(amount ?? '').split('.')[0]);

interface Props {
  balance: Maybe<Identifier>;
  total: Maybe<Identifier>;
  /** Shown if the balance isn't known. */
  unknown?: string | undefined;
  label?: string | undefined;
  /** How the balance is written. */
  amount?: (balance: Identifier) => string;
}

/** What is left of a family's cover. */
export function WalletBar({
  balance,
  total,
  unknown = '₹ 0.00',
  label = 'Wallet Bal.: ',
  amount = rupees,
}: Props): ReactElement {
  const share = calculateProgress(balance, total);
  const isKnown = balance !== null && balance !== undefined;
  return (
    <View style={styles.wallet}>
      <AppText kind="label">
        {label}
        <AppText kind="label" strong tone="accent">
          {isKnown && balance !== '' ? amount(balance) : unknown}
        </AppText>
      </AppText>
      {isKnown && (
        <View style={styles.bar}>
          <View
            style={[
              styles.filled,
              {
                backgroundColor: barColor(share),
                width: `${Math.min(1, Math.max(0, share)) * 100}%`,
              },
            ]}
          />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  wallet: { gap: space.hair },
  bar: {
    backgroundColor: colors.surface,
    borderColor: colors.line,
    borderRadius: radius.round,
    borderWidth: border.hair,
    height: 8,
    maxWidth: 180,
    overflow: 'hidden',
  },
  filled: { height: '100%' },
});
