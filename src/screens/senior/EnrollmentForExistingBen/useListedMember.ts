import { useState } from 'react';
import type { Gap } from '@/components/fields/MissingInfo';
import type { ServerList } from '@/components/fields/serverList';
import { type Gender, genderOf } from '@/features/member/genders';
import { useRelations } from '@/features/memberDetails/useRelations';
import type { Relation } from '@/services/replies/enrolmentReplies';
import type { BenMemberRecord } from '@/settings/records';

/** The details that must be known before a person's e-KYC. They come from the person's record, or are typed. */
export interface Filled {
  readonly name: string;
  readonly guardian: string;
  readonly relation: Relation | undefined;
  readonly gender: Gender | undefined;
}

/**
 * What has to be filled in before the e-KYC can begin. A gap is shown as the sentence that asks for the field or, if
 * there is none, as the title of the field.
 */
export const filledGaps: readonly Gap<Filled>[] = [
  ['memberName', ({ name }) => !name],
  ['fatherGuardianName', ({ guardian }) => !guardian],
  ['pleaseselectRelation', ({ relation }) => !relation],
  ['gender', ({ gender }) => !gender],
];

export interface ListedMember {
  filled: Filled;
  /** Whether a detail can't be changed, because the person's record has it. */
  locked: Readonly<Record<keyof Filled, boolean>>;
  fill: (part: Partial<Filled>) => void;
  relations: ServerList<Relation>;
}

/** The details of a listed person. What their record lacks can be filled in. */
export function useListedMember(member: BenMemberRecord): ListedMember {
  const relations = useRelations();
  const [typed, setTyped] = useState<Partial<Filled>>({});
  const relation = member.relation
    ? relations.items.find(({ relationname }) => relationname === member.relation)
    : undefined;
  const filled = {
    name: member.name || typed.name || '',
    guardian: member.fatherOrGuardianName || typed.guardian || '',
    relation: relation ?? typed.relation,
    gender: genderOf(member.gender) ?? typed.gender,
  };
  return {
    filled,
    locked: {
      name: Boolean(member.name),
      guardian: Boolean(member.fatherOrGuardianName),
      // The record may have a relation that the servers' list of relations lacks. The user then has to choose another.
      relation: relation !== undefined,
      gender: genderOf(member.gender) !== undefined,
    },
    fill: (part) => setTyped((former) => ({ ...former, ...part })),
    relations,
  };
}
