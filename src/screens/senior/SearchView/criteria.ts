import type { Gap } from '@/components/fields/MissingInfo';
import type { Place } from '@/features/area/useAreaLists';
import type { Found } from '@/features/familySearch/useGuardedSearch';
import { validateAadhar } from '@/settings/aadhaar';
import type { BenFamilyRecord, Maybe } from '@/settings/records';

/** What the user has typed to search for a senior citizen. */
export interface Criteria {
  /** The Aadhaar number, not enciphered. */
  readonly aadhaar: string;
  readonly familyId: string;
  /** The state of the family. The id of a family is valid only in its own state. */
  readonly state?: Place | undefined;
  /** True if family and state come from an earlier search, and were not typed. */
  readonly isFilledIn?: boolean | undefined;
}

export const noCriteria: Criteria = { aadhaar: '', familyId: '' };

/**
 * The criteria with another Aadhaar number. If the family was not typed, it is removed, because another person may
 * belong to another family.
 */
export const withAadhaar = (criteria: Criteria, aadhaar: string): Criteria =>
  criteria.isFilledIn ? { ...noCriteria, aadhaar } : { ...criteria, aadhaar };

export const withFamilyId = ({ aadhaar, state }: Criteria, familyId: string): Criteria =>
  familyId ? { aadhaar, familyId, state } : { aadhaar, familyId };

/**
 * The criteria for the next search for the same person, with the family that was found. A family is left out if its
 * state can't be chosen, because no search would find it again.
 */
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

/**
 * The criteria for the search that follows an enrolment. If nobody was found before, the person now has a family of
 * their own, so a typed family is removed.
 */
export const afterEnrolment = (found: Found<Criteria>): Criteria =>
  found.families.length > 0 ? found : { ...noCriteria, aadhaar: found.aadhaar };

/** The fields that must be filled in before a search can start. Each gap is shown as the title of its field. */
export const searchGaps: readonly Gap<Criteria & { captcha: string }>[] = [
  ['aadhaarNumber', ({ aadhaar }) => aadhaar === '' || !validateAadhar(aadhaar)],
  ['YexaSate', ({ familyId, state }) => familyId !== '' && !state],
  ['captcha', ({ captcha }) => captcha.trim() === ''],
];
