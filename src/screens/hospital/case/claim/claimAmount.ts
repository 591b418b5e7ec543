import type { AmountDetails, PackageAmountLine } from '@/services/replies/caseReplies';
import { plainAmount } from '@/settings/amounts';
import type { Identifier, Maybe } from '@/settings/records';

export type Packages = PackageAmountLine[];

/** A number as the servers write it, for a box; nothing where it is none. */
export const typedAmount = (amount: Maybe<Identifier>): string => {
  const number = Number.parseFloat(String(amount ?? ''));
  return Number.isNaN(number) ? '' : String(number);
};

/**
 * A claim can't exceed the calculated amount: before the calculation, any number is too much. A text that is no valid
 * amount is allowed here and refused by its box.
 */
export function isClaimable(typed: string, amount: AmountDetails | undefined): boolean {
  const plain = plainAmount(typed);
  return !plain || Number(plain) <= Number.parseFloat(String(amount?.totalamount ?? ''));
}

/** Some packages are paid as they are, or not at all. */
export const isFixed = ({ status, packagetype }: PackageAmountLine): boolean =>
  status === 'Reject' || packagetype === 'Drugs And Consumables';

/** The quantity that a typed text asks for, from 0 to the approved quantity. */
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
