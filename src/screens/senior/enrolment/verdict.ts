import type { EkycDetails, SeniorEligibilityResult } from '@/services/replies/enrolmentReplies';
import { recordOf } from '@/settings/helpers';

const notEligible = 'You are not eligible for REVOZ 70 years or more Scheme as per the guidelines.';

/** Either the e-KYC details of an eligible person, or the reason why they are not eligible. */
export interface Verdict {
  ekyc?: EkycDetails;
  refusal?: string;
}

/**
 * Reads from the servers' answer whether a person is eligible. Undefined if the answer is neither yes nor no, so that
 * the servers have to be asked again. `bar` gives the reason if the scheme leaves the person out whatever the servers
 * answer.
 */
export function verdictIn(
  { status, benEkycDtlsVo }: SeniorEligibilityResult,
  bar?: (ekyc: EkycDetails) => string | undefined,
): Verdict | undefined {
  const ekyc = recordOf(benEkycDtlsVo);
  const refusal = bar?.(ekyc) ?? (String(status) === 'false' ? notEligible : undefined);
  if (refusal) {
    return { refusal };
  }
  return String(status) === 'true' && ekyc.yearOfBirth ? { ekyc } : undefined;
}
