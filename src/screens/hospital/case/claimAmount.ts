import type { AmountDetails, PackageAmountLine } from '@/services/caseReplies';
import type { Identifier, Maybe } from '@/settings/records';

export type Packages = PackageAmountLine[];

/** A number as the servers write it, for a box; nothing where it is none. */
export const typedAmount = (amount: Maybe<Identifier>): string => {
  const number = Number.parseFloat(String(amount ?? ''));
  return Number.isNaN(number) ? '' : String(number);
};

/** Up to seven digits, and no more than two behind the point. */
export const claimableAmount = /^(?:[1-9]\d{0,6}|0|\.\d{1,2})(?:\.\d{0,2})?$/;

/** Nobody gets more than was calculated. As long as nothing was, any amount is too much. */
export const isClaimable = (typed: string, amount: AmountDetails | undefined): boolean =>
  typed === '' || Number(typed) <= Number.parseFloat(String(amount?.totalamount ?? ''));

/** Some packages are paid as they are, or not at all. */
export const isFixed = ({ status, packagetype }: PackageAmountLine): boolean =>
  status === 'Reject' || packagetype === 'Drugs And Consumables';

/** The quantity that a typed text asks for. Nobody gets more than was approved, nor less than nothing. */
export function requestedQuantity(
  typed: string,
  { approvedquantity }: PackageAmountLine,
): { quantity: Maybe<Identifier>; isRefused: boolean } {
  if (typed.trim() === '') {
    return { quantity: '0', isRefused: false };
  }
  const number = Number(typed);
  const isRefused = !(number >= 0 && number <= Number.parseFloat(String(approvedquantity)));
  return { quantity: isRefused ? approvedquantity : typed, isRefused };
}
