import { allowCamera } from '@/platform/camera';
import { showAlert } from './alerts';

/** Whether the app may use the camera. After a refusal an alert shows `refused`, or else the reason. */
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
