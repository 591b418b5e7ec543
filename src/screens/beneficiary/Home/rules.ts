import type { Gap } from '@/components/fields/MissingInfo';
import { type Gender, genders } from '@/features/member/genders';
import type { AppState } from '@/Store/state';
import { type IdDocument, noDocument } from '@/screens/beneficiary/idDocument/rules';
import type { NewFamilyEligibilityRecord } from '@/screens/beneficiary/newFamily';
import type { FamilyEligibilityRequest } from '@/services/kwyx';
import type { Category, DocumentType } from '@/services/replies/enrolmentReplies';
import type { Scheme } from '@/services/replies/searchReplies';
import type { StringTable } from '@/settings/AppString';
import { calculate_age_from_year } from '@/settings/dates';
import { isSameId } from '@/settings/helpers';

/** All that is typed for the head of a new family. */
export interface Typed extends IdDocument {
  name: string;
  gender: Gender | undefined;
  yearOfBirth: string;
  fatherName: string;
  category: Category | undefined;
  captcha: string;
}

export const nothingTyped: Typed = {
  name: '',
  gender: undefined,
  yearOfBirth: '',
  fatherName: '',
  ...noDocument,
  category: undefined,
  captcha: '',
};

/** The document type and category that the scheme for tribal groups fixes. If a list is too short, the user chooses. */
export function presetsOf(
  scheme: Scheme | undefined,
  documents: readonly DocumentType[],
  categories: readonly Category[],
): Partial<Pick<Typed, 'document' | 'category'>> {
  const [document, category] = scheme?.schemecode === 'PVTG' ? [documents[6], categories[1]] : [];
  return { ...(document && { document }), ...(category && { category }) };
}

/**
 * The chosen document type, if the present scheme accepts it too. Both id and name are compared, because some lists
 * have no ids and others no names.
 */
export const offered = (
  chosen: DocumentType | undefined,
  documents: readonly DocumentType[],
): DocumentType | undefined =>
  chosen &&
  documents.find(
    ({ doc_id, doc_name }) => isSameId(doc_id, chosen.doc_id) && doc_name === chosen.doc_name,
  );

export const titlesOf = (strings: StringTable) => ({
  name: 'Primary Member Name',
  gender: strings.gender,
  yearOfBirth: strings.yob,
  fatherName: 'Father Name',
  document: 'ID Type',
  documentNumber: 'ID Number',
  category: strings.category,
  attachment: 'Upload Copy of ID',
});

/** What has to be filled in before the form can be sent. The captcha is left out, because the servers check it. */
export const gaps: readonly Gap<Typed, keyof ReturnType<typeof titlesOf>>[] = [
  ['name', ({ name }) => !name.trim()],
  ['gender', ({ gender }) => !gender],
  ['yearOfBirth', ({ yearOfBirth }) => !yearOfBirth],
  ['fatherName', ({ fatherName }) => !fatherName.trim()],
  ['document', ({ document }) => !document],
  ['documentNumber', ({ documentNumber }) => !documentNumber.trim()],
  ['category', ({ category }) => !category],
  ['attachment', ({ attachment }) => !attachment.attachmentname],
];

/** The record with which the servers check whether a family may be enrolled. Undefined while the form has gaps. */
export function eligibilityRecord(
  typed: Typed,
  scheme: Scheme | undefined,
  { currentUserRole, validateResponse }: Pick<AppState, 'currentUserRole' | 'validateResponse'>,
): NewFamilyEligibilityRecord | undefined {
  const { document: idType, category: categroy, yearOfBirth } = typed;
  const gender = genders.find(({ value }) => value === typed.gender);
  if (!(idType && categroy && gender && scheme)) {
    return undefined;
  }
  return {
    transactionid: validateResponse.transactionid,
    captcha: typed.captcha,
    idType,
    idNumber: typed.documentNumber,
    familyId: null,
    name: typed.name,
    fatherName: typed.fatherName,
    age: Number(calculate_age_from_year(yearOfBirth)),
    stateCode: currentUserRole,
    distCode: null,
    blockId: null,
    villageId: null,
    ruralUrbanFlag: null,
    benMobileNo: null,
    benEmailId: null,
    gender,
    yearOfBirth,
    dateOfBirth: null,
    houseNo: null,
    street: null,
    city: null,
    pinCode: null,
    address: null,
    categroy,
    schemeCode: scheme,
    attachmentUrl: typed.attachment,
  };
}

/** The record as the servers expect it: with codes in place of whole entries, and without the copy of the document. */
export const eligibilityRequest = ({
  attachmentUrl: _,
  ...record
}: NewFamilyEligibilityRecord): FamilyEligibilityRequest => ({
  ...record,
  transactionid: record.transactionid ?? '',
  idType: record.idType.doc_name,
  stateCode: record.stateCode.stateCode,
  gender: record.gender.value,
  categroy: record.categroy.categorycode,
  schemeCode: record.schemeCode.schemecode,
});
