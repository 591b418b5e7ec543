import { caseTitle } from '@/features/caseRows/texts';
import { constantStrings } from '@/settings/buttonLabels';
import type { Identifier } from '@/settings/records';
import { caseStatus } from '../../statuses';
import { caseSheet } from '../forms/formKinds';
import { formIds } from '../forms/ids';
import { requestModes } from '../requestModes';
import { packageRow, queriedLogRow } from '../rows/rowKinds';
import { processedTotals } from '../rows/Totals';
import { requestSteps } from '../view';
import type { CaseKind } from './kind';
import { preAuth } from './preAuth';
import { sentCard } from './sentCard';

/** The forms that every request has, and the form for the answer. They can be changed after they were saved. */
const reopened = [...caseSheet, formIds.queryResponse];

const isReopened = (formid: Identifier): boolean => reopened.includes(String(formid));

/** A request about which the payer has sent a query. The hospital can change the request before it goes back. */
export const preAuthQueried: CaseKind = {
  ...preAuth,
  title: (registrationid) => caseTitle('Pre-Authorization Queried', registrationid),
  card: sentCard,
  steps: ({ procedureForms, caseForms, ...found }) =>
    requestSteps({
      ...found,
      procedureForms: [],
      caseForms: [...caseForms, ...procedureForms],
    }),
  hasWorkflow: false,
  formStatus: caseStatus.queried,
  mayFill: (formid, cameSaved, isOfStep) => !cameSaved || isOfStep || isReopened(formid),
  hasLateForms: true,
  isQueried: true,
  followsChange: true,
  log: queriedLogRow,
  investigation: { mandatory: false },
  choosesNoDiagnosis: true,
  asksForMember: false,
  undecided: 'all',
  packagesOf: () => [],
  amount: { totals: processedTotals, row: (hasGst) => packageRow({ hasGst, hasStatus: true }) },
  // The patient can't pay a part of what is added to an approved request: the wallet has to cover it.
  patientMayPay: (stored) =>
    ![requestModes.resubmission, requestModes.enhancement].some(
      (mode) => mode === stored?.isenhancedorresubmitted,
    ),
  hasWalletNotice: false,
  mode: requestModes.answer,
  asksReferral: false,
  keepsDrafts: false,
  exit: constantStrings.preview,
};
