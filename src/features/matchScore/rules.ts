import { CallFailure } from '@/services/failures';
import type { MatchRequest } from '@/services/kwyx';
import type { AadhaarValidateReply } from '@/services/replies/aadhaarReplies';
import { calculate_age_from_year } from '@/settings/dates';
import type { BenMemberRecord, Identifier, Maybe } from '@/settings/records';

/**
 * The details of a member in the source list, to be compared with their e-KYC. `statecode` is given if the list has
 * another code for the state than the record.
 */
export function matchRequest(
  member: BenMemberRecord,
  { txn, txn_date }: AadhaarValidateReply,
  statecode = member.stateCode,
): MatchRequest {
  const age = calculate_age_from_year(member.dob);
  return {
    statecode,
    nameby: member.name ?? '',
    ageby: age === 'NA' ? 0 : age,
    genderby: member.gender ?? '',
    fnameby: member.fatherOrGuardianName ?? '',
    doccontent: '',
    txnId: txn ?? '',
    ekycDate: txn_date ?? '',
    familyId: member.familyId ?? '',
  };
}

/**
 * The score as a number from 0 to 1. It is 0 if the servers can't compare the person. An answer that is no score is a
 * failure.
 */
export function scoreOf(reply: Maybe<Identifier>): number {
  const text = String(reply ?? '');
  const score = text === 'NA' ? 0 : Number(text);
  if (text === '' || !(score >= 0 && score <= 1)) {
    throw CallFailure.unreadable(reply);
  }
  return score;
}

export const percentOf = (score: number): string =>
  score > 0 ? `${(score * 100).toFixed(2)} %` : '0 %';

/** From this score on a request needs no approval, unless it is of a kind that always needs one. */
const HIGH = 0.8;

interface Band {
  text: string;
  color: string;
}

export function bandOf(score: number, needsApproval = false): Band {
  const isHigh = score >= HIGH;
  const share = isHigh ? 'greater' : 'less';
  const outcome =
    isHigh && !needsApproval
      ? 'auto approved and card can be downloaded'
      : 'sent for ISA/SHA approval process';
  return {
    text: `Match score calculated by using Aadhaar eKYC data and the source information is ${share} than 80%. This eKYC request will be ${outcome} after successful submission.`,
    color: isHigh ? '#09D800' : '#FFD20E',
  };
}
