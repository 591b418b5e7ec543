import { getDocumentAsync } from 'expo-document-picker';
import { launchImageLibraryAsync } from 'expo-image-picker';
import { AppState } from 'react-native';
import { readBase64, sizeOf } from './files';
import { inOtherApp } from './otherApps';

export interface PickedPhoto {
  uri: string;
  /** The MIME type. */
  type: string;
  fileName: string;
  /** In bytes. */
  fileSize: number;
  /** The content of the photo. It is empty for a photo that is too large for every screen. */
  base64: string;
}

/** The answer of the gallery: a photo, a cancel or a failure. */
export interface GalleryAnswer {
  assets?: [PickedPhoto];
  didCancel?: true;
  errorCode?: string;
  errorMessage?: string;
}

export interface PickedDocument {
  uri: string;
  name: string;
  type: string;
  /** In bytes. */
  size: number;
}

/** Larger photos are not read, because a cheap phone has too little memory for them. */
const LARGEST_READ = 5 * 1024 * 1024;

/**
 * Called when the person has chosen a file, before the phone reads it. Reading takes minutes if the file has to be
 * downloaded first. For a photo it may be called twice, and also if the person cancels.
 */
type OnChosen = () => void;

export async function pickPhoto(onChosen?: OnChosen): Promise<GalleryAnswer> {
  // The library downloads and copies a chosen photo before it answers. So the first sign of a choice is that the person
  // comes back to this app.
  const watcher = AppState.addEventListener('change', (state) => {
    if (state === 'active') {
      onChosen?.();
    }
  });
  try {
    const { assets } = await inOtherApp(() =>
      launchImageLibraryAsync({ mediaTypes: ['images'] }),
    ).finally(() => watcher.remove());
    const photo = assets?.[0];
    if (photo === undefined) {
      return { didCancel: true };
    }
    onChosen?.();
    const { uri, mimeType: type = '', fileName } = photo;
    const fileSize = photo.fileSize || (await sizeOf(uri, LARGEST_READ));
    const base64 = fileSize > LARGEST_READ ? '' : await readBase64(uri);
    return { assets: [{ uri, type, fileName: fileName || 'photo', fileSize, base64 }] };
  } catch (error) {
    const { code, message } = error as { code?: string; message: string };
    return { errorCode: code ?? message, errorMessage: message };
  }
}

/** Lets the person pick a document. Gives undefined if the person cancels. */
export async function pickDocument(
  types: string[],
  onChosen?: OnChosen,
): Promise<PickedDocument | undefined> {
  // The library would make its copy on the thread that draws the screen. With a long film, Android would then ask
  // whether to close the app.
  const options = { type: types, base64: false, copyToCacheDirectory: false };
  const { assets } = await inOtherApp(() => getDocumentAsync(options));
  const document = assets?.[0];
  if (document === undefined) {
    return undefined;
  }
  onChosen?.();
  return {
    uri: document.uri,
    name: document.name,
    type: document.mimeType ?? '',
    // Some apps don't tell the size, or say 0 for a film that is still new.
    size: document.size || (await sizeOf(document.uri, LARGEST_READ)),
  };
}
