import { genders } from '@/features/member/genders';
import type {
  CaseInformation,
  GrievanceHospital,
  GrievanceLookupRow,
} from '@/services/replies/zelvoReplies';
import { compare2Strings, isSameId, recordOf } from '@/settings/helpers';
import { isVerifiedHolder } from '@/settings/memberStatus';
import type { BenMemberRecord, Identifier, Maybe } from '@/settings/records';
import type { Retrieved, Row, Values } from './form';
import { isWholeId } from './grievance';
import { accused, petitioners } from './ids';

/** The grievance system counts its ids from 100001, this form from 1. */
export const idOf = (row: Maybe<GrievanceLookupRow>): number => Number(row?.labelUId) - 100_000;

interface Filer {
  isCapf: boolean;
  /** The code of the chosen scheme below the master scheme. */
  scheme: Maybe<string>;
  member: Maybe<BenMemberRecord>;
}

/** The row for the kind of petitioner that a person is. `rows` are the kinds that their scheme knows. */
export function filerIn(rows: readonly Row[], { isCapf, scheme, member }: Filer): Row | undefined {
  if (isCapf) {
    return rows.find(({ labelValue }) => String(labelValue).includes(`(${scheme})`));
  }
  const id = isVerifiedHolder(member) ? petitioners.cardHolder : petitioners.withoutCard;
  return rows.find((row) => idOf(row) === id);
}

/** The request for the last case of a card's holder. It is undefined if it can't be made. */
export function caseQuestion(asked: {
  isCapf: boolean;
  member: Maybe<BenMemberRecord>;
  against: number;
  schemeID: string;
  stateCode: Maybe<Identifier>;
}): { programid: string; statecode: string } | undefined {
  const { isCapf, schemeID, stateCode } = asked;
  return (isCapf || isVerifiedHolder(asked.member)) &&
    asked.against === accused.hospital &&
    isWholeId(schemeID) &&
    stateCode
    ? { programid: schemeID, statecode: isCapf ? '91' : String(stateCode) }
    : undefined;
}

/** The servers write a gender as a code or as a word, in any capitals, and may know more genders than the form. */
const genderWord = (written: string): string =>
  genders.find(({ value, label }) => [value, label].some((word) => compare2Strings(word, written)))
    ?.label ?? 'Other';

/** The values that are not empty. They replace what the person has typed, so an empty one would delete it. */
const present = (values: Record<keyof Values & string, Maybe<Identifier>> | object): Values =>
  Object.fromEntries(
    Object.entries(values)
      .filter(([, value]) => value)
      .map(([key, value]) => [key, String(value)]),
  );

/** What the card's record says of the petitioner. */
export function givenByCard(retrieved: Maybe<Retrieved>): Values {
  const member = retrieved?.member;
  const { pinCode, address } = recordOf(member?.address);
  return present({
    name: member?.memberName,
    yob: member?.yearOfBirth,
    gender: member?.gender && genderWord(String(member.gender)),
    pin: pinCode,
    address,
    email: member?.email,
    contactNum: member && retrieved.mobile,
  });
}

/** What the hospital's record says of the case. */
export const givenByCase = (information: Maybe<CaseInformation>): Values =>
  present({
    // The server writes the time after the date.
    dateOfVisit: information?.registrationdate?.split(' ')[0],
    isPatientInHospital: information?.dischargedate && 'No',
    admissionDate: information?.admissiondate,
    dischargeDate: information?.dischargedate,
    transactionID: information?.registrationid,
    RiruCaseStatus: information?.casestatus,
  });

/**
 * Hospitals as the list shows them. A hospital with neither a name nor a code is left out, because nobody could
 * recognise it.
 */
export const hospitalRows = (hospitals: readonly GrievanceHospital[]): Row[] =>
  hospitals
    .map((hospital) => {
      const { hospitalname: name, hospitalcode: code } = hospital;
      const labelValue = [name, code && `(${code})`].filter(Boolean).join(' ');
      return { ...hospital, labelValue, labelCd: code };
    })
    .filter(({ labelValue }) => labelValue !== '');

/** The hospital of the case, if it is on the list. */
export const hospitalIn = (
  hospitals: readonly Row[],
  information: Maybe<CaseInformation>,
): Row | undefined =>
  information?.hospitalid
    ? hospitals.find(({ hospitalid }) => isSameId(hospitalid, information.hospitalid))
    : undefined;
