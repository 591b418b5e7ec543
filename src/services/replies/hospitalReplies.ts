import * as v from 'valibot';
import { list, listOrNone, maybeIdentifier, maybeRecord, recordOrWords, text } from './replyFields';

/** The number of a hospital's cases that have one status. */
const statusCount = v.object({
  status: maybeIdentifier,
  statusdescription: text,
  count: maybeIdentifier,
});
export type StatusCountRow = v.InferOutput<typeof statusCount>;
const counts = v.object({ patientcount: list(statusCount) });
export type Counts = v.InferOutput<typeof counts>;
export const countsReply = maybeRecord(counts);

/** One stay of a patient in a hospital, as the lists of cases show it. */
const caseRecord = v.object({
  /** The number of the case. */
  registrationid: maybeIdentifier,
  /** The number of the patient's card. */
  programid: maybeIdentifier,
  /** The id of the care plan. */
  careplan: maybeIdentifier,
  status: maybeIdentifier,
  name: text,
  gender: text,
  /** Only the year. */
  dateofbirth: maybeIdentifier,
  /** "DD/MM/YYYY HH:mm:ss" */
  registrationdate: text,
  /** Null while the family's cover is not known. */
  currentwalletamount: maybeIdentifier,
  totalwalletamount: maybeIdentifier,
});
export type CaseRecord = v.InferOutput<typeof caseRecord>;
const casesPage = v.object({ cases: list(caseRecord), totalcount: maybeIdentifier });
export type CasesPage = v.InferOutput<typeof casesPage>;
/** For a status without cases, a sentence may stand in place of the record. */
export const casesReply = recordOrWords(casesPage);

const reason = v.object({ reasoncode: maybeIdentifier, reasondesc: text });
export type Reason = v.InferOutput<typeof reason>;
const reasons = v.object({ process: text, reasonslist: list(reason) });
export type Reasons = v.InferOutput<typeof reasons>;
export const reasonsReply = maybeRecord(reasons);

/** An agency that runs the scheme in one part of the country and knows the beneficiaries there. */
const agency = v.object({ participantname: text, participantcode: maybeIdentifier });
export type Agency = v.InferOutput<typeof agency>;
/** The agencies must be there: without them the app can't tell in whose lists to search. */
export const agenciesReply = v.object({ participantdetails: v.nonOptional(list(agency)) });
export type AgenciesReply = v.InferOutput<typeof agenciesReply>;

const carePlan = v.object({
  careplanid: maybeIdentifier,
  careplancode: maybeIdentifier,
  careplandesc: text,
});

const address = v.object({
  addressline1: text,
  addressline2: text,
  district: text,
  state: text,
  statecode: maybeIdentifier,
  pincode: maybeIdentifier,
});
export type Address = v.InferOutput<typeof address>;

const contact = v.object({ type: text, contactnumber: maybeIdentifier });

/** A person who can be registered as a patient. */
const beneficiary = v.object({
  name: text,
  gender: text,
  dateofbirth: maybeIdentifier,
  /** The number of the card. */
  miravelid: maybeIdentifier,
  /** The number of the national health account. */
  kovaeid: maybeIdentifier,
  /** The Aadhaar number, enciphered with `hhid` as the pass phrase. It is empty if the server has none. */
  aadhaar: text,
  hhid: maybeIdentifier,
  sourcefamilyid: maybeIdentifier,
  enrollstatus: text,
  bentype: maybeIdentifier,
  /** A PNG picture in Base64. */
  image: maybeRecord(v.object({ attachmentcontent: text })),
  /** Only the first care plan counts. */
  careplan: list(carePlan),
  permanentaddress: maybeRecord(address),
  permanentcontact: maybeRecord(contact),
  communicationcontact: v.optional(v.unknown()),
});
export type BeneficiarySearchRecord = v.InferOutput<typeof beneficiary>;
export const beneficiaries = listOrNone(beneficiary);

/** The rules that a registration would break. An empty list means that it breaks none. */
export const ruleResults = v.array(v.nullish(v.object({ message: text })));

/** One district of a pincode. A post office may serve several districts. */
const pincodeEntry = v.object({
  statename: text,
  statecode: maybeIdentifier,
  districtname: text,
  districtcode: maybeIdentifier,
  pincode: maybeIdentifier,
});
export type PincodeEntry = v.InferOutput<typeof pincodeEntry>;
export const pincodeEntries = list(pincodeEntry);
