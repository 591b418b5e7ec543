/*
 * Checks which answers of the servers count as a yes, as a no, or as neither, with and without a
 * `bar`.
 */
import type { SeniorEligibilityResult } from '@/services/replies/enrolmentReplies';
import { type Verdict, verdictIn } from './verdict';

const ekyc = { state: 'Odisha', yearOfBirth: '24-12-1950' };
/**
 * Refuses everybody, so the cases show that its reason wins over a 'true' and also settles an
 * unclear status.
 */
const barred = () => 'Your State takes no part';

// A 'false' needs no details to be a refusal, but a 'true' counts only with a year of birth.
test.each<[SeniorEligibilityResult, Parameters<typeof verdictIn>[1], Verdict | undefined]>([
  [{ status: 'true', benEkycDtlsVo: ekyc }, undefined, { ekyc }],
  [
    { status: 'false', benEkycDtlsVo: '' },
    undefined,
    { refusal: expect.stringContaining('not eligible') },
  ],
  [{ status: 'true', benEkycDtlsVo: ekyc }, barred, { refusal: 'Your State takes no part' }],
  [{ status: null, benEkycDtlsVo: ekyc }, barred, { refusal: 'Your State takes no part' }],
  // These answers say neither yes nor no, or say yes without the details that the form needs.
  [{ status: null, benEkycDtlsVo: ekyc }, undefined, undefined],
  [{ status: 'PENDING', benEkycDtlsVo: ekyc }, undefined, undefined],
  [{ status: 'true', benEkycDtlsVo: null }, undefined, undefined],
  [{ status: 'true', benEkycDtlsVo: { yearOfBirth: '' } }, undefined, undefined],
])('the verdict on the answer %j, if `bar` is %p', (reply, bar, verdict) => {
  expect(verdictIn(reply, bar)).toEqual(verdict);
});
