import type { Identity } from '../../../components/aadhaarExchange/machine';
import type { Details } from '../../../components/memberDetails/rules';
import { appVersion } from '../../../platform/device';
import type { AppState } from '../../../Store/state';
import { calculate_age_from_year } from '../../../settings/dates';
import type { BenMemberRecord, Maybe } from '../../../settings/records';
import { schemeCodeOf } from '../../../settings/schemes';

/** A first e-KYC, one done again, and one that links an Aadhaar number to a card. */
export type EnrolmentKind = 'N' | 'R' | 'L';

export interface Enrolment {
  kind: EnrolmentKind;
  member: BenMemberRecord;
  /** The accepted e-KYC. */
  identity: Identity;
  details: Details;
  /** From 0 to 1. */
  score: number;
  /** The sub-scheme that the family was found in. */
  schemecode: Maybe<string>;
  /** Since the member was picked. */
  seconds: number;
}

/** From here on the servers are asked to approve the request by themselves. */
const APPROVAL = 0.7;

const yes = (is: boolean): 'Y' | 'N' => (is ? 'Y' : 'N');

/**
 * The order of the fields is that of the servers; those without a value in the member's record are left out. `sealed` is
 * the number that the e-KYC proved, enciphered under the id of the login.
 */
export function enrolmentRequest(enrolment: Enrolment, sealed: string, session: AppState) {
  const { kind, member, identity, details, score } = enrolment;
  const { mobile, pincode, area, relation, yearOfBirth, photo } = details;
  return {
    benId: member.uId,
    familyId: member.familyId,
    name: member.name,
    fatherName: member.fatherOrGuardianName,
    age: calculate_age_from_year(yearOfBirth),
    stateCode: area.state?.code,
    distCode: area.district?.code,
    blockId: area.block?.code,
    villageId: area.village?.code,
    ruralUrbanFlag: area.kind,
    benMobileNo: mobile.number,
    benEmailId: null,
    gender: member.gender,
    yearOfBirth,
    dateOfBirth: yearOfBirth,
    houseNo: null,
    street: null,
    city: null,
    pinCode: pincode,
    address: member.addr1,
    benSourceDtls: {
      name: member.name,
      yearOfBirth: member.dob,
      gender: member.gender,
      fatherName: member.fatherOrGuardianName,
      spouse: null,
      mothername: null,
      addressline1: member.addr1,
      addressline2: member.addr2,
      city: null,
      district: member.districtCode,
      state: member.stateCode,
      pincode,
    },
    benEkycDtls: {},
    benOtherDtls: {
      attr1: null,
      attr2: null,
      attr3: null,
      aadharNumber: [{ docid: null, docName: null, doccontent: null }],
      additionalDetails: additionalDetails(enrolment, session),
    },
    aadharVault: { aadharNumber: sealed },
    authObj: {
      authMode: identity.mode,
      txn: identity.reply.txn,
      ekycDate: identity.reply.txn_date,
    },
    primaryAuthObj: { authMode: null, id: null, txn: null },
    enrlStatus: member.enrlStatus,
    zazizId: member.zazizId || null,
    payerId: null,
    tpaIsaId: null,
    sourceType: member.sourceOfData,
    memberId: member.memberId,
    kwyxMemberId: member.kwyxMemberId,
    kwyxFamilyId: member.kwyxFamilyId,
    enrollFor: relation?.relationcode,
    photo: photo || null,
    memberFlag: 'N',
    autoApprovalFlag: yes(score > APPROVAL),
    matchScore: score.toFixed(2),
    schemeCode: schemeCodeOf({ ...session, selectedSchemeCode: enrolment.schemecode ?? '' }),
    requestType: kind,
    adharStatus: member.aadharStatus,
    sourceMemberId: member.uId,
    aadharDispCode: member.aadharDispCode,
    apiFlag: member.apiFlag,
  };
}

function additionalDetails(
  { member, identity, details, seconds }: Enrolment,
  { isBenUser, primaryBenMobile, primaryBenAadhaar, primaryBenTxn }: AppState,
) {
  const { area, mobile } = details;
  const isUrban = area.kind === 'U';
  const own = (proof: string): string | null => (isBenUser ? proof : null);
  const fields: [fieldName: string, fieldValue: string | null | undefined][] = [
    ['aadhaar_consent', yes(identity.consent)],
    ['app_version', appVersion],
    ['mobileVerifyExemp', yes(mobile.has === 'No')],
    ['sourceType', String(member.sourceType || null)],
    ['State', area.state?.name],
    ['District', area.district?.name],
    [isUrban ? 'Town' : 'Sub-District', area.block?.name],
    // The servers call a ward so.
    [isUrban ? 'City' : 'Village', area.village?.name],
    ['BenMobileNumber', own(primaryBenMobile)],
    ['BenPrimaryAadhaar', own(primaryBenAadhaar)],
    ['BenPrimaryTnx', own(primaryBenTxn)],
    ['processingtime', String(seconds)],
  ];
  return fields.map(([fieldName, fieldValue]) => ({ fieldName, fieldValue: fieldValue ?? null }));
}
