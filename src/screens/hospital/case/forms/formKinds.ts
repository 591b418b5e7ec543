import images from '@/Assets/Images';
import { constantStrings } from '@/settings/buttonLabels';
import { constants } from '@/settings/constants';
import type { Identifier } from '@/settings/records';
import { caseStatus } from '../../statuses';
import { daysOfAdmission } from './admission';
import { daysOfDischarge, waysOut } from './discharge';
import {
  DateEditor,
  DependentRadioEditor,
  DependentSelectEditor,
  FileEditor,
  LinesEditor,
  PhotoEditor,
  SelectEditor,
  TextEditor,
} from './editors';
import { laterSigns, vitalSigns, withBodyMass } from './findings';
import { fieldIds, formIds } from './ids';
import type { FormKind } from './openForms';
import { withoutEarlier } from './rules';

const consentWords = {
  incomplete: 'Please upload the valid files in Authentication Consent',
  saved: () => 'Authentication Consent saved successfully',
};

/** What a patient signs who is registered without a proof of identity. */
export const registrationConsent: FormKind = {
  editors: { file: FileEditor, text: LinesEditor },
  largest: 2_097_152,
  sign: images.warning_authentication,
  save: constantStrings.validate,
  ...consentWords,
};

/** Any form of a case that has no row of its own. */
const caseForm: FormKind = {
  editors: {
    date: DateEditor,
    file: FileEditor,
    photo: PhotoEditor,
    radio: DependentRadioEditor,
    select: DependentSelectEditor,
    text: TextEditor,
  },
  largest: constants.allowedFileSize,
  save: constantStrings.save,
  incomplete: 'Please select/add the mandatory details',
  saved: ([form]) => `${form?.formdesc ?? ''} saved successfully`,
};

/** Forms that every case has. A list brings no other fields there. */
const fixedForm = (name: string): FormKind => ({
  ...caseForm,
  editors: { ...caseForm.editors, select: SelectEditor },
  isUpdate: true,
  saved: () => `${name} details saved successfully`,
});

/** What is filled of every patient before treatment is asked for. */
export const caseSheet: readonly string[] = [
  formIds.consent,
  formIds.admission,
  formIds.findings,
  formIds.familyHistory,
  formIds.personalHistory,
];

const findings: FormKind = {
  ...fixedForm('General Finding'),
  dayField: fieldIds.admissionDay,
  fields: vitalSigns,
  follow: withBodyMass,
};

/** By the ids that the servers gave to forms with rules of their own. */
const fixed: Readonly<Record<string, FormKind>> = {
  [formIds.consent]: { ...caseForm, editors: registrationConsent.editors, ...consentWords },
  [formIds.admission]: {
    ...fixedForm('Admission'),
    dayField: fieldIds.admissionDay,
    beginsDay: true,
    daysFor: daysOfAdmission({ isOver: true }),
    followDay: withoutEarlier(fieldIds.surgeryDay),
  },
  [formIds.findings]: findings,
  [formIds.familyHistory]: {
    ...fixedForm('Family History'),
    dayField: fieldIds.admissionDay,
    daysFor: daysOfAdmission({ isOver: false }),
  },
  [formIds.supportDocuments]: fixedForm('Support Documents'),
  [formIds.queryResponse]: { ...fixedForm('Query Response'), editors: caseForm.editors },
  [formIds.personalHistory]: {
    ...fixedForm('Personal History'),
    daysFor: daysOfAdmission({ isOver: false }),
  },
};

/** Of a form of a case, filled or read. */
export const formKindOf = (formid: Identifier): FormKind => fixed[formid] ?? caseForm;

/** Steps of a case in which a decided request goes back. */
const later: readonly number[] = [caseStatus.approved, caseStatus.queried];

/** Of a form that is filled at this step of a case. */
export const filledKindOf = (formid: Identifier, statusid: number): FormKind =>
  later.includes(statusid) && String(formid) === formIds.findings
    ? { ...findings, fields: laterSigns }
    : formKindOf(formid);

/** Ends a patient's stay. What it says of days and faces may be put right until they leave. */
const discharge: FormKind = {
  ...fixedForm('Discharge'),
  editors: caseForm.editors,
  dayField: fieldIds.lastTreatment,
  beginsDay: true,
  spares: ['date', 'photo'],
  completeWith: 'something required',
};

/** The other ways out have no earliest day. */
const home: FormKind = {
  ...discharge,
  daysFor: daysOfDischarge,
  followDay: withoutEarlier(fieldIds.dischargeDay),
  followsItselfOnly: true,
};

const { date, ...dateless } = caseForm.editors;
/** The servers offer this form, but a patient can't be discharged with it. */
const unknownDischarge: FormKind = { ...discharge, editors: dateless, completeWith: 'nothing' };

/** Of the form of a way in which a patient may leave. */
export function dischargeKindOf(formid: Identifier): FormKind {
  const way = waysOut[formid];
  if (!way) {
    return unknownDischarge;
  }
  return way.hasEarliestDay ? home : discharge;
}
