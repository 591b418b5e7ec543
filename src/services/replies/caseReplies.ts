import * as v from 'valibot';
import {
  identifier,
  list,
  listOrNone,
  maybeIdentifier,
  maybeRecord,
  recordOrWords,
  text,
} from './replyFields';

export const attachment = v.object({ attachmentname: text, attachmentcontent: text });
export const attachmentReply = recordOrWords(attachment);

/** The patient of a case, with what is left of their cover. */
const person = v.object({
  name: text,
  gender: text,
  dateofbirth: maybeIdentifier,
  programid: maybeIdentifier,
  kovaeid: maybeIdentifier,
  bentype: maybeIdentifier,
  renewalid: maybeIdentifier,
  hospitalid: maybeIdentifier,
  hospitalname: text,
  householdid: maybeIdentifier,
  /**
   * The number of the patient's card. Like the Aadhaar number below, it is enciphered with `hhid` as the pass phrase.
   */
  miravelid: maybeIdentifier,
  hhid: maybeIdentifier,
  aadhaar: text,
  registrationdate: text,
  /** "Y" for a patient registered under a parent's card. */
  newborn: text,
  newborndetails: v.optional(v.unknown()),
  newbornadditionaldocuments: v.optional(v.unknown()),
  /** The server's reference to the photo. The photo is fetched with it. */
  image: v.optional(v.unknown()),
  walletamount: maybeIdentifier,
  totalwalletamount: maybeIdentifier,
  wallets: list(v.object({ consumedamount: maybeIdentifier })),
  permanentaddress: maybeRecord(
    v.object({
      addressline1: text,
      state: text,
      statecode: maybeIdentifier,
      pincode: maybeIdentifier,
    }),
  ),
  permanentcontact: maybeRecord(v.object({ contactnumber: maybeIdentifier })),
  careplan: maybeRecord(
    v.object({
      careplanid: maybeIdentifier,
      careplancode: maybeIdentifier,
      careplandesc: text,
      payerid: maybeIdentifier,
      payername: text,
    }),
  ),
});
export type CasePerson = v.InferOutput<typeof person>;
export const personReply = recordOrWords(person);

const pastCase = v.object({
  /** The id has several parts with "/" between them. The last part is the number of the case. */
  caseid: maybeIdentifier,
  membername: text,
  programid: maybeIdentifier,
  hospitalname: text,
  submissiondate: text,
  submissionamount: maybeIdentifier,
  casestatus: text,
});
export type PastHistoryEntry = v.InferOutput<typeof pastCase>;
export const pastCases = listOrNone(pastCase);

const logEntry = v.object({
  sno: maybeIdentifier,
  process: text,
  raiseddate: text,
  updateddate: text,
  type: text,
  status: text,
  amount: maybeIdentifier,
  remarks: text,
});
export const activityLog = listOrNone(logEntry);

/**
 * The records below are the rows of a request. Rows that the server has stored have more fields, which are sent back
 * unchanged.
 */
const diagnosisItem = v.object({
  sno: maybeIdentifier,
  id: maybeIdentifier,
  code: maybeIdentifier,
  display: text,
  type: text,
});
export type DiagnosisItem = v.InferOutput<typeof diagnosisItem>;

const treatmentItem = v.object({
  sno: maybeIdentifier,
  /** The code of the speciality, whose name is `typedesc`. */
  type: maybeIdentifier,
  typedesc: text,
  specialityid: maybeIdentifier,
  procedureid: maybeIdentifier,
  procedurecode: maybeIdentifier,
  procedurename: text,
  /** "NA" if no stratification was chosen. */
  procedurestrat: maybeIdentifier,
  procedurestratname: text,
  /** "Conservative" for a treatment without surgery to which the payer has agreed. */
  proceduretype: text,
  quantity: maybeIdentifier,
  /** The price of the chosen stratification, or 0 if none was chosen. */
  stratamount: maybeIdentifier,
  unitprice: maybeIdentifier,
  amount: maybeIdentifier,
  dummyamount: maybeIdentifier,
  los: maybeIdentifier,
  ichicode: maybeIdentifier,
  isenhanceable: v.optional(v.unknown()),
  rateflag: v.optional(v.unknown()),
  isdaycare: v.optional(v.unknown()),
  /** Missing until the payer has looked at the treatment. */
  status: text,
  reasons: text,
  attachments: maybeRecord(attachment),
});
export type TreatmentItem = v.InferOutput<typeof treatmentItem>;

const implantItem = v.object({
  sno: maybeIdentifier,
  id: maybeIdentifier,
  display: text,
  amount: maybeIdentifier,
  quantity: maybeIdentifier,
  attachments: maybeRecord(attachment),
});
export type ImplantItem = v.InferOutput<typeof implantItem>;

const investigationItem = v.object({
  sno: maybeIdentifier,
  id: maybeIdentifier,
  type: maybeIdentifier,
  display: text,
  amount: maybeIdentifier,
  attachments: maybeRecord(attachment),
});
export type InvestigationItem = v.InferOutput<typeof investigationItem>;

const erupiItem = v.object({
  investigationcode: maybeIdentifier,
  investigationname: text,
  investigationid: maybeIdentifier,
  amount: maybeIdentifier,
  /** The largest quantity that can be asked for. */
  maxmultiplier: maybeIdentifier,
  quantity: maybeIdentifier,
});
export type ErupiItem = v.InferOutput<typeof erupiItem>;

const careTeamMember = v.object({
  sno: maybeIdentifier,
  docid: maybeIdentifier,
  docname: text,
  docregnum: maybeIdentifier,
  docqualification: text,
  doccontactnumber: maybeIdentifier,
});
export type CareTeamMember = v.InferOutput<typeof careTeamMember>;
export const doctors = listOrNone(careTeamMember);

const packageLine = v.object({
  itm: maybeIdentifier,
  packagecode: maybeIdentifier,
  packagetype: text,
  procedurecost: maybeIdentifier,
  stratificationcost: maybeIdentifier,
  quantity: maybeIdentifier,
  approvedquantity: maybeIdentifier,
  packagecost: maybeIdentifier,
  percentageguidelines: maybeIdentifier,
  gstpercentage: maybeIdentifier,
  hospitalincentives: maybeIdentifier,
  netamount: maybeIdentifier,
  status: text,
});
export type PackageAmountLine = v.InferOutput<typeof packageLine>;

const amountDetails = v.object({
  packageamount: maybeIdentifier,
  totalpackageamount: maybeIdentifier,
  totalamount: maybeIdentifier,
  claimamountapproved: maybeIdentifier,
  erupiamount: maybeIdentifier,
  misamount: maybeIdentifier,
  /** The amount that the hospital claims. Only a claim has it. */
  claimedamount: maybeIdentifier,
  calculatedamount: list(packageLine),
});
export type AmountDetails = v.InferOutput<typeof amountDetails>;
export const amountReply = recordOrWords(amountDetails);

const drugOrConsumable = v.object({
  display: text,
  type: text,
  quantity: maybeIdentifier,
  amount: maybeIdentifier,
});
export type DrugOrConsumable = v.InferOutput<typeof drugOrConsumable>;

const lists = {
  diagnosis: list(diagnosisItem),
  treatments: list(treatmentItem),
  implants: list(implantItem),
  investigations: list(investigationItem),
  erupi: list(erupiItem),
  careteam: list(careTeamMember),
};

/** A request or a draft that the server has stored. Without `requestid`, nothing is stored. */
const storedRequest = v.object({
  requestid: maybeIdentifier,
  ...lists,
  remarks: v.optional(v.unknown()),
  amount: maybeRecord(amountDetails),
  isenhancedorresubmitted: text,
  ruleResponse: v.optional(v.unknown()),
  isaadhaarauthenticated: v.optional(v.unknown()),
  /** Only a claim has drugs and consumables. */
  drugsandconsumables: list(drugOrConsumable),
});
export type StoredRequest = v.InferOutput<typeof storedRequest>;
export const storedReply = recordOrWords(storedRequest);

/**
 * A past case, as the payer has stored it. A missing list counts as empty, but a record without any field is refused,
 * because it says nothing about the case.
 */
export const claimView = v.pipe(
  v.object({ ...lists, amount: maybeRecord(amountDetails) }),
  v.check((reply) => Object.keys(reply).length > 0),
);
export type ClaimView = v.InferOutput<typeof claimView>;

const hospitalProfile = v.object({
  propertylist: list(v.object({ propertyname: text, propertyvalue: maybeIdentifier })),
});
export type HospitalProfile = v.InferOutput<typeof hospitalProfile>;
export const hospitalReply = recordOrWords(hospitalProfile);

export const gstRows = listOrNone(v.object({ gstpercentage: maybeIdentifier }));

/** The records below are the entries of the lists from which a hospital chooses. */
const speciality = v.object({
  specialityid: maybeIdentifier,
  specialitycode: maybeIdentifier,
  speciality: text,
});
export type Speciality = v.InferOutput<typeof speciality>;
export const specialities = listOrNone(speciality);

const procedure = v.object({
  procedureid: maybeIdentifier,
  procedurecode: maybeIdentifier,
  procedurename: text,
  /** "Medical", "Surgical" or another kind of procedure. */
  ismedicalorsurgery: text,
  amount: maybeIdentifier,
  los: maybeIdentifier,
  quantityallowed: maybeIdentifier,
  isstratificationapplicable: text,
  isenhancementapplicable: text,
  rateflag: text,
  isdaycare: text,
});
export type Procedure = v.InferOutput<typeof procedure>;
export const procedures = listOrNone(procedure);

const ichi = v.object({ ichicode: maybeIdentifier, ichidesc: text });
export type Ichi = v.InferOutput<typeof ichi>;
export const ichiCodes = listOrNone(ichi);

const stratification = v.object({
  stratificationcode: maybeIdentifier,
  stratificationname: text,
  amount: maybeIdentifier,
});
export type Stratification = v.InferOutput<typeof stratification>;
export const stratifications = listOrNone(stratification);

const implant = v.object({
  implantsid: maybeIdentifier,
  implantscode: maybeIdentifier,
  implants: text,
  amount: maybeIdentifier,
  maximplantsallowed: maybeIdentifier,
});
export type Implant = v.InferOutput<typeof implant>;
export const implants = listOrNone(implant);

const investigation = v.object({
  investigationid: maybeIdentifier,
  investigationcode: maybeIdentifier,
  investigation: text,
  amount: maybeIdentifier,
  /** "Y" for an investigation that is paid by a voucher. */
  eRupiFlag: text,
  maxmultiplier: maybeIdentifier,
});
export type Investigation = v.InferOutput<typeof investigation>;
export const investigations = listOrNone(investigation);

const diagnosis = v.object({
  diagnosis_id: maybeIdentifier,
  diagnosis_code: maybeIdentifier,
  diagnosis_desc: text,
});
export type Diagnosis = v.InferOutput<typeof diagnosis>;
/** The answer is a list of diagnoses, or a sentence that there are none. */
export const diagnosesReply = recordOrWords(
  v.object({ results: v.nullish(v.union([list(diagnosis), v.string()])) }),
);

/** A term of the international list of medical terms. */
const snomedTerm = v.object({
  id: maybeIdentifier,
  term: text,
  activeStatus: v.optional(v.unknown()),
  conceptId: maybeIdentifier,
});
export type SnomedTerm = v.InferOutput<typeof snomedTerm>;
export const snomedTerms = listOrNone(snomedTerm);
export const formulations = listOrNone(identifier);

/** A voucher. It pays for one investigation, once. */
const erupiVoucher = v.object({
  investcode: maybeIdentifier,
  investname: text,
  investid: maybeIdentifier,
  amount: maybeIdentifier,
  voucherstatus: text,
  icdproccode: maybeIdentifier,
  vouchercode: maybeIdentifier,
  vouchercrtdt: text,
  voucherredeemeddt: text,
  voucherredeemedplace: text,
});
export type ErupiVoucher = v.InferOutput<typeof erupiVoucher>;
export const erupiVouchers = listOrNone(erupiVoucher);
export const caseNumber = recordOrWords(v.object({ caseno: maybeIdentifier }));

const wellnessCenter = v.object({ hosp_name: text, hosp_id: maybeIdentifier });
export type WellnessCenter = v.InferOutput<typeof wellnessCenter>;
export const wellnessCenters = listOrNone(wellnessCenter);

const referralComponent = v.object({
  ref_comp: text,
  ref_comp_details: text,
  ref_comp_details_code: maybeIdentifier,
  ref_comp_remarks: text,
  ref_comp_validTo: text,
});
export type ReferralComponent = v.InferOutput<typeof referralComponent>;

/** The answer to a referral number. The record is empty if the server doesn't know the number. */
const referral = v.object({
  referral_Id: maybeIdentifier,
  beneficiary_Details: maybeRecord(
    v.object({ dispensary_name: text, dispensary_code: maybeIdentifier }),
  ),
  results: list(
    v.object({
      ref_date: text,
      referral_type: text,
      cghs_doctor: text,
      ref_hospital_name: text,
      ref_remarks: text,
      component: list(referralComponent),
    }),
  ),
});
export type ReferralLookupResult = v.InferOutput<typeof referral>;
export const referralReply = recordOrWords(referral);
