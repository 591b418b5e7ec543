/*
 * Describes the screen that asks for more treatment, built in layers: `preAuth`, then
 * `resubmission`, then the fields here. The steps, the card, the first step and `formStatus` come
 * from those layers, so a change there reaches this screen too. Values such as `hasPlainPrice:
 * false` and `followsChange: false` have to be written out, because `resubmission` sets both to
 * true.
 */
import { caseTitle } from '@/features/caseRows/texts';
import { recordOf } from '@/settings/helpers';
import { endsStay } from '../forms/discharge';
import { caseSheet } from '../forms/formKinds';
import { requestModes } from '../requestModes';
import { packageRow, treatmentCost, treatmentRow } from '../rows/rowKinds';
import { reopenedTotals } from '../rows/Totals';
import { bodies } from '../sections/bodies';
import { ExtendableTreatments } from '../sections/ExtendableTreatments';
import {
  duringStay,
  otherCategory,
  repeatedExactly,
  unspecifiedAmongOthers,
  withoutDays,
} from '../sheets/refusals';
import type { CaseKind } from './kind';
import { resubmission } from './resubmission';

/** A request for more treatment than was approved. The approved rows stay, and are sent again with the new ones. */
export const enhancement: CaseKind = {
  ...resubmission,
  title: (registrationid) => caseTitle('Enhancement', registrationid),
  bodies: { ...bodies, treatments: ExtendableTreatments },
  // This replaces the check of `resubmission`, so `endsStay` has to be repeated here. The id is
  // turned into text because `caseSheet` is searched for strings.
  mayFill: (formid) => !(caseSheet.includes(String(formid)) || endsStay({ formid })),
  rights: {
    diagnosis: {},
    treatments: { add: true, remove: 'added' },
    implants: { add: true, remove: 'added', file: 'added' },
    investigations: { file: 'added' },
    erupi: { quantity: 'added' },
    careteam: { add: true, remove: 'added' },
  },
  refusals: [withoutDays, duringStay, otherCategory, unspecifiedAmongOthers, repeatedExactly],
  grounds: {
    action: 'ENHANCEMENT',
    title: 'Enhancement Reason',
    isReasonNeeded: true,
    staysChosen: true,
  },
  treatment: treatmentRow({
    // An empty, null or zero `dummyamount` falls back to `amount`: 0 and 500 give 500, while 1200
    // and 500 give 1200.
    amount: (one) => treatmentCost({ ...one, amount: one.dummyamount || one.amount }),
    isExplained: true,
    hasStatus: true,
    noStatus: 'Added',
  }),
  investigation: { mandatory: false },
  hasPlainPrice: false,
  hasListedPrice: true,
  // A missing speciality gets the lower limit of 3.
  mostDays: (speciality) => (speciality?.speciality === 'General Medicine' ? 5 : 3),
  followsChange: false,
  approvedStays: true,
  undecided: 'added',
  // Without stored packages, the first calculation is sent an empty list.
  packagesOf: (stored) => recordOf(stored?.amount).calculatedamount || [],
  needsPackages: true,
  amount: { totals: reopenedTotals, row: (hasGst) => packageRow({ hasGst, hasStatus: true }) },
  mode: requestModes.enhancement,
};
