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

/** What is typed of the primary member beside who they are, with a document of the family. */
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
  /** The number of the head, who has proved who they are. */
  head: string;
}

/** The number is not the head's own: the person described here would get the head's name and photo. */
export const isOther = ({ claim, head }: Pick<Form, 'claim' | 'head'>): boolean =>
  hasNumber(claim) && claim.aadhaar !== head;

/** All that the family's request waits for. */
export const familyGaps: readonly Gap<Form, keyof ReturnType<typeof titlesOf>>[] = [
  ['relation', ({ relation }) => !relation],
  ['name', ({ claim }) => !hasName(claim)],
  ['gender', ({ claim }) => !claim.gender],
  ['birth', ({ claim }) => !claim.birth],
  ['document', ({ document }) => !document],
  ['documentNumber', ({ documentNumber }) => !documentNumber.trim()],
  ['pincode', ({ pincode }) => !pincode],
  ['attachment', ({ attachment }) => !attachment.attachmentname],
  ['aadhaar', ({ claim }) => !hasNumber(claim)],
  ['head', isOther],
  ['card', hasCard],
  ['correct', isRefuted],
  [
    'match',
    (form) =>
      form.claim.aadhaar === form.head && !(hasCard(form) || isRefuted(form) || matchOf(form)),
  ],
];
