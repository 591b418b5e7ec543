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
  /** Identifies the member's form. It stays the same when the user closes other forms. */
  readonly id: number;
  readonly described: Described;
}

export const cardTitle = (number: number): string => `Family Member ${number}`;

/** The sign on the button that closes a member's form. Texts use it to name that button. */
export const cross = '×';

/**
 * Changes the details of one member. If their details were compared with their Aadhaar number just now, the member
 * moves to the end, because the request lists the members in the order of their matches.
 */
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

/** The further members of a new family, with a form for each of them. `head` is the Aadhaar number of the head. */
export function useFurtherMembers(head: string) {
  const strings = useStrings();
  const [members, setMembers] = useState<readonly FurtherMember[]>();
  const cards = [...(members ?? [])].sort((one, other) => one.id - other.id);
  /** The Aadhaar numbers of the family without that of the member with this `id`. Nobody can join a family twice. */
  const takenBeside = (id: number): string[] => [
    head,
    ...cards.flatMap((card) => (card.id === id ? [] : (matchOf(card.described)?.aadhaar ?? []))),
  ];
  return {
    cards,
    /** True once the user has added a further member. From then on they can always add another. */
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
    /**
     * The next gap in the form of each further member. A blank form has none, because it is left out of the request.
     */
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
