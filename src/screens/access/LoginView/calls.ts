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

/** Asks who the typed id is, and how they may prove it. */
export async function check({ userType, id, captcha, captchaText }: Form): Promise<CheckReply> {
  const captchaId = captcha?.transactionid ?? '';
  return kwyx.benAuthCheck({
    role: userType,
    loginid: id,
    captcha: await aesUtil.encrypt(captchaId, captchaText),
    captchaId,
  });
}

/** Opens a login by the form's mode. Where that is a code, the servers send it now. */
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
  // The old code and the letters of the old picture are worth nothing any more.
  return { mode, init, loginPicture, code: '', loginCaptchaText: '' };
}

/** What the chosen mode asks for, as it travels: a capture in clear, all else under the login's own id. */
const proofOf = (
  { mode, password, code }: Form,
  capture: Capture | undefined,
  key: string,
): string | Promise<string> =>
  capture?.result
    ? captureToken(capture.kind, capture.result)
    : aesUtil.encrypt(key, isByCode(mode) ? code : password);

/** One press of LOGIN, from the phone's position to the session. Gives whether the session has begun. */
export async function logIn(form: Form, capture: Capture | undefined): Promise<boolean> {
  const { userType, mode, init, id, loginCaptchaText } = form;
  // Without a connection the login fails here, before the wait for satellites.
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
