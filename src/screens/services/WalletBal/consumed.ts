import type { WalletDetails } from '@/services/replies/walletReplies';
import { parseStrintToINR } from '@/settings/helpers';
import type { Maybe } from '@/settings/records';

/** The amount that was spent. It is "NA" if nothing was spent, or if an amount is missing. */
export function consumedOf(wallet: Maybe<WalletDetails>): string {
  const total = Number.parseFloat(String(wallet?.policyTotalAmount));
  const left = Number.parseFloat(String(wallet?.balanceAmount));
  return total > left ? parseStrintToINR(total - left) : 'NA';
}
