import { useState } from 'react';
import type { Identity } from '@/features/aadhaarExchange/machine';
import {
  type AadhaarExchange,
  useAadhaarExchange,
} from '@/features/aadhaarExchange/useAadhaarExchange';
import type { BenMemberRecord } from '@/settings/records';
import { type ApprovedMembers, type MemberSearch, useApprovedMembers } from './approvedMembers';

/** Some cards, and who answers for them. */
export interface CardsInHand {
  ticked: readonly BenMemberRecord[];
  /** Their own card need not be among them. */
  person: BenMemberRecord | undefined;
}

export interface CardFamily extends ApprovedMembers, CardsInHand {
  id: BenMemberRecord['familyId'];
  /** The chosen person's place among the members; -1 while none is chosen. */
  place: number;
  pick: (place: number) => void;
  exchange: AadhaarExchange;
}

interface Options extends MemberSearch {
  /** To download cards, to hand them over, or to add a person to the family, which needs no ticked cards. */
  purpose: 'P' | 'D' | 'A';
  onAccepted?: (identity: Identity, hand: CardsInHand) => void;
}

/** Another search may bring the same members in another order. */
const idsOf = ({ uId, memberId, cardNo }: BenMemberRecord): string =>
  [uId, memberId, cardNo].join('~');

/** A family's approved members, one of whom proves who they are: mostly for cards that are ticked. */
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
