import { keepPreviousData, queryOptions, useQuery } from '@tanstack/react-query';
import { kwyx, type MatchRequest } from '@/services/kwyx';
import { queryClient } from '@/services/queries';
import { scoreOf } from './rules';

/** Names are typed letter by letter, and only the last letter is worth a call. */
const PAUSE = 500;

/** The service that compares: senior citizens stand in lists of their own. */
type Matcher = 'fuzzyMatch' | 'fuzzyMatchYexa';

/** The form shows the score and its request awaits it: both mean this query, so that the servers are asked once. */
const scoring = (request: MatchRequest, matcher: Matcher) =>
  queryOptions({
    queryKey: ['match score', matcher, request],
    queryFn: async ({ signal }) => {
      await new Promise((resolve) => setTimeout(resolve, PAUSE));
      return signal.aborted ? 0 : scoreOf(await kwyx[matcher](request));
    },
  });

export interface MatchScore {
  /** From 0 to 1; undefined until it is known. */
  score: number | undefined;
  /** Asks again, where it could not be had. */
  retry: (() => void) | undefined;
}

/** How well a list's record of a person fits their e-KYC. */
export function useMatchScore(request: MatchRequest, matcher: Matcher = 'fuzzyMatch'): MatchScore {
  const { data, isError, refetch } = useQuery({
    ...scoring(request, matcher),
    placeholderData: keepPreviousData,
    meta: { overlay: false },
  });
  return { score: data, retry: isError ? () => void refetch() : undefined };
}

/**
 * The same for a request that is sent now: it waits for the score, but not for one that can't be had. Where that was
 * told already, another try could bring a score that the person has never seen.
 */
export function fetchMatchScore(
  request: MatchRequest,
  matcher: Matcher = 'fuzzyMatch',
): Promise<number> {
  const query = scoring(request, matcher);
  return queryClient.getQueryState(query.queryKey)?.status === 'error'
    ? Promise.resolve(0)
    : queryClient.query({ ...query, meta: { alert: false } }).catch(() => 0);
}
