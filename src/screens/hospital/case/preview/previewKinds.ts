import type { CasePreview } from '@/app/routes';
import type { RowKind } from '@/features/caseRows/rowKind';
import type { PackageAmountLine, StoredRequest } from '@/services/replies/caseReplies';
import { riru } from '@/services/riru';
import { constantStrings } from '@/settings/buttonLabels';
import { caseDetails, pastDetails, sentDetails } from '../CasePatient';
import type { FirstClaim } from '../claim/claimRequest';
import type { ListName } from '../edits';
import { type PreAuthPayload, type Referral, ruleQuestion, submission } from '../request';
import { requestModes } from '../requestModes';
import { claimedInvestigationRow, claimLists, claimPackageRow, requestedRow } from '../rows/claim';
import type { ListsProps } from '../rows/RequestLists';
import { requestedCost, treatmentRow } from '../rows/rowKinds';
import { processedTotals, type Total, treatedTotals } from '../rows/Totals';

/** The fields of a request or a claim that the preview shows. What is sent has more fields. */
type Previewed = Pick<PreAuthPayload, 'amount' | 'remarks' | ListName> & {
  referraldetails?: Referral | null;
  drugsandconsumables?: StoredRequest['drugsandconsumables'];
};
export type Preview<Payload = Previewed> = CasePreview<Payload>;

/** How a preview shows a request. */
export interface PreviewLook
  extends Pick<ListsProps, 'treatments' | 'implantKind' | 'investigationKind'> {
  details: typeof caseDetails;
  /** Shown in place of the wallet's amount if that isn't known. */
  noWallet?: string;
  hasReferral?: boolean;
  /**
   * One list of the packages for each kind that it returns. If it is missing, there is a single list, which shows the
   * status of each package.
   */
  packages?: (hasGst: boolean) => readonly RowKind<PackageAmountLine>[];
  totals: readonly Total[];
  /** Shows the remarks below the amounts. */
  hasRemarks?: boolean;
}

/** How the preview of one kind of request differs from the others. */
export interface PreviewKind<Payload> extends PreviewLook {
  /**
   * Asks the rules whether they object to the request. Missing for a claim, whose treatments were approved before: then
   * the total isn't compared with the wallet either.
   */
  check?: (preview: Preview<Payload>) => ReturnType<typeof riru.checkRulev2>;
  /** The title of the button that sends the request. */
  submit: string;
  send: (preview: Preview<Payload>) => Promise<unknown>;
  sent: string;
}

const treatment = { amount: requestedCost, isExplained: true };

const preAuth: PreviewKind<PreAuthPayload> = {
  details: caseDetails,
  noWallet: 'Refreshing',
  treatments: [{ title: 'Treatment Plan', kind: treatmentRow(treatment) }],
  hasReferral: true,
  totals: processedTotals,
  check: ({ previewDetails, beneficiaryInfoFromAPI }) =>
    riru.checkRulev2(ruleQuestion(previewDetails.preAuthPayload, beneficiaryInfoFromAPI)),
  submit: constantStrings.pre_auth_submit,
  send: (preview) =>
    riru.preauthSubmit(
      submission(
        preview.previewDetails.preAuthPayload,
        preview.beneficiaryInfoFromAPI,
        preview.selectedBeneficiaryData.registrationid,
        preview.isenhancedorresubmitted,
      ),
    ),
  sent: 'Pre-Authorization request has been submitted successfully',
};

const decided = treatmentRow({ ...treatment, hasStatus: true });

/** The previews of a resubmission and of an enhancement. Every other request looks like a new one. */
const others: Readonly<Record<string, PreviewKind<PreAuthPayload>>> = {
  [requestModes.resubmission]: { ...preAuth, submit: 'SUBMIT RESUBMISSION' },
  [requestModes.enhancement]: {
    ...preAuth,
    submit: 'SUBMIT ENHANCEMENT',
    treatments: [
      { title: 'Treatment Plan', kind: decided, has: ({ status }) => Boolean(status) },
      { title: 'Enhanced Treatment Plan', kind: decided, has: ({ status }) => !status },
    ],
  },
};

export const previewKindOf = (mode: string): PreviewKind<PreAuthPayload> => others[mode] ?? preAuth;

export const claim: PreviewKind<FirstClaim> = {
  ...claimLists,
  investigationKind: claimedInvestigationRow,
  details: sentDetails('Registration Number', 'ZAZIZ ID'),
  noWallet: 'Refreshing',
  totals: [
    ['Amount claimed by hospital (As per bill): ', 'claimedamount', '₹ 0.00'],
    ...treatedTotals,
  ],
  packages: (hasGst) => [claimPackageRow(hasGst), requestedRow(hasGst, true)],
  submit: constantStrings.submit_Claim,
  send: ({ previewDetails }) => riru.submitClaim(previewDetails.preAuthPayload),
  sent: 'Claim request has been submitted successfully',
};

/** How `PreviewSheet` shows a request, which can't be sent from there. */
export const summary: PreviewLook = {
  details: (person, registrationid) => [
    ...pastDetails(person, registrationid).slice(0, -1),
    { label: 'Total Wallet Amount', value: person?.totalwalletamount },
  ],
  treatments: [{ title: 'Treatment Plan', kind: treatmentRow() }],
  totals: [['Total Amount to be Requested: ', 'totalamount', '0']],
  hasRemarks: true,
};
