import type { Gap } from '@/components/fields/MissingInfo';
import type { Place } from '@/features/area/useAreaLists';
import type { Found } from '@/features/familySearch/useGuardedSearch';
import { validateAadhar } from '@/settings/aadhaar';
import type { BenFamilyRecord, Maybe } from '@/settings/records';

/** Whom to look for. */
export interface Criteria {
  /** In the clear. */
  readonly aadhaar: string;
  readonly familyId: string;
  /** Of the family, whose id counts in its own state only. */
  readonly state?: Place | undefined;
  /** Family and state come from an earlier search, and were not typed. */
  readonly isFilledIn?: boolean | undefined;
}

export const noCriteria: Criteria = { aadhaar: '', familyId: '' };

/** Another person may belong to another family. */
export const withAadhaar = (criteria: Criteria, aadhaar: string): Criteria =>
  criteria.isFilledIn ? { ...noCriteria, aadhaar } : { ...criteria, aadhaar };

export const withFamilyId = ({ aadhaar, state }: Criteria, familyId: string): Criteria =>
  familyId ? { aadhaar, familyId, state } : { aadhaar, familyId };

/** The next search for the same person. A family whose state is not on offer would never be found again. */
export function withFamily(
  criteria: Criteria,
  family: Maybe<BenFamilyRecord>,
  states: readonly Place[],
): Criteria {
  const state = states.find(({ code }) => code === String(family?.stateCd));
  return state && family?.familyId
    ? {
        ...criteria,
        familyId: String(family.familyId),
        state,
        isFilledIn: criteria.isFilledIn || criteria.familyId === '',
      }
    : criteria;
}

/** The search after an enrolment: a person who was on no list has a family of their own by then. */
export const afterEnrolment = (found: Found<Criteria>): Criteria =>
  found.families.length > 0 ? found : { ...noCriteria, aadhaar: found.aadhaar };

/** What a search lacks, by the titles of the fields. */
export const searchGaps: readonly Gap<Criteria & { captcha: string }>[] = [
  ['aadhaarNumber', ({ aadhaar }) => aadhaar === '' || !validateAadhar(aadhaar)],
  ['YexaSate', ({ familyId, state }) => familyId !== '' && !state],
  ['captcha', ({ captcha }) => captcha.trim() === ''],
];
