import { getSenvoriaBenCardStatusDetails } from '@/settings/memberStatus';
import type { BenMemberRecord } from '@/settings/records';

const atRest = ['P', 'R', 'E'];

/** What a press on a member opens. Undefined if their enrolment waits for approval, was rejected or has expired. */
export function nextStepOf(
  member: BenMemberRecord,
): 'enrol' | 'card' | 'in production' | undefined {
  if (member.sourceType === 'YEXA' && atRest.includes(member.cardStatus ?? '')) {
    return undefined;
  }
  if (getSenvoriaBenCardStatusDetails(member)?.actionstatus !== 'Download Card') {
    return 'enrol';
  }
  return String(member.cardNo ?? '').includes('_') ? 'in production' : 'card';
}
