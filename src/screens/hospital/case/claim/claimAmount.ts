import { notValid } from '@/components/fields/typedText';
import type { AmountDetails, PackageAmountLine } from '@/services/replies/caseReplies';
import { plainAmount } from '@/settings/amounts';
import type { Identifier, Maybe } from '@/settings/records';

export type Packages = PackageAmountLine[];

/** What the clerk has typed over the calculated amount of a claim. */
export interface TypedAmounts {
  /** The packages with the typed quantities. */
  readonly packages: Packages | undefined;
  /** The amount that the hospital claims, and the proposed amount that it replaces. */
  readonly claimed: { readonly text: string; readonly proposed: string } | undefined;
}
export const noAmounts: TypedAmounts = { packages: undefined, claimed: undefined };

/** The servers' number as the text of a box. It is empty if the servers sent no number. */
export const typedAmount = (amount: Maybe<Identifier>): string => {
  const number = Number.parseFloat(String(amount ?? ''));
  return Number.isNaN(number) ? '' : String(number);
};

/**
 * A claim can't exceed the calculated total. If the servers gave no total, there is no limit here. A text that is not a
 * valid amount is allowed here, because its box refuses it.
 */
export function isClaimable(typed: string, amount: AmountDetails | undefined): boolean {
  const plain = plainAmount(typed);
  const total = Number.parseFloat(String(amount?.totalamount ?? ''));
  return !plain || Number.isNaN(total) || Number(plain) <= total;
}

/**
 * The amount that the hospital claims, as it is sent, or undefined if it is not valid. `typed` is undefined until
 * somebody types. A proposed amount can be deleted, but if the servers proposed none, somebody has to type one: the
 * claim would ask for nothing.
 */
export function claimedAmount(typed: string | undefined, proposed: string): string | undefined {
  const claimed = typed === undefined ? proposed : plainAmount(typed);
  return claimed === '' && proposed === '' ? undefined : claimed;
}

/** The message about a claimed amount that can't be sent. */
export const amountFault = (claimed: string): string =>
  claimed === '' ? 'Please enter an amount.' : notValid;

/** Some packages are paid exactly as approved, and rejected ones not at all, so their quantities can't be changed. */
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
