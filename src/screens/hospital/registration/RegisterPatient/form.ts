import type { FileAttachment } from '@/settings/records';

/** A baby who is admitted under the card of its mother or father. */
export interface NewBornDetails {
  childname: string;
  childBirth: Date;
  childGender: 'MALE' | 'FEMALE';
  childCerty: FileAttachment;
}

export const relations = [
  { value: 'select', label: 'Select' },
  { value: 'mother', label: 'Mother' },
  { value: 'father', label: 'Father' },
  { value: 'son', label: 'Son' },
  { value: 'daughter', label: 'Daughter' },
  { value: 'wife', label: 'Wife' },
  { value: 'husband', label: 'Husband' },
  { value: 'mother-in-law', label: 'Mother-in-law' },
  { value: 'father-in-law', label: 'Father-in-law' },
  { value: 'other', label: 'Other' },
] as const;
export type Relation = (typeof relations)[number]['value'];

/** All that is typed and ticked for a registration. */
export interface Form {
  /** The patient lives at the address on the card. */
  isCardAddress: boolean;
  pincode: string;
  city: string;
  addressline1: string;
  addressline2: string;
  attendant: 'Self' | 'Other';
  /**
   * The name of an attendant who isn't the patient. For "Self", `attendantOf` ignores it, as it ignores the relation.
   */
  name: string;
  relation: Relation;
  otherRelation: string;
  /** Empty until a valid number of ten digits is typed. */
  mobile: string;
  isMobileProven: boolean;
  newBorn: NewBornDetails | undefined;
  ownsMobile: boolean;
  sharesInformation: boolean;
}

export const blank: Form = {
  isCardAddress: false,
  pincode: '',
  city: '',
  addressline1: '',
  addressline2: '',
  attendant: 'Self',
  name: '',
  relation: 'select',
  otherRelation: '',
  mobile: '',
  isMobileProven: false,
  newBorn: undefined,
  ownsMobile: false,
  sharesInformation: false,
};

const whoseMobile = ['attendant', 'name', 'relation', 'otherRelation'] as const;

/**
 * Applies a change to the form. A mobile number belongs to one attendant, so a change of attendant clears it. The proof
 * belongs to one number, so a change of number clears the proof.
 */
export function changed(form: Form, change: Partial<Form>): Form {
  const next = { ...form, ...change };
  if (whoseMobile.some((field) => next[field] !== form[field])) {
    return { ...next, mobile: '', isMobileProven: false };
  }
  return next.mobile === form.mobile ? next : { ...next, isMobileProven: false };
}

/** The attendant as the servers get them. Fields that the form doesn't show for this attendant are empty. */
export const attendantOf = (
  { attendant, name, relation, otherRelation }: Form,
  patient: string,
): { name: string; relation: string; otherrelation: string } =>
  attendant === 'Self'
    ? { name: patient, relation: '', otherrelation: '' }
    : {
        name,
        relation: relation === 'select' ? '' : relation,
        otherrelation: relation === 'other' ? otherRelation : '',
      };
