import type { EkycDetails, SeniorEligibilityResult } from '@/services/replies/enrolmentReplies';
import { recordOf } from '@/settings/helpers';

const notEligible = 'You are not eligible for REVOZ 70 years or more Scheme as per the guidelines.';

/** Either who they are, or why the scheme is not for them. */
export interface Verdict {
  ekyc?: EkycDetails;
  refusal?: string;
}

/** `bar` says whom the scheme leaves out whatever the servers answer. Neither yes nor no: it has to be asked again. */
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
