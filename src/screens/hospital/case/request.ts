import dayjs from 'dayjs';
import type {
  AmountDetails,
  CasePerson,
  ReferralComponent,
  StoredRequest,
} from '@/services/replies/caseReplies';
import { recordOf } from '@/settings/helpers';
import type { FileAttachment, Identifier, Listed, Maybe } from '@/settings/records';
import { type CaseLists, type CaseRows, type ListName, recordsOf } from './edits';
import { requestModes } from './requestModes';

/** The servers want some id with each request; it tells no two of them apart. */
const REQUEST_ID = '6f0d2c9e-3b57-4f0a-9a41-5e8c7d21b360';
const SUBMISSION_ID = 'b1a7e4f2-90c3-4d6e-8f15-2c6b9d07e843';
/** Under which the servers file the hospital's side of every request. */
const PROVIDER_CONTACT = '9800000000';

/** What the admission's forms say of the whole case. Dates are "DD/MM/YYYY". */
export interface Admission {
  readonly admissiondate: string | null;
  readonly surgerydate: string | null;
  readonly admissiontype: string;
}

/** By whom the patient was sent. */
export interface Referral {
  referralflag: string | undefined;
  referralnumber: string;
  hospitalname: Maybe<string>;
  dateofreferral: string | null;
  referralType: string | undefined;
  remarks: string;
  endorsementby: string;
  endorsementhospital: string;
  componentdetails: Listed<ReferralComponent>;
  attachments: FileAttachment | null;
}

export interface CaseRequest {
  readonly registrationid: Maybe<Identifier>;
  readonly person: CasePerson;
  readonly rows: CaseRows;
  readonly amount: AmountDetails | undefined;
  readonly remarks: unknown;
  readonly admission: Admission;
}

const today = (): string => dayjs().format('DD/MM/YYYY');

/** Who is treated, where and under which plan. */
export function encounter(registrationid: Maybe<Identifier>, person: CasePerson) {
  const { payerid, careplanid, careplancode } = recordOf(person.careplan);
  return {
    patientnumber: registrationid,
    benid: person.programid,
    patientname: person.name,
    patientdob: person.dateofbirth,
    patientgender: person.gender,
    patientcontacts: [person.permanentcontact],
    patientaddress: [person.permanentaddress],
    providerid: person.hospitalid,
    providername: person.hospitalname,
    providercontactnumber: PROVIDER_CONTACT,
    payerid,
    careplanid,
    careplancode,
    visitdt: today(),
    householdid: person.householdid,
    membertype: person.newborn === 'Y' ? 'N' : 'S',
  };
}

export type Lists = { [Name in ListName]: CaseLists[Name][] };

export const listsOf = (rows: CaseRows): Lists => ({
  diagnosis: recordsOf(rows.diagnosis),
  careteam: recordsOf(rows.careteam),
  treatments: recordsOf(rows.treatments),
  investigations: recordsOf(rows.investigations),
  implants: recordsOf(rows.implants),
  erupi: recordsOf(rows.erupi),
});

/** The request as drafts and previews carry it. */
export function preAuthPayload({
  registrationid,
  person,
  rows,
  amount,
  remarks,
  admission,
}: CaseRequest) {
  const { erupi, ...lists } = listsOf(rows);
  return {
    requestid: REQUEST_ID,
    isenhancedorresubmitted: requestModes.new,
    encounter: encounter(registrationid, person),
    ...lists,
    casenumber: registrationid,
    amount: amount ?? {},
    remarks,
    surgerydate: admission.surgerydate,
    admissiondate: admission.admissiondate,
    admissiontype: admission.admissiontype.slice(0, 1),
    newBornflag: person.newborn,
    erupi,
  };
}
type HandedOn = Pick<StoredRequest, 'ruleResponse' | 'isaadhaarauthenticated'>;

/** What the servers keep in a request for themselves. */
export const handedOn = (
  stored: StoredRequest | undefined,
  fields: readonly (keyof HandedOn)[] = [],
): Partial<HandedOn> => Object.fromEntries(fields.map((field) => [field, stored?.[field]]));

export type PreAuthPayload = ReturnType<typeof preAuthPayload> & {
  referraldetails: Referral | null;
} & Partial<HandedOn>;

/** The patient and the visit as the payer needs them to decide, with the papers of a new-born. */
export function wholeEncounter(registrationid: Maybe<Identifier>, person: CasePerson) {
  const { membertype, householdid, visitdt, careplancode, careplanid, payerid, ...patient } =
    encounter(registrationid, person);
  return {
    ...patient,
    payerid,
    payername: recordOf(person.careplan).payername,
    careplanid,
    careplancode,
    visitdt,
    newborndetails: person.newborndetails,
    householdid,
    newBornflag: person.newborn,
    newbornadditionaldocuments: person.newbornadditionaldocuments,
    membertype,
  };
}

type Sent = Pick<Lists, 'treatments' | 'investigations' | 'implants'>;

const withoutStatus = <Row>(rows: readonly Row[]): Row[] =>
  rows.map((row) => ({ ...row, status: null }));

/** A resubmission starts the decision on each row anew. */
const decidedAnew = ({ treatments, investigations, implants }: Sent): Sent => ({
  treatments: withoutStatus(treatments),
  investigations: withoutStatus(investigations),
  implants: withoutStatus(implants),
});

/**
 * What is submitted: the previewed request and further details of the patient that the servers require. `mode` is a text and
 * not a `RequestMode`: in the answer to a query it is the server's own.
 */
export function submission(
  payload: PreAuthPayload,
  person: CasePerson,
  registrationid: Maybe<Identifier>,
  mode: string,
) {
  const isAnew = mode === requestModes.resubmission;
  const { diagnosis, careteam, treatments, investigations, implants, remarks } = payload;
  const decided = { treatments, investigations, implants };
  return {
    requestid: SUBMISSION_ID,
    isenhancedorresubmitted: mode,
    encounter: wholeEncounter(registrationid, person),
    diagnosis,
    careteam,
    ...(isAnew ? decidedAnew(decided) : decided),
    casenumber: registrationid,
    amount: payload.amount,
    remarks: isAnew ? (Object(remarks) as { reasondesc?: unknown }).reasondesc : remarks,
    surgerydate: payload.surgerydate,
    admissiondate: payload.admissiondate,
    admissiontype: payload.admissiontype.slice(0, 1),
    newBornflag: person.newborn,
    erupi: payload.erupi,
    referraldetails: payload.referraldetails,
    ruleResponse: payload.ruleResponse,
    isaadhaarauthenticated: payload.isaadhaarauthenticated,
  };
}

/** What the payer's rules are asked before a request is sent. */
export const ruleQuestion = (payload: PreAuthPayload, person: CasePerson) => ({
  careplanid: recordOf(person.careplan).careplanid,
  benid: person.programid,
  providerid: person.hospitalid,
  procedureids: payload.treatments.map(({ procedureid }) => procedureid),
  parententityid: 0,
  gender: person.gender,
  admissiondate: payload.admissiondate,
  surgerydate: payload.surgerydate,
  // There is no discharge yet, but the rules require some text.
  dischargedate: 'string',
  providerruleapplicable: 'N',
  providername: person.hospitalname,
  bentype: person.bentype,
});

/** Whether a request costs more than the family's cover still pays; what isn't known never does. */
export function exceeds(total: Maybe<Identifier>, wallet: Maybe<Identifier>): boolean {
  const [asked, left] = [
    total === undefined ? Number.NaN : Number(total ?? 0),
    Number(wallet ?? 0),
  ];
  return wallet !== undefined && asked > left;
}
