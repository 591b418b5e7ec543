/*
 * Gives signed-in persons their photo, and marks their account once an e-KYC has proven who they
 * are.
 */
import { ekycBy } from '../enrolments';
import { type Operations, refuse, reject, session } from '../operations';
import { plainId } from '../people';
import { checkOwnIds } from '../sessions';

export const profile: Operations = {
  'POST /drux/drux/profile/photo': session((call) => {
    checkOwnIds(call);
    return { photo: call.person.photo ?? null };
  }),

  // The app sends this before the login of a new operator has ended.
  'POST /drux/drux/update/ekycData': session(
    ({ world, text, person }) => {
      const { holder, subject } = ekycBy(world, text('transactionid'));
      if (text('userid') !== plainId(person) || text('ekycFlag') !== 'Y' || !text('date')) {
        reject(`userid must be "${plainId(person)}", ekycFlag "Y", and date that of the e-KYC`);
      }
      // The holder is compared as an object, so it must be the very person of the session. The
      // subject must be this account as well, so an e-KYC that the same person made for another
      // purpose doesn't count.
      if (holder !== person || subject !== person.account.userid) {
        refuse('This e-KYC is not your own');
      }
      person.account.ekycFlag = 'Y';
      return { message: 'success' };
    },
    { app: 'KWYX' },
  ),
};
