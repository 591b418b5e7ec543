import { isStorageRefused, readPhoto, takePhoto } from '@/platform/camera';
import { currentStrings } from '@/Store/useStrings';
import { showAlert } from '@/services/alerts';
import { askForCamera } from '@/services/camera';

const reason =
  "Miravel App need Camera Permission to take beneficiary's photo. To enable it please go to your device stting->Apps->Orvisto->Permissions->Camera and allow it.";

/**
 * Takes a photo of the person in front of the phone, and gives it in Base64. The result is undefined if the person
 * cancels, or if an alert has told them why there is no photo. Without `size` the photo stays as large as the camera
 * gives it.
 */
export async function takeLivePhoto(size?: number): Promise<string | undefined> {
  if (!(await askForCamera(reason))) {
    return undefined;
  }
  try {
    const uri = await takePhoto();
    return uri && (await readPhoto(uri, size));
  } catch (error) {
    if (isStorageRefused(error)) {
      const { storageNeeded, toAllowStorage, okay } = currentStrings();
      await showAlert(storageNeeded, toAllowStorage, [okay]);
    } else {
      await showAlert('ERROR', 'Sorry, this photo could not be taken. Please try again');
    }
    return undefined;
  }
}
