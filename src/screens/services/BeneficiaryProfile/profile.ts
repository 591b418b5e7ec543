import type { ProfileEntry } from '@/services/kwyx';
import type { HealthProfile } from '@/services/replies/profileReplies';
import { emptyOrNullCheck } from '@/settings/helpers';
import { longEmailAddress } from '@/settings/patterns';
import type { BenMemberRecord, Identifier, Maybe } from '@/settings/records';

/** The values of a member's health profile, as they are shown and typed. */
export type Health = Pick<ProfileEntry, 'height' | 'weight' | 'blood_group' | 'ben_email_id'>;

const textOf = (value: Maybe<Identifier>): string => String(value ?? '');

export const healthOf = (profile: Maybe<HealthProfile>): Health => ({
  height: textOf(profile?.height),
  weight: textOf(profile?.weight),
  blood_group: textOf(profile?.blood_group),
  ben_email_id: textOf(profile?.ben_email_id),
});

export const bloodGroups = ['A+', 'A-', 'B+', 'B-', 'AB+', 'AB-', 'O+', 'O-'] as const;

const isBetween = (text: string, least: number, most: number): boolean =>
  Number(text) >= least && Number(text) <= most;

const rules = {
  height: {
    isRight: (text: string) => /^[1-9]\d*$/.test(text) && isBetween(text, 50, 364),
    error: 'Height(50-364)cm',
  },
  weight: {
    isRight: (text: string) => /^(0|[1-9]\d*)(\.\d)?$/.test(text) && isBetween(text, 0.2, 500),
    error: 'Weight(0.2-500)kg',
  },
  ben_email_id: {
    isRight: (text: string) => longEmailAddress.test(text),
    error: 'Please enter a valid email address',
  },
};
export type TypedValue = keyof typeof rules;
const typedValues = Object.keys(rules) as TypedValue[];

/** What is wrong with the typed values. An empty value is accepted, and so is one that the server already has. */
export function problemsIn(typed: Health, stored: Health): Partial<Record<TypedValue, string>> {
  const wrong = typedValues.filter(
    (name) =>
      typed[name] !== '' && typed[name] !== stored[name] && !rules[name].isRight(typed[name]),
  );
  return Object.fromEntries(wrong.map((name) => [name, rules[name].error]));
}

/** A card that is still being produced has a "_" in its number. */
export const hasCardNumber = ({ cardNo }: BenMemberRecord): boolean =>
  Boolean(cardNo) && !String(cardNo).includes('_');

/** The text in the QR code of a card. The programs that read it expect these names in this order. */
export function codeText(member: BenMemberRecord): string {
  const known = (value: Maybe<Identifier>): Identifier => emptyOrNullCheck(value, 'NA');
  return JSON.stringify({
    Name: known(member.name),
    'Family Id': known(member.familyId),
    Gender: known(member.gender),
    Relation: known(member.relation),
    DOB: known(member.dob),
    Address: known(member.addr1),
    'REVOZ ID': known(member.cardNo),
  });
}
