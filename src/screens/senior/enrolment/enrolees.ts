import dayjs from 'dayjs';
import type { Identity } from '@/features/aadhaarExchange/machine';
import type { SeniorOtherMember } from '@/features/demographicMatch/rules';
import { additionalDetails } from '@/features/enrolment/additionalDetails';
import type { Particulars } from '@/features/enrolment/familyEnrolmentRequest';
import { type Gender, genderOf } from '@/features/member/genders';
import type { Details } from '@/features/memberDetails/rules';
import type { AppState } from '@/Store/state';
import type { EkycDetails } from '@/services/replies/enrolmentReplies';
import { calculate_age } from '@/settings/dates';
import type { BenMemberRecord } from '@/settings/records';
import { guardianOf } from './guardian';

/** What is known of a senior citizen when their form is sent. */
export interface SeniorEnrolment {
  identity: Identity;
  ekyc: EkycDetails;
  details: Details;
}

/**
 * A function that makes the part of the request that depends on whether the person is on a list. `sealed` is their
 * Aadhaar number, enciphered under the id of the login.
 */
export type Enrolee = (
  enrolment: SeniorEnrolment,
  sealed: string,
  session: Pick<AppState, 'isBenUser' | 'primaryBenMobile'>,
) => Particulars;

export const yearOf = ({ yearOfBirth }: EkycDetails): string | undefined =>
  yearOfBirth?.split('-').at(-1);

function ageOf({ yearOfBirth }: EkycDetails): string {
  const born = dayjs(yearOfBirth?.split('-').reverse().join('-') ?? '');
  return born.isValid() ? String(calculate_age(born.toDate())) : '0';
}

type Own = Pick<
  Particulars,
  'listed' | 'besideState' | 'besideScheme' | 'match' | 'requestType'
> & {
  person: Omit<Particulars['person'], 'dateOfBirth'>;
  /** The details that a list has of the person. */
  source?: Partial<
    Record<'name' | 'yearOfBirth' | 'fatherName' | 'addressline1' | 'addressline2', unknown>
  >;
  others?: readonly object[];
  more?: NonNullable<Parameters<typeof additionalDetails>[2]>['more'];
};

const senior =
  (own: (enrolment: SeniorEnrolment) => Own): Enrolee =>
  (enrolment, sealed, session) => {
    const { identity, ekyc, details } = enrolment;
    const { area, pincode } = details;
    const { listed, person, source, others = [], more = [], ...rest } = own(enrolment);
    const { name, yearOfBirth, gender, fatherName, addressline1 } = ekyc;
    return {
      ...rest,
      ...(listed && { listed }),
      schemeCode: 'YEXA',
      person: { ...person, dateOfBirth: yearOfBirth },
      home: {
        city: area.kind === 'U' ? area.village?.code : null,
        pinCode: ekyc.pincode || pincode,
        address: addressline1,
      },
      benMobileNo: details.mobile.number,
      category: details.category?.categorycode,
      aadhaar: sealed,
      authMode: identity.mode,
      family: {
        hodMemberDtls: {
          memberId: listed?.memberId || null,
          name,
          fatherName,
          gender,
          yearOfBirth: yearOf(ekyc),
          dateOfBirth: yearOfBirth,
          relation: details.relation?.relationcode,
          familyId: listed?.familyId || null,
          aadharVault: null,
          demoAuthTxn: null,
          demoAuthCode: null,
          pinCode: ekyc.pincode,
        },
        otherMemberDtls: others,
        documentDtls: [],
        additionalDetails: additionalDetails(enrolment, session, { more }),
      },
      sources: {
        benEkycDtls: {
          name,
          yearOfBirth,
          gender,
          photo: ekyc.photo,
          fatherName,
          spouse: null,
          mothername: null,
          addressline1,
          addressline2: null,
          city: null,
          district: ekyc.district,
          state: ekyc.state,
          pincode: ekyc.pincode,
        },
        FamilySourceDtlsVo: {
          name: source?.name,
          yearOfBirth: source?.yearOfBirth,
          gender: person.gender,
          fatherName: source?.fatherName,
          spouse: null,
          mothername: null,
          addressline1: source?.addressline1,
          addressline2: source?.addressline2,
          city: null,
          district: area.district?.name,
          state: area.state?.name,
          pincode,
          adharStatus: null,
        },
      },
      end: { ekycNasPath: null, autoApprovalFlag: null },
    };
  };

/** If the score is higher than this, the names count as a match, and no officer has to compare them. */
const MATCH = 0.7;

interface Listed {
  member: BenMemberRecord;
  /** The name as the form shows it. If the record lacks the name, guardian or gender, it was filled in there. */
  name: string;
  guardian: string;
  gender: Gender | undefined;
  /** How well the e-KYC matches the record, from 0 to 1. */
  score: number;
}

/** The part of the request for a senior citizen who is on a list of the scheme. */
export const listedSenior = ({ member, name, guardian, gender, score }: Listed): Enrolee =>
  senior(({ ekyc, details }) => ({
    listed: member,
    besideScheme: { stateCodeYexa: details.area.state?.code },
    person: {
      name,
      fatherName: guardian,
      age: member.age || ageOf(ekyc),
      gender,
      yearOfBirth: member.dob || yearOf(ekyc),
    },
    source: {
      name,
      yearOfBirth: yearOf(ekyc),
      fatherName: guardian,
      addressline1: member.addr1,
      addressline2: member.addr2,
    },
    match: {
      memberFlag: 'N',
      matchScoreFlag: score > MATCH ? 'Y' : 'N',
      matchScore: score.toFixed(2),
    },
    requestType: 'N',
  }));

interface Unlisted {
  /** The members of the family who are enrolled too, in the order in which they were added. */
  others: readonly SeniorOtherMember[];
  /** The scheme that the person gives up: the chosen option, and the name. */
  declared: readonly [option: string, scheme: string];
}

/**
 * The part of the request for a senior citizen who is on no list. The details of their e-KYC take the place of a
 * record, and their family is enrolled with them.
 */
export const newSenior = ({ others, declared }: Unlisted): Enrolee =>
  senior(({ ekyc }) => ({
    besideState: { stateCodeYexa: '9' },
    person: {
      name: ekyc.name,
      fatherName: guardianOf(ekyc.fatherName),
      age: ageOf(ekyc),
      gender: genderOf(ekyc.gender),
      yearOfBirth: yearOf(ekyc),
    },
    match: { memberFlag: 'Y', matchScoreFlag: 'N', matchScore: '0.00' },
    requestType: 'F',
    others,
    more: [declared],
  }));
