import { parseStrintToINR } from '@/settings/helpers';
import type { Identifier, Maybe } from '@/settings/records';

type Amount = Maybe<Identifier>;
type AmountText = (amount: Amount, free?: string) => string;

const zeroFor =
  (...nothing: readonly Amount[]): AmountText =>
  (amount, free = '0.00') =>
    nothing.includes(amount) ? free : parseStrintToINR(amount);

/** An amount in rupees. Zero is an amount here. */
export const storedAmount = zeroFor(undefined, null, '', 'NA');
/** An amount in rupees. Zero counts as no amount, and `free` stands in its place. */
export const chargedAmount = zeroFor(undefined, null, '', 'NA', 0, '0');

/** Only what is above 0 is an amount. */
export const positiveAmount = (amount: Amount, otherwise: string): string =>
  Number(amount) > 0 ? parseStrintToINR(amount) : otherwise;

export const numbered = (number: Amount, name: Amount): string => `${number ?? ''}. ${name ?? ''}`;

/** A long id breaks between its pieces, not within one. */
export const breakable = (caseid: Maybe<Identifier>): string =>
  String(caseid ?? '').replaceAll('/', '/\u200b');

/** What a screen shows, and the case's id, which takes a line of its own before it breaks. */
export const caseTitle = (words: string, caseid: Maybe<Identifier>): string =>
  `${words}\u200b(${breakable(caseid)})`;
