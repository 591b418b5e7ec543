import { keepPreviousData, queryOptions, useQuery } from '@tanstack/react-query';
import { kwyx, type MatchRequest } from '@/services/kwyx';
import { queryClient } from '@/services/queries';
import { scoreOf } from './rules';

/** How long to wait after each typed letter of a name, so that only the whole name is sent. */
const PAUSE = 500;

/** The service that compares. Senior citizens have a service of their own, because they are in other lists. */
type Matcher = 'fuzzyMatch' | 'fuzzyMatchYexa';

/**
 * The query for a score. The form that shows the score and the request that sends it share this query, so that the
 * servers are asked only once.
 */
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
  /** Asks for the score again. It is set only if the last try has failed. */
  retry: (() => void) | undefined;
}

/** How well a person's e-KYC matches their record in the source list. */
export function useMatchScore(request: MatchRequest, matcher: Matcher = 'fuzzyMatch'): MatchScore {
  const { data, isError, refetch } = useQuery({
    ...scoring(request, matcher),
    placeholderData: keepPreviousData,
    meta: { overlay: false },
  });
  return { score: data, retry: isError ? () => void refetch() : undefined };
}

/**
 * The score for a request that is sent now. The request waits for the score, but if it can't be had, 0 is sent. If the
 * person was told so before, the servers are not asked again, because they could now give a score that the person has
 * never seen.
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
