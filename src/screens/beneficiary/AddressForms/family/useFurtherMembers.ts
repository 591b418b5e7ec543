import { useState } from 'react';
import {
  type Described,
  gapOf,
  gapText,
  isBlank,
  matchOf,
  newFamilyOtherMember,
  nobody,
} from '@/features/demographicMatch/rules';
import { useStrings } from '@/Store/useStrings';

export interface FurtherMember {
  /** Stays the same when cards before it are closed. */
  readonly id: number;
  readonly described: Described;
}

export const cardTitle = (number: number): string => `Family Member ${number}`;

/** The button that closes a card, as a sign in a text. */
export const cross = '×';

/** Puts those last of whom something was just found out: the request has them in the order of their matches. */
const changeIn =
  (id: number, change: (now: Described) => Described) =>
  (cards: readonly FurtherMember[] = []): readonly FurtherMember[] => {
    const card = cards.find((each) => each.id === id);
    if (!card) {
      return cards;
    }
    const next = { id, described: change(card.described) };
    return next.described.verdict === card.described.verdict
      ? cards.map((each) => (each === card ? next : each))
      : [...cards.filter((each) => each !== card), next];
  };

/** The rest of a new family: a card for each. `head`: the Aadhaar number of the primary member. */
export function useFurtherMembers(head: string) {
  const strings = useStrings();
  const [members, setMembers] = useState<readonly FurtherMember[]>();
  const cards = [...(members ?? [])].sort((one, other) => one.id - other.id);
  /** The numbers of all but one. */
  const takenBeside = (id: number): string[] => [
    head,
    ...cards.flatMap((card) => (card.id === id ? [] : (matchOf(card.described)?.aadhaar ?? []))),
  ];
  return {
    cards,
    /** The user has asked for further members once; from then on there can always be another. */
    isOpen: members !== undefined,
    add: (): void =>
      setMembers((now = []) => [
        ...now,
        { id: Math.max(0, ...now.map(({ id }) => id)) + 1, described: nobody },
      ]),
    close: (id: number): void => setMembers((now) => now?.filter((card) => card.id !== id)),
    describe: (id: number, change: (now: Described) => Described): void =>
      setMembers(changeIn(id, change)),
    takenBeside,
    /** What keeps those from being enrolled of whom something is said. */
    missing: cards.flatMap(({ id, described }, index) => {
      const gap = isBlank(described) ? undefined : gapOf(described, takenBeside(id));
      return gap ? [`${cardTitle(index + 1)}: ${gapText(strings, gap, cross)}`] : [];
    }),
    entries: (members ?? []).flatMap(({ described }) => {
      const match = matchOf(described);
      return match && described.relation ? [newFamilyOtherMember(match, described.relation)] : [];
    }),
  };
}

export type FurtherMembers = ReturnType<typeof useFurtherMembers>;
