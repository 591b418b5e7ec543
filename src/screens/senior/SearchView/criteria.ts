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
  /** Family and state are those that an earlier search has found, and not what somebody has typed. */
  readonly isFilledIn?: boolean | undefined;
}

export const noCriteria: Criteria = { aadhaar: '', familyId: '' };

/** Another person may belong to another family. */
export const withAadhaar = (criteria: Criteria, aadhaar: string): Criteria =>
  criteria.isFilledIn ? { ...noCriteria, aadhaar } : { ...criteria, aadhaar };

export const withFamilyId = ({ aadhaar, state }: Criteria, familyId: string): Criteria =>
  familyId ? { aadhaar, familyId, state } : { aadhaar, familyId };

/** What the next search for the same person goes by. A family in a state that nobody can choose would never be found again. */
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

/** What the search after an enrolment goes by: whoever was on no list has a family of their own by then. */
export const afterEnrolment = (found: Found<Criteria>): Criteria =>
  found.families.length > 0 ? found : { ...noCriteria, aadhaar: found.aadhaar };

/** What a search lacks, by the titles of the fields. */
export const searchGaps: readonly Gap<Criteria & { captcha: string }>[] = [
  ['aadhaarNumber', ({ aadhaar }) => aadhaar === '' || !validateAadhar(aadhaar)],
  ['YexaSate', ({ familyId, state }) => familyId !== '' && !state],
  ['captcha', ({ captcha }) => captcha.trim() === ''],
];
