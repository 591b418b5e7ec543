import { StackActions } from '@react-navigation/native';
import { readBase64 } from '@/platform/files';
import type { GalleryAnswer, PickedDocument } from '@/platform/pickers';
import { constants } from '@/settings/constants';
import type { FileAttachment, Maybe } from '@/settings/records';
import { showAlert } from './alerts';
import { navigation } from './navigation';

/** What the file fields hand to their owner. */
export type FileAnswer = GalleryAnswer | PickedDocument | { isDelete: true };

export interface FileRules {
  /** The types of photos that the screen takes. */
  photos?: readonly string[];
  /** The types of documents; an empty list takes any. */
  documents?: readonly string[];
  /** In bytes; a file of exactly this size is taken. */
  largest?: number;
  /** How refusals begin. */
  sorry?: 'Oops!, ' | 'Sorry, ';
}

const caseFiles: Required<FileRules> = {
  photos: ['image/jpeg', 'image/png'],
  documents: ['application/pdf'],
  largest: constants.allowedFileSize,
  sorry: 'Oops!, ',
};

/** The picked file, with the types that the screen takes of its kind. Undefined if no file was picked. */
function pickedFile(answer: FileAnswer, { photos, documents }: Required<FileRules>) {
  if ('uri' in answer) {
    return { ...answer, base64: '', types: documents };
  }
  const photo = 'assets' in answer ? answer.assets?.[0] : undefined;
  return photo && { ...photo, name: photo.fileName, size: photo.fileSize, types: photos };
}

/**
 * Makes the record that a screen keeps of a picked file; after a removal an empty one. Gives nothing where the screen
 * keeps what it has: after a cancel, and after a refusal, which the person is told.
 */
export async function attachmentFromPick(
  answer: FileAnswer,
  rules?: FileRules,
): Promise<FileAttachment | undefined> {
  const taken = { ...caseFiles, ...rules };
  const refuse = async (reason: string): Promise<undefined> => {
    await showAlert('ERROR', taken.sorry + reason, ['Ok']);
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

/** The MIME type of a file in a data address; empty for any other text. */
export const typeOf = (content: Maybe<string>): string =>
  /^data:([^;,]+)/.exec(content ?? '')?.[1] ?? '';

/**
 * Opens a file that the app holds. Says false for any other text: a server may have sent a reference instead, by which
 * the file must be fetched first.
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
