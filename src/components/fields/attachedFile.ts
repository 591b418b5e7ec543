import type { FileAttachment, Maybe } from '@/settings/records';

/** A file, as screens pass it to the components that show it. */
export interface AttachedFile {
  /** Empty while there is no file. */
  fileName: Maybe<string>;
  attachment?: Maybe<FileAttachment>;
  /** Opens the file. Every file that is not a PDF counts as a picture. */
  showFile: (content: string, isImage: boolean) => void;
}

/** The function that opens the file on a tap. Undefined if there is no file, or only its name. */
export function opening({ fileName, attachment, showFile }: AttachedFile) {
  const content = attachment?.attachmentcontent;
  return fileName && content
    ? () => showFile(content, !content.includes('application/pdf'))
    : undefined;
}
