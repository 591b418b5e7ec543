import * as v from 'valibot';
import { maybeIdentifier, text } from './replyFields';

const relation = v.object({ relationname: text, relationcode: maybeIdentifier });
export type Relation = v.InferOutput<typeof relation>;
export const relationList = v.nullish(v.array(relation));

const category = v.object({ categoryname: text, categorycode: maybeIdentifier });
export type Category = v.InferOutput<typeof category>;
export const categoryList = v.nullish(v.array(category));

export const stateCodeDetails = v.object({ stateName: text, stateCode: maybeIdentifier });
export type StateCodeDetails = v.InferOutput<typeof stateCodeDetails>;

/** Shown as it is, to be copied. */
export const captchaText = v.object({ captcha: v.pipe(v.string(), v.nonEmpty()) });
export type CaptchaText = v.InferOutput<typeof captchaText>;

/** "Y": the person may be enrolled with a new family. */
export const familyEligibilityReply = v.object({ eligible: v.pipe(v.string(), v.nonEmpty()) });
export type FamilyEligibilityReply = v.InferOutput<typeof familyEligibilityReply>;

/** By which somebody shows that they belong to a family. */
const documentType = v.object({ doc_id: maybeIdentifier, doc_name: text });
export type DocumentType = v.InferOutput<typeof documentType>;
export const documentTypeList = v.nullish(v.array(documentType));

/** "true" or "false". */
const verdict = v.nullish(v.union([v.string(), v.boolean()]));

/** "false" for a mobile number that serves too many already. */
export const familyLimitReply = v.object({ status: verdict });
export type FamilyLimitReply = v.InferOutput<typeof familyLimitReply>;

/** From 0 to 1, which comes as its text, or "NA". */
export const matchReply = v.union([v.string(), v.number()]);

/** Without a `referenceId` the request was not taken. */
export const enrolmentReply = v.object({
  referenceId: maybeIdentifier,
  /** "Y": nobody has to approve it any more. */
  autoApproved: text,
  message: text,
});
export type EnrolmentReply = v.InferOutput<typeof enrolmentReply>;

/** Whether name, gender and date of birth belong to an Aadhaar number; "NO" for a number that has a card. */
export const demographicReply = v.object({
  status: verdict,
  txn: maybeIdentifier,
  code: maybeIdentifier,
});
export type DemographicReply = v.InferOutput<typeof demographicReply>;

/** Who somebody is by their e-KYC. */
const ekycDetails = v.object({
  name: text,
  gender: text,
  /** With "S/O " or the like in front. */
  fatherName: text,
  /** The whole date of birth, "DD-MM-YYYY". */
  yearOfBirth: text,
  addressline1: text,
  district: text,
  /** Its name. */
  state: text,
  pincode: maybeIdentifier,
  mobileNumber: maybeIdentifier,
  /** A PNG picture in Base64. */
  photo: text,
});
export type EkycDetails = v.InferOutput<typeof ekycDetails>;

/** Whether a senior citizen may be enrolled. */
export const eligibilityReply = v.object({
  status: verdict,
  benEkycDtlsVo: v.nullish(ekycDetails),
});
export type SeniorEligibilityResult = v.InferOutput<typeof eligibilityReply>;

/** Its words alone tell what has become of the request. */
export const seniorEnrolmentReply = v.object({ message: text });
export type SeniorEnrolmentReply = v.InferOutput<typeof seniorEnrolmentReply>;
