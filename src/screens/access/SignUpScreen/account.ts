import type { NewProfile } from '../../../services/drux';
import type { FileAttachment } from '../../../settings/records';
import { type NewPassword, passwordSteps } from '../accounts/newPassword';
import type { Step } from '../accounts/steps';
import { email } from '../accounts/things';
import { type AccountMobile, mobileSteps } from '../accounts/useAccountMobile';
import type { Newcomer } from './useIdentity';

/** What a new user adds to what the identity authority knows of them. */
export interface AccountForm extends NewPassword {
  email: string;
  isMailSent: boolean;
  /** The link in the mail was opened. */
  isMailConfirmed: boolean;
  /** Absent until something was typed. */
  userName?: string;
  /** In place of the identity authority's. */
  photo?: FileAttachment | undefined;
  /** How much the two photos are alike, from 0 to 1; absent where nobody can tell. */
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
  // The platform wants these two, with the blank, though the identity authority has neither.
  mandal: 'notavailable ',
  subdistrict: 'notavailable',
  district: ekyc.district,
  country: ekyc.country,
  pincode: ekyc.pincode,
  emailid: form.email,
  loginid: form.userName ?? '',
  password: form.password ?? '',
});

/** Whether the new photo shows somebody else. */
export const isStranger = ({ likeness = 1 }: AccountForm): boolean => likeness < 0.5;

type Steps = readonly Step<AccountForm & { mobile: AccountMobile; userNameError: string }>[];

export const accountSteps: Steps = [
  {
    isDone: (form) => email.isValid(form.email),
    hint: ['Type your e-mail address', 'अपना ई-मेल पता लिखें', 'तुमचा ई-मेल पत्ता लिहा'],
  },
  {
    isDone: ({ isMailSent }) => isMailSent,
    hint: [
      'Press “VERIFY” beside the e-mail address',
      'ई-मेल पते के पास “VERIFY” दबाएं',
      'ई-मेल पत्त्याजवळ “VERIFY” दाबा',
    ],
  },
  ...mobileSteps,
  {
    isDone: (form) => !isStranger(form),
    hint: [
      'Choose another photo, or remove the new one',
      'दूसरी फोटो चुनें या नई फोटो हटाएं',
      'दुसरा फोटो निवडा किंवा नवीन फोटो काढून टाका',
    ],
  },
  {
    isDone: ({ userName = '', userNameError }) => userName.length >= 8 && userNameError === '',
    hint: [
      'Choose a user name of 8 letters or more',
      '8 या अधिक अक्षरों का यूजर नेम चुनें',
      '8 किंवा अधिक अक्षरांचे यूजर नेम निवडा',
    ],
  },
  ...passwordSteps,
];
