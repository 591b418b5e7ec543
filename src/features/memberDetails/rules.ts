import type { Gap } from '@/components/fields/MissingInfo';
import { type Area, hasLevel } from '@/features/area/useAreaLists';
import type { Mobile } from '@/features/mobileProof/useMobileProof';
import type { Category, Relation } from '@/services/replies/enrolmentReplies';

/** What a form says of the person themselves. */
export interface PersonDetails {
  /** In Base64; empty while there is none. */
  readonly photo: string;
  /** To the head of the family. */
  readonly relation: Relation | undefined;
  readonly yearOfBirth: string;
}

/** And where and how they can be found. */
export interface Details extends PersonDetails {
  readonly mobile: Mobile;
  /** Null until it is chosen; left out where the form doesn't ask for it. */
  readonly category?: Category | null;
  readonly pincode: string;
  readonly area: Area;
}

/** The year has no field before the relation is chosen, and can't be missing until then. */
export const relationGaps: readonly Gap<PersonDetails>[] = [
  ['pleaseselectRelation', ({ relation }) => !relation],
  [
    'pleaseselectyourYearofBirth',
    ({ relation, yearOfBirth }) => relation !== undefined && !yearOfBirth,
  ],
];

const lacks = (area: Area, kind: Area['kind'], level: 'block' | 'village'): boolean =>
  area.kind === kind && hasLevel(area, level) && !area[level];

/** Whole, an address leads to a village or a ward, or as far down as there is anything. */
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

/** All that a request needs. */
export const detailsGaps: readonly Gap<Details>[] = [
  ['pleaseverifyyourMobilenumber', ({ mobile }) => mobile.has === 'Yes' && !mobile.isProven],
  ...relationGaps,
  ['pleaseaddCategory', ({ category }) => category === null],
  ...addressGaps,
  ['pleasecaptureyourphoto', ({ photo }) => !photo],
];
