import { StackActions } from '@react-navigation/native';
import { readBase64 } from '@/platform/files';
import type { GalleryAnswer, PickedDocument } from '@/platform/pickers';
import { constants } from '@/settings/constants';
import type { FileAttachment, Maybe } from '@/settings/records';
import { showAlert } from './alerts';
import { navigation } from './navigation';

/** The answer of a file field: a photo from the gallery, a document, or the removal of the file. */
export type FileAnswer = GalleryAnswer | PickedDocument | { isDelete: true };

export interface FileRules {
  /** The MIME types of the photos that the screen accepts. */
  photos?: readonly string[];
  /** The MIME types of the documents that the screen accepts. An empty list accepts every type. */
  documents?: readonly string[];
  /** The largest size in bytes that the screen accepts. */
  largest?: number;
  /** The first word of each refusal. */
  sorry?: 'Oops!, ' | 'Sorry, ';
}

const caseFiles: Required<FileRules> = {
  photos: ['image/jpeg', 'image/png'],
  documents: ['application/pdf'],
  largest: constants.allowedFileSize,
  sorry: 'Oops!, ',
};

/** The picked file, with the MIME types that the screen accepts for it. It is undefined if no file was picked. */
function pickedFile(answer: FileAnswer, { photos, documents }: Required<FileRules>) {
  if ('uri' in answer) {
    return { ...answer, base64: '', types: documents };
  }
  const photo = 'assets' in answer ? answer.assets?.[0] : undefined;
  return photo && { ...photo, name: photo.fileName, size: photo.fileSize, types: photos };
}

/**
 * Turns a picked file into the record that a screen keeps. After a removal, the record is empty. After a cancel or a
 * refusal, the result is undefined, and the screen keeps its old record. An alert tells the person about a refusal.
 */
export async function attachmentFromPick(
  answer: FileAnswer,
  rules?: FileRules,
): Promise<FileAttachment | undefined> {
  const taken = { ...caseFiles, ...rules };
  // Nobody waits until this alert is closed. Otherwise the overlay, which shows while a file is read, would come back
  // for a moment after the alert.
  const refuse = (reason: string): undefined => {
    void showAlert('ERROR', taken.sorry + reason, ['Ok']);
  };
  if ('isDelete' in answer) {
    return { attachmentname: null, attachmentcontent: null };
  }
  const file = pickedFile(answer, taken);
  if (file === undefined) {
    return 'errorCode' in answer && answer.errorCode ? refuse(answer.errorCode) : undefined;
  }
  const { name, type, size, types, uri } = file;
  if (types.length > 0 && !types.includes(type)) {
    return refuse('unsupported file format.');
  }
  if (size > taken.largest) {
    return refuse('the file size exceeds the allowed limit');
  }
  try {
    const content = file.base64 || (await readBase64(uri));
    return { attachmentname: name, attachmentcontent: `data:${type};base64,${content}` };
  } catch {
    return refuse('the file could not be read');
  }
}

/** The MIME type of the file in a data URL. It is empty for any other text. */
export const typeOf = (content: Maybe<string>): string =>
  /^data:([^;,]+)/.exec(content ?? '')?.[1] ?? '';

/**
 * Opens a picture, a film, a sound or a PDF that the app holds as a data URL. Gives false for any other text: it may be
 * a server's reference, with which the file must first be downloaded.
 */
export function showAttachment(content: Maybe<string>): boolean {
  const fileType = typeOf(content);
  const [kind] = fileType.split('/');
  const isAudioVideo = kind === 'audio' || kind === 'video';
  const isImage = kind === 'image';
  if (!(content && (isAudioVideo || isImage || fileType === 'application/pdf'))) {
    return false;
  }
  navigation.dispatch(
    StackActions.push('FileViewer', { fileUri: content, isImage, isAudioVideo, fileType }),
  );
  return true;
}
