import type { Maybe } from '@/settings/records';

/** The labels are English in every language. */
export const genders = [
  { value: 'M', label: 'Male' },
  { value: 'F', label: 'Female' },
  { value: 'O', label: 'Other' },
] as const;

export type Gender = (typeof genders)[number]['value'];

/** The gender in a record or an e-KYC, which may write the code or the label. */
export const genderOf = (written: Maybe<string>): Gender | undefined =>
  genders.find(({ value, label }) => value === written || label === written)?.value;
