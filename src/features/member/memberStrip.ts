import { getBenCardStatusDetails } from '@/settings/memberStatus';
import type { BenMemberRecord } from '@/settings/records';
import type { Tab } from './actionTabs';

interface Selection {
  /** What the cards are ticked for. The note below the tiles names it. */
  purpose: string;
  noPhoto: string;
}

/** The tabs in which cards are ticked. They list approved members only. */
const selections: Readonly<Partial<Record<Tab, Selection>>> = {
  'Download Card': {
    purpose: 'download',
    noPhoto: 'Photo is not available. Please Redo-eKYC and try again to download card.',
  },
  'Card Delivery': {
    purpose: 'delivery',
    noPhoto: 'Photo is not available. Please Redo-eKYC and try again.',
  },
};

export const selectionFor = (action: Tab | undefined): Selection | undefined =>
  action && selections[action];

/** The status that a tab shows for a member, with its colour. */
export const statusIn = (
  action: Tab | undefined,
  member: BenMemberRecord,
): { status: string; color: string } =>
  selectionFor(action) ? { status: 'Approved', color: '#64BC26' } : getBenCardStatusDetails(member);

/**
 * Whether a member's card was delivered already. This counts only in the delivery tab, because a card can be downloaded
 * again and again.
 */
export const isDelivered = (action: Tab | undefined, member: BenMemberRecord): boolean =>
  action === 'Card Delivery' && member.cardPrintStatus === 'DELIVERED';

/** Why a member's card can't be ticked. It is undefined if the card can be ticked. */
export function tickRefusal(
  { noPhoto }: Selection,
  { cardNo, photo }: BenMemberRecord,
): string | undefined {
  if (String(cardNo ?? '').includes('_')) {
    return 'Your card is getting processed, pls wait for some time, thank you for your patience';
  }
  return photo ? undefined : noPhoto;
}

/** The members after a tick: one of them is now ticked, or no longer ticked. */
export const withTick = (members: readonly BenMemberRecord[], index: number): BenMemberRecord[] =>
  members.map((member, at) =>
    at === index ? { ...member, isChecked: !member.isChecked } : member,
  );
