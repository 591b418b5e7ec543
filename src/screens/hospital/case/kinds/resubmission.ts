/*
 * Describes the screen for changing an approved request, as differences from `preAuth`. The steps,
 * rights and refusals are taken over unchanged, while the forms, prices, grounds and mode are
 * replaced. `enhancement` is built on this object in turn, so a field changed here also changes
 * that screen unless it sets its own value.
 */
import { caseTitle } from '@/features/caseRows/texts';
import { caseStatus } from '../../statuses';
import { endsStay } from '../forms/discharge';
import { requestModes } from '../requestModes';
import { packageRow, treatmentRow } from '../rows/rowKinds';
import { reopenedTotals } from '../rows/Totals';
import type { CaseKind } from './kind';
import { preAuth } from './preAuth';
import { sentCard } from './sentCard';

/** An approved request that the hospital changes and sends again. */
export const resubmission: CaseKind = {
  ...preAuth,
  title: (registrationid) => caseTitle('Resubmission', registrationid),
  card: sentCard,
  start: { first: 'treatments' },
  hasWorkflow: false,
  formStatus: caseStatus.approved,
  // The discharge forms are filled on another screen, where the patient is discharged.
  mayFill: (formid) => !endsStay({ formid }),
  hasBlankForms: false,
  hasLateForms: true,
  followsChange: true,
  grounds: { action: 'RESUBMISSION', title: 'Resubmission Reason' },
  treatment: treatmentRow({ isExplained: true }),
  investigation: { mandatory: false, isByPlace: true },
  hasPlainPrice: true,
  choosesNoDiagnosis: true,
  asksForMember: false,
  undecided: 'all',
  amount: { totals: reopenedTotals, row: (hasGst) => packageRow({ hasGst }) },
  // This has to override the `true` of `preAuth`. `preAuthQueried` gives the same answer once such
  // a request is queried.
  patientMayPay: () => false,
  hasWalletNotice: false,
  mode: requestModes.resubmission,
  handedOn: ['ruleResponse', 'isaadhaarauthenticated'],
  asksReferral: false,
  keepsDrafts: false,
};
