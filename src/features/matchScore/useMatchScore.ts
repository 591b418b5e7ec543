import { keepPreviousData, useQuery } from '@tanstack/react-query';
import { kwyx, type MatchRequest } from '@/services/kwyx';
import { queryClient } from '@/services/queries';
import { scoreOf } from './rules';

/** Names are typed letter by letter, and only the last letter is worth a call. */
const PAUSE = 500;

const scoring = (request: MatchRequest) => ({
  queryKey: ['match score', request],
  queryFn: async ({ signal }: { signal: AbortSignal }): Promise<number> => {
    await new Promise((resolve) => setTimeout(resolve, PAUSE));
    return signal.aborted ? 0 : scoreOf(await kwyx.fuzzyMatch(request));
  },
});

/** How well a list's record of somebody fits their e-KYC: nothing until that is known, 0 where it can't be. */
export function useMatchScore(request: MatchRequest): number | undefined {
  const { data, isError } = useQuery({
    ...scoring(request),
    placeholderData: keepPreviousData,
    meta: { overlay: false },
  });
  return isError ? 0 : data;
}

/** The same for a request that is sent now: it waits for the score, but not for one that can't be had. */
export const fetchMatchScore = (request: MatchRequest): Promise<number> =>
  queryClient.fetchQuery({ ...scoring(request), meta: { alert: false } }).catch(() => 0);
