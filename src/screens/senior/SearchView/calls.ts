import { store } from '@/Store/store';
import { aesUtil } from '@/services/ciphers';
import { kwyx } from '@/services/kwyx';
import type { SearchCaptcha } from '@/services/replies/searchReplies';
import type { BenFamilyRecord } from '@/settings/records';
import type { Criteria } from './criteria';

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
  return kwyx.getSenvoriaNameSearch({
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
  });
}
