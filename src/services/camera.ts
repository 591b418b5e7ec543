import { allowCamera } from '@/platform/camera';
import { showAlert } from './alerts';

/** Whether the app may use the camera. Whoever refuses is told what that means, in the words of the reason if need be. */
export async function askForCamera(reason: string, refused = reason): Promise<boolean> {
  try {
    if (await allowCamera('Need Permission', reason)) {
      return true;
    }
    await showAlert(refused, '', ['Ok']);
  } catch (error) {
    const details = JSON.stringify(error instanceof Error ? error.message : error);
    await showAlert(`Error: ${details}`, '', ['Ok']);
  }
  return false;
}
