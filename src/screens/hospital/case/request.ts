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

/** The servers require an id in each request, but don't use it to tell requests apart. */
const REQUEST_ID = '6f0d2c9e-3b57-4f0a-9a41-5e8c7d21b360';
const SUBMISSION_ID = 'b1a7e4f2-90c3-4d6e-8f15-2c6b9d07e843';
/** The phone number that every request gives for its hospital. */
const PROVIDER_CONTACT = '9800000000';

/** The fields of the admission form that are also part of the request. Dates are "DD/MM/YYYY". */
export interface Admission {
  readonly admissiondate: string | null;
  readonly surgerydate: string | null;
  readonly admissiontype: string;
}

/** The referral with which the patient came: who sent the patient, when and why. */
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

/** The patient, the hospital and the care plan of a request. */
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

/** The request as it is saved in drafts and shown in the preview. */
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

/** Fields of the stored request that the app doesn't use, and sends back unchanged. */
export const handedOn = (
  stored: StoredRequest | undefined,
  fields: readonly (keyof HandedOn)[] = [],
): Partial<HandedOn> => Object.fromEntries(fields.map((field) => [field, stored?.[field]]));

export type PreAuthPayload = ReturnType<typeof preAuthPayload> & {
  referraldetails: Referral | null;
} & Partial<HandedOn>;

/** The encounter with what the payer needs for a decision, for instance the papers of a new-born. */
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

/** A resubmission asks for a new decision on each row, so the old decisions are removed. */
const decidedAnew = ({ treatments, investigations, implants }: Sent): Sent => ({
  treatments: withoutStatus(treatments),
  investigations: withoutStatus(investigations),
  implants: withoutStatus(implants),
});

/**
 * The request as it is submitted: the previewed one, with further details of the patient that the servers require.
 * `mode` can be any text, because the answer to a query repeats the mode that the server gave.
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

/** The data that the payer's rules check before a request is sent. */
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

/**
 * Whether a request costs more than is left in the family's wallet. It is false while the cost or the wallet is
 * unknown.
 */
export function exceeds(total: Maybe<Identifier>, wallet: Maybe<Identifier>): boolean {
  const [asked, left] = [
    total === undefined ? Number.NaN : Number(total ?? 0),
    Number(wallet ?? 0),
  ];
  return wallet !== undefined && asked > left;
}
