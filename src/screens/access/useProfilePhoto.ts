import { useQuery } from '@tanstack/react-query';
import { store, useAppState } from '@/Store/store';
import { drux } from '@/services/drux';
import { CallFailure } from '@/services/failures';
import { plainUserId } from '@/services/tokens';
import type { Maybe } from '@/settings/records';

async function load(): Promise<string | null> {
  const state = store.getState();
  try {
    const { photo } = await drux.getProfilePhoto({
      adminUserId: '',
      transactionid: state.validateResponse.transactionid ?? '',
      userid: plainUserId(state),
    });
    return photo ?? null;
  } catch (failure) {
    const isHeard =
      !(failure instanceof CallFailure) || failure.sessionExpired || failure.status === 200;
    if (isHeard) {
      throw failure;
    }
    // On a bad network the stand-in will do.
    return null;
  }
}

/** The photo of who is signed in, in Base64, once it is there. */
export function useProfilePhoto(): Maybe<string> {
  const { userid } = useAppState('decryptResponse');
  return useQuery({
    queryKey: ['profile photo', userid],
    queryFn: load,
    enabled: Boolean(userid),
    meta: { overlay: false },
  }).data;
}
