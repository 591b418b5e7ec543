import { queryOptions, useQuery } from '@tanstack/react-query';
import { lastingList, listOf } from '@/components/fields/serverList';
import { orNone } from '@/services/failures';
import { queryClient } from '@/services/queries';
import { riru } from '@/services/riru';
import { silent } from './facts/queries';
import type { CaseKind } from './kinds/kind';
import { atCenter, noReferral } from './referral';
import { type Kept, useKept } from './useKept';

const wellnessCenters = queryOptions({
  ...lastingList,
  queryKey: ['wellness centers'],
  queryFn: () => riru.getWellnessCenterDtls({ city: null }).catch(orNone([])),
  meta: silent,
});

/**
 * The referral of a case. The list of centres is loaded here, because the clerk may be at another step when the list
 * comes.
 */
export function useReferral({ asksReferral }: CaseKind, unsent: Kept) {
  const [form, setReferral] = useKept(unsent, 'referral', noReferral);
  const centers = listOf(useQuery({ ...wellnessCenters, enabled: asksReferral }));
  return {
    referral: atCenter(form, centers.items),
    setReferral,
    centers,
    /**
     * Gives the referral as it goes out. A referral that was found gets its centre from the list of centres, so this
     * waits for the list, and asks for it again if it has failed before. If the list can't be loaded now either, the
     * referral goes out without the centre.
     */
    settleReferral: async () => {
      const items = form.isFound ? await queryClient.query(wellnessCenters).catch(() => []) : [];
      return atCenter(form, items).details;
    },
  };
}
