import dayjs from 'dayjs';
import type { Gender } from '@/features/member/genders';
import type { Relation } from '@/services/enrolmentReplies';
import type { DemographicRequest } from '@/services/kwyx';
import { constants } from '@/settings/constants';

/** Who somebody is said to be. */
export interface Claim {
  readonly name: string;
  readonly gender: Gender | undefined;
  readonly birth: Date | undefined;
  readonly aadhaar: string;
}

/** Somebody who is the holder of their Aadhaar number, and by what the answer can be found again. */
export interface Match extends Claim {
  readonly txn: string;
  readonly code: string;
}

export const demographicRequest = ({
  aadhaar,
  birth,
  gender,
  name,
}: Claim): DemographicRequest => ({
  aadhaar,
  dob: dayjs(birth).format('YYYY-MM-DD'),
  mobile: '',
  gender,
  name,
  email: '',
  guardian: '',
  pincode: '',
  appName: constants.App_Name,
  pi: '',
  pa: '',
  pfa: '',
});

/** The three requests that name such a person each have keys of their own. */

/** Somebody of a senior citizen's family. `sealed`: their number, enciphered under the login. */
export const seniorOtherMember = (
  { name, gender, birth, txn, code }: Match,
  relation: Relation | undefined,
  sealed: string,
) => ({
  memberIdOth: null,
  name,
  gender,
  fatherName: '',
  pinCode: '',
  yearOfBirth: dayjs(birth).format('YYYY'),
  dateOfBirth: dayjs(birth).format('DD-MM-YYYY'),
  relation: relation?.relationname,
  aadharVault: sealed,
  demoAuthTxn: txn,
  demoAuthCode: code,
});
export type SeniorOtherMember = ReturnType<typeof seniorOtherMember>;

/** The head of a new family. */
export const newFamilyHead = (
  { name, gender, birth, aadhaar, txn, code }: Match,
  relation: Relation | undefined,
  pinCode: string,
) => ({
  memberIdHod: null,
  nameHod: name,
  genderHod: gender,
  yearOfBirthHod: dayjs(birth).year(),
  dateOfBirthHod: dayjs(birth).format('DD-MM-YYYY'),
  relationHod: relation?.relationcode,
  familyIdHod: null,
  aadharVaultHod: aadhaar,
  demoAuthTxnHod: txn,
  demoAuthCodeHod: code,
  pinCodeHod: pinCode,
});

/** Another member of it. */
export const newFamilyOtherMember = (
  { name, gender, birth, aadhaar, txn, code }: Match,
  relation: Relation | undefined,
) => ({
  memberIdOth: null,
  nameOth: name,
  genderOth: gender,
  yearOfBirthHod: dayjs(birth).year(),
  dateOfBirthHod: dayjs(birth).format('DD-MM-YYYY'),
  relationOth: relation?.relationcode,
  aadharVaultOth: aadhaar,
  demoAuthTxnOth: txn,
  demoAuthCodeOth: code,
});
