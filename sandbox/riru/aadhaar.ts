import { authentications, finish, start } from '../authentications';
import { captchaText } from '../captcha';
import { encipher } from '../ciphers';
import { isCode, issueCode } from '../codes';
import { type Operations, refuse, reject, session } from '../operations';
import { remembered, type World } from '../worlds';

/** Each accepted answer serves once. */
const used = remembered(() => new Set<string>());

/** Ends an operation unless the holder of a card has just proven who they are, in this `mode` if it is told. */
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
