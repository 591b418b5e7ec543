/** Up to seven digits, and no more than two behind the point. */
const amount = /^(?:[1-9]\d{0,6}|0|(?=\.\d))(?:\.\d{0,2})?$/;

/** As it is grouped here ("1,00,000") or elsewhere ("100,000"). */
const grouped = /^\d{1,3}(?:,\d{2,3})*,\d{3}(?!\d)/;

/**
 * An amount as people write it, as the servers read it; undefined where it is none. Nothing typed is no mistake. A comma
 * that groups nothing may stand for a point: what "12,50" means only its writer knows.
 */
export function plainAmount(typed: string): string | undefined {
  const plain = typed.replace(grouped, (digits) => digits.replaceAll(',', ''));
  return plain === '' || amount.test(plain) ? plain.replace(/\.$/, '') : undefined;
}
