import { type CaptureKind, captureToken } from '@/features/capture/rules';
import type { AadhaarInitReply, AadhaarValidateReply } from '@/services/replies/aadhaarReplies';
import type { StringKey } from '@/settings/AppString';
import type { BenMemberRecord, Identifier, Maybe } from '@/settings/records';
import { type ChosenCodes, sessionSchemeCode, sessionStateCode } from '@/settings/schemes';
import type { Exchange } from './machine';

export type AuthType = 'AUTHENTICATION' | 'EKYC';

/** What an authentication is for. */
export type AuthPurposeCode =
  /** A beneficiary's family, or a patient. */
  | 'K'
  /** e-KYC, and doing it again. */
  | 'N'
  | 'R'
  /** Printing cards and delivering them. */
  | 'P'
  | 'D'
  /** Linking a number, adding a member, and enrolling a person who is in no list. */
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

/** Whose Aadhaar is to be authenticated. */
export type Subject =
  | { member: BenMemberRecord; purpose: AuthPurposeCode }
  /** State, scheme, family and member. */
  | { ids: readonly Maybe<Identifier>[]; purpose: AuthPurposeCode }
  | { userId: string };

/** How the servers are told who it is; never sent or kept in the clear. */
export function subjectText(subject: Subject, aadhaar: string, chosen: ChosenCodes): string {
  if ('userId' in subject) {
    return subject.userId;
  }
  return [...idsOf(subject, chosen), aadhaar, subject.purpose].join('~');
}

/** Tells persons apart, and what they authenticate themselves for. Source lists may lack a member's id. */
export const personOf = (subject: Subject, chosen: ChosenCodes): string =>
  [subjectText(subject, '', chosen), 'member' in subject && subject.member.uId].join();

type Person = Exclude<Subject, { userId: string }>;

/** For these the master scheme decides how state and scheme are named; the others take them as they are stored. */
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

/** What was given to prove it, as the servers take it. */
export function tokenOf({
  mode,
  otp,
  capture,
}: Pick<Exchange, 'mode' | 'otp' | 'capture'>): string {
  const kind = mode && modes[mode].capture;
  return kind && capture ? captureToken(kind, capture) : otp;
}

/**
 * Whether an answer that calls itself accepted belongs to this very authentication. `status` is deciphered. An e-KYC by
 * one-time password has a mark before the id.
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
