import { attendantOf, type Form } from './form';

export type StepKey = 'address' | 'plan' | 'attendant' | 'consent' | 'declaration';

const titles: Readonly<Record<StepKey, string>> = {
  address: 'Communication Address',
  plan: 'Care Plan',
  attendant: 'Patient Attendant Details',
  consent: 'Authentication Consent',
  declaration: 'Declaration',
};

/** Who has not proven who they are signs a consent. */
export const stepsFor = (isVerified: boolean): { key: StepKey; title: string }[] =>
  (Object.keys(titles) as StepKey[])
    .filter((key) => key !== 'consent' || !isVerified)
    .map((key) => ({ key, title: titles[key] }));

const isBlank = (text: string): boolean => text.trim() === '';

function attendantGap(form: Form, patient: string): string | undefined {
  const { name, relation, otherrelation } = attendantOf(form, patient);
  // Some patients have nobody with them.
  if (isBlank(name)) {
    return undefined;
  }
  if (relation === 'other' && isBlank(otherrelation)) {
    return 'Please enter other relation';
  }
  if (form.mobile === '') {
    return 'Please enter Mobile Number';
  }
  return form.isMobileProven ? undefined : 'Mobile number is not verified';
}

/** What keeps a step from being left; nothing where it is complete. */
export function gapIn(
  step: StepKey,
  form: Form,
  { patient, isConsentSaved }: { patient: string; isConsentSaved: boolean },
): string | undefined {
  switch (step) {
    case 'address':
      return isBlank(form.pincode) ? 'Please enter Pincode' : undefined;
    case 'attendant':
      return attendantGap(form, patient);
    case 'consent':
      return isConsentSaved ? undefined : 'Please enter/upload mandatory information';
    default:
      return undefined;
  }
}
