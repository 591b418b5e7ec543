import { authentications, finish, start } from '../authentications';
import { captchaText } from '../captcha';
import { encipher } from '../ciphers';
import { isCode, issueCode } from '../codes';
import { type Operations, refuse, reject, session } from '../operations';
import { remembered, type World } from '../worlds';

/** The authentications that were used already. Each can be used only once. */
const used = remembered(() => new Set<string>());

/**
 * Uses up an authentication of the card's holder, or refuses the operation if there is none. If `mode` is given, the
 * holder must have been authenticated in this way.
 */
export function takeProof(world: World, cardNo: string, mode?: string): void {
  const proof = [...authentications(world)].find(
    ([id, each]) => each.txn && each.member === cardNo && !used(world).has(id),
  );
  const [id, given] = proof ?? refuse('The patient has not been authenticated');
  if (mode !== undefined && given.mode !== mode) {
    reject(`The patient was authenticated by ${given.mode}`);
  }
  used(world).add(id);
}

/**
 * The authentication of a hospital's patient. The clerk copies a text from the screen, while KWYX wants a code from the
 * operator's own phone.
 */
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
