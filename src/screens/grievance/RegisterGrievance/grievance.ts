import type { RecordCard, RecordRow } from '@/components/RecordCards';
import type { StringTable } from '@/settings/AppString';
import { turnedDate } from '@/settings/dates';
import { inOneLine } from '@/settings/helpers';
import type { FileAttachment } from '@/settings/records';
import type { Form, Row, Values } from './form';
import {
  type Deciders,
  type FieldKey,
  fieldKeys,
  fieldsOf,
  type GrievanceField,
  grievanceFields,
  isOpen,
  type Part,
} from './grievanceFields';
import { accused, subTypes } from './ids';

/** A grievance that is being filled in: what the person typed, and what the servers know. */
export interface Grievance extends Pick<Form, 'document' | 'recording'> {
  by: Deciders;
  /** The values of all fields, even of those that are not open now. */
  values: Values;
  /** The scheme ID has been looked up, whether or not a member was found. */
  isRetrieved: boolean;
}

export const textOf = (value: Values[FieldKey]): string =>
  String((typeof value === 'string' ? value : value?.labelValue) ?? '');

const rowOf = (value: Values[FieldKey]): Row | undefined =>
  typeof value === 'string' ? undefined : value;

const CARD_ID = 9;
export const isWholeId = (schemeID: string): boolean => schemeID.length === CARD_ID;

const isNeeded = (key: FieldKey, by: Deciders): boolean => {
  const { needed } = grievanceFields[key];
  return isOpen(key, by) && (typeof needed === 'function' ? needed(by) : (needed ?? true));
};

/** The titles of the fields that must still be filled, in the form's order. Without any, the preview can be opened. */
export function emptyFields(
  { by, values, isRetrieved }: Grievance,
  strings: StringTable,
): string[] {
  const isMissing = (key: FieldKey): boolean =>
    key === 'schemeID'
      ? !(isWholeId(textOf(values.schemeID)) && isRetrieved)
      : textOf(values[key]) === '';
  return fieldKeys
    .filter((key) => isNeeded(key, by) && isMissing(key))
    .map((key) => {
      const { title, card } = grievanceFields[key];
      if (key === 'schemeID' && isWholeId(textOf(values.schemeID))) {
        return `${strings.schemeID}: ${strings.retrieve}`;
      }
      return card === 'filer' ? `${strings.petitionBy}: ${strings[title]}` : strings[title];
    });
}

/** A text that changes with everything that the person should look at again before the grievance is sent. */
export const fingerprint = ({ by, values }: Grievance): string =>
  JSON.stringify([
    by,
    fieldKeys
      .filter((key) => !grievanceFields[key].isQuiet && isOpen(key, by))
      .map((key) => values[key]),
  ]);

const urgent = [
  'Denied treatment under REVOZ by empaneled healthcare provider at the time of admission',
  'Demanding money for the services which are available for free in the scheme',
  'Not returning REVOZ card at the time of discharge',
  'Prescribed medicines and diagnostics from outside, which are available for free in the scheme',
  'Non-Cooperation by Tandrel',
  'Misconduct by Hospital Staff',
  'Charge money for printing Miravel card',
];

/** One value with the names that the request has for it. */
function sentAs(
  [, name, as]: NonNullable<GrievanceField['sent']>,
  value: Values[FieldKey],
): Record<string, unknown> {
  const text = typeof value === 'string' ? inOneLine(value) : textOf(value);
  const row = rowOf(value);
  switch (as) {
    case 'row':
      return { [`${name}Id`]: row?.labelUId, [`${name}Label`]: text };
    case 'place':
      return { [`${name}Cd`]: Number(row?.labelCd), [`${name}Label`]: text };
    case 'number':
      return { [name]: Number(text) };
    default:
      return { [name]: text };
  }
}

/** The entity that a grievance is against. The request names a hospital in another record than the other entities. */
function entityIn({ by, values }: Grievance) {
  const name = isOpen('entityName', by) ? textOf(values.entityName) : '';
  const { hospitalname: hospitalName, hospitalcode: hospitalId } = rowOf(values.entityName) ?? {};
  const isHospital = by.against === accused.hospital;
  return {
    entity: name !== '' && !isHospital ? { entityName: name } : {},
    details: {
      ...(name !== '' && by.against === accused.supportAgency && { nameofEntity: name }),
      ...(name !== '' && isHospital && hospitalName && hospitalId && { hospitalName, hospitalId }),
      ...(by.against === accused.serviceCentre && { cscCentre: '' }),
    },
  };
}

const held = (file: FileAttachment | undefined): FileAttachment[] =>
  file?.attachmentname ? [file] : [];

const isEmpty = (record: object): boolean => Object.keys(record).length === 0;

/** The values of the open fields that are filled, sorted into the records of the request. */
function filledParts({ by, values }: Grievance): Record<Part, Record<string, unknown>> {
  const parts: Record<Part, Record<string, unknown>> = {
    top: {},
    petitioner: {},
    person: {},
    filer: {},
    nature: {},
    entity: {},
    details: {},
    hysterectomy: {},
  };
  for (const key of fieldKeys) {
    const { sent } = grievanceFields[key];
    if (sent && isOpen(key, by) && textOf(values[key]) !== '') {
      Object.assign(parts[sent[0]], sentAs(sent, values[key]));
    }
  }
  return parts;
}

const isUrgent = ({ by, values }: Grievance): boolean =>
  urgent.includes(textOf(values.grievanceSubType)) ||
  subTypes.urgent.some((id) => id === by.subType) ||
  (isOpen('isPatientInHospital', by) && by.isInHospital === 'Yes');

/** If a grievance is against one of these, the request needs a record of details, even an empty one. */
const detailed: readonly number[] = Object.values(accused);

/** The request that registers a grievance. */
export function registrationRequest(grievance: Grievance) {
  const { by, values, document, recording } = grievance;
  const parts = filledParts(grievance);
  const { entity, details: ofEntity } = entityIn(grievance);
  const details = { ...parts.details, ...ofEntity };
  const subTypeId = rowOf(values.grievanceSubType)?.labelId;
  const workflowCode = rowOf(values.grievanceAgainst)?.workflowCode;
  return {
    grievanceFor: by.isForOther ? 'others' : 'self',
    petitionerDetails: {
      ...parts.petitioner,
      ...(!isEmpty(parts.person) && { grievanceByFeildDetails: parts.person }),
      ...(by.isForOther && { petitionByDetails: parts.filer }),
      ...(by.isHysterectomy && { hysterectomyDetails: parts.hysterectomy }),
    },
    grievanceAgainstDetails: {
      natureofGrievanceDetails: {
        ...parts.nature,
        uploadfiles: { supportedDoc: held(document), supAudioRVideo: held(recording) },
      },
      reportedAgainstDetails: { ...parts.entity, ...entity },
      ...((detailed.includes(by.against) || !isEmpty(details)) && {
        grievanceSubTypeFieldDetails: details,
      }),
    },
    ...parts.top,
    sosFlag: isUrgent(grievance) ? 1 : 0,
    caseType: by.caseType,
    modeOfGrievance: 'online',
    // The server knows no other category of enquiry.
    ...(by.caseType === 'Enquiry' && { categoryOfEnquiry: 'Eligibility Related' }),
    ...(workflowCode && { workflowCode }),
    ...(subTypeId && { grievanceSubTypeMpgIdPk: subTypeId }),
    isCaseRelatedtoHysterectomy: by.isHysterectomy ? 'Yes' : 'No',
  };
}

/** Every value as the preview shows it. */
export const previewRecord = ({ by, values, document, recording }: Grievance) => ({
  ...Object.fromEntries(fieldKeys.map((key) => [key, textOf(values[key])])),
  dateofReimbursementIssued: turnedDate(textOf(values.dateofReimbursementIssued)),
  caseType: by.caseType,
  document: document?.attachmentname,
  recording: recording?.attachmentname,
});

const natureInPreview: readonly FieldKey[] = [
  'grievanceAgainst',
  'grievanceType',
  'grievanceSubType',
  'grievanceDescription',
];
const againstInPreview = new Set<FieldKey>([
  'EntityState',
  'EntityDistrict',
  ...fieldsOf('against'),
]);

/** The cards of the preview. `files` are the rows for the attached files. */
export function previewCards(
  { by }: Grievance,
  strings: StringTable,
  { petitioner, files }: { petitioner: RecordRow; files: readonly RecordRow[] },
): RecordCard[] {
  const rows = (keys: readonly FieldKey[]): RecordRow[] =>
    keys
      .filter((key) => grievanceFields[key].preview?.opens?.(by) ?? isOpen(key, by))
      .map((key) => {
        const { title, preview } = grievanceFields[key];
        return { label: strings[preview?.title ?? title], path: key };
      });
  return [
    { title: strings.grievanceDetails, rows: [{ label: strings.caseType, path: 'caseType' }] },
    {
      title: strings.grievanceBy,
      rows: [
        petitioner,
        ...rows(fieldsOf('by')),
        ...(by.isForOther ? [strings.petitionBy, ...rows(fieldsOf('filer'))] : []),
      ],
    },
    {
      title: strings.grievanceDetails,
      rows: [
        strings.natureofGrievance,
        ...rows(natureInPreview),
        ...files,
        strings.petitionBy,
        ...rows([...againstInPreview]),
      ],
    },
    ...(by.isHysterectomy
      ? [{ title: strings.hysterectomyDetails, rows: rows(fieldsOf('hysterectomy')) }]
      : []),
  ];
}
