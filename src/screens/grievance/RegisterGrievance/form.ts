import type {
  CardHolder,
  GrievanceAgainst,
  GrievanceHospital,
  GrievanceLookupRow,
} from '@/services/replies/zelvoReplies';
import type { FileAttachment, Maybe } from '@/settings/records';
import { type FieldKey, fieldsOf } from './grievanceFields';

/** A row of any list. Some lists have fields of their own. */
export type Row = GrievanceLookupRow &
  Partial<Pick<GrievanceAgainst, 'workflowCode'> & GrievanceHospital>;
/** The value of a field is a text, or the chosen row of a list. */
export type Values = Readonly<Partial<Record<FieldKey, string | Row | undefined>>>;

/** The result of a search by scheme ID. If nobody was found, there is no member. */
export interface Retrieved {
  schemeID: string;
  member?: Maybe<CardHolder>;
  /** The deciphered mobile number. It is empty if the deciphered text isn't a mobile number. */
  mobile: string;
  district: Maybe<string>;
}

export const caseTypes = ['Complaint', 'Enquiry', 'Request', 'Suggestion'] as const;
export type CaseType = (typeof caseTypes)[number];

type Refused = Readonly<Partial<Record<FieldKey, string>>>;

/** What the person has typed and chosen. `useGrievance` adds what the servers know, and what follows from both. */
export interface Form {
  caseType: CaseType;
  isForOther: boolean;
  typed: Values;
  /** What the fields have refused. It isn't sent, but shows again if the end of the session has closed the form. */
  refused: Refused;
  document?: FileAttachment;
  recording?: FileAttachment;
  retrieved?: Retrieved | undefined;
  /**
   * Counts how often the form has emptied its fields. A field that refused a text shows it until this number changes.
   */
  resets: number;
}

export type FormEvent =
  | { type: 'caseType'; caseType: CaseType }
  | { type: 'isForOther'; isForOther: boolean }
  | { type: 'fill'; key: FieldKey; value: string | Row }
  | { type: 'refuse'; key: FieldKey; text: string }
  | { type: 'attach'; file: 'document' | 'recording'; attachment: FileAttachment }
  | { type: 'retrieved'; retrieved: Retrieved }
  | { type: 'clearCard' | 'reset' };

export const blank: Form = {
  caseType: 'Complaint',
  isForOther: false,
  typed: { isHospitalDetailsCorrect: 'Yes' },
  refused: {},
  resets: 0,
};

const ofCase = ['transactionID', 'RiruCaseStatus'] as const;
const entity = ['EntityState', 'EntityDistrict', 'entityName'] as const;
const ofHospital: readonly FieldKey[] = [
  ...entity,
  ...ofCase,
  'dateOfVisit',
  'isPatientInHospital',
  'admissionDate',
  'dischargeDate',
];
const kept: readonly FieldKey[] = [...entity, ...ofCase, 'isHospitalDetailsCorrect'];
/** The fields that depend on the type of the grievance. */
const ofKind = [...fieldsOf('against'), ...fieldsOf('hysterectomy')].filter(
  (key) => !kept.includes(key),
);

/** The fields that a new choice empties, because they were filled for the old one. */
const emptied: Readonly<Partial<Record<FieldKey, readonly FieldKey[]>>> = {
  state: ['district'],
  filerState: ['filerDistrict'],
  EntityState: ['EntityDistrict', 'entityName'],
  EntityDistrict: ['entityName'],
  gender: ['isCaseHysterectomy'],
  isCaseHysterectomy: fieldsOf('hysterectomy'),
  grievanceType: ['grievanceSubType', ...ofKind],
  grievanceSubType: ofKind,
  isHospitalDetailsCorrect: ofHospital,
};

/** The fields about the holder of a card. */
const ofHolder: readonly FieldKey[] = [
  'district',
  'name',
  'yob',
  'gender',
  'pin',
  'address',
  'email',
  'contactNum',
  'isCaseHysterectomy',
  ...fieldsOf('hysterectomy'),
];

const without = <All extends Values>(values: All, keys: readonly FieldKey[] = []): All =>
  Object.fromEntries(
    Object.entries(values).filter(([key]) => !keys.includes(key as FieldKey)),
  ) as All;

export function reduce(form: Form, event: FormEvent): Form {
  const { typed } = form;
  const resets = form.resets + 1;
  switch (event.type) {
    case 'caseType':
      return { ...form, caseType: event.caseType, typed: without(typed, ['categoryofEnquiry']) };
    case 'isForOther':
      return event.isForOther === form.isForOther
        ? form
        : {
            ...form,
            isForOther: event.isForOther,
            typed: without(typed, fieldsOf('filer')),
            refused: without(form.refused, fieldsOf('filer')),
          };
    case 'fill': {
      const { key, value } = event;
      if (value === (typed[key] ?? '')) {
        return form;
      }
      // A search that found nobody says nothing about another state.
      const isUnsought = key === 'state' && !form.retrieved?.member;
      return {
        ...form,
        typed: { ...without(typed, emptied[key]), [key]: value },
        refused: without(form.refused, emptied[key]),
        ...(isUnsought && { retrieved: undefined }),
      };
    }
    case 'refuse': {
      const { key, text } = event;
      return text === (form.refused[key] ?? '')
        ? form
        : { ...form, refused: { ...form.refused, [key]: text } };
    }
    case 'attach':
      return { ...form, [event.file]: event.attachment };
    case 'retrieved': {
      const { retrieved } = event;
      const former = form.retrieved;
      return former?.member && former.schemeID !== retrieved.schemeID
        ? { ...form, typed: without(typed, ofHolder), refused: {}, retrieved, resets }
        : { ...form, retrieved };
    }
    case 'clearCard':
      return {
        ...form,
        typed: without(typed, ['schemeID', ...ofHolder]),
        refused: {},
        retrieved: undefined,
        resets,
      };
    case 'reset': {
      const { isHospitalDetailsCorrect } = typed;
      return { ...blank, typed: { isHospitalDetailsCorrect }, resets };
    }
  }
}
