import { constants } from '../settings/constants';
import { deployment } from '../settings/deployment';
import type { Identifier, Maybe } from '../settings/records';
import {
  accessToken,
  anonymousToken,
  beneficiary,
  fixed,
  onPath,
  roleWithDefaults,
  user,
} from './headers';
import { type Call, makeClient, type Schema, schemas } from './http';
import type { MessageReply, MobileCheckReply } from './mobileReplies';

const client = makeClient({
  // One look-up of hospitals stands on the pre-production gateway only.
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

const post = <Request, Reply = unknown>(
  path: string,
  schema?: Schema<Reply>,
): Call<Request, Reply> => client.post(prefix + path, schema);

const mobile = schemas(() => import('./mobileReplies'));

type Texts<Names extends string> = Record<Names, string>;
type Any = Record<string, unknown>;

/** The user-management platform: accounts, passwords, proofs of a mobile number or an e-mail address. */
export const drux = {
  authCheck: post<Any>('/drux/drux/auth/check'),
  authInit: post<Any>('/drux/drux/auth/init'),
  authValidate: post<Any>('/drux/drux/auth/validate'),
  authDecrypt: post<Any>('/drux/drux/auth/decrypt'),
  deleteData: ({ data }: { data?: unknown }): Promise<unknown> =>
    client.send('DELETE', `${prefix}/drux/drux/audit/deleteRole`, data),
  getDistrictList: post<Texts<'StateName' | 'stateCode'>>('/drux/drux/state/getDistrictCodeList'),
  getStatelist: client.get(`${prefix}/drux/drux/fetch/statelist`),
  generateAadharNum: (part: string): Promise<unknown> =>
    client.send('GET', `${prefix}/drux/drux/generateAadharNum/${encodeURIComponent(part)}`),
  verifyMobile: post<Texts<'mobileNumber'>, MobileCheckReply>(
    '/drux/drux/send/sendMobileOtp/1234567890',
    mobile('mobileCheckReply'),
  ),
  verifyMobileOTP: post<Texts<'transactionid' | 'mobileotp'>, MessageReply>(
    '/drux/drux/mobile/verify',
    mobile('messageReply'),
  ),
  updatePwd: post<Texts<'password' | 'transactionid'>>('/drux/drux/mobile/update/pwd'),
  mobileCheck:
    post<Texts<'transactionid' | 'mobileNumber' | 'forgotPasswordflag'>>('/drux/drux/mobile/check'),
  aadhaarCheck: post<Texts<'aadharnumber'>>('/drux/drux/aadhaarCheck'),
  aadhaarVerify: post<Texts<'aadharnumber' | 'aadharconsent' | 'authModes'>>(
    '/drux/drux/aadhaar/check',
  ),
  aadhaarVerifyOTP: post<Texts<'transactionid' | 'token' | 'authModes'>>(
    '/drux/drux/aadhaar/verify',
  ),
  checkUserName: post<Texts<'username'>>('/drux/drux/profile/checkUserName'),
  sendEmail: post<Texts<'emailId' | 'userid'>>('/drux/drux/user/sendEmail'),
  faceMatchingApi: post<Texts<'exitingPhoto' | 'newPhoto'>>('/drux/drux/photo/faceMatchingApi'),
  emailStatus: post<Texts<'emailId'>>('/drux/user/emailStatus'),
  profileCreate: post<
    Texts<
      | 'transactionid'
      | 'name'
      | 'photo'
      | 'gender'
      | 'dateofbirth'
      | 'housenumber'
      | 'villagetowncity'
      | 'state'
      | 'mandal'
      | 'subdistrict'
      | 'district'
      | 'country'
      | 'pincode'
      | 'emailid'
      | 'loginid'
      | 'password'
    >
  >('/drux/drux/profile/create'),
  getProfilePhoto: post<Texts<'adminUserId' | 'transactionid' | 'userid'>>(
    '/drux/drux/profile/photo',
  ),
  updateUserDetails: post<
    Record<'userid' | 'transactionid' | 'stateCode' | 'ekycFlag' | 'date', Maybe<Identifier>>,
    MessageReply
  >('/drux/drux/update/ekycData', mobile('messageReply')),
};
