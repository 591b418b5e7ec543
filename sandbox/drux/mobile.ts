/*
 * Proves that a person holds a mobile number, for three uses: a forgotten password, a sign-up and
 * a number on its own. Each use sends a code and stores in onProof what happens once it is typed.
 * The verify operation checks the code and runs that function without knowing the use. A new
 * password is then accepted for a transaction with such a proof, or for one that has a session.
 */
import { forgetCodes, isCode, newId, sendCode } from '../codes';
import { provenNumbers } from '../enrolments';
import { anonymous, type Operations, refuse } from '../operations';
import type { User } from '../people';
import { attempts, sessionBy } from '../sessions';
import { settings } from '../settings';
import { remembered } from '../worlds';
import { isGoodPassword, signUps } from './signUp';

/**
 * The codes of all three uses share this purpose, because verify looks them up by it whatever they
 * were sent for.
 */
const purpose = 'mobile number';

/** What happens when the code of a transaction is typed, by transaction id. */
const onProof = remembered(() => new Map<string, () => void>());

/** Users who may set a new password without being signed in, by transaction id. */
const forgetful = remembered(() => new Map<string, User>());

export const mobile: Operations = {
  'POST /drux/drux/mobile/check': anonymous(({ world, text }) => {
    const transaction = text('transactionid', '');
    const number = text('mobileNumber');
    const message = `OTP sent to mobile number XXXXXX${number.slice(-4)}`;
    if (text('forgotPasswordflag') === 'true') {
      const user = attempts(world).get(transaction)?.user;
      // A transaction without a login attempt has no user, so undefined is compared with the
      // number and the request is refused here too.
      if (user?.mobile !== number) {
        return refuse('This is not the registered mobile number of the user who is logging in');
      }
      onProof(world).set(transaction, () => forgetful(world).set(transaction, user));
      sendCode(world, transaction, purpose, user);
      return { message, transactionid: transaction };
    }
    const signUp = signUps(world).get(transaction);
    if (!signUp?.isIdentityProven) {
      return refuse('Please verify your Aadhaar number first');
    }
    // The number gets a transaction of its own, while the function below holds on to the sign-up.
    // The profile is still created under the id of the Aadhaar check.
    const transactionid = newId();
    onProof(world).set(transactionid, () => {
      signUp.mobile = number;
    });
    sendCode(world, transactionid, purpose, { name: signUp.person.name, mobile: number });
    return { message, transactionid };
  }),

  'POST /drux/drux/send/sendMobileOtp/1234567890': anonymous(({ world, deciphered }) => {
    const transactionid = newId();
    const number = deciphered(settings.secretKey, 'mobileNumber');
    onProof(world).set(transactionid, () => provenNumbers(world).add(number));
    sendCode(world, transactionid, purpose, { name: 'the owner', mobile: number });
    return { message: `OTP sent to mobile number XXXXXX${number.slice(-4)}`, transactionid };
  }),

  'POST /drux/drux/mobile/verify': anonymous(({ world, text }) => {
    const transaction = text('transactionid', '');
    if (!isCode(world, transaction, purpose, text('mobileotp'))) {
      return { message: 'The OTP is wrong' };
    }
    // A code works once: typed again, it counts as wrong. A wrong code returns above and leaves
    // the right one valid.
    forgetCodes(world, transaction, purpose);
    onProof(world).get(transaction)?.();
    return { message: 'success' };
  }),

  'POST /drux/drux/mobile/update/pwd': anonymous(({ world, text }) => {
    const transaction = text('transactionid', '');
    const password = text('password');
    const user = forgetful(world).get(transaction) ?? sessionBy(world, transaction)?.person;
    if (!user) {
      return { message: 'Please verify your mobile number first' };
    }
    if (!isGoodPassword(password) || password === user.account.password) {
      return { message: 'The new password must be strong, and another one than before' };
    }
    user.account.password = password;
    // Only a successful change uses up the proof, so after a rejected password the person can try
    // another one.
    forgetful(world).delete(transaction);
    return { message: 'success' };
  }),
};
