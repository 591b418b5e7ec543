import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { lastingList, listOf } from '@/components/fields/serverList';
import { orNone } from '@/services/failures';
import { riru } from '@/services/riru';
import { silent } from './facts/queries';
import { atCenter, noReferral } from './referral';

/**
 * The referral of a case. The list of centres is loaded here, because the clerk may be at another step when the list
 * comes.
 */
export function useReferral() {
  const [form, setReferral] = useState(noReferral);
  const centers = listOf(
    useQuery({
      ...lastingList,
      queryKey: ['wellness centers'],
      queryFn: () => riru.getWellnessCenterDtls({ city: null }).catch(orNone([])),
      enabled: form.details.referralflag !== undefined,
      meta: silent,
    }),
  );
  return { referral: atCenter(form, centers.items), setReferral, centers };
}
