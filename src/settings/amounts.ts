/** Matches an amount with up to seven digits before the decimal point and up to two after it. */
const amount = /^(?:[1-9]\d{0,6}|0|(?=\.\d))(?:\.\d{0,2})?$/;

/** Matches an amount with commas, in the Indian way ("1,00,000") or in the international way ("100,000"). */
const grouped = /^\d{1,3}(?:,\d{2,3})*,\d{3}(?!\d)/;

/**
 * Turns an amount as people type it into the form that the servers read, without commas. An empty text is allowed; any
 * other text that is no amount gives undefined. A comma that doesn't separate groups of digits is refused, because it
 * may stand for a decimal point: "12,50" could mean 12.50 or 1250.
 */
export function plainAmount(typed: string): string | undefined {
  const plain = typed.replace(grouped, (digits) => digits.replaceAll(',', ''));
  return plain === '' || amount.test(plain) ? plain.replace(/\.$/, '') : undefined;
}
