import { store } from '@/Store/store';
import { type Criteria, searchRequest, typeOf } from '@/screens/beneficiary/search/criteria';
import { aesUtil } from '@/services/ciphers';
import { type CaptchaSubject, kwyx } from '@/services/kwyx';
import type { SearchCaptcha } from '@/services/replies/searchReplies';
import type { BenFamilyRecord } from '@/settings/records';

const login = (): string => store.getState().validateResponse.transactionid ?? '';

export const fetchCaptcha = ({ stateCode, schemeCode }: CaptchaSubject): Promise<SearchCaptcha> =>
  kwyx.generateCaptcha({
    role: store.getState().currentUser,
    transactionid: login(),
    stateCode,
    schemeCode,
  });

/** A page of the families that are looked for, counted from 1. */
export interface Wanted {
  criteria: Criteria;
  page: number;
  size: number;
}

/** Spends the captcha, whatever the answer. */
export async function findFamilies(
  { criteria, page, size }: Wanted,
  typed: string,
  captcha: SearchCaptcha | undefined,
): Promise<readonly BenFamilyRecord[]> {
  const request = searchRequest(criteria, page, size);
  const isSecret = typeOf(criteria) === 'uid';
  const [value, text] = await Promise.all([
    isSecret ? aesUtil.encrypt(login(), request.value) : request.value,
    aesUtil.encrypt(login(), typed),
  ]);
  return kwyx.getSearchResultV2({
    ...request,
    value,
    captcha: text,
    transactionid: captcha?.transactionid,
  });
}

/** Whether new families may enrol. */
export const fetchEnrolmentFlag = (): Promise<unknown> =>
  kwyx.checkEnrollEligibility({
    key: 'isNewEnrollReq',
    statecode: String(store.getState().currentUserRole.stateCode ?? ''),
    schemeCode: 'WEB',
  });
