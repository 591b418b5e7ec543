import { allowCamera } from '@/platform/camera';
import { showAlert } from './alerts';

/**
 * Asks for the permission to use the camera. If the person refuses, an alert shows the text `refused` or, without it,
 * the reason.
 */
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
