import { useQuery } from '@tanstack/react-query';
import { store, useAppState } from '@/Store/store';
import { drux } from '@/services/drux';
import { CallFailure } from '@/services/failures';
import { plainUserId } from '@/services/tokens';
import type { Maybe } from '@/settings/records';

/** The page that shows the photo. */
type Place = 'profile' | 'menu';

async function load(place: Place): Promise<string | null> {
  const state = store.getState();
  try {
    const { photo } = await drux.getProfilePhoto({
      adminUserId: '',
      transactionid: state.validateResponse.transactionid ?? '',
      userid: plainUserId(state),
    });
    return photo || null;
  } catch (failure) {
    const isHeard =
      !(failure instanceof CallFailure) ||
      (failure.kind === 'refused' && !failure.rejected) ||
      (place === 'menu' && failure.sessionExpired);
    if (isHeard) {
      throw failure;
    }
    // On a bad network, the general picture is enough. An error status on the profile page must not end the session.
    return null;
  }
}

/** The photo of the user who is signed in, in Base64, once it is loaded. */
export function useProfilePhoto(place: Place): Maybe<string> {
  const { userid } = useAppState('decryptResponse');
  return useQuery({
    queryKey: ['profile photo', userid, place],
    queryFn: () => load(place),
    enabled: Boolean(userid),
    meta: { overlay: false },
  }).data;
}
