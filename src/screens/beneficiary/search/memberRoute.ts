import type { Routes } from '@/app/routes';
import type { ActionTab } from '@/features/member/actionTabs';
import type { Refusal } from '@/features/member/refusals';
import type { ActiveTabs } from '@/services/replies/searchReplies';
import { getBenCardStatusDetails } from '@/settings/memberStatus';
import type { BenMemberRecord } from '@/settings/records';

/** The outcome of a press on a member's button. */
export type Outcome =
  | { open: ActionTab }
  /** A member of the family must prove who they are first. */
  | 'authenticate'
  | Refusal;

interface Situation {
  /** The role of the signed-in user. */
  role: string;
  /**
   * Whether the user may act for the family. To most users every family is "open". To a beneficiary who signed in with
   * a code on their phone it is "closed", because nothing ties them to the family yet. It stays so until one of its
   * members has "proven" who they are.
   */
  family: 'open' | 'closed' | 'proven';
  flags: ActiveTabs;
}

const isUnidentified = ({ aadharStatus, aadharId }: BenMemberRecord): boolean =>
  !(aadharStatus && aadharStatus !== 'U' && aadharId);

/** The tab for the member's next step, if the rules of their source list allow that step. */
function tabFor(member: BenMemberRecord, flags: ActiveTabs): ActionTab | undefined {
  const { action } = getBenCardStatusDetails(member);
  if (action === 'Redo e-KYC') {
    return 'Download Card';
  }
  const flag = { 'Link Aadhaar': flags.LINK_AADHAAR, 'e-KYC': flags.ENROLLMENT, '': '' }[action];
  return action && flag === 'Y' ? action : undefined;
}

export function outcomeOf(member: BenMemberRecord, { role, family, flags }: Situation): Outcome {
  const tab = tabFor(member, flags);
  if (family === 'closed' && isUnidentified(member)) {
    return 'unidentified';
  }
  if (family === 'open' && role === 'Agency Operator') {
    return tab === 'Download Card' ? { open: 'Card Delivery' } : 'not applicable';
  }
  if (tab === undefined) {
    return 'not applicable';
  }
  if (family === 'closed') {
    return 'authenticate';
  }
  if (family === 'proven' && tab === 'Link Aadhaar') {
    return 'unidentified';
  }
  const isInProduction = tab === 'Download Card' && String(member.cardNo ?? '').includes('_');
  return isInProduction ? 'in production' : { open: tab };
}

const finished = ['P', 'R', 'D', 'Expired', 'E'];

/** Whether the user can do nothing for the member. The member's row then only shows a status. */
export const isAtRest = ({ cardStatus }: BenMemberRecord): boolean =>
  [...finished, 'S'].includes(cardStatus ?? '');

/**
 * The members of the family and the place of the chosen one among them. Members whose card is pending, rejected,
 * disabled or expired are left out.
 */
export function handOver(
  member: BenMemberRecord,
  family: readonly BenMemberRecord[],
): Pick<Routes['OperatorActionView'], 'Beninfo' | 'familyMember' | 'BenIndex'> {
  const familyMember = family.filter(({ cardStatus }) => !finished.includes(cardStatus ?? ''));
  return { Beninfo: member, familyMember, BenIndex: familyMember.indexOf(member) };
}
