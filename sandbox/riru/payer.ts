import type { World } from '../worlds';
import { caseBy, cases, moveOn } from './cases';
import { pay } from './claims';
import { forgetAnswer } from './forms';
import { patientBy, walletOf } from './patients';
import { approve } from './requests';

/** The payer's possible decisions on a request and on a claim, each with the label of its button. */
const decisions = {
  submitted: { approved: 'Approve', queried: 'Query' },
  claimed: { 'claim queried': 'Query', 'claim rejected': 'Refuse', paid: 'Pay' },
} as const;
type Waiting = keyof typeof decisions;

export const verdicts = ['approved', 'queried', 'claim queried', 'claim rejected', 'paid'] as const;
export type Verdict = (typeof verdicts)[number];

/** Takes a paid amount from the family's wallet. An approval alone takes nothing. */
function charge(world: World, cardNo: string, amount: number): void {
  const wallet = walletOf(world, patientBy(world, cardNo).family.id);
  if (wallet) {
    wallet.balance = Math.max(Number(wallet.balance) - amount, 0).toFixed(2);
  }
}

export function decide(world: World, id: string, verdict: Verdict): void {
  const from = verdict in decisions.submitted ? 'submitted' : 'claimed';
  const one = caseBy(world, id, [from], 'decided');
  if (verdict === 'paid') {
    charge(world, one.cardNo, pay(world, one));
  }
  if (verdict === 'approved') {
    approve(world, one);
  }
  if (verdict === 'queried' || verdict === 'claim queried') {
    forgetAnswer(world, id);
  }
  moveOn(one, verdict, { amount: one.log.at(-1)?.amount ?? '' });
}

/** The cases on which a payer has to decide. The one that was registered last comes first. */
export const waitingCases = (world: World) =>
  cases(world).flatMap(({ id, status, cardNo }) =>
    status === 'submitted' || status === 'claimed'
      ? [{ id, status, name: patientBy(world, cardNo).member.name, choices: choicesOf(status) }]
      : [],
  );

const choicesOf = (status: Waiting): [decision: string, label: string][] =>
  Object.entries(decisions[status]);
