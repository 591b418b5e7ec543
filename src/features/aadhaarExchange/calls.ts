import { aesUtil } from '@/services/ciphers';
import { CallFailure, noAnswerMessage } from '@/services/failures';
import { kwyx } from '@/services/kwyx';
import type { AadhaarInitReply, AadhaarValidateReply } from '@/services/replies/aadhaarReplies';
import { riru } from '@/services/riru';
import type { Maybe } from '@/settings/records';
import { type AuthMode, type AuthType, isProven } from './rules';

/**
 * The system that authenticates: KWYX (`identification`) or RIRU (`transaction`). RIRU sends a text to copy in place of
 * the second code.
 */
export type System = 'identification' | 'transaction';

export interface AuthRequest {
  system: System;
  /** The pass phrase with which the app and the servers encipher. It is mostly the transaction id of the login. */
  passPhrase: string;
  subject: string;
  /** Undefined for a user who does their own e-KYC, because the servers know the number. */
  aadhaar: string | undefined;
  authType: AuthType;
  mode: AuthMode;
  /** The evidence is sent without `transactionid`, and names the start of the authentication only as `txn`. */
  isBrief: boolean;
}

const refused = (message: string): CallFailure => new CallFailure('refused', message);
const noAnswer = (data: unknown): CallFailure =>
  new CallFailure('unreachable', noAnswerMessage, { data });

const read = (passPhrase: unknown, sealed: unknown, data: unknown): Promise<string> =>
  aesUtil.decrypt(String(passPhrase), String(sealed)).catch(() => {
    throw noAnswer(data);
  });

/** Starts an authentication. The servers then send the codes to the phones. */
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

/** Sends the evidence. It fails if the server refuses it, or if the answer belongs to another authentication. */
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

/**
 * A check of an Aadhaar number before the consent. It fails if the number can't be used, and the failure tells the
 * person why. If the person was told in another way, it gives false.
 */
export type Check = (aadhaar: string, passPhrase: string) => Promise<boolean>;

/** The failure for a number that has a card already. Each number can have only one card. */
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

/** The check for a record that holds only the digest of a number. The typed number must have the same digest. */
export const matchesDigest =
  (sealed: Maybe<string>): Check =>
  async (aadhaar, passPhrase) => {
    const digest = await aesUtil.decrypt(passPhrase, sealed ?? '').catch(() => undefined);
    if (digest !== aesUtil.encryptToSHA256(aadhaar).toUpperCase()) {
      throw refused("Entered aadhaar doesn't match with the aadhaar in the Source data");
    }
    return true;
  };
