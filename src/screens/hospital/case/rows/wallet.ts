import type { Identifier, Maybe } from '@/settings/records';
import { exceeds } from '../request';

/** What is said where a request costs more than the cover still pays; nothing as long as it doesn't. */
export function walletNotice(
  total: Maybe<Identifier>,
  wallet: Maybe<Identifier>,
  patientPays: boolean,
): string | undefined {
  if (!exceeds(total, wallet)) {
    return undefined;
  }
  const left = wallet ?? 0;
  // In whole paise: what computers make of a difference would show more of them.
  const rest = Number((Number(total) - Number(left)).toFixed(2));
  return patientPays
    ? `The amount exceeds Rs. ${left}. Patient is liable to pay Rs. ${rest}`
    : `The amount cannot exceed the wallet Balance ${left}`;
}
