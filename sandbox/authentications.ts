import dayjs from 'dayjs';
import { acceptCapture, type Kind } from './captures';
import { decipher, encipher } from './ciphers';
import { codes, forgetCodes, isCode, issueCode, newId, sendCode } from './codes';
import { type Call, refuse, reject, type Session } from './operations';
import { type Person, personByAadhaar } from './people';
import { whereabouts } from './places';
import { remembered, type World } from './worlds';

/**
 * The kinds of authentication that each purpose allows. "EKYC" also gives the person's data, "AUTHENTICATION" doesn't.
 */
const purposes: Readonly<Record<string, readonly string[]>> = {
  K: ['AUTHENTICATION'],
  P: ['AUTHENTICATION'],
  D: ['AUTHENTICATION'],
  A: ['AUTHENTICATION', 'EKYC'],
  N: ['EKYC'],
  R: ['EKYC'],
  L: ['EKYC'],
  F: ['EKYC'],
};

const captures: Readonly<Record<string, Kind | undefined>> = {
  AADHAAR_OTP: undefined,
  AADHAAR_FINGERPRINT: 'F',
  AADHAAR_IRIS: 'I',
  AADHAAR_FACEAUTH: 'FC',
};

/** The proof that an Aadhaar number belongs to a person, from its start on. Once it has succeeded, it has a `txn`. */
export interface Authentication {
  readonly holder: Person;
  /** Empty if users do their own e-KYC. */
  readonly family: string;
  readonly member: string;
  readonly purpose: string;
  readonly authType: string;
  readonly mode: string;
  /** The id in the answer to a successful proof. Later requests name it. */
  txn?: string;
  readonly subject: string;
}

/** All authentications, by the transaction id of their start. */
export const authentications = remembered(() => new Map<string, Authentication>());

/** Finds a successful authentication by the `txn` of its answer. */
export const acceptedBy = (world: World, txn: string): Authentication | undefined =>
  [...authentications(world).values()].find((each) => each.txn === txn);

type Signed = Call & Session;

const aadhaarCode = 'Aadhaar OTP';
const mobileCode = 'mobile OTP';

/** Users do their own e-KYC before their login has ended, so the app enciphers it with the id of the login's start. */
const passPhraseOf = ({ text, person, transaction, start }: Signed): string =>
  decipher(start, text('aadhaarNumber')) === person.account.userid ? start : transaction;

function read(call: Signed): Authentication {
  const { world, text, deciphered, person } = call;
  const subject = deciphered(passPhraseOf(call), 'aadhaarNumber');
  const [mode, authType] = [text('authMode'), text('authType')];
  if (!(mode in captures)) {
    reject(`There is no authMode "${mode}"`);
  }
  if (subject === person.account.userid) {
    return { holder: person, family: '', member: '', purpose: '', authType, mode, subject };
  }
  const [, , family = '', member = '', aadhaar = '', purpose = '', ...more] = subject.split('~');
  if (more.length > 0 || !purposes[purpose]?.includes(authType)) {
    reject(`aadhaarNumber must hold six parts, the last one a purpose that allows ${authType}`);
  }
  const holder = personByAadhaar(world, aadhaar) ?? refuse('This Aadhaar number is not known');
  return { holder, family, member, purpose, authType, mode, subject };
}

/** Starts an authentication and gives its id. If it needs a one-time password, the holder's phone receives one. */
export function start(call: Signed): Record<'transactionid' | 'mobileNo' | 'authMode', string> {
  const authentication = read(call);
  const { holder, mode } = authentication;
  const transactionid = newId();
  authentications(call.world).set(transactionid, authentication);
  if (mode === 'AADHAAR_OTP') {
    sendCode(call.world, transactionid, aadhaarCode, holder);
  }
  return { transactionid, mobileNo: `XXXXXX${holder.mobile.slice(-4)}`, authMode: mode };
}

/**
 * Sends a code to the phone of the signed-in user. Until that code is used, the same one is sent again, so that a code
 * that was typed already stays valid.
 */
export function sendMobileCode({ world, transaction, person }: Signed): void {
  const sent = codes(world).find(
    (code) => code.transaction === transaction && code.purpose === mobileCode,
  );
  if (sent) {
    issueCode(world, sent);
  } else {
    sendCode(world, transaction, mobileCode, person);
  }
}

export const takeMobileCode = ({ world, transaction }: Signed, typed: string): boolean => {
  const right = isCode(world, transaction, mobileCode, typed);
  forgetCodes(world, transaction, mobileCode);
  return right;
};

/**
 * Ends an authentication, which allows one attempt only. `isSecondFactor` checks the field `captcha`, which holds a
 * code or a copied text.
 */
export function finish(
  call: Signed,
  isSecondFactor: (typed: string, transactionid: string) => boolean,
): object {
  const { world, text, deciphered } = call;
  const id = text('txn');
  const started = authentications(world).get(id);
  if (!started || started.txn) {
    return refuse('This authentication has ended. Please start it again');
  }
  const { subject, mode } = read(call);
  if (subject !== started.subject || mode !== started.mode) {
    reject('The person and the mode must be those of the start');
  }
  const right = isSecondFactor(deciphered(passPhraseOf(call), 'captcha'), id);
  const proven = proves(call, id, mode);
  forgetCodes(world, id);
  if (!(right && proven)) {
    authentications(world).delete(id);
    refuse(right ? 'Aadhaar authentication failed' : 'The mobile OTP is wrong');
  }
  started.txn = newId();
  return answer(id, started, started.txn);
}

function proves({ world, text }: Signed, id: string, mode: string): boolean {
  const kind = captures[mode];
  const token = text('token');
  if (!kind) {
    return isCode(world, id, aadhaarCode, token);
  }
  return acceptCapture(
    world,
    kind,
    kind === 'FC' ? Buffer.from(token, 'base64').toString() : token,
  );
}

function answer(id: string, { authType, mode, holder }: Authentication, txn: string): object {
  const ts = dayjs().toISOString();
  const isKyc = authType === 'EKYC';
  const mark = isKyc && mode === 'AADHAAR_OTP' ? 'UKC:' : '';
  const status = encipher(txn, `true~${mark}${id}~${ts}`);
  const proof = { status, txn, ts, code: '200', authmode: mode };
  return isKyc
    ? { ...proof, txn_date: dayjs().format('YYYY-MM-DD HH:mm:ss'), uiddata: ekycOf(holder) }
    : proof;
}

function ekycOf({ name, gender, born, house, village, pincode, photo }: Person): object {
  const { area, district, state } = whereabouts(village);
  const place = { country: 'India', state: state.name, dist: district.name, subdist: area.name };
  return {
    valid: 'Y',
    poi: { valid: 'Y', name, gender: gender.charAt(0), dob: born },
    poa: { valid: 'Y', ...place, vtc: village, house, pc: pincode },
    pht: photo ?? null,
  };
}
