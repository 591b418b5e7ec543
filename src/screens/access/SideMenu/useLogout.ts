import { useMutation, useQuery } from '@tanstack/react-query';
import { CallFailure } from '@/services/failures';
import { findPositionQuietly } from '@/services/position';
import { once } from '@/services/queries';
import { auditSession, endSession } from '@/services/session';

/** Ends the session. The servers note the logout with the phone's position, if that is known by then. */
export function useLogout(): () => void {
  const { data: position } = useQuery({
    queryKey: ['position'],
    queryFn: findPositionQuietly,
    meta: { overlay: false, alert: false },
  });
  const { mutate } = useMutation({
    mutationFn: async () => {
      try {
        await auditSession('Logout', position ?? undefined);
      } catch (failure) {
        // If a server fails, the session must end all the same. Without a connection, the user is asked to try again.
        if (failure instanceof CallFailure && failure.kind === 'offline') {
          throw failure;
        }
      }
      await endSession();
    },
  });
  return once(() => mutate());
}
