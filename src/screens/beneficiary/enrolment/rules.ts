import { isUnused } from '@/features/aadhaarExchange/calls';
import type { ExchangeOptions } from '@/features/aadhaarExchange/useAadhaarExchange';
import type { AadhaarValidateReply } from '../../../services/aadhaarReplies';
import type { MatchRequest } from '../../../services/kwyx';
import { calculate_age_from_year } from '../../../settings/dates';
import { getBenCardStatusDetails } from '../../../settings/memberStatus';
import type { BenMemberRecord } from '../../../settings/records';
import { type ChosenCodes, stateCodeOf } from '../../../settings/schemes';
import type { EnrolmentKind } from './enrolmentRequest';

/** Where the Aadhaar number comes from. Whoever types one must not have used it for another card. */
export function numberFor(
  kind: EnrolmentKind,
  member: BenMemberRecord,
): Pick<ExchangeOptions, 'number' | 'check'> {
  if (kind === 'L') {
    return { number: { entry: 'hidden' }, check: isUnused };
  }
  return kind === 'N' && getBenCardStatusDetails(member).status === 'Unidentified'
    ? { number: { entry: 'plain' }, check: isUnused }
    : {};
}

/** What the list says of a member, to be compared with their e-KYC. */
export function matchRequest(
  member: BenMemberRecord,
  { txn, txn_date }: AadhaarValidateReply,
  chosen: ChosenCodes,
): MatchRequest {
  const age = calculate_age_from_year(member.dob);
  return {
    statecode: stateCodeOf(chosen, member.stateCode),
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
