import { validateAadhar } from '@/settings/aadhaar';
import { plainAmount } from '@/settings/amounts';
import { mobileNumber } from '@/settings/patterns';

export interface TextRules {
  /** Found anywhere in the text; a pattern for the whole of it carries its own anchors. */
  validation?: RegExp | '' | null | undefined;
  errorMsg?: string | undefined;
  /** Without a pattern: says `errorMsg` while the text differs from `matchingString`. */
  matchString?: boolean | undefined;
  matchingString?: string | undefined;
}

/** For names and numbers of papers: the servers refuse these signs. */
export const plainText = {
  validation: /^[^%&*]*$/,
  errorMsg: '&, * and % characters are not allowed',
} satisfies TextRules;

export const isPlain = (text: string): boolean => plainText.validation.test(text);

/** The same for an owner that holds the text as it was typed, and judges it by `isPlain`. */
export const heldPlainText = (text: string) =>
  ({ generalError: plainText.errorMsg, showGeneralError: !isPlain(text) }) as const;

export const mobileText = {
  errorMsg: 'Please enter a valid Mobile Number',
  keyBoardType: 'number-pad',
  maxCharaterAllowed: 10,
  validation: mobileNumber,
} as const;

/** For an Aadhaar number: an empty field has no error, though there is no number in it either. */
export const aadhaarText = (text: string) =>
  ({
    // A password manager would keep people's numbers, and offer them for the next person.
    autoComplete: 'off',
    generalError: 'Please enter a valid Aadhaar number.',
    keyBoardType: 'number-pad',
    showGeneralError: !validateAadhar(text),
  }) as const;

export const notValid = 'Please enter a valid value.';

/** For an amount. Its owner holds it as it was typed, and reads it with `plainAmount`. */
export const amountText = (text: string) =>
  ({
    generalError: notValid,
    keyBoardType: 'decimal-pad',
    showGeneralError: plainAmount(text) === undefined,
  }) as const;

/** Signs such as “ ” and – are no letters: what is wrong with them is the field's own to say. */
export const hasForeignLetters = (text: string): boolean => /[\u00c0-\u1fff]/.test(text);

/** What the owner gets for a typed text, and what is wrong with it. A refused text is no text to the owner. */
export function judge(
  typed: string,
  { validation, errorMsg = '', matchString = false, matchingString }: TextRules,
): { handed: string; message: string } {
  if (!validation) {
    return { handed: typed, message: matchString && typed !== matchingString ? errorMsg : '' };
  }
  // Unlike `test`, this always searches from the start, whatever the pattern's flags.
  return typed.search(validation) === -1
    ? { handed: '', message: errorMsg }
    : { handed: typed, message: '' };
}

export interface Typed {
  shown: string;
  message: string;
  /** What the owner was last given, and what it held when it was last drawn. */
  handed: string;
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
 * What was typed stays while the owner holds what it was handed, so that a refused text does not vanish under the
 * fingers. Any other text of the owner's shows in its place. A reset says so by its count, since an owner that already
 * holds nothing cannot be seen to empty itself. With `strict`, what the owner does not take is undone at once.
 */
export function keepUp(last: Typed, text: string, resets: number, strict: boolean): Typed {
  const replaced = text !== last.handed && (strict || text !== last.owned);
  if (replaced || resets !== last.resets) {
    return typedOf(text, resets);
  }
  return text === last.owned ? last : { ...last, owned: text };
}
