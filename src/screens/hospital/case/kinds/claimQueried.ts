/*
 * Describes the screen on which a hospital answers a query about a claim, as fields laid over the
 * read-only defaults of `settled`. The spread comes first, so each field after it wins. `steps`
 * derives the list of steps from the loaded facts, and `bodies` supplies components for the fixed
 * keys only; the steps made from form titles have no entry there.
 */
import type { Step } from '@/components/useSteps';
import { caseTitle } from '@/features/caseRows/texts';
import { constantStrings } from '@/settings/buttonLabels';
import { caseStatus } from '../../statuses';
import { packagesIn } from '../facts/amount';
import { formsOfStep } from '../forms/answers';
import { claimLogRow } from '../rows/rowKinds';
import { AnswerFoot } from '../sections/AnswerFoot';
import { Log, PastCases } from '../sections/lists';
import * as queried from '../sections/queried';
import { formStep, sections } from '../view';
import type { CaseKind, Found } from './kind';
import { sentCard } from './sentCard';
import { settled } from './settled';

/** The claim itself is read-only. Each form that the payer wants filled has a step of its own. */
function steps({ facts }: Found): Step[] {
  // Forms with the same `formdesc` share one step: descriptions A, B, A give the steps A and B.
  // Without the Set, `formStep(title)` would produce the same key twice. While `facts.forms` is
  // missing, no form steps are added.
  const titles = new Set(
    (facts.forms ? formsOfStep(facts.forms) : []).map(({ formdesc }) => formdesc ?? ''),
  );
  return [
    ...(facts.hasPast ? [{ key: 'past', title: sections.past }] : []),
    ...(facts.hasLog ? [{ key: 'log', title: sections.log }] : []),
    { key: 'request', title: 'Treatment Details' },
    { key: 'forms', title: 'Additional Details' },
    ...[...titles].map((title) => ({ key: formStep(title), title })),
    ...(packagesIn(facts.stored?.amount).length > 0
      ? [{ key: 'amount', title: sections.amount }]
      : []),
  ];
}

/** A claim about which the payer has sent a query. */
export const claimQueried: CaseKind = {
  ...settled,
  title: (registrationid) => caseTitle('Claim Queried', registrationid),
  card: sentCard,
  steps,
  bodies: {
    past: PastCases,
    log: Log,
    request: queried.Lists,
    forms: queried.OtherForms,
    amount: queried.Amount,
  },
  Foot: AnswerFoot,
  hasWorkflow: false,
  hasPast: true,
  stored: 'claim',
  formStatus: caseStatus.claimQueried,
  // Being saved earlier doesn't lock a form here; `isOfStep` alone decides.
  mayFill: (_formid, _cameSaved, isOfStep) => isOfStep,
  hasLateForms: true,
  hasBlankForms: true,
  hasFormsOfAnyType: true,
  isQueried: true,
  log: claimLogRow,
  opensGaps: true,
  hasStoredAmount: true,
  rights: { ...settled.rights, erupi: { quantity: true } },
  exit: constantStrings.submit_Claim,
};
