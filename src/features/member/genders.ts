import type { Maybe } from '@/settings/records';

/** English in every language. */
export const genders = [
  { value: 'M', label: 'Male' },
  { value: 'F', label: 'Female' },
  { value: 'O', label: 'Other' },
] as const;

export type Gender = (typeof genders)[number]['value'];

/** Records and e-KYCs write the code or the word. */
export const genderOf = (written: Maybe<string>): Gender | undefined =>
  genders.find(({ value, label }) => value === written || label === written)?.value;
