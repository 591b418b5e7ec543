import { type CaptureKind, captureToken } from '@/features/capture/rules';
import type { AadhaarInitReply, AadhaarValidateReply } from '@/services/replies/aadhaarReplies';
import type { StringKey } from '@/settings/AppString';
import type { BenMemberRecord, Identifier, Maybe } from '@/settings/records';
import { type ChosenCodes, sessionSchemeCode, sessionStateCode } from '@/settings/schemes';
import type { Exchange } from './machine';

export type AuthType = 'AUTHENTICATION' | 'EKYC';

/** What an authentication is for. */
export type AuthPurposeCode =
  /** K lets a beneficiary act for a family, or proves who a hospital's patient is. */
  | 'K'
  /** N is for an e-KYC, R for another e-KYC of the same member. */
  | 'N'
  | 'R'
  /** P is for the download of cards, D for their delivery. */
  | 'P'
  | 'D'
  /** L links an Aadhaar number, A adds a member to a family, and F enrols a new family or a senior citizen. */
  | 'L'
  | 'A'
  | 'F';

export type AuthMode = 'AADHAAR_OTP' | 'AADHAAR_FINGERPRINT' | 'AADHAAR_IRIS' | 'AADHAAR_FACEAUTH';

export const modes: Readonly<Record<AuthMode, { capture?: CaptureKind; label: StringKey }>> = {
  AADHAAR_OTP: { label: 'aadhaarOtp' },
  AADHAAR_FINGERPRINT: { capture: 'fingerprint', label: 'fingerPrint' },
  AADHAAR_IRIS: { capture: 'iris', label: 'IRISScan' },
  AADHAAR_FACEAUTH: { capture: 'face', label: 'faceAuth' },
};

/** The person who has to prove who they are. */
export type Subject =
  | { member: BenMemberRecord; purpose: AuthPurposeCode }
  /** The ids of the state, the scheme, the family and the member, in this order. */
  | { ids: readonly Maybe<Identifier>[]; purpose: AuthPurposeCode }
  | { userId: string };

/**
 * The text that tells the servers who the person is. It may hold the Aadhaar number, so it is never sent or stored
 * unenciphered.
 */
export function subjectText(subject: Subject, aadhaar: string, chosen: ChosenCodes): string {
  if ('userId' in subject) {
    return subject.userId;
  }
  return [...idsOf(subject, chosen), aadhaar, subject.purpose].join('~');
}

/**
 * A text that is different for each person and each purpose. It needs `uId`, because some source lists have no member
 * ids.
 */
export const personOf = (subject: Subject, chosen: ChosenCodes): string =>
  [subjectText(subject, '', chosen), 'member' in subject && subject.member.uId].join();

type Person = Exclude<Subject, { userId: string }>;

/**
 * The purposes for which the master scheme decides how the state and the scheme are named. All others use the stored
 * codes.
 */
const byScheme: readonly AuthPurposeCode[] = ['N', 'R', 'P', 'L'];

function idsOf(subject: Person, chosen: ChosenCodes): readonly Maybe<Identifier>[] {
  if ('ids' in subject) {
    return subject.ids;
  }
  const { stateCode, familyId, memberId } = subject.member;
  return byScheme.includes(subject.purpose)
    ? [sessionStateCode(chosen, stateCode), sessionSchemeCode(chosen), familyId, memberId]
    : [stateCode, chosen.selectedSchemeCode, familyId, memberId];
}

/** The one-time password or the capture, in the form that the servers expect. */
export function tokenOf({
  mode,
  otp,
  capture,
}: Pick<Exchange, 'mode' | 'otp' | 'capture'>): string {
  const kind = mode && modes[mode].capture;
  return kind && capture ? captureToken(kind, capture) : otp;
}

/**
 * Whether an answer accepts the person and belongs to this authentication. `status` is the deciphered status of the
 * answer. `marked` is true for an e-KYC by one-time password, whose status has "UKC:" before the id.
 */
export function isProven(
  status: string,
  { ts }: AadhaarValidateReply,
  { transactionid }: AadhaarInitReply,
  marked: boolean,
): boolean {
  const [verdict, id = '', time] = status.split('~');
  return (
    verdict === 'true' &&
    (marked ? id.replace('UKC:', '') : id) === String(transactionid) &&
    time === String(ts)
  );
}
