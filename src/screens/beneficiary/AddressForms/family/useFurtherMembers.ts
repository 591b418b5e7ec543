import { useState } from 'react';
import { type Match, newFamilyOtherMember } from '@/features/demographicMatch/rules';
import type { Relation } from '@/services/enrolmentReplies';

interface MemberCard {
  /** Stays the same when cards before it are closed. */
  readonly id: number;
  readonly relation: Relation | undefined;
}

/** The rest of a new family: a card for each, of whom those count who were matched. */
export function useFurtherMembers() {
  const [cards, setCards] = useState<readonly MemberCard[]>();
  // By their cards, in the order of the matches, which is the order in the request.
  const [matches, setMatches] = useState<ReadonlyMap<number, Match>>(new Map());
  const setMatch = (id: number, match: Match | undefined): void =>
    setMatches((now) => {
      const others = [...now].filter(([other]) => other !== id);
      return new Map(match ? [...others, [id, match]] : others);
    });
  return {
    cards: cards ?? [],
    /** Somebody has asked for them once; from then on there can always be another. */
    isOpen: cards !== undefined,
    add: (): void =>
      setCards((now = []) => [...now, { id: (now.at(-1)?.id ?? 0) + 1, relation: undefined }]),
    close: (id: number): void => {
      setCards((now) => now?.filter((card) => card.id !== id));
      setMatch(id, undefined);
    },
    relate: (id: number, relation: Relation): void =>
      setCards((now) => now?.map((card) => (card.id === id ? { id, relation } : card))),
    setMatch,
    entries: [...matches].map(([id, match]) =>
      newFamilyOtherMember(match, cards?.find((card) => card.id === id)?.relation),
    ),
  };
}

export type FurtherMembers = ReturnType<typeof useFurtherMembers>;
