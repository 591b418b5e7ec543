import { validateAadhar } from '@/settings/aadhaar';
import { plainAmount } from '@/settings/amounts';
import { mobileNumber } from '@/settings/patterns';

export interface TextRules {
  /** The pattern may match any part of the text. A pattern for the whole text needs "^" and "$". */
  validation?: RegExp | '' | null | undefined;
  errorMsg?: string | undefined;
  /** Shows `errorMsg` while the text differs from `matchingString`. It has no effect if there is a pattern. */
  matchString?: boolean | undefined;
  matchingString?: string | undefined;
}

/** For names and for the numbers of documents. The servers refuse "%", "&" and "*" in them. */
export const plainText = {
  validation: /^[^%&*]*$/,
  errorMsg: '&, * and % characters are not allowed',
} satisfies TextRules;

export const isPlain = (text: string): boolean => plainText.validation.test(text);

/**
 * Like `plainText`, but for a parent component that keeps even a wrong text as it was typed, and checks it with
 * `isPlain`.
 */
export const heldPlainText = (text: string) =>
  ({ generalError: plainText.errorMsg, showGeneralError: !isPlain(text) }) as const;

export const mobileText = {
  errorMsg: 'Please enter a valid Mobile Number',
  keyBoardType: 'number-pad',
  maxCharaterAllowed: 10,
  validation: mobileNumber,
} as const;

/** For an Aadhaar number. An empty field shows no error. */
export const aadhaarText = (text: string) =>
  ({
    // A password manager would save people's numbers, and offer them for the next person.
    autoComplete: 'off',
    generalError: 'Please enter a valid Aadhaar number.',
    keyBoardType: 'number-pad',
    showGeneralError: !validateAadhar(text),
  }) as const;

export const notValid = 'Please enter a valid value.';

/** For an amount. The parent component keeps it as it was typed, and reads it with `plainAmount`. */
export const amountText = (text: string) =>
  ({
    generalError: notValid,
    keyBoardType: 'decimal-pad',
    showGeneralError: plainAmount(text) === undefined,
  }) as const;

/**
 * Whether the text has letters that are not English. Characters such as “ ” and – don't count, because the field's own
 * pattern decides about them.
 */
export const hasForeignLetters = (text: string): boolean => /[\u00c0-\u1fff]/.test(text);

/**
 * The text that the parent component gets, and what is wrong with the typed one. If the pattern refuses a text, the
 * parent gets an empty one.
 */
export function judge(
  typed: string,
  { validation, errorMsg = '', matchString = false, matchingString }: TextRules,
): { handed: string; message: string } {
  if (!validation) {
    return { handed: typed, message: matchString && typed !== matchingString ? errorMsg : '' };
  }
  // Unlike `test`, `search` always begins at the start of the text, whatever the pattern's flags are.
  return typed.search(validation) === -1
    ? { handed: '', message: errorMsg }
    : { handed: typed, message: '' };
}

export interface Typed {
  shown: string;
  message: string;
  /** The text that the parent component got last. */
  handed: string;
  /** The text that the parent component had when the field was last drawn. */
  owned: string;
  resets: number;
}

export const typedOf = (text: string, resets: number): Typed => ({
  shown: text,
  message: '',
  handed: text,
  owned: text,
  resets,
});

/**
 * Decides what a field shows when it is drawn again. The typed text stays while the parent component has the text that
 * it got, so that a refused text doesn't vanish while somebody types. Any other text from the parent replaces it. After
 * a refused text, the parent has an empty text already, so it counts `resets` up to empty the field. With `strict`, a
 * typed text that the parent doesn't keep is undone at once.
 */
export function keepUp(last: Typed, text: string, resets: number, strict: boolean): Typed {
  const replaced = text !== last.handed && (strict || text !== last.owned);
  if (replaced || resets !== last.resets) {
    return typedOf(text, resets);
  }
  return text === last.owned ? last : { ...last, owned: text };
}
