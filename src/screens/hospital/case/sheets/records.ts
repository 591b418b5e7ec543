import type { Gap } from '@/components/fields/MissingInfo';
import type {
  CareTeamMember,
  Diagnosis,
  Ichi,
  Implant,
  Procedure,
  Speciality,
  Stratification,
} from '@/services/replies/caseReplies';
import { plainAmount } from '@/settings/amounts';
import type { Identifier, Maybe } from '@/settings/records';

/* The record that each sheet adds to its list. `sno` is the number of the new row. */

export const diagnosisRecord = (sno: number, chosen: Diagnosis, isSecondary: boolean) => ({
  sno,
  id: chosen.diagnosis_id,
  code: chosen.diagnosis_code,
  display: chosen.diagnosis_desc,
  type: isSecondary ? 'Secondary' : 'Primary',
  typedescription: null,
});

export const implantRecord = (sno: number, chosen: Implant) => ({
  sno,
  id: chosen.implantsid,
  type: chosen.implantscode,
  display: chosen.implants,
  amount: Number.parseFloat(String(chosen.amount)),
  quantity: chosen.maximplantsallowed,
  attachments: { attachmentname: null, attachmentcontent: null },
});

/** What the clerk has chosen and typed for a treatment so far. */
export interface TreatmentChoice {
  speciality: Speciality | undefined;
  procedure: Procedure | undefined;
  ichi: Ichi | undefined;
  stratification: Stratification | undefined;
  quantity: Maybe<Identifier>;
  /** `name` and `amount` are typed only for an unspecified procedure. Both are kept exactly as they were typed. */
  name: string;
  amount: string;
}

export const noTreatment: TreatmentChoice = {
  speciality: undefined,
  procedure: undefined,
  ichi: undefined,
  stratification: undefined,
  quantity: '',
  name: '',
  amount: '',
};

/** Chooses a procedure. The code, the stratification and the days belonged to the former one, so they are cleared. */
export const withProcedure = (
  { speciality }: TreatmentChoice,
  procedure: Procedure,
): TreatmentChoice => ({
  ...noTreatment,
  speciality,
  procedure,
  quantity: procedure.quantityallowed,
});

/**
 * True for the entry "unspecified", which stands for a procedure that no list has. The hospital types its name and its
 * price.
 */
export const isUnspecified = (procedure: Maybe<{ procedurecode?: Maybe<Identifier> }>): boolean =>
  String(procedure?.procedurecode ?? '').endsWith('U100');

export const isStratified = (procedure: Maybe<Procedure>): boolean =>
  procedure?.isstratificationapplicable === 'Y';

/** The fields of the sheet by their titles, each with the rule that says whether it is missing. */
export const treatmentGaps: readonly Gap<TreatmentChoice, string>[] = [
  ['Speciality', ({ speciality }) => !speciality],
  ['Procedure', ({ procedure }) => !procedure],
  ['ICHI', ({ ichi }) => !ichi],
  ['Stratification', ({ procedure, stratification }) => isStratified(procedure) && !stratification],
  ['Procedure Name', ({ procedure, name }) => isUnspecified(procedure) && name.length < 3],
  [
    'Amount',
    ({ procedure, amount }) => isUnspecified(procedure) && !(Number(plainAmount(amount)) > 0),
  ],
];

/** `hasPlainPrice`: the price is that of the procedure, even if a stratification with another price is chosen. */
export function treatmentRecord(sno: number, choice: TreatmentChoice, hasPlainPrice = false) {
  const { speciality, procedure, ichi, stratification, quantity, name, amount } = choice;
  const isTyped = isUnspecified(procedure);
  const priced = hasPlainPrice ? procedure : (stratification ?? procedure);
  return {
    sno,
    type: speciality?.specialitycode,
    specialityid: speciality?.specialityid,
    typedesc: speciality?.speciality,
    // The servers require a date here, but don't use it.
    dateonwhich: '24/03/2022',
    procedureid: procedure?.procedureid,
    procedurecode: procedure?.procedurecode,
    procedurename: isTyped ? name : procedure?.procedurename,
    procedurestrat: stratification?.stratificationcode ?? 'NA',
    stratamount: stratification?.amount || 0,
    procedurestratname: stratification?.stratificationname ?? 'NA',
    proceduretype: procedure?.ismedicalorsurgery,
    programcode: 'REVOZ',
    productOrService: 'Service',
    quantity,
    unitprice: isTyped ? plainAmount(amount) : priced?.amount,
    ichicode: ichi?.ichicode ?? null,
    ichidesc: ichi?.ichidesc ?? null,
    los: procedure?.los,
    isenhanceable: procedure?.isenhancementapplicable,
    rateflag: procedure?.rateflag,
    isdaycare: procedure?.isdaycare,
  };
}

/** The price that a new treatment shows until the servers have calculated it. */
export function listedPrice({ procedure, stratification, amount }: TreatmentChoice) {
  if (stratification) {
    return Number(stratification.amount ?? 0) + Number(procedure?.amount ?? 0);
  }
  return isUnspecified(procedure) ? plainAmount(amount) : procedure?.amount;
}
export type TreatmentRecord = ReturnType<typeof treatmentRecord>;

const OTHER = 'New Record';

/** The last entry in the list of doctors. It stands for a doctor whom the list doesn't have. */
export const otherDoctor = (before: number): CareTeamMember => ({
  sno: before + 1,
  docid: OTHER,
  docregnum: '',
  docname: 'Other',
  docqualification: '',
  doccontactnumber: '',
});

export interface DoctorChoice {
  doctor: CareTeamMember | undefined;
  name: string;
  contact: string;
  regNumber: string;
  qualification: string;
}

export const noDoctor: DoctorChoice = {
  doctor: undefined,
  name: '',
  contact: '',
  regNumber: '',
  qualification: '',
};

export const isOther = (doctor: Maybe<CareTeamMember>): boolean => doctor?.docid === OTHER;

const isUntyped =
  (field: 'name' | 'contact' | 'regNumber' | 'qualification') =>
  (choice: DoctorChoice): boolean =>
    isOther(choice.doctor) && choice[field].trim() === '';

/** The fields of the sheet by their titles, each with the rule that says whether it is missing. */
export const doctorGaps: readonly Gap<DoctorChoice, string>[] = [
  ['Select Doctor', ({ doctor }) => !doctor],
  ["Doctor's Name", isUntyped('name')],
  ['Contact No.', isUntyped('contact')],
  ['Registration No.', isUntyped('regNumber')],
  ['Qualification', isUntyped('qualification')],
];

/** The doctor who was chosen or typed; undefined while something is missing. */
export function doctorRecord(choice: DoctorChoice): CareTeamMember | undefined {
  const { doctor, name, contact, regNumber, qualification } = choice;
  if (doctorGaps.some(([, isMissing]) => isMissing(choice))) {
    return undefined;
  }
  return isOther(doctor)
    ? {
        ...doctor,
        docregnum: regNumber,
        docname: name,
        docqualification: qualification,
        doccontactnumber: contact,
      }
    : doctor;
}
