import { getSenvoriaBenCardStatusDetails } from '@/settings/memberStatus';
import type { BenMemberRecord } from '@/settings/records';

const atRest = ['P', 'R', 'E'];

/** What a press on a member leads to; nothing while their enrolment waits, or has ended. */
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
