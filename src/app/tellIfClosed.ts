import { wasClosedBehind } from '@/platform/otherApps';
import { store } from '@/Store/store';
import { showAlert } from '@/services/alerts';
import { AppString } from '@/settings/AppString';

/** Explains a lost form: if Android closed the app behind the camera, the person comes back to the first screen. */
export async function tellIfClosed(): Promise<void> {
  if (await wasClosedBehind()) {
    const { appWasClosed, closedBehindOther, okay } =
      AppString[store.getState().localLang || 'ENG'];
    await showAlert(appWasClosed, closedBehindOther, [okay]);
  }
}
