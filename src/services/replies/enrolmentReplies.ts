import * as v from 'valibot';
import {
  flag,
  list,
  maybeIdentifier,
  maybeRecord,
  neededId,
  recordOrWords,
  text,
} from './replyFields';

const relation = v.object({ relationname: text, relationcode: maybeIdentifier });
export type Relation = v.InferOutput<typeof relation>;
export const relationList = list(relation);

const category = v.object({ categoryname: text, categorycode: maybeIdentifier });
export type Category = v.InferOutput<typeof category>;
export const categoryList = list(category);

const stateCode = v.object({ stateName: text, stateCode: maybeIdentifier });
export type StateCodeDetails = v.InferOutput<typeof stateCode>;
export const stateCodeDetails = maybeRecord(stateCode);

/** A text that the person must copy. */
export const captchaText = v.object({ captcha: neededId });
export type CaptchaText = v.InferOutput<typeof captchaText>;

/** "Y" if the person may be enrolled with a new family. */
const familyEligibility = v.object({ eligible: text });
export type FamilyEligibilityReply = v.InferOutput<typeof familyEligibility>;
export const familyEligibilityReply = maybeRecord(familyEligibility);

/** A kind of document that shows that a person belongs to a family. */
const documentType = v.object({ doc_id: maybeIdentifier, doc_name: text });
export type DocumentType = v.InferOutput<typeof documentType>;
export const documentTypeList = list(documentType);

/** "false" if too many members already use the mobile number. */
const familyLimit = v.object({ status: flag });
export type FamilyLimitReply = v.InferOutput<typeof familyLimit>;
export const familyLimitReply = recordOrWords(familyLimit);

/** How similar two people are, from 0 to 1. It is "NA" or missing if the server could not compare them. */
export const matchReply = maybeIdentifier;

/** Without a `referenceId`, the server has not accepted the request. */
const enrolmentAnswer = v.object({
  referenceId: maybeIdentifier,
  /** "Y" for a request that needs no further approval. */
  autoApproved: text,
  message: text,
});
export type EnrolmentReply = v.InferOutput<typeof enrolmentAnswer>;
export const enrolmentReply = maybeRecord(enrolmentAnswer);

/**
 * Says whether the name, the gender and the date of birth belong to the Aadhaar number. The status is "NO" if the
 * number already has a card.
 */
export const demographicReply = v.object({
  status: flag,
  txn: maybeIdentifier,
  code: maybeIdentifier,
});
export type DemographicReply = v.InferOutput<typeof demographicReply>;

/** A person's details from their e-KYC. */
const ekycDetails = v.object({
  name: text,
  gender: text,
  /** The name comes after "S/O " ("son of") or similar letters. */
  fatherName: text,
  /** The whole date of birth, "DD-MM-YYYY". */
  yearOfBirth: text,
  addressline1: text,
  district: text,
  /** The state's name, not its code. */
  state: text,
  pincode: maybeIdentifier,
  mobileNumber: maybeIdentifier,
  /** A PNG picture in Base64. */
  photo: text,
});
export type EkycDetails = v.InferOutput<typeof ekycDetails>;

/** Whether a senior citizen may be enrolled. */
export const eligibilityReply = v.object({
  status: flag,
  benEkycDtlsVo: maybeRecord(ekycDetails),
});
export type SeniorEligibilityResult = v.InferOutput<typeof eligibilityReply>;

/** Only the words of the message tell what has become of the request. */
const seniorEnrolment = v.object({ message: text });
export type SeniorEnrolmentReply = v.InferOutput<typeof seniorEnrolment>;
export const seniorEnrolmentReply = maybeRecord(seniorEnrolment);
