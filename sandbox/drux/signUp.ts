/*
 * Takes a newcomer from an Aadhaar number to an account. The Aadhaar check opens a sign-up under a
 * new transaction id, and its OTP proves the identity; mobile.ts then adds the proven number to
 * the same entry. The mail is confirmed apart from this, through the link that control.ts serves.
 * Creating the profile needs all three proofs, then writes the account onto the person and drops
 * the sign-up.
 */
import dayjs from 'dayjs';
import * as v from 'valibot';
import { forgetCodes, isCode, issueCode, newId, sendCode } from '../codes';
import { anonymous, type Operations, refuse } from '../operations';
import { done } from '../otherwise';
import { nameTaken, type Person, personByAadhaar } from '../people';
import { whereabouts } from '../places';
import { remembered, type World } from '../worlds';

interface SignUp {
  readonly person: Person;
  isIdentityProven: boolean;
  /** Missing until the number is proven by its code. */
  mobile?: string;
}

/** The sign-ups that are under way, by the transaction id of their Aadhaar check. */
export const signUps = remembered(() => new Map<string, SignUp>());

/**
 * Kept by address, since the link in the mail carries no transaction id of a sign-up.
 */
const confirmedMails = remembered(() => new Set<string>());

export const confirmMail = (world: World, address: string): void => {
  confirmedMails(world).add(address);
  // The link was issued with the address as its transaction, so this removes it from the valid
  // codes.
  forgetCodes(world, address);
};

/** A good password has 8 to 16 characters: at least one digit, small letter, capital letter and one of - _ . @. */
export const isGoodPassword = (text: string): boolean =>
  /^(?=.*\d)(?=.*[a-z])(?=.*[A-Z])(?=.*[-_.@])[-\w.@]{8,16}$/.test(text);

/**
 * Gives the person for a number that is known and has no account yet. Otherwise refuse ends the
 * call, so the callers need no check of their own.
 */
function newcomer(world: World, aadhaar: string): Person {
  const person = personByAadhaar(world, aadhaar) ?? refuse('This Aadhaar number is not known');
  return person.account ? refuse('A user with this Aadhaar number exists already') : person;
}

/**
 * v.object drops the keys that aren't listed, so a client may send the whole answer of the Aadhaar
 * check along with these fields.
 */
const profile = v.object({
  transactionid: v.string(),
  name: v.string(),
  photo: v.string(),
  emailid: v.string(),
  loginid: v.string(),
  password: v.string(),
});

export const signUp: Operations = {
  'POST /drux/drux/aadhaarCheck': anonymous(({ world, text }) => {
    // Called only for its refusals. No sign-up is opened and no code is sent.
    newcomer(world, text('aadharnumber'));
    return 'success';
  }),

  'POST /drux/drux/aadhaar/check': anonymous(({ world, text }) => {
    const person = newcomer(world, text('aadharnumber'));
    if (text('aadharconsent') !== 'Y') {
      refuse('Aadhaar can be used only with your consent');
    }
    const transactionid = newId();
    signUps(world).set(transactionid, { person, isIdentityProven: false });
    sendCode(world, transactionid, 'sign up: Aadhaar', person);
    const message = `OTP sent to mobile number XXXXXX${person.mobile.slice(-4)}`;
    return { message, transactionid };
  }),

  'POST /drux/drux/aadhaar/verify': anonymous(({ world, text }) => {
    const transaction = text('transactionid');
    const started = signUps(world).get(transaction);
    // An unknown transaction and a wrong code get the same answer.
    if (!(started && isCode(world, transaction, 'sign up: Aadhaar', text('token')))) {
      return refuse('The OTP is wrong');
    }
    started.isIdentityProven = true;
    const { name, gender, born, house, village, pincode, photo } = started.person;
    const { district, state } = whereabouts(village);
    return {
      name,
      gender,
      dateofbirth: born,
      housenumber: house,
      villagetowncity: village,
      district: district.name,
      state: state.name,
      country: 'India',
      pincode,
      photo,
    };
  }),

  // The sandbox can't compare faces, so any two photos match well enough.
  'POST /drux/drux/photo/faceMatchingApi': anonymous(({ text }) => ({
    match_score: text('exitingPhoto') === text('newPhoto') ? 1 : 0.82,
  })),

  'POST /drux/drux/user/sendEmail': anonymous(({ world, text }) => {
    const address = text('emailId');
    // The link is opened outside the app, so it has to name the world itself, and the first name
    // of the world serves for that. URLSearchParams encodes the address, so its @ becomes %40.
    const [device = ''] = world.names;
    const link = new URLSearchParams({ device, address });
    issueCode(world, {
      transaction: address,
      purpose: 'confirm e-mail',
      text: `/sandbox/confirm?${link}`,
      to: address,
    });
    return { message: 'success' };
  }),

  'POST /drux/user/emailStatus': anonymous(({ world, text }) =>
    confirmedMails(world).has(text('emailId'))
      ? done()
      : refuse(`Please open the link in the mail that we sent to ${text('emailId')}`),
  ),

  'POST /drux/drux/profile/checkUserName': anonymous(({ world, text }) =>
    nameTaken(world, text('username')),
  ),

  'POST /drux/drux/profile/create': anonymous(({ world, read }) => {
    const { transactionid, photo, emailid, loginid, password } = read(profile);
    // For an unknown id the empty object leaves all three undefined, and the check below refuses
    // it like an unfinished sign-up.
    const { person, isIdentityProven, mobile } = signUps(world).get(transactionid) ?? {};
    if (!(person && isIdentityProven && mobile && confirmedMails(world).has(emailid))) {
      return refuse('Please verify your Aadhaar number, mobile number and e-mail first');
    }
    if (nameTaken(world, loginid)) {
      refuse('Username already exists');
    }
    if (!isGoodPassword(password)) {
      refuse('This password is too weak');
    }
    person.photo = photo;
    person.account = {
      userid: `USER${4200 + signUps(world).size}`,
      login: loginid,
      password,
      modes: ['Password'],
      ekycFlag: 'Y',
      entities: [],
      activeSince: dayjs().format('YYYY-MM-DD'),
      lastLogin: '',
    };
    // The refusals above leave the sign-up in place, so a taken name or a weak password can be
    // corrected and sent again. From here on the transaction id is spent.
    signUps(world).delete(transactionid);
    return done();
  }),
};
