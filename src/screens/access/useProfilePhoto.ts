import { useQuery } from '@tanstack/react-query';
import { store, useAppState } from '@/Store/store';
import { drux } from '@/services/drux';
import { CallFailure } from '@/services/failures';
import { plainUserId } from '@/services/tokens';
import type { Maybe } from '@/settings/records';

/** Where the photo is shown. */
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
    // The stand-in photo will do on a bad network, and opening the profile must not sign the user out.
    return null;
  }
}

/** The photo of who is signed in, in Base64, once it is there. */
export function useProfilePhoto(place: Place): Maybe<string> {
  const { userid } = useAppState('decryptResponse');
  return useQuery({
    queryKey: ['profile photo', userid, place],
    queryFn: () => load(place),
    enabled: Boolean(userid),
    meta: { overlay: false },
  }).data;
}
