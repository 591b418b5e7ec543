import type { Identifier } from '@/settings/records';

/** The score as a number from 0 to 1. "NA", and whatever else is no score, counts as none. */
export function scoreOf(reply: Identifier): number {
  const score = Number(reply);
  return score > 0 && score <= 1 ? score : 0;
}

export const percentOf = (score: number): string =>
  score > 0 ? `${(score * 100).toFixed(2)} %` : '0 %';

/** From here on the person reads that nobody has to approve the request. */
const HIGH = 0.8;

interface Band {
  text: string;
  color: string;
}

const told = (share: string, outcome: string): string =>
  `Match score calculated by using Aadhaar eKYC data and the source information is ${share}. This eKYC request will be ${outcome} after successful submission.`;

const low: Band = {
  text: told('less than 80%', 'sent for ISA/SHA approval process'),
  color: '#FFD20E',
};
const high: Band = {
  text: told('greater than 80%', 'auto approved and card can be downloaded'),
  color: '#09D800',
};

export const bandOf = (score: number): Band => (score < HIGH ? low : high);
