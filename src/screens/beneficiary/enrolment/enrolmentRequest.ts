import type { Identity } from '@/features/aadhaarExchange/machine';
import { additionalDetails } from '@/features/enrolment/additionalDetails';
import type { Gender } from '@/features/member/genders';
import type { Details } from '@/features/memberDetails/rules';
import type { AppState } from '@/Store/state';
import type { IdDocument } from '@/screens/beneficiary/idDocument/rules';
import { calculate_age_from_year } from '@/settings/dates';
import type { BenMemberRecord, Maybe } from '@/settings/records';
import { sessionSchemeCode } from '@/settings/schemes';

/** A first e-KYC, one done again, and one that links an Aadhaar number to a card. */
export type EnrolmentKind = 'N' | 'R' | 'L';

/** A person who is on no list yet: the typed details stand for the record, and a document for the list. */
export interface Newcomer extends IdDocument {
  name: string;
  gender: Gender | undefined;
}

export interface Enrolment {
  /** "A" adds a newcomer. */
  kind: EnrolmentKind | 'A';
  /** Or, for a newcomer, the member of their family who vouches for them. */
  member: BenMemberRecord;
  newcomer?: Newcomer & { vouchedBy: Identity };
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

/** What the request says of a member of a list, and otherwise of a newcomer. */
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

/** A newcomer as the lists would have them: family and father's name are those of the member who vouches for them. */
export const listedNewcomer = (
  { name, gender }: Newcomer,
  dob: string,
  member: BenMemberRecord,
): BenMemberRecord => ({ ...member, name, gender, dob, fatherOrGuardianName: member.name });

/**
 * The order of the fields is that of the servers; those without a value in the member's record are left out. `sealed` is
 * the number that the e-KYC proved, enciphered under the id of the login.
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
