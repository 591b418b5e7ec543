import type { Gap } from '@/components/fields/MissingInfo';
import { type Area, hasLevel } from '@/features/area/useAreaLists';
import type { Mobile } from '@/features/mobileProof/useMobileProof';
import type { Category, Relation } from '@/services/replies/enrolmentReplies';

/** A person's own details in a form. */
export interface PersonDetails {
  /** In Base64. It is empty while there is no photo. */
  readonly photo: string;
  /** The person's relation to the head of the family. */
  readonly relation: Relation | undefined;
  readonly yearOfBirth: string;
}

/** All details of a person in a form, also where they live and how they can be reached. */
export interface Details extends PersonDetails {
  readonly mobile: Mobile;
  /** Null until it is chosen. It is left out if the form doesn't ask for it. */
  readonly category?: Category | null;
  readonly pincode: string;
  readonly area: Area;
}

/**
 * The gaps for the relation and the year of birth. The year can't be missing before the relation is chosen, because its
 * field is not shown until then.
 */
export const relationGaps: readonly Gap<PersonDetails>[] = [
  ['pleaseselectRelation', ({ relation }) => !relation],
  [
    'pleaseselectyourYearofBirth',
    ({ relation, yearOfBirth }) => relation !== undefined && !yearOfBirth,
  ],
];

const lacks = (area: Area, kind: Area['kind'], level: 'block' | 'village'): boolean =>
  area.kind === kind && hasLevel(area, level) && !area[level];

/** The gaps of an address. It needs a village or a ward, or else the lowest place that there is. */
export const addressGaps: readonly Gap<Pick<Details, 'pincode' | 'area'>>[] = [
  ['pleaseaddPincode', ({ pincode }) => !pincode],
  ['pleaseselectstate', ({ area }) => !area.state],
  ['pleaseselectdistrict', ({ area }) => !area.district],
  ['pleaseselectRuralorUrbantype', ({ area }) => !area.kind],
  ['pleaseselectsubdistrict', ({ area }) => lacks(area, 'R', 'block')],
  ['pleaseselecttown', ({ area }) => lacks(area, 'U', 'block')],
  ['pleaseselectvillage', ({ area }) => lacks(area, 'R', 'village')],
  ['pleaseselectWard', ({ area }) => lacks(area, 'U', 'village')],
];

/** The gaps of all details that a request needs. */
export const detailsGaps: readonly Gap<Details>[] = [
  ['pleaseverifyyourMobilenumber', ({ mobile }) => mobile.has === 'Yes' && !mobile.isProven],
  ...relationGaps,
  ['pleaseaddCategory', ({ category }) => category === null],
  ...addressGaps,
  ['pleasecaptureyourphoto', ({ photo }) => !photo],
];
