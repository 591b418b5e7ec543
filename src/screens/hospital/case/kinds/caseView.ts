import { caseTitle } from '@/features/caseRows/texts';
import type { Identifier } from '@/settings/records';
import { caseStatus } from '../../statuses';
import { sentDetails } from '../CasePatient';
import { packagesIn } from '../facts/amount';
import { ErroneousClaim } from '../process/ErroneousClaim';
import { Reprocess } from '../process/Reprocess';
import { BackFoot } from '../sections/BackFoot';
import * as filed from '../sections/filed';
import { Log } from '../sections/lists';
import { sections } from '../view';
import type { CaseKind, Found } from './kind';
import { settled } from './settled';

const steps = [
  { key: 'log', title: sections.log },
  { key: 'request', title: 'Treatment Details' },
  { key: 'forms', title: 'Additional Details' },
  { key: 'amount', title: sections.amount },
];

/** A stored request without an id is empty. Then only the activity log shows. */
const stepsOf = ({ facts: { stored } }: Found): typeof steps =>
  steps.filter(
    ({ key }) =>
      key === 'log' ||
      (stored?.requestid && (key !== 'amount' || packagesIn(stored.amount).length > 0)),
  );

/** A case that a payer is working on, or that is over: it is read-only. */
const caseView: CaseKind = {
  ...settled,
  title: (registrationid) => caseTitle('Case View', registrationid),
  card: { details: sentDetails(), noWallet: 'Refreshing' },
  steps: stepsOf,
  bodies: { log: Log, request: filed.Lists, forms: filed.Forms, amount: filed.Amount },
  Foot: BackFoot,
  stored: 'request',
  formStatus: 0,
  isOnlyRead: true,
  hasOnlyFilledForms: true,
  hasStoredAmount: true,
};

/** The statuses in which a hospital can still ask the payer for something, each with a kind of its own. */
const others: Readonly<Record<string, CaseKind>> = {
  [caseStatus.claimRejected]: { ...caseView, stored: 'claim', Foot: Reprocess },
  [caseStatus.paid]: { ...caseView, stored: 'both', Foot: ErroneousClaim },
};

export const caseViewOf = (status: Identifier): CaseKind => others[status] ?? caseView;
