import type { Identity } from '@/features/aadhaarExchange/machine';
import { additionalDetails } from '@/features/enrolment/additionalDetails';
import type { Gender } from '@/features/member/genders';
import type { Details } from '@/features/memberDetails/rules';
import type { AppState } from '@/Store/state';
import type { IdDocument } from '@/screens/beneficiary/idDocument/rules';
import { calculate_age_from_year } from '@/settings/dates';
import type { BenMemberRecord, Maybe } from '@/settings/records';
import { sessionSchemeCode } from '@/settings/schemes';

/** `N` is the first e-KYC of a member, `R` is a repeated one, and `L` links an Aadhaar number to a card. */
export type EnrolmentKind = 'N' | 'R' | 'L';

/**
 * A person who is on no list of the scheme and joins a listed family. The typed details take the place of a record, and
 * a document proves them.
 */
export interface Newcomer extends IdDocument {
  name: string;
  gender: Gender | undefined;
}

export interface Enrolment {
  /** `A` adds a newcomer to a family. */
  kind: EnrolmentKind | 'A';
  /** The member who is enrolled. For a newcomer it is the member who vouches for them. */
  member: BenMemberRecord;
  newcomer?: Newcomer & { vouchedBy: Identity };
  /** The accepted e-KYC. */
  identity: Identity;
  details: Details;
  /** How well the e-KYC matches the record, from 0 to 1. */
  score: number;
  /** The sub-scheme that the family was found in. */
  schemecode: Maybe<string>;
  /** The time since the member was picked. */
  seconds: number;
}

/** If the score is higher than this, the request asks the servers to approve it without an officer. */
const APPROVAL = 0.7;

const yes = (is: boolean): 'Y' | 'N' => (is ? 'Y' : 'N');

/** The parts of the request that differ between a member of a list and a newcomer. */
function particularsOf(enrolment: Enrolment, session: AppState) {
  const { member, newcomer, identity, details, score, schemecode } = enrolment;
  if (!newcomer) {
    return {
      listed: member,
      benId: member.uId,
      city: null,
      document: { docid: null, docName: null, doccontent: null },
      vouchedBy: { authMode: null, id: null, txn: null },
      memberFlag: 'N',
      autoApprovalFlag: yes(score > APPROVAL),
      schemeCode: sessionSchemeCode({ ...session, selectedSchemeCode: schemecode ?? '' }),
    };
  }
  const { document, attachment, vouchedBy } = newcomer;
  const { area } = details;
  return {
    listed: {
      ...listedNewcomer(newcomer, details.yearOfBirth, member),
      stateCode: area.state?.code,
      districtCode: area.district?.code,
      enrlStatus: null,
      aadharStatus: null,
      aadharDispCode: identity.aadhaar.slice(-4),
    },
    benId: null,
    city: area.village?.code,
    document: {
      docid: document?.doc_id,
      docName: attachment.attachmentname,
      doccontent: attachment.attachmentcontent,
    },
    vouchedBy: { authMode: vouchedBy.mode, id: member.cardNo, txn: vouchedBy.transactionid },
    memberFlag: 'Y',
    autoApprovalFlag: 'N',
    schemeCode: schemecode,
  };
}

/**
 * A newcomer as a record of a list. The family is that of the member who vouches for them, and this member's name is
 * sent as that of the father.
 */
export const listedNewcomer = (
  { name, gender }: Newcomer,
  dob: string,
  member: BenMemberRecord,
): BenMemberRecord => ({ ...member, name, gender, dob, fatherOrGuardianName: member.name });

/**
 * The request for a card. Its fields have the order that the servers expect, and those without a value in the member's
 * record are left out. `sealed` is the Aadhaar number of the e-KYC, enciphered under the id of the login.
 */
export function enrolmentRequest(enrolment: Enrolment, sealed: string, session: AppState) {
  const { kind, identity, details, score } = enrolment;
  const { mobile, pincode, area, relation, yearOfBirth, photo } = details;
  const { listed, ...particulars } = particularsOf(enrolment, session);
  return {
    benId: particulars.benId,
    familyId: listed.familyId,
    name: listed.name,
    fatherName: listed.fatherOrGuardianName,
    age: calculate_age_from_year(yearOfBirth),
    stateCode: area.state?.code,
    distCode: area.district?.code,
    blockId: area.block?.code,
    villageId: area.village?.code,
    ruralUrbanFlag: area.kind,
    benMobileNo: mobile.number,
    benEmailId: null,
    gender: listed.gender,
    yearOfBirth,
    dateOfBirth: yearOfBirth,
    houseNo: null,
    street: null,
    city: null,
    pinCode: pincode,
    address: listed.addr1,
    benSourceDtls: {
      name: listed.name,
      yearOfBirth: listed.dob,
      gender: listed.gender,
      fatherName: listed.fatherOrGuardianName,
      spouse: null,
      mothername: null,
      addressline1: listed.addr1,
      addressline2: listed.addr2,
      city: particulars.city,
      district: listed.districtCode,
      state: listed.stateCode,
      pincode,
    },
    benEkycDtls: {},
    benOtherDtls: {
      attr1: null,
      attr2: null,
      attr3: null,
      aadharNumber: [particulars.document],
      additionalDetails: detailsBeside(enrolment, session),
    },
    aadharVault: { aadharNumber: sealed },
    authObj: {
      authMode: identity.mode,
      txn: identity.reply.txn,
      ekycDate: identity.reply.txn_date ?? '',
    },
    primaryAuthObj: particulars.vouchedBy,
    enrlStatus: listed.enrlStatus,
    zazizId: listed.zazizId || null,
    payerId: null,
    tpaIsaId: null,
    sourceType: listed.sourceOfData,
    memberId: listed.memberId,
    kwyxMemberId: listed.kwyxMemberId,
    kwyxFamilyId: listed.kwyxFamilyId,
    enrollFor: relation?.relationcode,
    photo: photo || null,
    memberFlag: particulars.memberFlag,
    autoApprovalFlag: particulars.autoApprovalFlag,
    matchScore: score.toFixed(2),
    schemeCode: particulars.schemeCode,
    requestType: kind,
    adharStatus: listed.aadharStatus,
    sourceMemberId: listed.uId,
    aadharDispCode: listed.aadharDispCode,
    apiFlag: listed.apiFlag,
  };
}

const detailsBeside = (enrolment: Enrolment, session: AppState) => {
  const { member, newcomer, seconds } = enrolment;
  const { isBenUser, primaryBenAadhaar, primaryBenTxn } = session;
  return additionalDetails(enrolment, session, {
    source: [['sourceType', String(member.sourceType || null)]],
    more: [
      ['BenPrimaryAadhaar', isBenUser ? primaryBenAadhaar : null],
      ['BenPrimaryTnx', isBenUser ? primaryBenTxn : null],
      ['processingtime', String(seconds)],
      ...(newcomer ? [['docID', newcomer.documentNumber] as const] : []),
    ],
  });
};
