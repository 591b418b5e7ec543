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

/** A search for families, and the page to show of it. The first page is 1. */
export interface Wanted {
  criteria: Criteria;
  page: number;
  size: number;
}

/** Searches for families. The captcha can't be used again, whatever the servers answer. */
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

/** Asks the servers whether new families may be enrolled. */
export const fetchEnrolmentFlag = (): Promise<unknown> =>
  kwyx.checkEnrollEligibility({
    key: 'isNewEnrollReq',
    statecode: String(store.getState().currentUserRole.stateCode ?? ''),
    schemeCode: 'WEB',
  });
