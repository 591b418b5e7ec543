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
  /** The patient lives where the card says. */
  isCardAddress: boolean;
  pincode: string;
  city: string;
  addressline1: string;
  addressline2: string;
  attendant: 'Self' | 'Other';
  /** Of another attendant than the patient; kept, as their relation is, though it doesn't count for "Self". */
  name: string;
  relation: Relation;
  otherRelation: string;
  /** Ten digits; empty while what is typed is no number. */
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

/** A proven number is that of one person: it goes with them, and its proof goes with the number. */
export function changed(form: Form, change: Partial<Form>): Form {
  const next = { ...form, ...change };
  if (whoseMobile.some((field) => next[field] !== form[field])) {
    return { ...next, mobile: '', isMobileProven: false };
  }
  return next.mobile === form.mobile ? next : { ...next, isMobileProven: false };
}

/** Who stays with the patient. Only what the form shows of them counts. */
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
