import type { Routes } from '@/app/routes';
import type { ActionTab } from '@/features/member/actionTabs';
import type { Refusal } from '@/features/member/refusals';
import type { ActiveTabs } from '@/services/replies/searchReplies';
import { getBenCardStatusDetails } from '@/settings/memberStatus';
import type { BenMemberRecord } from '@/settings/records';

/** The outcome of a press on a member's button. */
export type Outcome =
  | { open: ActionTab }
  /** One of the family must prove who they are first. */
  | 'authenticate'
  | Refusal;

interface Situation {
  /** The role of the signed-in user. */
  role: string;
  /**
   * Beneficiaries who came by a code on their phone have shown nothing yet that ties them to a family: it is "closed"
   * to them until one of its members has "proven" who they are.
   */
  family: 'open' | 'closed' | 'proven';
  flags: ActiveTabs;
}

const isUnidentified = ({ aadharStatus, aadharId }: BenMemberRecord): boolean =>
  !(aadharStatus && aadharStatus !== 'U' && aadharId);

/** The tab of the member's next step, where their source list allows it. */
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

/** Whether the member's row only tells how things stand. */
export const isAtRest = ({ cardStatus }: BenMemberRecord): boolean =>
  [...finished, 'S'].includes(cardStatus ?? '');

/** The members for whom something can still be done, and the place of one among them. */
export function handOver(
  member: BenMemberRecord,
  family: readonly BenMemberRecord[],
): Pick<Routes['OperatorActionView'], 'Beninfo' | 'familyMember' | 'BenIndex'> {
  const familyMember = family.filter(({ cardStatus }) => !finished.includes(cardStatus ?? ''));
  return { Beninfo: member, familyMember, BenIndex: familyMember.indexOf(member) };
}
