import { attendantOf, type Form } from './form';

export type StepKey = 'address' | 'plan' | 'attendant' | 'consent' | 'declaration';

const titles: Readonly<Record<StepKey, string>> = {
  address: 'Communication Address',
  plan: 'Care Plan',
  attendant: 'Patient Attendant Details',
  consent: 'Authentication Consent',
  declaration: 'Declaration',
};

/** The steps of a registration. A patient who has not proven who they are has one more, the consent. */
export const stepsFor = (isVerified: boolean): { key: StepKey; title: string }[] =>
  (Object.keys(titles) as StepKey[])
    .filter((key) => key !== 'consent' || !isVerified)
    .map((key) => ({ key, title: titles[key] }));

const isBlank = (text: string): boolean => text.trim() === '';

/** Why the clerk can't leave a step yet, and the field that has to be corrected. */
interface Gap {
  text: string;
  field: 'pincode' | 'otherRelation' | 'mobile' | 'consent';
}
/** What the last alert complained of, by the name of the field. */
export type Complaints = { readonly [field in Gap['field']]?: Gap };

function attendantGap(form: Form, patient: string): Gap | undefined {
  const { name, relation, otherrelation } = attendantOf(form, patient);
  // No name means that the patient has come without an attendant.
  if (isBlank(name)) {
    return undefined;
  }
  if (relation === 'other' && isBlank(otherrelation)) {
    return { text: 'Please enter other relation', field: 'otherRelation' };
  }
  if (form.mobile === '') {
    return { text: 'Please enter Mobile Number', field: 'mobile' };
  }
  return form.isMobileProven
    ? undefined
    : { text: 'Mobile number is not verified', field: 'mobile' };
}

/** What is wrong on a step; undefined if it is complete. */
export function gapIn(
  step: StepKey,
  form: Form,
  { patient, isConsentSaved }: { patient: string; isConsentSaved: boolean },
): Gap | undefined {
  switch (step) {
    case 'address':
      return isBlank(form.pincode) ? { text: 'Please enter Pincode', field: 'pincode' } : undefined;
    case 'attendant':
      return attendantGap(form, patient);
    case 'consent':
      return isConsentSaved
        ? undefined
        : { text: 'Please enter/upload mandatory information', field: 'consent' };
    default:
      return undefined;
  }
}
