import type { Routes } from '../../../app/routes';
import type { AppState } from '../../../Store/state';
import type { ActiveTabs } from '../../../services/searchReplies';
import { getBenCardStatusDetails } from '../../../settings/memberStatus';
import type { BenMemberRecord } from '../../../settings/records';

type Tab = Routes['OperatorActionView']['currentTab'];

/** What follows when somebody presses a member's button. */
export type Outcome =
  | { open: Tab }
  /** One of the family must prove who they are first. */
  | 'authenticate'
  | 'not applicable'
  | 'in production'
  | 'unidentified';

/** The title and text of the outcomes that are only told. */
export const explanations = {
  'not applicable': ['ERROR', 'Sorry, This feature is not applicable'],
  'in production': [
    ' ',
    'Your card is getting processed, pls wait for some time, thank you for your patience',
  ],
  unidentified: [
    ' ',
    'For Unidentified users, you cannot authenticate via beneficiary login. Kindly approach operator for authentication.',
  ],
} as const;

/** Beneficiaries who came by a code on their phone have shown nothing yet that ties them to a family. */
export const mustAuthenticate = ({
  isBenUser,
  benAuthMode,
}: Pick<AppState, 'isBenUser' | 'benAuthMode'>): boolean =>
  isBenUser && benAuthMode === 'Mobile_OTP';

interface Situation {
  /** The role of whoever is signed in. */
  role: string;
  /** "proven": one of the family has authenticated since the login. */
  family: 'open' | 'closed' | 'proven';
  flags: ActiveTabs;
}

const isUnidentified = ({ aadharStatus, aadharId }: BenMemberRecord): boolean =>
  !(aadharStatus && aadharStatus !== 'U' && aadharId);

export function outcomeOf(member: BenMemberRecord, { role, family, flags }: Situation): Outcome {
  const { action } = getBenCardStatusDetails(member);
  const canEnrol = action === 'e-KYC' && flags.ENROLLMENT === 'Y';
  if (family === 'closed') {
    if (isUnidentified(member)) {
      return 'unidentified';
    }
    return canEnrol || action === 'Redo e-KYC' ? 'authenticate' : 'not applicable';
  }
  if (family === 'open' && role === 'Agency Operator') {
    return action === 'Redo e-KYC' ? { open: 'Card Delivery' } : 'not applicable';
  }
  if (action === 'Link Aadhaar' && flags.LINK_AADHAAR === 'Y') {
    return family === 'proven' ? 'unidentified' : { open: 'Link Aadhaar' };
  }
  if (canEnrol) {
    return { open: 'e-KYC' };
  }
  if (action === 'Redo e-KYC') {
    return String(member.cardNo ?? '').includes('_') ? 'in production' : { open: 'Download Card' };
  }
  return 'not applicable';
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
