import type { FileAttachment, Maybe } from '@/settings/records';

/** How screens hand a file to what shows it. */
export interface AttachedFile {
  /** Empty while there is no file. */
  fileName: Maybe<string>;
  attachment?: Maybe<FileAttachment>;
  /** Gets the content and whether it is a picture, which all but a PDF count as. */
  showFile: (content: string, isImage: boolean) => void;
}

/** What a tap on the file does; nothing while there is none, or only its name. */
export function opening({ fileName, attachment, showFile }: AttachedFile) {
  const content = attachment?.attachmentcontent;
  return fileName && content
    ? () => showFile(content, !content.includes('application/pdf'))
    : undefined;
}
