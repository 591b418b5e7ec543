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

/** The details of a person as they were typed, before the servers compare them with those of the number's holder. */
export interface TypedPerson {
  readonly name: string;
  readonly gender: Gender | undefined;
  readonly birth: Date | undefined;
  readonly aadhaar: string;
}

/**
 * A person who was confirmed as the holder of their Aadhaar number. By `txn` and `code` the servers find this answer
 * again.
 */
export interface Match extends TypedPerson {
  readonly txn: string;
  readonly code: string;
}

/** The details of a member of a family, with the result of the last comparison. */
export interface Described {
  readonly person: TypedPerson;
  readonly relation: Relation | undefined;
  readonly verdict?: {
    readonly about: TypedPerson;
    /** Undefined if the details are not those of the number's holder, or were not compared. */
    readonly proof: Pick<Match, 'txn' | 'code'> | undefined;
    /** The details were not compared, because the number has a card already. */
    readonly hasCard?: boolean;
  };
}

export const nobody: Described = {
  person: { name: '', gender: undefined, birth: undefined, aadhaar: '' },
  relation: undefined,
};

/**
 * The details as one text, by which they are compared. A blank after the name, or the same date chosen again, is no
 * change.
 */
const wordsOf = ({ name, gender, birth, aadhaar }: TypedPerson): string =>
  JSON.stringify([name.trim(), gender, birth?.toDateString(), aadhaar]);

const isSame = (one: TypedPerson, other: TypedPerson): boolean => wordsOf(one) === wordsOf(other);

/** The result of the last comparison. It is undefined if the details were changed after that. */
const verdictOn = ({ person, verdict }: Described): Described['verdict'] =>
  verdict && isSame(verdict.about, person) ? verdict : undefined;

export function matchOf(described: Described): Match | undefined {
  const verdict = verdictOn(described);
  return verdict?.proof && { ...verdict.about, ...verdict.proof };
}

export function isRefuted(described: Described): boolean {
  const verdict = verdictOn(described);
  return verdict !== undefined && !verdict.proof && !verdict.hasCard;
}

/**
 * Whether the person's number has a card already. They can't join the family then, even if their other details are
 * changed.
 */
export const hasCard = ({ person, verdict }: Described): boolean =>
  verdict?.hasCard === true && verdict.about.aadhaar === person.aadhaar;

export const isBlank = ({ person, relation }: Described): boolean =>
  !relation && isSame(person, nobody.person);

export const hasNumber = ({ aadhaar }: TypedPerson): boolean =>
  aadhaar !== '' && validateAadhar(aadhaar);

/**
 * Whether there is a name that the servers accept. The details also keep a name with signs that the servers refuse.
 * Otherwise a form that holds only such a name would count as empty, and the family would be enrolled without this
 * person.
 */
export const hasName = ({ name }: TypedPerson): boolean => name.trim() !== '' && isPlain(name);

/** The details that a comparison needs. */
export const personGaps: readonly Gap<Pick<Described, 'person'>>[] = [
  ['name', ({ person }) => !hasName(person)],
  ['gender', ({ person }) => !person.gender],
  ['dob', ({ person }) => !person.birth],
  ['aadhaarNumber', ({ person }) => !hasNumber(person)],
];

const memberGaps: readonly Gap<Described>[] = [
  ...personGaps,
  ['correctDetails', isRefuted],
  ['pressVerify', (described) => !matchOf(described)],
  ['relationWith', ({ relation }) => !relation],
];

/**
 * The next gap to fill before a person can join a family. `taken` has the Aadhaar numbers that are in the family
 * already.
 */
export function gapOf(described: Described, taken: readonly string[]): StringKey | undefined {
  if (taken.includes(described.person.aadhaar)) {
    return 'numberInFamily';
  }
  return hasCard(described) ? 'memberHasCard' : missingIn(memberGaps, described)[0];
}

/** The text for a gap. `remover` is the label of the button that takes a person out of the family. */
export const gapText = (strings: StringTable, gap: StringKey, remover: string): string =>
  gap === 'memberHasCard'
    ? `${strings[gap]} ${fillText(strings.buttonTakesOut, { button: remover })}`
    : strings[gap];

export const demographicRequest = ({
  aadhaar,
  birth,
  gender,
  name,
}: TypedPerson): DemographicRequest => ({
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

/** A person is written in three ways below, because each of the three requests has field names of its own. */

/**
 * A member of a senior citizen's family. `sealed` is the Aadhaar number, enciphered with the transaction id of the
 * login.
 */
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

/** Another member of a new family. */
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
