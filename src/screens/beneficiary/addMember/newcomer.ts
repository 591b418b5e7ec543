import type { PersonDetails } from '@/features/memberDetails/rules';
import type { AadhaarValidateReply } from '../../../services/aadhaarReplies';
import type { MatchRequest } from '../../../services/kwyx';
import type { StringKey } from '../../../settings/AppString';
import type { BenMemberRecord } from '../../../settings/records';
import type { ChosenCodes } from '../../../settings/schemes';
import { type Newcomer, recordOf } from '../enrolment/enrolmentRequest';
import { matchRequest } from '../enrolment/rules';

/** All that is typed for somebody who is in no list yet. */
export type Typed = Newcomer & PersonDetails;

export const nothingTyped: Typed = {
  name: '',
  gender: undefined,
  relation: undefined,
  yearOfBirth: '',
  document: undefined,
  documentNumber: '',
  attachment: {},
  photo: '',
};

/** In the order of the form. Fields without a sentence of their own are named by their titles. */
const rules: readonly (readonly [reminder: StringKey, isMissing: (typed: Typed) => boolean])[] = [
  ['memberName', ({ name }) => !name.trim()],
  ['gender', ({ gender }) => !gender],
  ['pleaseselectRelation', ({ relation }) => !relation],
  ['pleaseselectyourYearofBirth', ({ yearOfBirth }) => !yearOfBirth],
  ['selectIDType', ({ document }) => !document],
  ['enterIDnumber', ({ documentNumber }) => !documentNumber.trim()],
  ['uploadSupportDocuments', ({ attachment }) => !attachment.attachmentname],
];

/** What is still to be typed before a newcomer can prove who they are, and before they can be enrolled. */
export const missingFor = (typed: Typed): StringKey[] =>
  rules.filter(([, isMissing]) => isMissing(typed)).map(([reminder]) => reminder);

/** What was typed, to be compared with the newcomer's e-KYC. */
export const newcomerMatch = (
  typed: Typed,
  member: BenMemberRecord,
  ekyc: AadhaarValidateReply,
  chosen: ChosenCodes,
): MatchRequest => ({
  ...matchRequest(recordOf(typed, typed.yearOfBirth, member), ekyc, chosen),
  statecode: String(member.stateCode ?? ''),
});
