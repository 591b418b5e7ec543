import { parseStrintToINR } from '@/settings/helpers';
import type { Identifier, Maybe } from '@/settings/records';

type Amount = Maybe<Identifier>;
type AmountText = (amount: Amount, free?: string) => string;

const zeroFor =
  (...nothing: readonly Amount[]): AmountText =>
  (amount, free = '0.00') =>
    nothing.includes(amount) ? free : parseStrintToINR(amount);

/** An amount in rupees. Zero is shown like any other amount. */
export const storedAmount = zeroFor(undefined, null, '', 'NA');
/** An amount in rupees. If it is zero or missing, `free` is shown in its place. */
export const chargedAmount = zeroFor(undefined, null, '', 'NA', 0, '0');

/** An amount in rupees, or `otherwise` if it is not above zero. */
export const positiveAmount = (amount: Amount, otherwise: string): string =>
  Number(amount) > 0 ? parseStrintToINR(amount) : otherwise;

export const numbered = (number: Amount, name: Amount): string => `${number ?? ''}. ${name ?? ''}`;

/** The id of a case. A long id may continue on a new line after each "/" in it. */
export const breakable = (caseid: Maybe<Identifier>): string =>
  String(caseid ?? '').replaceAll('/', '/\u200b');

/** A title with the id of a case. A line may break between the two. */
export const caseTitle = (words: string, caseid: Maybe<Identifier>): string =>
  `${words}\u200b(${breakable(caseid)})`;
