import { finish, sendMobileCode, start, takeMobileCode } from '../authentications';
import { type Operations, reject, session } from '../operations';
import { remembered } from '../worlds';

/** The Aadhaar numbers that have a card: each gets one only. */
export const carded = remembered(() => new Set(['122222222221', '144444444444']));

export const aadhaar: Operations = {
  'POST /authService/v2/auth/aadhaar/init': session((call) => {
    const started = start(call);
    sendMobileCode(call);
    return started;
  }),

  'POST /authService/v2/auth/aadhaar/validate': session((call) => {
    if (call.text('transactionid') !== call.text('txn')) {
      reject('transactionid and txn must both be the id of the start');
    }
    return finish(call, (typed) => takeMobileCode(call, typed));
  }),

  'POST /sourcekwyxsearch/ben/source/check/aadhaar/mob': session(
    ({ world, deciphered, transaction }) => ({
      status: carded(world).has(deciphered(transaction)) ? 'YES' : 'NO',
    }),
  ),
};
