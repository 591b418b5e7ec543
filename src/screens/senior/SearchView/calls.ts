import { store } from '@/Store/store';
import { aesUtil } from '@/services/ciphers';
import { CallFailure } from '@/services/failures';
import { kwyx, type SeniorSearchRequest } from '@/services/kwyx';
import type { SearchCaptcha } from '@/services/replies/searchReplies';
import type { BenFamilyRecord } from '@/settings/records';
import type { Criteria } from './criteria';

/**
 * A sentence or a record in place of the list of families may say that nobody was found, or something else. So it
 * counts as a refusal: the operator reads it, and can then enrol the person as new.
 */
const refusedWithoutList = (error: unknown): never => {
  if (error instanceof CallFailure && error.kind === 'unreadable' && !Array.isArray(error.data)) {
    const { data, message } = error;
    throw new CallFailure('refused', typeof data === 'string' ? data : message, { data });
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
