import type { PermissionResponse } from 'expo';
import { openDialog } from './dialog';

interface Permission<Answer> {
  get: () => Promise<Answer>;
  request: () => Promise<Answer>;
}

/** Asks the phone's owner for something. Who has refused once is told why before being asked again. */
export async function askFor<Answer extends PermissionResponse>(
  { get, request }: Permission<Answer>,
  title: string,
  reason: string,
): Promise<Answer> {
  const { status, canAskAgain } = await get();
  if (status === 'denied' && canAskAgain) {
    await openDialog(title, reason, ['Ok']);
  }
  return request();
}
