import { notValid } from '@/components/fields/typedText';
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
 * A claim can't exceed the calculated total; where the servers gave no total, nothing limits it here. A text that is no
 * valid amount is allowed here and refused by its box.
 */
export function isClaimable(typed: string, amount: AmountDetails | undefined): boolean {
  const plain = plainAmount(typed);
  const total = Number.parseFloat(String(amount?.totalamount ?? ''));
  return !plain || Number.isNaN(total) || Number(plain) <= total;
}

/**
 * What the hospital claims, as it goes out; undefined while that is no amount. `typed` is missing until somebody types.
 * A proposed amount may be emptied. Where none was proposed, somebody has to type one: the claim would be for nothing.
 */
export function claimedAmount(typed: string | undefined, proposed: string): string | undefined {
  const claimed = typed === undefined ? proposed : plainAmount(typed);
  return claimed === '' && proposed === '' ? undefined : claimed;
}

/** What is said of a claimed amount that can't go out. */
export const amountFault = (claimed: string): string =>
  claimed === '' ? 'Please enter an amount.' : notValid;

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
