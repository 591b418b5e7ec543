import { notValid } from '@/components/fields/typedText';
import type { AmountDetails } from '@/services/replies/caseReplies';

/** An amount as it is being typed. */
export interface AmountEntry {
  /** The amount to send; undefined until one is typed. */
  amount: string | undefined;
  /** Stays until something else is typed, so that there is time to read it. */
  message: string;
  /** More than is left was typed. It stands there for a moment, then "0" takes its place. */
  isOver: boolean;
  /** Empties the box of what it shows, also where "0" was held before. */
  resets: number;
}

export const untouched: AmountEntry = { amount: undefined, message: '', isOver: false, resets: 0 };

export const amountRules = {
  validation: /^((?!0)[0-9]{1,7}|0|\.\d{1,2})($|\.$|\.\d{1,2}$)/,
  errorMsg: notValid,
};

/** What a payer has not paid of a claim, to the paisa: 1200.10 less 1000.20 is no 199.89999999999986. */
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
