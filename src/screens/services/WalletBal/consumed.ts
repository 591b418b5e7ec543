import type { WalletDetails } from '@/services/replies/walletReplies';
import { parseStrintToINR } from '@/settings/helpers';
import type { Maybe } from '@/settings/records';

/** What was spent, for whom something was: "NA" otherwise. */
export function consumedOf(wallet: Maybe<WalletDetails>): string {
  const total = Number.parseFloat(String(wallet?.policyTotalAmount));
  const left = Number.parseFloat(String(wallet?.balanceAmount));
  return total > left ? parseStrintToINR(total - left) : 'NA';
}
