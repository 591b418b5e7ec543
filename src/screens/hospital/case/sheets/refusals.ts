import dayjs from 'dayjs';
import type { Procedure, TreatmentItem } from '@/services/replies/caseReplies';
import { turnedDate } from '@/settings/dates';
import { isSameId } from '@/settings/helpers';
import type { Maybe } from '@/settings/records';
import { isStratified, isUnspecified, type TreatmentRecord } from './records';

/** The treatment to be added, and what the case has already. */
export interface Wish {
  record: Pick<TreatmentRecord, 'specialityid' | 'procedureid' | 'procedurestrat' | 'quantity'>;
  procedure: Procedure;
  treatments: readonly TreatmentItem[];
  /** More days of an approved treatment, not another one. */
  isExtension?: boolean;
  /** "DD/MM/YYYY". */
  admissiondate?: Maybe<string>;
  /** "Medical" or "Surgical", as the first one that was added here. */
  category?: Maybe<string>;
}

/** Why a treatment can't join the case; nothing where it can. */
export type Refusal = (wish: Wish) => string | undefined;

const NO_DAYS = 'Please enter No. of Days/Units from 1 to 5';

export const withoutDays: Refusal = ({ record }) => (record.quantity ? undefined : NO_DAYS);

/** Refusals that can be corrected in the sheet, which therefore stays open. */
export const keepsSheet = (reason: string): boolean => reason === NO_DAYS;

/** Some medical care is free because a stay pays for it: it has to wait until the longest one is over. */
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

/** `isAnyway`: without a stratification it stands for all that there are. */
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

/** Beside what was approved the same procedure may stand with and without a stratification. */
export const repeatedExactly = repeatedWhere(false);

/** The first reason of those that hold for a kind of case. */
export function refusalOf(rules: readonly Refusal[], wish: Wish): string | undefined {
  for (const rule of rules) {
    const reason = rule(wish);
    if (reason !== undefined) {
      return reason;
    }
  }
  return undefined;
}
