import type { Gap } from '@/components/fields/MissingInfo';
import { matchRequest } from '@/features/matchScore/rules';
import { type PersonDetails, relationGaps } from '@/features/memberDetails/rules';
import { listedNewcomer, type Newcomer } from '@/screens/beneficiary/enrolment/enrolmentRequest';
import { documentGaps, noDocument } from '@/screens/beneficiary/idDocument/rules';
import type { MatchRequest } from '@/services/kwyx';
import type { AadhaarValidateReply } from '@/services/replies/aadhaarReplies';
import type { BenMemberRecord } from '@/settings/records';

/** All that is typed for a newcomer, who is on no list of the scheme. */
export type Typed = Newcomer & PersonDetails;

export const nothingTyped: Typed = {
  name: '',
  gender: undefined,
  relation: undefined,
  yearOfBirth: '',
  ...noDocument,
  photo: '',
};

/**
 * What has to be typed before a newcomer can prove who they are, and before they can be enrolled. A gap is shown as the
 * sentence that asks for the field or, if there is none, as the title of the field.
 */
export const newcomerGaps: readonly Gap<Typed>[] = [
  ['memberName', ({ name }) => !name.trim()],
  ['gender', ({ gender }) => !gender],
  ...relationGaps,
  ...documentGaps,
];

/** The request that compares the typed details of a newcomer with their e-KYC. */
export const newcomerMatch = (
  typed: Typed,
  member: BenMemberRecord,
  ekyc: AadhaarValidateReply,
): MatchRequest =>
  matchRequest(
    listedNewcomer(typed, typed.yearOfBirth, member),
    ekyc,
    // This service takes the code of the state only as a text.
    String(member.stateCode ?? ''),
  );
