import { wasClosedBehind } from '@/platform/otherApps';
import { store } from '@/Store/store';
import { showAlert } from '@/services/alerts';
import { AppString } from '@/settings/AppString';

/**
 * If Android closes the app while the camera or another app is open, the person comes back to the first screen, and
 * their form is lost. This alert tells them why.
 */
export async function tellIfClosed(): Promise<void> {
  if (await wasClosedBehind()) {
    const { appWasClosed, closedBehindOther, okay } =
      AppString[store.getState().localLang || 'ENG'];
    await showAlert(appWasClosed, closedBehindOther, [okay]);
  }
}
