import { aesUtil } from '@/services/ciphers';
import { CallFailure, noAnswerMessage } from '@/services/failures';
import { kwyx } from '@/services/kwyx';
import type { AadhaarInitReply, AadhaarValidateReply } from '@/services/replies/aadhaarReplies';
import { riru } from '@/services/riru';
import type { Maybe } from '@/settings/records';
import { type AuthMode, type AuthType, isProven } from './rules';

/** The transaction system has paths of its own, and a text to copy in place of the code on a phone. */
export type System = 'identification' | 'transaction';

export interface AuthRequest {
  system: System;
  /** Under which both sides encipher: mostly the transaction id of the login. */
  passPhrase: string;
  subject: string;
  /** Undefined for users who do their own e-KYC: the servers know their number. */
  aadhaar: string | undefined;
  authType: AuthType;
  mode: AuthMode;
  /** The evidence names the start only once, as `txn`. */
  isBrief: boolean;
}

const refused = (message: string): CallFailure => new CallFailure('refused', message);
const noAnswer = (data: unknown): CallFailure =>
  new CallFailure('unreachable', noAnswerMessage, { data });

const read = (passPhrase: unknown, sealed: unknown, data: unknown): Promise<string> =>
  aesUtil.decrypt(String(passPhrase), String(sealed)).catch(() => {
    throw noAnswer(data);
  });

/** Has the codes sent. */
export async function start({
  system,
  passPhrase,
  subject,
  aadhaar,
  authType,
  mode,
}: AuthRequest): Promise<{ init: AadhaarInitReply; captcha: string | undefined }> {
  if (aadhaar === '') {
    throw refused('There is no Aadhaar number on record');
  }
  const request = {
    aadhaarNumber: await aesUtil.encrypt(passPhrase, subject),
    authType,
    authMode: mode,
  };
  if (system === 'identification') {
    return { init: await kwyx.aadhaarAuthInit(request), captcha: undefined };
  }
  const init = await riru.aadhaarAuthInit(request);
  return { init, captcha: await read(passPhrase, init.captcha, init) };
}

/** Sends the evidence; fails unless the answer proves that it is the answer to it. */
export async function finish(
  { system, passPhrase, subject, authType, mode, isBrief }: AuthRequest,
  init: AadhaarInitReply,
  token: string,
  code: string,
): Promise<AadhaarValidateReply> {
  const transactionid = String(init.transactionid);
  const [aadhaarNumber, captcha] = await Promise.all([
    aesUtil.encrypt(passPhrase, subject),
    aesUtil.encrypt(passPhrase, code),
  ]);
  const proof = {
    txn: transactionid,
    aadhaarNumber,
    token,
    authType,
    authMode: mode,
    captcha,
  };
  const reply = await (system === 'identification'
    ? kwyx.aadhaarAuthValidate(isBrief ? proof : { transactionid, ...proof })
    : riru.aadhaarAuthValidate(proof));
  const status = await read(reply.txn, reply.status, reply);
  const marked = authType === 'EKYC' && mode === 'AADHAAR_OTP';
  if (!isProven(status, reply, init, marked)) {
    throw refused('Authentication failed, please try again');
  }
  return reply;
}

/** What a number must pass before the consent: false stops it once the person has been told why, a failure tells it. */
export type Check = (aadhaar: string, passPhrase: string) => Promise<boolean>;

/** A number gets one card only. */
export class UsedNumber extends CallFailure {
  constructor() {
    super(
      'refused',
      'Aadhaar is already used to generate card. Only one card can be generated for a given Aadhaar Number.',
    );
  }
}

export const isUnused: Check = async (aadhaar, passPhrase) => {
  const { status } = await kwyx.benSourceCheckAadhaar(await aesUtil.encrypt(passPhrase, aadhaar));
  if (status === 'YES') {
    throw new UsedNumber();
  }
  return true;
};

/** For records that hold only the digest of a number. */
export const matchesDigest =
  (sealed: Maybe<string>): Check =>
  async (aadhaar, passPhrase) => {
    const digest = await aesUtil.decrypt(passPhrase, sealed ?? '').catch(() => undefined);
    if (digest !== aesUtil.encryptToSHA256(aadhaar).toUpperCase()) {
      throw refused("Entered aadhaar doesn't match with the aadhaar in the Source data");
    }
    return true;
  };
