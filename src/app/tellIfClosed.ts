import { wasClosedBehind } from '@/platform/otherApps';
import { currentStrings } from '@/Store/useStrings';
import { showAlert } from '@/services/alerts';

/**
 * If Android closes the app while the camera or another app is open, the person comes back to the first screen, and
 * their form is lost. This alert tells them why.
 */
export async function tellIfClosed(): Promise<void> {
  if (await wasClosedBehind()) {
    const { appWasClosed, closedBehindOther, okay } = currentStrings();
    await showAlert(appWasClosed, closedBehindOther, [okay]);
  }
}
