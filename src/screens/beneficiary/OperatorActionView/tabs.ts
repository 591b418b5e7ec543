/*
 * Works out a member's tabs from three things: the action that suits the card, the flags of the
 * source list, and the session. The order of the result matters, because `useActionView` opens the
 * second entry when a member is picked.
 */
import type { Tab } from '@/features/member/actionTabs';
import type { AppState } from '@/Store/state';
import type { ActiveTabs } from '@/services/replies/searchReplies';
import { getBenCardStatusDetails } from '@/settings/memberStatus';
import type { BenMemberRecord } from '@/settings/records';
import { traitsOf } from '@/settings/schemes';

type Session = Pick<AppState, 'currentUser' | 'isBenUser' | 'selectedMasterSchemeCode'>;

/**
 * The tabs for a member. They depend on the state of the member's card, on the rules of their source list, and on who
 * is signed in.
 */
export function tabsFor(
  member: BenMemberRecord,
  allowed: ActiveTabs,
  { currentUser, isBenUser, selectedMasterSchemeCode }: Session,
): Tab[] {
  const isAgency = currentUser === 'Agency Operator';
  // An agency passes without rules, because neither of its possible tabs, "Search" and "Card
  // Delivery", depends on them.
  if (!isAgency && Object.keys(allowed).length === 0) {
    return [];
  }
  const { action } = getBenCardStatusDetails(member);
  const hasCard = action === 'Redo e-KYC';
  // A flag counts only if it is exactly "Y", so null or a missing flag hides the tab. "Download
  // Card" needs no flag.
  const offers: readonly [Tab, boolean][] = [
    ['e-KYC', action === 'e-KYC' && allowed.ENROLLMENT === 'Y'],
    ['Redo e-KYC', hasCard && allowed.REDO_EKYC === 'Y'],
    ['Add Family Member', hasCard && allowed.ADD_MEMBER === 'Y'],
    ['Download Card', hasCard],
    ['Link Aadhaar', action === 'Link Aadhaar' && allowed.LINK_AADHAAR === 'Y'],
  ];
  // This is kept out of `offers`, whose rows are all dropped for an agency.
  const delivers = hasCard && !isBenUser && traitsOf(selectedMasterSchemeCode).deliversCards;
  return [
    'Search',
    ...offers.filter(([, isOffered]) => isOffered && !isAgency).map(([tab]) => tab),
    ...(delivers ? (['Card Delivery'] as const) : []),
  ];
}
