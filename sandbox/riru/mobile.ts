import { forgetCodes, isCode, newId, sendCode } from '../codes';
import { type Operations, refuse, reject, session } from '../operations';
import { done } from '../otherwise';
import { remembered } from '../worlds';

/** Mobile numbers that were proven by the code that was sent to them. */
export const provenContacts = remembered(() => new Set<string>());

/** The mobile number that a transaction is to prove, by transaction id. */
const asked = remembered(() => new Map<string, string>());

const purpose = "patient's mobile number";

/** The proof of a mobile number, for the attendant of a hospital's patient. */
export const mobile: Operations = {
  'POST /kwyx/drux/drux/mobile/checkvexo': session(({ world, text, person, transaction }) => {
    if (text('transactionid') !== transaction) {
      reject('transactionid must be that of the login');
    }
    const number = text('mobileNumber');
    if (number === person.mobile) {
      refuse("Operator's mobile number can't be used while registering patient");
    }
    const transactionid = newId();
    asked(world).set(transactionid, number);
    sendCode(world, transactionid, purpose, { name: 'the attendant', mobile: number });
    return { message: `OTP sent to mobile number XXXXXX${number.slice(-4)}`, transactionid };
  }),

  'POST /kwyx/drux/drux/mobile/verifyNewMobileNumbervexo': session(({ world, text }) => {
    const transaction = text('transactionid');
    if (!isCode(world, transaction, purpose, text('mobileotp'))) {
      refuse('The OTP is wrong');
    }
    forgetCodes(world, transaction, purpose);
    provenContacts(world).add(asked(world).get(transaction) ?? '');
    return done();
  }),
};
