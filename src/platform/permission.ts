import type { PermissionResponse } from 'expo';
import { openDialog } from './dialog';

interface Permission<Answer> {
  get: () => Promise<Answer>;
  request: () => Promise<Answer>;
}

/**
 * Asks the person for a permission. If the person has refused it before, a dialog first explains why the app needs it.
 * If the app can do without the permission, the caller gives no `title`, and there is no such dialog.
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
