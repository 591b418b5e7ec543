import { finish, start } from '../authentications';
import { captchaText } from '../captcha';
import { encipher } from '../ciphers';
import { isCode, issueCode } from '../codes';
import { type Operations, session } from '../operations';

/** Hospitals copy a text in place of a code from a phone. */
export const aadhaar: Operations = {
  'POST /kwyx/authService/v4/auth/aadhaar/init': session((call) => {
    const { transactionid } = start(call);
    const text = captchaText();
    issueCode(call.world, { transaction: transactionid, purpose: 'text to copy', text });
    return { transactionid, captcha: encipher(call.transaction, text) };
  }),

  'POST /kwyx/authService/v4/auth/aadhaar/validate': session((call) =>
    finish(call, (typed, id) => isCode(call.world, id, 'text to copy', typed)),
  ),
};
