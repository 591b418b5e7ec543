/*
 * Checks `consumedOf` with amounts as text and as numbers, and with amounts that are missing.
 */
import type { WalletDetails } from '@/services/replies/walletReplies';
import { consumedOf } from './consumed';

// 500000 - 350000.5 leaves 149999.5, shown with Indian digit groups. An empty or absent amount
// parses to NaN, and as no comparison with NaN is true, the result is "NA".
test.each<[string, WalletDetails | undefined, string]>([
  ['a part', { policyTotalAmount: '500000.00', balanceAmount: 350000.5 }, '₹1,49,999.50'],
  ['all of it', { policyTotalAmount: 500000, balanceAmount: 0 }, '₹5,00,000.00'],
  ['nothing', { policyTotalAmount: '500000', balanceAmount: '500000' }, 'NA'],
  ['a balance that is missing', { policyTotalAmount: '500000', balanceAmount: '' }, 'NA'],
  ['no answer', undefined, 'NA'],
])('the amount that was spent: %s', (_, wallet, shown) => {
  expect(consumedOf(wallet)).toBe(shown);
});
