import { captureToken } from '@/features/capture/rules';
import type { Capture } from '@/features/capture/useRdCapture';
import { isOnline } from '@/platform/network';
import { actions } from '@/Store/state';
import { store } from '@/Store/store';
import { aesUtil } from '@/services/ciphers';
import { CallFailure } from '@/services/failures';
import { kwyx } from '@/services/kwyx';
import { findPosition } from '@/services/position';
import type { CheckReply } from '@/services/replies/loginReplies';
import { auditSession, startSession } from '@/services/session';
import { type Form, isByCode } from './rules';

/** Asks the servers whom the typed id belongs to, and by which modes that user can log in. */
export async function check({ userType, id, captcha, captchaText }: Form): Promise<CheckReply> {
  const captchaId = captcha?.transactionid ?? '';
  return kwyx.benAuthCheck({
    role: userType,
    loginid: id,
    captcha: await aesUtil.encrypt(captchaId, captchaText),
    captchaId,
  });
}

/** Opens a login with the chosen mode. If the user proves themselves by a code, the servers send it now. */
export async function open({ userType, id, userid, mode }: Form): Promise<Partial<Form>> {
  const init = await kwyx.benAuthInit({
    role: userType,
    userid: userType === 'ben' ? id : userid,
    authmode: mode,
    usertype: 'string',
  });
  const loginPicture = init.captcha ? await aesUtil.decrypt(init.transactionid, init.captcha) : '';
  if (userType === 'user') {
    store.dispatch(actions.saveInitResponse(init));
  }
  // The new login makes the old code and the old captcha invalid.
  return { mode, init, loginPicture, code: '', loginCaptchaText: '' };
}

/**
 * The proof that the chosen mode asks for, as it is sent. Codes and passwords are enciphered with the id of the login,
 * captures are not.
 */
const proofOf = (
  { mode, password, code }: Form,
  capture: Capture | undefined,
  key: string,
): string | Promise<string> =>
  capture?.result
    ? captureToken(capture.kind, capture.result)
    : aesUtil.encrypt(key, isByCode(mode) ? code : password);

/**
 * Does everything that follows a press of LOGIN. Returns whether a session has begun. It hasn't if an operator must
 * prove their own identity first.
 */
export async function logIn(form: Form, capture: Capture | undefined): Promise<boolean> {
  const { userType, mode, init, id, loginCaptchaText } = form;
  // Without a connection the login fails here, before the phone looks for satellites.
  if (!(await isOnline())) {
    throw CallFailure.offline();
  }
  const place = await findPosition();
  const key = init?.transactionid ?? '';
  const isBenUser = userType === 'ben';
  const validated = await kwyx.benAuthValidate({
    role: userType,
    transactionid: key,
    ...(!isBenUser && { authtransaction: init?.authtransaction }),
    token: await proofOf(form, capture, key),
    captcha: await aesUtil.encrypt(key, loginCaptchaText),
    language: 'English',
  });
  const { transactionid, authtoken } = validated;
  const user = await kwyx.benAuthDecrypt({
    ...(!isBenUser && { role: 'user' }),
    transactionid,
    authtoken,
  });
  const begun = startSession({
    isBenUser,
    benAuthMode: mode,
    primaryBenMobile: isBenUser ? await aesUtil.encrypt(key, id) : '',
    validated,
    user,
  });
  if (begun) {
    // The login doesn't wait for the audit, and succeeds even if the audit fails.
    auditSession('Login', place).catch(() => undefined);
  }
  return begun;
}
