import { mobileText, type TextRules } from '@/components/fields/typedText';
import type { StringKey } from '@/settings/AppString';
import { longEmailAddress } from '@/settings/patterns';
import type { Identifier, Maybe } from '@/settings/records';
import { accused, petitioners, subTypes, types } from './ids';

/** Everything that decides which fields a grievance has. */
export interface Deciders {
  /** The petitioner belongs to one of the armed police forces. */
  isCapf: boolean;
  caseType: string;
  isForOther: boolean;
  /** The ids of the chosen rows. The ids that have a rule have names in `ids.ts`. */
  petitionerType: number;
  type: number;
  subType: number;
  against: number;
  gender: string;
  isHysterectomy: boolean;
  isInHospital: string;
  /** The code of the chosen number of living children. */
  children: Maybe<Identifier>;
}

type Rule = (by: Deciders) => boolean;

export interface FieldRules extends TextRules {
  most?: number;
  isNumber?: true;
  isLong?: true;
  inEnglish?: true;
}

/** The records of the request. Each holds some of the filled fields. */
export type Part =
  'top' | 'petitioner' | 'person' | 'filer' | 'nature' | 'entity' | 'details' | 'hysterectomy';

export interface GrievanceField {
  title: StringKey;
  /** The card that the field belongs to. */
  card: 'by' | 'filer' | 'nature' | 'against' | 'hysterectomy';
  /**
   * `list`: a row is chosen from a server's list. `shown`: the value follows from other choices. `answer`: yes or no.
   */
  kind: 'text' | 'date' | 'time' | 'year' | 'gender' | 'list' | 'shown' | 'answer' | 'yesOrNo';
  rules?: FieldRules;
  /** Says when the field is open. Without this rule, the field is always open. */
  opens?: Rule;
  /** Says whether the field must be filled while it is open. Without this rule, it must be. */
  needed?: false | Rule;
  /** The title of the field has no star. A star doesn't always mean that the field must be filled. */
  unmarked?: true | Rule;
  /**
   * The record of the request that holds the value, the name of the value there, and how it is written: a `row` by id
   * and label, a `place` by code and label, a `number` as a number.
   */
  sent?: readonly [part: Part, name: string, as?: 'row' | 'place' | 'number'];
  /** A change of this field doesn't make another preview necessary. */
  isQuiet?: true;
  /** What differs in the preview: the title of the field, or when the field is shown. */
  preview?: { title?: StringKey; opens?: Rule };
}

const anyOf =
  (decider: 'type' | 'subType' | 'against', ...ids: readonly number[]): Rule =>
  (by) =>
    ids.includes(by[decider]);
const all =
  (...rules: Rule[]): Rule =>
  (by) =>
    rules.every((rule) => rule(by));

const isCapf: Rule = (by) => by.isCapf;
/** The petitioner has a card of the scheme. */
export const hasCard: Rule = (by) => by.isCapf || by.petitionerType === petitioners.cardHolder;
const atHospital = anyOf('against', accused.hospital);
/** The servers have a list of the entities that the grievance may be against. */
const hasEntities = anyOf('against', accused.supportAgency, accused.hospital, accused.callCentre);
const ofCase = { opens: all(atHospital, hasCard), preview: { opens: hasCard } };
const isPaidBack = all(isCapf, anyOf('against', accused.hospital, accused.payer));
/** The list ends before the number of living children, so the person has to type it. */
const manyChildren: Rule = (by) => by.children === 'NOLCMTHN5';

const short = { most: 50 } as const;
const person = {
  name: { title: 'name', kind: 'text', rules: short },
  year: { title: 'yob', kind: 'year' },
  pin: { title: 'pin', kind: 'text', rules: { most: 6, isNumber: true } },
  address: { title: 'address', kind: 'text', rules: { most: 100 } },
} as const;

const filer = { card: 'filer', opens: (by: Deciders) => by.isForOther } as const;

/** A field that only grievances of some kinds have. */
const detail = (
  title: StringKey,
  kind: 'text' | 'date' | 'time' | 'answer',
  name: string,
  opens: Rule,
): GrievanceField => ({
  title,
  card: 'against',
  kind,
  ...(kind === 'text' && { rules: short }),
  opens,
  sent: ['details', name],
});

/** A field that every grievance about a hysterectomy has. */
const operation = (title: StringKey, name: string): GrievanceField => ({
  title,
  card: 'hysterectomy',
  kind: 'list',
  opens: (by) => by.isHysterectomy,
  sent: ['hysterectomy', name],
});

/**
 * Every field of the form, in the form's order. The page, its checks, the request and the preview all follow this
 * table.
 */
const table = {
  scheme: {
    title: 'scheme',
    card: 'by',
    kind: 'shown',
    needed: false,
    sent: ['top', 'schemeName'],
  },
  petitionerType: {
    title: 'petitionerType',
    card: 'by',
    kind: 'shown',
    sent: ['petitioner', 'petitioner', 'row'],
  },
  state: {
    title: 'state',
    card: 'by',
    kind: 'list',
    sent: ['petitioner', 'petitionerState', 'place'],
  },
  schemeID: {
    title: 'schemeID',
    card: 'by',
    kind: 'text',
    rules: { most: 9 },
    opens: hasCard,
    sent: ['top', 'schemeId'],
    preview: { title: 'revozID' },
  },
  district: {
    title: 'district',
    card: 'by',
    kind: 'list',
    sent: ['petitioner', 'petitionerDistrict', 'place'],
  },
  name: { ...person.name, card: 'by', sent: ['petitioner', 'name'] },
  yob: { ...person.year, card: 'by', sent: ['person', 'yearofBirth', 'number'] },
  gender: { title: 'gender', card: 'by', kind: 'gender', sent: ['person', 'gender'] },
  pin: { ...person.pin, card: 'by', sent: ['petitioner', 'pincode'] },
  address: { ...person.address, card: 'by', sent: ['petitioner', 'address'] },
  email: {
    title: 'email',
    card: 'by',
    kind: 'text',
    rules: { validation: longEmailAddress, errorMsg: 'Please enter a valid email address' },
    needed: false,
    unmarked: true,
    sent: ['petitioner', 'email'],
    isQuiet: true,
  },
  contactNum: {
    title: 'contactNum',
    card: 'by',
    kind: 'text',
    rules: {
      most: 10,
      isNumber: true,
      validation: mobileText.validation,
      errorMsg: mobileText.errorMsg,
    },
    sent: ['petitioner', 'contactNo'],
  },
  isCaseHysterectomy: {
    title: 'isCaseHysterectomy',
    card: 'by',
    kind: 'yesOrNo',
    opens: (by) => by.gender === 'Female',
  },
  categoryofEnquiry: {
    title: 'categoryofEnquiry',
    card: 'by',
    kind: 'list',
    opens: (by) => by.caseType === 'Enquiry',
    needed: false,
    isQuiet: true,
  },

  filerName: { ...person.name, ...filer, sent: ['filer', 'name'] },
  filerYob: { ...person.year, ...filer, sent: ['filer', 'yearofBirth'] },
  filerPin: { ...person.pin, ...filer, sent: ['filer', 'pincode'] },
  filerState: { title: 'state', kind: 'list', ...filer, sent: ['filer', 'stateName'] },
  filerDistrict: { title: 'district', kind: 'list', ...filer, sent: ['filer', 'DistrictName'] },
  filerAddress: { ...person.address, ...filer, sent: ['filer', 'address'] },

  grievanceType: {
    title: 'grievanceType',
    card: 'nature',
    kind: 'list',
    sent: ['nature', 'grievanceType', 'row'],
  },
  grievanceSubType: {
    title: 'grievanceSubType',
    card: 'nature',
    kind: 'list',
    sent: ['nature', 'grievancesubType', 'row'],
  },
  grievanceAgainst: {
    title: 'grievanceAgainst',
    card: 'nature',
    kind: 'shown',
    sent: ['nature', 'grievanceAgainst', 'row'],
  },
  grievanceDescription: {
    title: 'grievanceDescription',
    card: 'nature',
    kind: 'text',
    rules: {
      most: 1000,
      isLong: true,
      inEnglish: true,
      validation: /^[a-zA-Z0-9,._\s-]{30,1000}$/,
      errorMsg:
        'Grievance Description should be at least 30 characters and only ,._- special characters are allowed',
    },
    sent: ['nature', 'grievanceDescription'],
  },

  isHospitalDetailsCorrect: {
    title: 'isHospitalDetailsCorrect',
    card: 'against',
    kind: 'answer',
    opens: atHospital,
    needed: false,
    isQuiet: true,
    preview: { opens: () => false },
  },
  entityType: {
    title: 'entityType',
    card: 'against',
    kind: 'shown',
    opens: (by) => by.against > 0,
    needed: false,
    sent: ['entity', 'entityType'],
  },
  EntityState: {
    title: 'EntityState',
    card: 'against',
    kind: 'list',
    sent: ['entity', 'entityState', 'place'],
  },
  EntityDistrict: {
    title: 'EntityDistrict',
    card: 'against',
    kind: 'list',
    sent: ['entity', 'entityDistrict', 'place'],
  },
  entityName: {
    title: 'entityName',
    card: 'against',
    kind: 'list',
    opens: (by) =>
      by.isCapf
        ? atHospital(by)
        : by.against > 0 && !anyOf('against', accused.unnamed, accused.serviceCentre)(by),
    needed: hasEntities,
    unmarked: (by) => !hasEntities(by),
  },
  dateOfCall: detail('dateOfCall', 'date', 'dateofCall', anyOf('against', accused.callCentre)),
  timeOfCall: detail('timeOfCall', 'time', 'timeofCall', anyOf('against', accused.callCentre)),
  dateOfRegistration: detail(
    'dateOfRegistration',
    'date',
    'dateofRegistraion',
    anyOf('subType', ...subTypes.registration),
  ),
  RegistrationNum: detail(
    'RegistrationNum',
    'text',
    'registrationNo',
    anyOf('subType', ...subTypes.registration),
  ),
  enterUGN: detail(
    'enterUGN',
    'text',
    'grievanceID',
    anyOf('subType', ...subTypes.earlierGrievance),
  ),
  dateOfEKYC: detail('dateOfEKYC', 'date', 'dateofEKYC', anyOf('subType', ...subTypes.ekycDate)),
  eKYCRequestNum: detail(
    'eKYCRequestNum',
    'text',
    'ekycRequestNo',
    anyOf('subType', ...subTypes.ekycRequest),
  ),
  referenceID: detail('referenceID', 'text', 'refrenceID', anyOf('subType', ...subTypes.reference)),
  miravelCardID: detail(
    'miravelCardID',
    'text',
    'miravelCardID',
    anyOf('subType', ...subTypes.card),
  ),
  iTServicesTicketNo: detail(
    'iTServicesTicketNo',
    'text',
    'itticketNo',
    anyOf('type', types.serviceTicket),
  ),
  dateOfIssue: detail(
    'dateOfIssue',
    'date',
    'itticketRegistraionDate',
    anyOf('type', types.serviceTicket),
  ),
  timeOfIssue: detail(
    'timeOfIssue',
    'time',
    'itticketRegistraionTime',
    anyOf('type', types.serviceTicket),
  ),
  cscID: detail('cscID', 'text', 'cscID', anyOf('against', accused.serviceCentre)),
  claimID: detail('claimID', 'text', 'claimsId', all(isPaidBack, anyOf('type', types.claim))),
  dateofClaimSubmission: detail(
    'dateofClaimSubmission',
    'date',
    'claimsSubmissionDate',
    all(isPaidBack, anyOf('type', types.claim)),
  ),
  reimbursementNo: detail(
    'reimbursementNo',
    'text',
    'reimbursementNumber',
    all(isPaidBack, anyOf('type', types.reimbursement)),
  ),
  dateofReimbursementIssued: detail(
    'dateofReimbursementIssued',
    'date',
    'dateofReimbursementIssued',
    all(isPaidBack, anyOf('type', types.reimbursement)),
  ),
  dateOfVisit: detail('dateOfVisit', 'date', 'dateofVisit', atHospital),
  isPatientInHospital: detail(
    'isPatientInHospital',
    'answer',
    'patientStillInHospital',
    atHospital,
  ),
  admissionDate: {
    title: 'admissionDate',
    card: 'against',
    kind: 'date',
    ...ofCase,
    needed: false,
    sent: ['details', 'dateOfAdmissison'],
  },
  dischargeDate: {
    title: 'dischargeDate',
    card: 'against',
    kind: 'date',
    ...ofCase,
    needed: (by) => by.isInHospital === 'No',
    sent: ['details', 'dateofdischarge'],
  },
  transactionID: {
    title: 'transactionID',
    card: 'against',
    kind: 'text',
    rules: short,
    ...ofCase,
    needed: false,
    unmarked: true,
    sent: ['details', 'transactionId'],
    isQuiet: true,
  },
  RiruCaseStatus: {
    title: 'RiruCaseStatus',
    card: 'against',
    kind: 'text',
    rules: short,
    ...ofCase,
    needed: false,
    unmarked: true,
    sent: ['details', 'caseStatus'],
    isQuiet: true,
  },

  numberOfLivingChildren: operation('numberOfLivingChildren', 'numOfChildren'),
  // This field must come after `numberOfLivingChildren`, because its value replaces the other one in the request.
  enterNumberOfLivingChildren: {
    title: 'enterNumberOfLivingChildren',
    card: 'hysterectomy',
    kind: 'text',
    rules: {
      isNumber: true,
      validation: /^(0?\d|1[0-4])$/,
      errorMsg: 'Please enter value less than 15',
    },
    opens: (by) => by.isHysterectomy && manyChildren(by),
    sent: ['hysterectomy', 'numOfChildren'],
  },
  socioEconomicStatus: operation('socioEconomicStatus', 'economicStatus'),
  education: operation('education', 'education'),
  distanceFromHospital: operation('distanceFromHospital', 'distFromHosp'),
  occupation: {
    title: 'occupation',
    card: 'hysterectomy',
    kind: 'text',
    rules: {
      inEnglish: true,
      validation: /^[a-zA-Z\d\s,().\-_/#]*[a-zA-Z][a-zA-Z\d\s,().\-_/#]{2,1000}$/,
      errorMsg:
        'Please enter atleast 2 Characters and only .,_-/#() special charecters are allowed',
    },
    opens: (by) => by.isHysterectomy,
    sent: ['hysterectomy', 'occuption'],
  },
} as const satisfies Record<string, GrievanceField>;

export type FieldKey = keyof typeof table;
export const grievanceFields: Readonly<Record<FieldKey, GrievanceField>> = table;
export const fieldKeys = Object.keys(table) as FieldKey[];
export const fieldsOf = (card: GrievanceField['card']): FieldKey[] =>
  fieldKeys.filter((key) => grievanceFields[key].card === card);

export const isOpen = (key: FieldKey, by: Deciders): boolean =>
  grievanceFields[key].opens?.(by) ?? true;

export function isMarked(key: FieldKey, by: Deciders): boolean {
  const { unmarked = false } = grievanceFields[key];
  return !(typeof unmarked === 'function' ? unmarked(by) : unmarked);
}
