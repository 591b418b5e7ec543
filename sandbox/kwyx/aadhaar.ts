import { finish, sendMobileCode, start, takeMobileCode } from '../authentications';
import { hasCard } from '../families';
import { type Operations, reject, session } from '../operations';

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
      status: hasCard(world, deciphered(transaction)) ? 'YES' : 'NO',
    }),
  ),
};
