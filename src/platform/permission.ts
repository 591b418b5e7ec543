import type { PermissionResponse } from 'expo';
import { openDialog } from './dialog';

interface Permission<Answer> {
  get: () => Promise<Answer>;
  request: () => Promise<Answer>;
}

/**
 * Asks the phone's owner for something. Who has refused once is told why before being asked again, unless the app can
 * do without it: then it gives no words.
 */
export async function askFor<Answer extends PermissionResponse>(
  { get, request }: Permission<Answer>,
  title = '',
  reason = '',
): Promise<Answer> {
  const { status, canAskAgain } = await get();
  if (title !== '' && status === 'denied' && canAskAgain) {
    await openDialog(title, reason, ['Ok']);
  }
  return request();
}
