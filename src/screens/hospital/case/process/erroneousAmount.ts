import { notValid } from '@/components/fields/typedText';
import type { AmountDetails } from '@/services/replies/caseReplies';

/** An amount as it is being typed. */
export interface AmountEntry {
  /** The amount to send. Until one is typed, it is undefined, and the whole unpaid rest is sent. */
  amount: string | undefined;
  /** What is wrong with the amount. It stays until something else is typed, so that there is time to read it. */
  message: string;
  /**
   * True if the typed amount is higher than the unpaid rest. It stays in the box for a moment, then "0" replaces it.
   */
  isOver: boolean;
  /**
   * Counted up to replace the text in the box. Without it, a refused text would stay there if `amount` was "0" before.
   */
  resets: number;
}

export const untouched: AmountEntry = { amount: undefined, message: '', isOver: false, resets: 0 };

export const amountRules = {
  validation: /^((?!0)[0-9]{1,7}|0|\.\d{1,2})($|\.$|\.\d{1,2}$)/,
  errorMsg: notValid,
};

/**
 * The part of a claim that the payer has not paid, rounded to the paisa: 1200.10 - 1000.20 alone gives
 * 199.89999999999986.
 */
export const unpaidOf = ({ claimedamount, claimamountapproved }: AmountDetails): number =>
  Math.round((Number(claimedamount) - Number(claimamountapproved)) * 100) / 100 || 0;

export const entered = (text: string, most: number): Partial<AmountEntry> =>
  text === '' || Number(text) <= most
    ? { amount: text, message: '', isOver: false }
    : { message: `The amount cannot exceed ${most} amount`, isOver: true };

export const takenBack = ({ resets }: AmountEntry): Partial<AmountEntry> => ({
  amount: '0',
  isOver: false,
  resets: resets + 1,
});

export const nothingAsked = (most: number): Partial<AmountEntry> => ({
  message: `The Erroneous Claim amount should be greater than 0(Zero) and cannot exceed ${most}`,
});
