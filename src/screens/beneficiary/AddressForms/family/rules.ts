import type { Gap } from '@/components/fields/MissingInfo';
import {
  type Described,
  hasCard,
  hasName,
  hasNumber,
  isRefuted,
  matchOf,
} from '@/features/demographicMatch/rules';
import { type IdDocument, noDocument } from '@/screens/beneficiary/idDocument/rules';
import type { StringTable } from '@/settings/AppString';

/** What is typed for the head of a new family, besides the details that are compared with their Aadhaar number. */
export interface PrimaryMember extends IdDocument {
  pincode: string;
}

export const nothingTyped: PrimaryMember = { pincode: '', ...noDocument };

export const titlesOf = (strings: StringTable) => ({
  relation: 'Relation with Primary Member',
  name: strings.name,
  gender: strings.gender,
  birth: strings.dob,
  document: 'Select Family ID Type:',
  documentNumber: strings.enterIDnumber,
  pincode: strings.pin,
  attachment: 'Attachments',
  aadhaar: 'Enter Aadhar',
  head: strings.notTheHead,
  card: strings.memberHasCard,
  correct: strings.correctDetails,
  match: strings.pressVerify,
});

interface Form extends PrimaryMember, Described {
  /** The Aadhaar number with which the head has proven who they are. */
  head: string;
}

/**
 * Whether the typed Aadhaar number is not the head's own. With another number, the person described here would be
 * enrolled with the name and photo of the head.
 */
export const isOther = ({ person, head }: Pick<Form, 'person' | 'head'>): boolean =>
  hasNumber(person) && person.aadhaar !== head;

/** All that has to be filled in or corrected before the request for the family can be sent. */
export const familyGaps: readonly Gap<Form, keyof ReturnType<typeof titlesOf>>[] = [
  ['relation', ({ relation }) => !relation],
  ['name', ({ person }) => !hasName(person)],
  ['gender', ({ person }) => !person.gender],
  ['birth', ({ person }) => !person.birth],
  ['document', ({ document }) => !document],
  ['documentNumber', ({ documentNumber }) => !documentNumber.trim()],
  ['pincode', ({ pincode }) => !pincode],
  ['attachment', ({ attachment }) => !attachment.attachmentname],
  ['aadhaar', ({ person }) => !hasNumber(person)],
  ['head', isOther],
  ['card', hasCard],
  ['correct', isRefuted],
  [
    'match',
    (form) =>
      form.person.aadhaar === form.head && !(hasCard(form) || isRefuted(form) || matchOf(form)),
  ],
];
