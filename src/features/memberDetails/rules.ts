import type { Area } from '@/features/area/useAreaLists';
import type { Mobile } from '@/features/mobileProof/useMobileProof';
import type { Relation } from '@/services/enrolmentReplies';
import type { StringKey } from '@/settings/AppString';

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
  readonly pincode: string;
  readonly area: Area;
}

type Rule = readonly [reminder: StringKey, isMissing: (details: Details) => boolean];

/** All that a request needs, in the order of the form. */
const rules: readonly Rule[] = [
  ['pleaseverifyyourMobilenumber', ({ mobile }) => mobile.has === 'Yes' && !mobile.isProven],
  ['pleaseselectRelation', ({ relation }) => !relation],
  ['pleaseselectyourYearofBirth', ({ yearOfBirth }) => !yearOfBirth],
  ['pleaseaddPincode', ({ pincode }) => !pincode],
  ['pleaseselectstate', ({ area }) => !area.state],
  ['pleaseselectdistrict', ({ area }) => !area.district],
  ['pleaseselectRuralorUrbantype', ({ area }) => !area.kind],
  ['pleaseselectsubdistrict', ({ area }) => area.kind === 'R' && !area.block],
  ['pleaseselecttown', ({ area }) => area.kind === 'U' && !area.block],
  ['pleaseselectvillage', ({ area }) => area.kind === 'R' && !area.village],
  ['pleaseselectWard', ({ area }) => area.kind === 'U' && !area.village],
  ['pleasecaptureyourphoto', ({ photo }) => !photo],
];

/** What the person is still reminded of. Nothing: the details can be sent. */
export const missingIn = (details: Details): StringKey[] =>
  rules.filter(([, isMissing]) => isMissing(details)).map(([reminder]) => reminder);
