import dayjs from 'dayjs';
import type { Procedure, TreatmentItem } from '@/services/replies/caseReplies';
import { turnedDate } from '@/settings/dates';
import { isSameId } from '@/settings/helpers';
import type { Maybe } from '@/settings/records';
import { isStratified, isUnspecified, type TreatmentRecord } from './records';

/** A treatment that is to be added, and what the case has already. */
export interface Wish {
  record: Pick<TreatmentRecord, 'specialityid' | 'procedureid' | 'procedurestrat' | 'quantity'>;
  procedure: Procedure;
  treatments: readonly TreatmentItem[];
  /** True if more days are asked for an approved treatment, so that the same procedure may come again. */
  isExtension?: boolean;
  /** As "DD/MM/YYYY". */
  admissiondate?: Maybe<string>;
  /** "Medical" or "Surgical", once an earlier treatment has fixed it: see `categoryAfter`. */
  category?: Maybe<string>;
}

/** Says why a treatment can't be added to the case; undefined if it can. */
export type Refusal = (wish: Wish) => string | undefined;

const NO_DAYS = 'Please enter No. of Days/Units from 1 to 5';

export const withoutDays: Refusal = ({ record }) => (record.quantity ? undefined : NO_DAYS);

/** True for a refusal that the clerk can correct in the sheet, which therefore stays open. */
export const keepsSheet = (reason: string): boolean => reason === NO_DAYS;

/**
 * Medical care with a price of 0 can't be added while the patient is in the hospital. The stay lasts as long as its
 * longest treatment. Without a day of admission, such care can't be added at all.
 */
export const duringStay: Refusal = ({ procedure, treatments, admissiondate }) => {
  if (procedure.ismedicalorsurgery !== 'Medical' || String(procedure.amount) !== '0') {
    return undefined;
  }
  const days = treatments.map(({ los }) => Number.parseInt(String(los ?? ''), 10) || 0);
  const end = admissiondate
    ? dayjs(turnedDate(admissiondate)).add(Math.max(0, ...days), 'day')
    : undefined;
  if (end && !dayjs().isBefore(end, 'day')) {
    return undefined;
  }
  const till = end?.isValid() ? ` till ${end.format('DD/MM/YYYY')}` : '';
  return `There is an active admission present for the beneficiary${till}. You can select this procedure on/after the completion of active admission.`;
};

export const otherCategory: Refusal = ({ procedure, category }) =>
  category && category !== procedure.ismedicalorsurgery
    ? `Your are already selected ${category} you cannot add ${category === 'Medical' ? 'Sergical' : 'Medical'}`
    : undefined;

/**
 * The first treatment that passes these two checks fixes the category (medical or surgical) for this screen, even if
 * another check refuses it.
 */
export const categoryAfter = (wish: Wish): Maybe<string> =>
  wish.category ||
  (refusalOf([withoutDays, duringStay], wish) ? undefined : wish.procedure.ismedicalorsurgery);

export const unspecifiedAmongOthers: Refusal = ({ procedure, treatments }) =>
  treatments.length > 0 && isUnspecified(procedure)
    ? 'Unspecified cannot select in specified list'
    : undefined;

/**
 * `isAnyway`: a treatment without a stratification also repeats those that have the same procedure and a
 * stratification.
 */
const repeatedWhere =
  (isAnyway: boolean): Refusal =>
  ({ record, procedure, treatments, isExtension = false }) => {
    const { specialityid, procedureid, procedurestrat } = record;
    const stands = treatments.some(
      (each) =>
        isSameId(each.specialityid, specialityid) &&
        isSameId(each.procedureid, procedureid) &&
        ((isAnyway && procedurestrat === 'NA') || isSameId(each.procedurestrat, procedurestrat)),
    );
    const combined = isStratified(procedure) ? 'Procedure & Stratification' : 'Procedure';
    return stands && !isExtension
      ? `Selected combination of ${combined} is already added.`
      : undefined;
  };

export const repeated = repeatedWhere(true);

/** In an enhancement, the same procedure may be there both with and without a stratification. */
export const repeatedExactly = repeatedWhere(false);

/** The reason of the first rule that refuses the treatment. */
export function refusalOf(rules: readonly Refusal[], wish: Wish): string | undefined {
  for (const rule of rules) {
    const reason = rule(wish);
    if (reason !== undefined) {
      return reason;
    }
  }
  return undefined;
}
