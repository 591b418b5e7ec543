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

/** The consent that a patient signs to be registered without a proof of identity. */
export const registrationConsent: FormKind = {
  editors: { file: FileEditor, text: LinesEditor },
  largest: 2_097_152,
  sign: images.warning_authentication,
  save: constantStrings.validate,
  ...consentWords,
};

/** The rules for each form of a case that has no rules of its own. */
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

/** The rules for a form that every case has. In such a form, a choice from a list never adds or removes fields. */
const fixedForm = (name: string): FormKind => ({
  ...caseForm,
  editors: { ...caseForm.editors, select: SelectEditor },
  isUpdate: true,
  saved: () => `${name} details saved successfully`,
});

/** The forms that are filled for every patient before the first request. */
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

/** The forms that have rules of their own, by their ids. */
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

/** The rules for a form of a case, whether it is filled or only read. */
export const formKindOf = (formid: Identifier): FormKind => fixed[formid] ?? caseForm;

/** The steps of a case at which a request that was sent before can be changed. */
const later: readonly number[] = [caseStatus.approved, caseStatus.queried];

/** The rules for a form that is filled at this step of a case. */
export const filledKindOf = (formid: Identifier, statusid: number): FormKind =>
  later.includes(statusid) && String(formid) === formIds.findings
    ? { ...findings, fields: laterSigns }
    : formKindOf(formid);

/**
 * The rules for a discharge form. Its dates and photos can still be corrected after it was saved, until the patient
 * leaves.
 */
const discharge: FormKind = {
  ...fixedForm('Discharge'),
  editors: caseForm.editors,
  dayField: fieldIds.lastTreatment,
  beginsDay: true,
  spares: ['date', 'photo'],
  completeWith: 'something required',
};

/**
 * The rules for the form of a normal discharge, which can't be dated before the last treatment. The other discharge
 * forms have no earliest day.
 */
const home: FormKind = {
  ...discharge,
  daysFor: daysOfDischarge,
  followDay: withoutEarlier(fieldIds.dischargeDay),
  followsItselfOnly: true,
};

const { date, ...dateless } = caseForm.editors;
/**
 * The rules for a discharge form that the app doesn't know. The servers may offer one, but no patient can be discharged
 * with it.
 */
const unknownDischarge: FormKind = { ...discharge, editors: dateless, completeWith: 'nothing' };

/** The rules for the discharge form with this id. */
export function dischargeKindOf(formid: Identifier): FormKind {
  const way = waysOut[formid];
  if (!way) {
    return unknownDischarge;
  }
  return way.hasEarliestDay ? home : discharge;
}
