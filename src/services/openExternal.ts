import { openLink } from '@/platform/links';
import { showAlert } from './alerts';

/** Opens a web page, a mail, a number or a store page in the app that it belongs to. */
export async function openExternal(address: string): Promise<void> {
  if (!(await openLink(address))) {
    await showAlert('Invalid URL', '', ['Ok']);
  }
}
