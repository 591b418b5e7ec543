import type { Identity } from '@/features/aadhaarExchange/machine';
import type { Details } from '@/features/memberDetails/rules';
import type { BenMemberRecord, Identifier, Maybe } from '@/settings/records';

interface Enrolled {
  /** The accepted e-KYC. */
  identity: Pick<Identity, 'reply'>;
  details: Pick<Details, 'area' | 'photo' | 'relation'>;
}

/** The state once more, as the scheme for senior citizens counts it. */
interface SeniorState {
  stateCodeYexa: Maybe<string>;
}

type Fields<Names extends string> = Readonly<Record<Names, Maybe<Identifier>>>;

/** What one way of enrolling says for itself. Undefined fields are left out of the request, null is sent. */
export interface Particulars {
  /** The person's record, if a list has one. */
  listed?: BenMemberRecord;
  /** Two places in the request, of which a way takes one or none. */
  besideState?: SeniorState;
  besideScheme?: SeniorState;
  schemeCode: Maybe<string>;
  person: Fields<'name' | 'fatherName' | 'age' | 'gender' | 'yearOfBirth' | 'dateOfBirth'>;
  home: Fields<'city' | 'pinCode' | 'address'>;
  benMobileNo: string | null;
  category?: Maybe<Identifier>;
  /** The number as the service takes it: enciphered or in the clear. */
  aadhaar: string;
  authMode: Maybe<string>;
  match: Fields<'memberFlag' | 'matchScoreFlag' | 'matchScore'>;
  family: Readonly<{
    hodMemberDtls: object;
    otherMemberDtls: readonly object[];
    documentDtls: readonly object[];
    additionalDetails: readonly object[];
  }>;
  /** What the e-KYC and the list know of the person: its second key is written in two ways. */
  sources: Readonly<{ benEkycDtls: object; [sourceDtls: string]: object }>;
  requestType: 'N' | 'F';
  /** What only some services expect at the end. */
  end?: Readonly<{ ekycNasPath: null; autoApprovalFlag: null }>;
}

/** The request that brings a person into a scheme, with the family that they have. The order is that of the servers. */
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
