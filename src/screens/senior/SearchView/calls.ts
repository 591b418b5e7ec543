import { store } from '@/Store/store';
import { aesUtil } from '@/services/ciphers';
import { CallFailure, isRefusal } from '@/services/failures';
import { kwyx, type SeniorSearchRequest } from '@/services/kwyx';
import type { SearchCaptcha } from '@/services/replies/searchReplies';
import type { BenFamilyRecord } from '@/settings/records';
import type { Criteria } from './criteria';

/**
 * A sentence or a record in place of the list of families may say that nobody was found, or something else. The same is
 * true of an error status without a message. So both count as a refusal: the operator reads it, and can then enrol the
 * person as new.
 */
const refusedWithoutList = (error: unknown): never => {
  if (error instanceof CallFailure) {
    const { data, kind, message, status } = error;
    const hasNoList = kind === 'unreadable' && !Array.isArray(data);
    if (hasNoList || (kind === 'unreachable' && isRefusal(error))) {
      const words = hasNoList && typeof data === 'string' ? data : message;
      throw new CallFailure('refused', words, { data, ...(status && { status }) });
    }
  }
  throw error;
};

/** Searches for senior citizens. The captcha can't be used again, whatever the servers answer. */
export async function findSeniors(
  { aadhaar, familyId, state }: Criteria,
  typed: string,
  captcha: SearchCaptcha | undefined,
): Promise<readonly BenFamilyRecord[]> {
  const login = store.getState().validateResponse.transactionid ?? '';
  const [valueUid, text] = await Promise.all([
    aesUtil.encrypt(login, aadhaar),
    aesUtil.encrypt(login, typed),
  ]);
  const request: SeniorSearchRequest = {
    stateCd: state?.code ?? '9',
    districtCd: '',
    scheme: 'YEXA',
    searchType: familyId ? 'fid' : null,
    value: familyId || null,
    searchTypeUid: 'uid',
    valueUid,
    name: '',
    gender: null,
    fatherName: null,
    lgd: {
      mandalOrMuncipal: '',
      ruralOrUrban: null,
      villageCd: null,
      mandalCd: null,
      block: familyId ? '' : 'T',
    },
    pageNumber: 0,
    pageSize: 3,
    transactionId: captcha?.transactionid || undefined,
    captcha: text,
  };
  return kwyx.getSenvoriaNameSearch(request).catch(refusedWithoutList);
}
