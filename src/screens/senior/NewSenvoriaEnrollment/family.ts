import {
  type Described,
  gapOf,
  isBlank,
  type Match,
  matchOf,
  nobody,
} from '@/features/demographicMatch/rules';
import type { Relation } from '@/services/replies/enrolmentReplies';

/** Somebody of a senior citizen's family. */
export interface AddedMember extends Match {
  readonly relation: Relation;
}

/** Who belongs to a senior citizen. */
export interface SeniorFamily {
  /** In the order in which they were added. */
  readonly members: readonly AddedMember[];
  /** Whoever stands in the form. */
  readonly typed: Described;
  /** The person has said that there is nobody else. */
  readonly isComplete: boolean;
}

export const noFamily: SeniorFamily = { members: [], typed: nobody, isComplete: false };

/** Nobody belongs to a family twice. `own`: the number of the senior citizen. */
export const numbersIn = ({ members }: SeniorFamily, own: string): string[] => [
  own,
  ...members.map(({ aadhaar }) => aadhaar),
];

/** Adds whoever stands in the form; nothing while they can't join. */
export function withTyped(family: SeniorFamily, own: string): SeniorFamily | undefined {
  const { members, typed } = family;
  const match = matchOf(typed);
  const { relation } = typed;
  return match && relation && !gapOf(typed, numbersIn(family, own))
    ? { ...family, members: [...members, { ...match, relation }], typed: nobody }
    : undefined;
}

/** Nobody else follows: whoever still stands in the form comes along, or keeps the family open. */
export function completed(family: SeniorFamily, own: string): SeniorFamily | undefined {
  const whole = isBlank(family.typed) ? family : withTyped(family, own);
  return whole && { ...whole, typed: nobody, isComplete: true };
}

export const without = (family: SeniorFamily, left: AddedMember): SeniorFamily => ({
  ...family,
  members: family.members.filter((member) => member !== left),
});
