import { wasClosedBehind } from '@/platform/otherApps';
import { store } from '@/Store/store';
import { showAlert } from '@/services/alerts';
import { AppString } from '@/settings/AppString';

/** Somebody comes back from the camera to the first screen: they have to know where their form went. */
export async function tellIfClosed(): Promise<void> {
  if (await wasClosedBehind()) {
    const { appWasClosed, closedBehindOther, okay } =
      AppString[store.getState().localLang || 'ENG'];
    await showAlert(appWasClosed, closedBehindOther, [okay]);
  }
}
