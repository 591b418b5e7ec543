/*
 * Describes the screen that prepares a claim after discharge. It starts from the read-only
 * defaults of `settled` and opens only what a claim still needs: investigations can be added,
 * removed and given files, and e-RUPI quantities can be changed. `claimSteps` decides which steps
 * there are, and `bodies` holds what they show under the same keys.
 */
import { caseTitle } from '@/features/caseRows/texts';
import { constantStrings } from '@/settings/buttonLabels';
import { caseStatus } from '../../statuses';
import { ClaimFoot } from '../claim/ClaimFoot';
import { claimSteps } from '../claim/claimSteps';
import { formIds } from '../forms/ids';
import { ClaimAmount } from '../sections/ClaimAmount';
import * as claim from '../sections/claim';
import { Log } from '../sections/lists';
import type { CaseKind } from './kind';
import { sentCard } from './sentCard';
import { settled } from './settled';

/** The claim for the treatment of a patient who has left the hospital. */
export const initiateClaim: CaseKind = {
  ...settled,
  title: (registrationid) => caseTitle('File Claim', registrationid),
  card: sentCard,
  steps: claimSteps,
  bodies: {
    log: Log,
    treatments: claim.TreatmentDetails,
    investigations: claim.AddedInvestigations,
    erupi: claim.NewErupi,
    drugs: claim.Drugs,
    amount: ClaimAmount,
  },
  Foot: ClaimFoot,
  stored: 'claim',
  formStatus: caseStatus.discharged,
  // One form alone can be filled. The id is compared as text, so 7 and '7' would count as the same
  // form.
  mayFill: (formid) => String(formid) === formIds.supportDocuments,
  hasBlankForms: true,
  hasProcedureForms: true,
  rights: {
    ...settled.rights,
    investigations: { add: true, remove: true, file: true },
    erupi: { quantity: true },
  },
  claims: true,
  exit: constantStrings.preview_n_claim,
};
