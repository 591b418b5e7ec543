import { aesUtil } from '@/services/ciphers';
import { drux } from '@/services/drux';
import { CallFailure, noAnswerMessage } from '@/services/failures';
import { type FamilyLimit, kwyx } from '@/services/kwyx';
import type { SentCodeReply } from '@/services/replies/mobileReplies';
import { constants } from '@/settings/constants';

const refused = (message: string): CallFailure => new CallFailure('refused', message);

/**
 * Fails if too many people use the number already. If the servers can't check this, the number passes, unless the check
 * is `needed`.
 */
export async function checkLimit(request: FamilyLimit, needed: boolean): Promise<void> {
  const reply = await kwyx.checkMobileFamilies(request).catch((error) => {
    if (!needed && error instanceof CallFailure && error.rejected && !error.sessionExpired) {
      return undefined;
    }
    throw error;
  });
  if (String(reply?.status) === 'false') {
    throw refused("One mobile number can't be used for more than 5 family members");
  }
}

/** Sends a one-time password. */
export const sendCode = async (mobileNumber: string): Promise<SentCodeReply> =>
  drux.verifyMobile({ mobileNumber: await aesUtil.encrypt(constants.secretKey, mobileNumber) });

/** Fails if the typed password is not the one that was sent. */
export async function checkCode(
  { transactionid }: SentCodeReply,
  mobileotp: string,
): Promise<void> {
  const { message } = await drux.verifyMobileOTP({
    transactionid: String(transactionid),
    mobileotp,
  });
  if (message !== 'success') {
    throw refused(message || noAnswerMessage);
  }
}
