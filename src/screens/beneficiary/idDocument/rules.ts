/*
 * Describes an identity document, its empty start value and the checks that tell which parts are
 * still missing.
 */
import type { Gap } from '@/components/fields/MissingInfo';
import type { DocumentType } from '@/services/replies/enrolmentReplies';
import type { FileAttachment } from '@/settings/records';

/** A document that proves a person's identity, with a copy of it. */
export interface IdDocument {
  document: DocumentType | undefined;
  documentNumber: string;
  attachment: FileAttachment;
}

export const noDocument: IdDocument = {
  document: undefined,
  documentNumber: '',
  attachment: {},
};

/**
 * A number of nothing but spaces counts as missing, and a copy counts only once its attachment has
 * a name.
 */
export const documentGaps: readonly Gap<IdDocument>[] = [
  ['selectIDType', ({ document }) => !document],
  ['enterIDnumber', ({ documentNumber }) => !documentNumber.trim()],
  ['uploadSupportDocuments', ({ attachment }) => !attachment.attachmentname],
];
