import { store } from '@/Store/store';
import { aesUtil } from '@/services/ciphers';
import { kwyx } from '@/services/kwyx';
import type { EnrolmentReply } from '@/services/replies/enrolmentReplies';
import { traitsOf } from '@/settings/schemes';
import { type Enrolment, enrolmentRequest } from './enrolmentRequest';

/**
 * Sends the request for a member's card. One master scheme has a service of its own, which also takes the newcomers of
 * all other schemes.
 */
export async function enrol(enrolment: Enrolment): Promise<EnrolmentReply> {
  const session = store.getState();
  const login = session.validateResponse.transactionid ?? '';
  const sealed = await aesUtil.encrypt(login, enrolment.identity.aadhaar);
  const request = enrolmentRequest(enrolment, sealed, session);
  return enrolment.newcomer || traitsOf(session.selectedMasterSchemeCode).hasOwnEnrolment
    ? kwyx.saveEnrolmentDetailsV2(request)
    : kwyx.saveEnrolmentDetailsV3(request);
}
