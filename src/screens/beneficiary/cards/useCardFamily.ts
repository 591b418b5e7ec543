import { useState } from 'react';
import type { Identity } from '@/features/aadhaarExchange/machine';
import {
  type AadhaarExchange,
  useAadhaarExchange,
} from '@/features/aadhaarExchange/useAadhaarExchange';
import type { BenMemberRecord } from '@/settings/records';
import { type ApprovedMembers, type MemberSearch, useApprovedMembers } from './approvedMembers';

/** The ticked cards, and the member who proves who they are for them. */
export interface CardsInHand {
  ticked: readonly BenMemberRecord[];
  /** The member who proves who they are. Their own card need not be ticked. */
  person: BenMemberRecord | undefined;
}

export interface CardFamily extends ApprovedMembers, CardsInHand {
  id: BenMemberRecord['familyId'];
  /** The place of `person` among the members; -1 while nobody is chosen. */
  place: number;
  pick: (place: number) => void;
  exchange: AadhaarExchange;
}

interface Options extends MemberSearch {
  /**
   * What the authentication is for: `P` downloads cards, `D` delivers them, and `A` adds a person to the family. Only
   * `A` needs no ticked cards.
   */
  purpose: 'P' | 'D' | 'A';
  onAccepted?: (identity: Identity, hand: CardsInHand) => void;
}

/**
 * The ids of a member as one text. The chosen member is found by it, because another search may bring the members in
 * another order.
 */
const idsOf = ({ uId, memberId, cardNo }: BenMemberRecord): string =>
  [uId, memberId, cardNo].join('~');

/** The approved members of a family, and the authentication of one of them, mostly for the cards that are ticked. */
export function useCardFamily(
  member: BenMemberRecord,
  { purpose, onAccepted, ...search }: Options,
): CardFamily {
  const approved = useApprovedMembers(member, search);
  const [picked, setPicked] = useState<string>();
  const place = approved.members.findIndex((other) => idsOf(other) === picked);
  const person = approved.members[place];
  const ticked = approved.members.filter(({ isChecked }) => isChecked);
  const exchange = useAadhaarExchange({
    subject: person && { member: person, purpose },
    authType: 'AUTHENTICATION',
    ready: purpose === 'A' || ticked.length > 0,
    onAccepted: (identity) => onAccepted?.(identity, { ticked, person }),
  });
  const pick = (index: number): void => {
    const chosen = approved.members[index];
    setPicked(chosen && idsOf(chosen));
  };
  return { ...approved, id: member.familyId, ticked, person, place, pick, exchange };
}
