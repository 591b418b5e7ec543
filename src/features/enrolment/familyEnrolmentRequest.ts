import type { Identity } from '@/features/aadhaarExchange/machine';
import type { Details } from '@/features/memberDetails/rules';
import type { BenMemberRecord, Identifier, Maybe } from '@/settings/records';

interface Enrolled {
  /** The accepted e-KYC. */
  identity: Pick<Identity, 'reply'>;
  details: Pick<Details, 'area' | 'photo' | 'relation'>;
}

/** The code of the state in the scheme for senior citizens. It is sent besides the usual `stateCode`. */
interface SeniorState {
  stateCodeYexa: Maybe<string>;
}

type Fields<Names extends string> = Readonly<Record<Names, Maybe<Identifier>>>;

/**
 * What differs from one kind of enrolment to the next. An undefined field is left out of the request, and null is sent.
 */
export interface Particulars {
  /** The person's record, if a list has one. */
  listed?: BenMemberRecord;
  /**
   * The same field may be at two places in the request: beside the state, or beside the scheme. Each kind of enrolment
   * uses one of them or none.
   */
  besideState?: SeniorState;
  besideScheme?: SeniorState;
  schemeCode: Maybe<string>;
  person: Fields<'name' | 'fatherName' | 'age' | 'gender' | 'yearOfBirth' | 'dateOfBirth'>;
  home: Fields<'city' | 'pinCode' | 'address'>;
  benMobileNo: string | null;
  category?: Maybe<Identifier>;
  /** The Aadhaar number as the service expects it, which is enciphered or not. */
  aadhaar: string;
  authMode: Maybe<string>;
  match: Fields<'memberFlag' | 'matchScoreFlag' | 'matchScore'>;
  family: Readonly<{
    hodMemberDtls: object;
    otherMemberDtls: readonly object[];
    documentDtls: readonly object[];
    additionalDetails: readonly object[];
  }>;
  /**
   * The person's details in the e-KYC and in the source list. The name of the second field depends on the service:
   * `familySourceDtlsVo` or `FamilySourceDtlsVo`.
   */
  sources: Readonly<{ benEkycDtls: object; [sourceDtls: string]: object }>;
  requestType: 'N' | 'F';
  /** Fields at the end of the request, which only some services expect. */
  end?: Readonly<{ ekycNasPath: null; autoApprovalFlag: null }>;
}

/**
 * The request that enrols a person in a scheme, together with their family. The fields are in the order that the
 * servers expect.
 */
export function familyEnrolmentRequest(
  { identity, details }: Enrolled,
  { listed, ...own }: Particulars,
) {
  const { area, photo, relation } = details;
  const stateCode = area.state?.code ?? '00';
  return {
    benId: listed?.uId || null,
    familyId: listed?.familyId || null,
    stateCode,
    ...own.besideState,
    distCode: area.district?.code ?? '00',
    blockId: area.block?.code,
    villageId: area.village?.code,
    schemeCode: own.schemeCode,
    ...own.besideScheme,
    ...own.person,
    houseNo: null,
    street: null,
    ...own.home,
    ruralUrbanFlag: area.kind,
    benMobileNo: own.benMobileNo,
    benEmailId: null,
    category: own.category,
    aadharVault: { aadharNumber: own.aadhaar },
    enrlStatus: listed?.enrlStatus || null,
    zazizId: listed?.zazizId || null,
    payerId: stateCode,
    tpaIsaId: null,
    sourceType: listed?.sourceType || null,
    authMode: own.authMode,
    enrollFor: relation?.relationcode,
    primaryAuthMode: own.authMode,
    photo: photo || null,
    ...own.match,
    familyMemberDtls: own.family,
    ...own.sources,
    authObj: {
      authMode: own.authMode,
      txn: identity.reply.txn,
      ekycDate: identity.reply.txn_date ?? '',
    },
    requestType: own.requestType,
    status: true,
    message: null,
    memberId: listed?.memberId || null,
    ...own.end,
  };
}
