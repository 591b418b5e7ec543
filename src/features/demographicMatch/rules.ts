import dayjs from 'dayjs';
import { type Gap, missingIn } from '@/components/fields/MissingInfo';
import { isPlain } from '@/components/fields/typedText';
import type { Gender } from '@/features/member/genders';
import type { DemographicRequest } from '@/services/kwyx';
import type { Relation } from '@/services/replies/enrolmentReplies';
import type { StringKey, StringTable } from '@/settings/AppString';
import { validateAadhar } from '@/settings/aadhaar';
import { constants } from '@/settings/constants';
import { fillText } from '@/settings/helpers';

/** A person's details as claimed, before they are compared with the holder's. */
export interface Claim {
  readonly name: string;
  readonly gender: Gender | undefined;
  readonly birth: Date | undefined;
  readonly aadhaar: string;
}

/** A person confirmed as the holder of their Aadhaar number, and the keys that find the answer again. */
export interface Match extends Claim {
  readonly txn: string;
  readonly code: string;
}

/** What is said of a member of a family, and what came of the last comparison with their number's holder. */
export interface Described {
  readonly claim: Claim;
  readonly relation: Relation | undefined;
  readonly verdict?: {
    readonly about: Claim;
    /** Nothing: the details were not those of the holder, or were not compared. */
    readonly proof: Pick<Match, 'txn' | 'code'> | undefined;
    /** They were not compared, since the number has an insurance card already. */
    readonly hasCard?: boolean;
  };
}

export const nobody: Described = {
  claim: { name: '', gender: undefined, birth: undefined, aadhaar: '' },
  relation: undefined,
};

/** A claim as text: otherwise the same date chosen again, or a blank behind a name, would make it another one. */
const wordsOf = ({ name, gender, birth, aadhaar }: Claim): string =>
  JSON.stringify([name.trim(), gender, birth?.toDateString(), aadhaar]);

const isSame = (one: Claim, other: Claim): boolean => wordsOf(one) === wordsOf(other);

/** A comparison says nothing about details that were changed since. */
const verdictOn = ({ claim, verdict }: Described): Described['verdict'] =>
  verdict && isSame(verdict.about, claim) ? verdict : undefined;

export function matchOf(described: Described): Match | undefined {
  const verdict = verdictOn(described);
  return verdict?.proof && { ...verdict.about, ...verdict.proof };
}

export function isRefuted(described: Described): boolean {
  const verdict = verdictOn(described);
  return verdict !== undefined && !verdict.proof && !verdict.hasCard;
}

/** The person can't join the family, whatever else is said of them. */
export const hasCard = ({ claim, verdict }: Described): boolean =>
  verdict?.hasCard === true && verdict.about.aadhaar === claim.aadhaar;

export const isBlank = ({ claim, relation }: Described): boolean =>
  !relation && isSame(claim, nobody.claim);

export const hasNumber = ({ aadhaar }: Claim): boolean => aadhaar !== '' && validateAadhar(aadhaar);

/**
 * A claim also holds a name with signs that the servers refuse. Without it a form with nothing else would count as empty,
 * and the family would be enrolled without this person.
 */
export const hasName = ({ name }: Claim): boolean => name.trim() !== '' && isPlain(name);

/** What a comparison needs. */
export const claimGaps: readonly Gap<Pick<Described, 'claim'>>[] = [
  ['name', ({ claim }) => !hasName(claim)],
  ['gender', ({ claim }) => !claim.gender],
  ['dob', ({ claim }) => !claim.birth],
  ['aadhaarNumber', ({ claim }) => !hasNumber(claim)],
];

const memberGaps: readonly Gap<Described>[] = [
  ...claimGaps,
  ['correctDetails', isRefuted],
  ['pressVerify', (described) => !matchOf(described)],
  ['relationWith', ({ relation }) => !relation],
];

/** The next gap to fill before a person can join a family. `taken`: the numbers of those who belong to it already. */
export function gapOf(described: Described, taken: readonly string[]): StringKey | undefined {
  if (taken.includes(described.claim.aadhaar)) {
    return 'numberInFamily';
  }
  return hasCard(described) ? 'memberHasCard' : missingIn(memberGaps, described)[0];
}

/** A gap in words. `remover`: the button that takes a person who can't join out of the family. */
export const gapText = (strings: StringTable, gap: StringKey, remover: string): string =>
  gap === 'memberHasCard'
    ? `${strings[gap]} ${fillText(strings.buttonTakesOut, { button: remover })}`
    : strings[gap];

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

/** A member of a senior citizen's family. `sealed`: their number, enciphered under the login. */
export const seniorOtherMember = (
  { name, gender, birth, txn, code }: Match,
  relation: Relation,
  sealed: string,
) => ({
  memberIdOth: null,
  name,
  gender,
  fatherName: '',
  pinCode: '',
  yearOfBirth: dayjs(birth).format('YYYY'),
  dateOfBirth: dayjs(birth).format('DD-MM-YYYY'),
  relation: relation.relationname,
  aadharVault: sealed,
  demoAuthTxn: txn,
  demoAuthCode: code,
});
export type SeniorOtherMember = ReturnType<typeof seniorOtherMember>;

/** The head of a new family. */
export const newFamilyHead = (
  { name, gender, birth, aadhaar, txn, code }: Match,
  relation: Relation,
  pinCode: string,
) => ({
  memberIdHod: null,
  nameHod: name,
  genderHod: gender,
  yearOfBirthHod: dayjs(birth).year(),
  dateOfBirthHod: dayjs(birth).format('DD-MM-YYYY'),
  relationHod: relation.relationcode,
  familyIdHod: null,
  aadharVaultHod: aadhaar,
  demoAuthTxnHod: txn,
  demoAuthCodeHod: code,
  pinCodeHod: pinCode,
});

/** Another member of it. */
export const newFamilyOtherMember = (
  { name, gender, birth, aadhaar, txn, code }: Match,
  relation: Relation,
) => ({
  memberIdOth: null,
  nameOth: name,
  genderOth: gender,
  yearOfBirthHod: dayjs(birth).year(),
  dateOfBirthHod: dayjs(birth).format('DD-MM-YYYY'),
  relationOth: relation.relationcode,
  aadharVaultOth: aadhaar,
  demoAuthTxnOth: txn,
  demoAuthCodeOth: code,
});
