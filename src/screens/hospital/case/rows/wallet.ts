import type { Identifier, Maybe } from '@/settings/records';
import { exceeds } from '../request';

/** The notice that a request costs more than is left in the wallet, or undefined if it doesn't. */
export function walletNotice(
  total: Maybe<Identifier>,
  wallet: Maybe<Identifier>,
  patientPays: boolean,
): string | undefined {
  if (!exceeds(total, wallet)) {
    return undefined;
  }
  const left = wallet ?? 0;
  // Rounded to whole paise, because a difference of two decimal numbers may have many more digits.
  const rest = Number((Number(total) - Number(left)).toFixed(2));
  return patientPays
    ? `The amount exceeds Rs. ${left}. Patient is liable to pay Rs. ${rest}`
    : `The amount cannot exceed the wallet Balance ${left}`;
}
