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

/** Of a phone that has no camera app. */
const noCamera = 'ERR_MISSING_ACTIVITY_TO_HANDLE_INTENT';

/** Takes a photo, or has one picked where there is no camera. Gives its address; nothing after a cancel. */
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

/** A photo as Base64: as it is or, within a square of this many pixels, as a small JPEG. */
export async function readPhoto(uri: string, size?: number): Promise<string> {
  if (size === undefined) {
    return readBase64(uri);
  }
  const work = ImageManipulator.manipulate(uri);
  let photo = await work.resize({ width: size }).renderAsync();
  // Only now is it known how a photo stands that was taken upright: cameras lay them on their side.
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
