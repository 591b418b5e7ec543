import type { Gap } from '@/components/fields/MissingInfo';
import { type NewPassword, passwordGaps } from '@/screens/access/accounts/newPassword';
import { email } from '@/screens/access/accounts/provenKinds';
import { type AccountMobile, mobileGaps } from '@/screens/access/accounts/useAccountMobile';
import type { NewProfile } from '@/services/drux';
import type { FileAttachment } from '@/settings/records';
import type { Newcomer } from './useIdentity';

/** What a new user adds to the record of their e-KYC. */
export interface AccountForm extends NewPassword {
  email: string;
  isMailSent: boolean;
  /** The user has opened the link in the mail. */
  isMailConfirmed: boolean;
  /** Undefined until something was typed. */
  userName?: string;
  /** Replaces the photo from the e-KYC. */
  photo?: FileAttachment | undefined;
  /** How much the two photos are alike, from 0 to 1. It is undefined if the server gave no score. */
  likeness?: number | undefined;
}

export const emptyAccount: AccountForm = { email: '', isMailSent: false, isMailConfirmed: false };

export const base64Of = (photo: FileAttachment | undefined): string =>
  photo?.attachmentcontent?.split(',')[1] ?? '';

export const profileOf = ({ transactionid, ekyc }: Newcomer, form: AccountForm): NewProfile => ({
  transactionid,
  name: ekyc.name,
  photo: base64Of(form.photo) || ekyc.photo,
  gender: ekyc.gender,
  dateofbirth: ekyc.dateofbirth,
  housenumber: ekyc.housenumber,
  villagetowncity: ekyc.villagetowncity,
  state: ekyc.state,
  // DRUX needs these two fields, and the blank after the first value, though the e-KYC has no such values.
  mandal: 'notavailable ',
  subdistrict: 'notavailable',
  district: ekyc.district,
  country: ekyc.country,
  pincode: ekyc.pincode,
  emailid: form.email,
  loginid: form.userName ?? '',
  password: form.password ?? '',
});

/** Whether the new photo shows another person. */
export const isStranger = ({ likeness = 1 }: AccountForm): boolean => likeness < 0.5;

type Gaps = readonly Gap<AccountForm & { mobile: AccountMobile; userNameError: string }>[];

export const accountGaps: Gaps = [
  ['typeEmail', (form) => !email.isValid(form.email)],
  ['verifyEmail', ({ isMailSent }) => !isMailSent],
  ...mobileGaps,
  ['chooseAnotherPhoto', isStranger],
  [
    'chooseUserName',
    ({ userName = '', userNameError }) => userName.length < 8 || userNameError !== '',
  ],
  ...passwordGaps,
];
