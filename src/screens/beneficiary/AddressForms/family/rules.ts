import type { Gap } from '@/components/fields/MissingInfo';
import type { DemographicMatch } from '@/features/demographicMatch/useDemographicMatch';
import { type IdDocument, noDocument } from '@/screens/beneficiary/idDocument/rules';
import type { Relation } from '@/services/enrolmentReplies';
import type { StringTable } from '@/settings/AppString';
import { validateAadhar } from '@/settings/aadhaar';

/** What is typed of the primary member beside who they are, with a document of the family. */
export interface PrimaryMember extends IdDocument {
  relation: Relation | undefined;
  pincode: string;
}

export const nothingTyped: PrimaryMember = { relation: undefined, pincode: '', ...noDocument };

const hasNumber = ({ claim: { aadhaar } }: Pick<DemographicMatch, 'claim'>): boolean =>
  aadhaar !== '' && validateAadhar(aadhaar);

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
  match: strings.pressVerify,
});

type Form = PrimaryMember & Pick<DemographicMatch, 'claim' | 'match'>;

/** All that the family's request waits for. */
export const familyGaps: readonly Gap<Form, keyof ReturnType<typeof titlesOf>>[] = [
  ['relation', ({ relation }) => !relation],
  ['name', ({ claim }) => !claim.name.trim()],
  ['gender', ({ claim }) => !claim.gender],
  ['birth', ({ claim }) => !claim.birth],
  ['document', ({ document }) => !document],
  ['documentNumber', ({ documentNumber }) => !documentNumber.trim()],
  ['pincode', ({ pincode }) => !pincode],
  ['attachment', ({ attachment }) => !attachment.attachmentname],
  ['aadhaar', (form) => !hasNumber(form)],
  ['match', (form) => hasNumber(form) && !form.match],
];
