import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';
import {
  CameraType,
  getCameraPermissionsAsync,
  type ImagePickerOptions,
  launchCameraAsync,
  launchImageLibraryAsync,
  requestCameraPermissionsAsync,
} from 'expo-image-picker';
import { readBase64 } from './files';
import { inOtherApp } from './otherApps';
import { askFor } from './permission';

const permission = { get: getCameraPermissionsAsync, request: requestCameraPermissionsAsync };

export const allowCamera = async (title: string, reason: string): Promise<boolean> =>
  (await askFor(permission, title, reason)).granted;

const options: ImagePickerOptions = {
  cameraType: CameraType.front,
  mediaTypes: ['images'],
  quality: 0.5,
};

/** The error code of a phone that has no camera app. */
const noCamera = 'ERR_MISSING_ACTIVITY_TO_HANDLE_INTENT';

/**
 * Whether `takePhoto` has failed because the person refused the permission for the storage. Up to Android 9, the camera
 * needs this permission too, and asks for it when it opens.
 */
export const isStorageRefused = (error: unknown): boolean =>
  Object(error).code === 'ERR_USER_REJECTED_PERMISSIONS';

/**
 * Takes a photo. If the phone has no camera app, the person picks a photo instead. Gives its address, or undefined if
 * the person cancels.
 */
export async function takePhoto(): Promise<string | undefined> {
  const { assets } = await inOtherApp(() =>
    launchCameraAsync(options).catch((error) => {
      if (Object(error).code === noCamera) {
        return launchImageLibraryAsync(options);
      }
      throw error;
    }),
  );
  return assets?.[0]?.uri;
}

/**
 * Reads a photo as Base64. With `size`, the photo becomes a small JPEG of at most so many pixels in width and height.
 */
export async function readPhoto(uri: string, size?: number): Promise<string> {
  if (size === undefined) {
    return readBase64(uri);
  }
  const work = ImageManipulator.manipulate(uri);
  let photo = await work.resize({ width: size }).renderAsync();
  // Cameras store an upright photo on its side, so its real height is known only after the first change.
  if (photo.height > size) {
    photo = await work.resize({ height: size }).renderAsync();
  }
  const { base64 = '' } = await photo.saveAsync({
    base64: true,
    compress: 0.5,
    format: SaveFormat.JPEG,
  });
  return base64;
}
