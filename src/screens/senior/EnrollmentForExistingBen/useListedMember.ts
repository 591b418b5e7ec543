import { useState } from 'react';
import type { Gap } from '@/components/fields/MissingInfo';
import type { ServerList } from '@/components/fields/serverList';
import { type Gender, genderOf } from '@/features/member/genders';
import { useRelations } from '@/features/memberDetails/useRelations';
import type { Relation } from '@/services/replies/enrolmentReplies';
import type { BenMemberRecord } from '@/settings/records';

/** A person's details as known before their e-KYC. */
export interface Filled {
  readonly name: string;
  readonly guardian: string;
  readonly relation: Relation | undefined;
  readonly gender: Gender | undefined;
}

/** What the e-KYC waits for. Fields without a sentence of their own are named by their titles. */
export const filledGaps: readonly Gap<Filled>[] = [
  ['memberName', ({ name }) => !name],
  ['fatherGuardianName', ({ guardian }) => !guardian],
  ['pleaseselectRelation', ({ relation }) => !relation],
  ['gender', ({ gender }) => !gender],
];

export interface ListedMember {
  filled: Filled;
  /** What the record has can't be changed. */
  locked: Readonly<Record<keyof Filled, boolean>>;
  fill: (part: Partial<Filled>) => void;
  relations: ServerList<Relation>;
}

/** The record of a list, and what it lacks as it was filled in. */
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
      // A relation that only this record knows has to be chosen anew.
      relation: relation !== undefined,
      gender: genderOf(member.gender) !== undefined,
    },
    fill: (part) => setTyped((former) => ({ ...former, ...part })),
    relations,
  };
}
