import {
  type Described,
  gapOf,
  isBlank,
  type Match,
  matchOf,
  nobody,
} from '@/features/demographicMatch/rules';
import type { Relation } from '@/services/replies/enrolmentReplies';

/** A member of a senior citizen's family. */
export interface AddedMember extends Match {
  readonly relation: Relation;
}

/** The family that is enrolled with a senior citizen. */
export interface SeniorFamily {
  /** In the order in which they were added. */
  readonly members: readonly AddedMember[];
  /** The member in the form, not added yet. */
  readonly typed: Described;
  /** The senior citizen has declared that the family has no further members. */
  readonly isComplete: boolean;
}

export const noFamily: SeniorFamily = { members: [], typed: nobody, isComplete: false };

/** The Aadhaar numbers of the family, since nobody can join it twice. `own` is the number of the senior citizen. */
export const numbersIn = ({ members }: SeniorFamily, own: string): string[] => [
  own,
  ...members.map(({ aadhaar }) => aadhaar),
];

/** The family with the member in the form added to it. Undefined while this member can't join. */
export function withTyped(family: SeniorFamily, own: string): SeniorFamily | undefined {
  const { members, typed } = family;
  const match = matchOf(typed);
  const { relation } = typed;
  return match && relation && !gapOf(typed, numbersIn(family, own))
    ? { ...family, members: [...members, { ...match, relation }], typed: nobody }
    : undefined;
}

/** The completed family. A member who is still in the form is added to it. Undefined while this member can't join. */
export function completed(family: SeniorFamily, own: string): SeniorFamily | undefined {
  const whole = isBlank(family.typed) ? family : withTyped(family, own);
  return whole && { ...whole, typed: nobody, isComplete: true };
}

export const without = (family: SeniorFamily, left: AddedMember): SeniorFamily => ({
  ...family,
  members: family.members.filter((member) => member !== left),
});
