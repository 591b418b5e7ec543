import { constants } from '@/settings/constants';
import { deployment } from '@/settings/deployment';
import type { Identifier, Maybe } from '@/settings/records';
import { codeCall } from './codes';
import { CallFailure } from './failures';
import {
  accessToken,
  anonymousToken,
  beneficiary,
  fixed,
  onPath,
  roleWithDefaults,
  user,
} from './headers';
import { type Call, makeClient, recordCall, type Schema, schemas } from './http';
import type { EkycRecord, FaceMatch, PhotoReply } from './replies/accountReplies';
import type { CodeReply, MessageReply } from './replies/mobileReplies';

/**
 * The client for the calls in `drux` below. `zelvo.ts` uses it too, for calls whose paths don't begin with `prefix`.
 */
export const druxClient = makeClient({
  // Only the pre-production gateway has this list of hospitals.
  base: (path) =>
    path.endsWith('/hbp/get/hospitals/by/state/district')
      ? `${deployment.betaHost}/revoz/payer`
      : constants.base_url_Drux,
  rules: [
    fixed({
      Accept: 'application/json',
      'Content-Type': 'application/json; charset=UTF-8',
      'Request-Agent': 'mobile',
      utype: 'user',
    }),
    anonymousToken,
    accessToken,
    onPath(
      '/drux/drux/update/ekycData',
      fixed({ appName: constants.App_Name }),
      fixed({ appName: constants.App_Name_Drux }),
    ),
    user,
    beneficiary(() => '0'),
    roleWithDefaults,
  ],
});

const prefix = constants.appMode === 'PROD' ? '/proddrux' : '';

/**
 * DRUX writes the reason of some refusals at the top of the body, where other servers write notes for developers. This
 * turns such an answer into a refusal with that reason.
 */
function inOwnWords(error: unknown): unknown {
  if (!(error instanceof CallFailure && error.kind === 'unreachable')) {
    return error;
  }
  const { status, data } = error;
  const { message } = Object(data);
  return typeof message === 'string' && message !== ''
    ? new CallFailure('refused', message, { data, ...(status && { status }) })
    : error;
}

const post = <Request, Reply = unknown>(
  path: string,
  schema?: Schema<Reply>,
): Call<Request, Reply> => {
  const call = druxClient.post<Request, Reply>(prefix + path, schema);
  return (request) =>
    call(request).catch((error: unknown) => {
      throw inOwnWords(error);
    });
};

/**
 * A call that changes something. Any answer means that it has worked, except `false` and a sentence. A sentence is the
 * reason of a refusal, and the person must read it.
 */
const doing = <Request>(path: string): Call<Request, void> => {
  const call = post<Request>(path);
  return async (request) => {
    const answer = await call(request);
    const words = typeof answer === 'string' ? answer : '';
    if (String(answer) === 'false') {
      throw CallFailure.unreadable(answer);
    }
    if (/\W/.test(words)) {
      throw new CallFailure('refused', words);
    }
  };
};

const account = schemas(() => import('./replies/accountReplies'));
const mobile = schemas(() => import('./replies/mobileReplies'));

type Texts<Names extends string> = Record<Names, string>;
/** Fields that came in an earlier answer and are sent back unchanged. */
type Given<Names extends string> = Record<Names, Maybe<Identifier>>;

/** The data of a new account. Most of them come from the identity authority. */
export type NewProfile = Texts<'mandal' | 'subdistrict' | 'emailid' | 'loginid' | 'password'> &
  Given<
    | 'transactionid'
    | 'name'
    | 'photo'
    | 'gender'
    | 'dateofbirth'
    | 'housenumber'
    | 'villagetowncity'
    | 'state'
    | 'district'
    | 'country'
    | 'pincode'
  >;

/**
 * DRUX is the system of accounts: it knows users and passwords, and proves that a mobile number or an e-mail address
 * belongs to a person.
 */
export const drux = {
  authCheck: post('/drux/drux/auth/check'),
  authInit: post('/drux/drux/auth/init'),
  authValidate: post('/drux/drux/auth/validate'),
  authDecrypt: post('/drux/drux/auth/decrypt'),
  deleteData: ({ data }: { data?: unknown }): Promise<unknown> =>
    druxClient.send('DELETE', `${prefix}/drux/drux/audit/deleteRole`, data),
  getDistrictList: post('/drux/drux/state/getDistrictCodeList'),
  getStatelist: druxClient.get(`${prefix}/drux/drux/fetch/statelist`),
  generateAadharNum: (part: string): Promise<unknown> =>
    druxClient.send('GET', `${prefix}/drux/drux/generateAadharNum/${encodeURIComponent(part)}`),
  verifyMobile: codeCall(
    post<Texts<'mobileNumber'>, Maybe<CodeReply | string>>(
      '/drux/drux/send/sendMobileOtp/1234567890',
      mobile('maybeCode'),
    ),
  ),
  verifyMobileOTP: post<Given<'transactionid'> & Texts<'mobileotp'>, MessageReply>(
    '/drux/drux/mobile/verify',
    mobile('messageReply'),
  ),
  updatePwd: post<Given<'transactionid'> & Texts<'password'>, MessageReply>(
    '/drux/drux/mobile/update/pwd',
    mobile('messageReply'),
  ),
  mobileCheck: recordCall(
    post<
      Given<'transactionid'> & Texts<'mobileNumber' | 'forgotPasswordflag'>,
      Maybe<CodeReply | string>
    >('/drux/drux/mobile/check', mobile('maybeCode')),
  ),
  aadhaarCheck: post<Texts<'aadharnumber'>, string | MessageReply>(
    '/drux/drux/aadhaarCheck',
    account('numberCheck'),
  ),
  aadhaarVerify: post<Texts<'aadharnumber' | 'aadharconsent' | 'authModes'>, CodeReply>(
    '/drux/drux/aadhaar/check',
    mobile('codeReply'),
  ),
  aadhaarVerifyOTP: post<Given<'transactionid'> & Texts<'token' | 'authModes'>, EkycRecord>(
    '/drux/drux/aadhaar/verify',
    account('ekycRecord'),
  ),
  checkUserName: post<Texts<'username'>>('/drux/drux/profile/checkUserName'),
  sendEmail: post<Texts<'emailId' | 'userid'>, MessageReply>(
    '/drux/drux/user/sendEmail',
    mobile('messageReply'),
  ),
  faceMatchingApi: recordCall(
    post<Given<'exitingPhoto'> & Texts<'newPhoto'>, Maybe<FaceMatch | string>>(
      '/drux/drux/photo/faceMatchingApi',
      account('faceMatch'),
    ),
  ),
  emailStatus: doing<Texts<'emailId'>>('/drux/user/emailStatus'),
  profileCreate: doing<NewProfile>('/drux/drux/profile/create'),
  getProfilePhoto: recordCall(
    post<Texts<'adminUserId' | 'transactionid' | 'userid'>, Maybe<PhotoReply | string>>(
      '/drux/drux/profile/photo',
      account('photoReply'),
    ),
  ),
  updateUserDetails: recordCall(
    post<
      Given<'userid' | 'transactionid' | 'stateCode' | 'ekycFlag' | 'date'>,
      Maybe<MessageReply | string>
    >('/drux/drux/update/ekycData', mobile('maybeMessage')),
  ),
};
