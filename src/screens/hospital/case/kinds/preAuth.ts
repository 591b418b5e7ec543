/*
 * Describes the screen for a first request, and is also the base of other kinds: `preAuthQueried`
 * and `resubmission` spread it, and `enhancement` gets it through `resubmission`. A field changed
 * or added here therefore takes effect there too, unless they override it. There is no `mayFill`,
 * so every form can be filled.
 */
import { constantStrings } from '@/settings/buttonLabels';
import { formsOnly } from '../../statuses';
import { caseDetails } from '../CasePatient';
import { requestModes } from '../requestModes';
import { bodies } from '../sections/bodies';
import { PreviewFoot } from '../sections/PreviewFoot';
import { repeated, unspecifiedAmongOthers } from '../sheets/refusals';
import { requestSteps } from '../view';
import type { CaseKind } from './kind';

/** The first request for the treatment of a registered patient. */
export const preAuth: CaseKind = {
  title: () => 'Pre-Authorization',
  card: { details: caseDetails },
  steps: requestSteps,
  bodies,
  Foot: PreviewFoot,
  hasWorkflow: true,
  hasPast: true,
  stored: 'request',
  formStatus: formsOnly.preAuth,
  hasBlankForms: true,
  hasOffers: true,
  rights: {
    diagnosis: { add: true, remove: true },
    treatments: { add: true, remove: true },
    implants: { add: true, remove: true, file: true },
    investigations: { file: true },
    erupi: { quantity: true },
    careteam: { add: true, remove: true },
  },
  refusals: [unspecifiedAmongOthers, repeated],
  asksForMember: true,
  // The stored request plays no part here, whereas `preAuthQueried` decides by its mode.
  patientMayPay: () => true,
  hasWalletNotice: true,
  mode: requestModes.new,
  asksReferral: true,
  keepsDrafts: true,
  exit: constantStrings.preview_n_validate,
};
