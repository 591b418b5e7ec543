/*
 * Signs a user in by steps that must come in order. The check tests a captcha and remembers the
 * user, init opens an attempt with a second captcha, and validate tests that captcha and the proof
 * before it starts the session. The steps hand over through `checked` and the attempts of the
 * world. The mode chosen at init selects a function in `proofs`, so that validate treats
 * passwords, codes and captures alike.
 */
import { acceptCapture, type Kind } from '../captures';
import { encipher } from '../ciphers';
import {
  captchaFor,
  forgetCodes,
  isCaptcha,
  isCode,
  newCaptcha,
  newId,
  sendCode,
  spendCaptcha,
} from '../codes';
import { anonymous, type Call, expired, type Operations, refuse } from '../operations';
import { beneficiaryBy, type Mode, operatorBy, plainId, type User, userRecord } from '../people';
import { attempts, sessionOf, startSession } from '../sessions';
import { remembered, type World } from '../worlds';

/** The users who have passed the first captcha, by their role and the user id that the next request sends. */
const checked = remembered(() => new Map<string, User>());

export const login: Operations = {
  'POST /authService/kwyx/auth/generateCaptcha': anonymous(({ world }) => newCaptcha(world)),

  'POST /authService/kwyx/auth/V3/check': anonymous(({ world, text, deciphered }) => {
    const captchaId = text('captchaId');
    // No login transaction exists yet, so the id of the captcha serves for deciphering.
    spendCaptcha(world, captchaId, deciphered(captchaId, 'captcha'));
    const user = userBy(world, text('role'), text('loginid'));
    // The same value goes into the key and into the answer. If they differed, init wouldn't find
    // the user.
    const userid = text('role') === 'ben' ? user.mobile : plainId(user);
    checked(world).set(`${text('role')} ${userid}`, user);
    return { authmodes: user.account.modes, userid };
  }),

  'POST /authService/kwyx/auth/V3/init': anonymous(({ world, text }) => {
    const role = text('role');
    const user =
      checked(world).get(`${role} ${text('userid')}`) ?? refuse('Please verify the user id first');
    // Searching the account's own modes turns the text into a `Mode` and refuses the others before
    // an attempt is stored.
    const mode =
      user.account.modes.find((each) => each === text('authmode')) ??
      refuse(`${text('authmode')} is not offered to this user`);
    const transactionid = newId();
    const authtransaction = newId();
    attempts(world).set(transactionid, { role, user, mode, authtransaction });
    // Both OTP modes must point to the very function `byCode`. Wrapping one of them in a function
    // of its own would stop its codes from being sent.
    const isByCode = proofs[mode] === byCode;
    if (isByCode) {
      sendCode(world, transactionid, 'sign in', user);
    }
    return {
      transactionid,
      authtransaction,
      captcha: encipher(transactionid, captchaFor(world, transactionid)),
      message: isByCode ? `OTP sent to mobile number XXXXXX${user.mobile.slice(-4)}` : 'success',
    };
  }),

  'POST /authService/kwyx/auth/V3/validate': anonymous((call) => {
    const { world, text, deciphered } = call;
    const transaction = text('transactionid');
    const attempt = attempts(world).get(transaction);
    const isOwn = attempt?.role === 'ben' || attempt?.authtransaction === text('authtransaction');
    if (!(attempt && isOwn)) {
      return refuse('This login has ended. Please start it again');
    }
    if (!isCaptcha(world, transaction, deciphered(transaction, 'captcha'))) {
      refuse('Please enter the correct captcha');
    }
    if (!proofs[attempt.mode](call, transaction, attempt.user)) {
      refuse(refusals[attempt.mode] ?? 'The biometric data does not match');
    }
    // Reached only after success. A wrong captcha or proof leaves the attempt stored, so that the
    // user can try again, while a finished one can't start a second session.
    forgetCodes(world, transaction);
    attempts(world).delete(transaction);
    return startSession(world, attempt.user, attempt.mode, transaction);
  }),

  'POST /authService/kwyx/auth/decrypt': anonymous(({ world, text }) => {
    const session = sessionOf(world, text('authtoken'));
    return session?.transaction === text('transactionid') ? userRecord(session.person) : expired();
  }),
};

function userBy(world: World, role: string, id: string): User {
  if (role === 'ben') {
    return /^[6-9]\d{9}$/.test(id)
      ? beneficiaryBy(world, id)
      : refuse('Please enter a valid mobile number');
  }
  return operatorBy(world, id) ?? refuse('This user id is not registered');
}

type Proof = (call: Call, transaction: string, user: User) => boolean;

/**
 * The purpose must be the one that was given to `sendCode`.
 */
const byCode: Proof = ({ world, deciphered }, transaction) =>
  isCode(world, transaction, 'sign in', deciphered(transaction, 'token'));

const byCapture =
  (kind: Kind): Proof =>
  ({ world, text }) =>
    acceptCapture(world, kind, text('token'));

/**
 * The capture modes have no entry and share the message about biometric data.
 */
const refusals: Partial<Record<Mode, string>> = {
  Password: 'The password is wrong',
  Aadhaar_OTP: 'The OTP is wrong',
  Mobile_OTP: 'The OTP is wrong',
};

const proofs: Readonly<Record<Mode, Proof>> = {
  Password: ({ deciphered }, transaction, { account }) =>
    deciphered(transaction, 'token') === account.password,
  Aadhaar_OTP: byCode,
  Mobile_OTP: byCode,
  Aadhaar_Fingerprint: byCapture('F'),
  Aadhaar_Iris: byCapture('I'),
  // This token is Base64 around the capture, while the other two kinds are passed on as they come.
  Aadhaar_Faceauth: ({ world, text }) =>
    acceptCapture(world, 'FC', Buffer.from(text('token'), 'base64').toString()),
};
