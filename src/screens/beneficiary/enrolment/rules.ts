import { isUnused } from '@/features/aadhaarExchange/calls';
import type { ExchangeOptions } from '@/features/aadhaarExchange/useAadhaarExchange';
import { getBenCardStatusDetails } from '@/settings/memberStatus';
import type { BenMemberRecord } from '@/settings/records';
import type { EnrolmentKind } from './enrolmentRequest';

/**
 * Says where the Aadhaar number for an e-KYC comes from. If it is typed, it must not belong to another card already.
 */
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
