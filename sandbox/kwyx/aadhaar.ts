/*
 * Answers the requests that start and finish an Aadhaar authentication, and two that look up cards
 * by Aadhaar number. The start's id leads the finish back to its record in `authentications`. The
 * lookups count cards that wait for approval too.
 */
import { authentications, finish, sendMobileCode, start, takeMobileCode } from '../authentications';
import { cardsOf, hasCard } from '../families';
import { type Operations, reject, session } from '../operations';
import { done } from '../otherwise';

export const aadhaar: Operations = {
  'POST /authService/v2/auth/aadhaar/init': session((call) => {
    // Must come first: a refused start throws, and then no code is sent.
    const started = start(call);
    sendMobileCode(call);
    return started;
  }),

  'POST /authService/v2/auth/aadhaar/validate': session((call) => {
    const txn = call.text('txn');
    // For a new family, the app sends "null" as the family's id, and leaves `transactionid` out.
    const isNewFamily = authentications(call.world).get(txn)?.family === 'null';
    // The fallback makes a left-out `transactionid` equal to `txn`, for a new family only.
    if (call.text('transactionid', isNewFamily ? txn : undefined) !== txn) {
      reject('transactionid and txn must both be the id of the start');
    }
    return finish(call, (typed) => takeMobileCode(call, typed));
  }),

  'POST /sourcekwyxsearch/ben/source/check/aadhaar/mob': session(
    ({ world, deciphered, transaction }) =>
      hasCard(world, deciphered(transaction)) ? { status: 'YES' } : done({ status: 'NO' }),
  ),

  'POST /sourcekwyxsearch/ben/source/mob/check/aadhaar': session(
    ({ world, deciphered, transaction }) => cardsOf(world, deciphered(transaction)),
  ),
};
