import { skipToken, useQuery } from '@tanstack/react-query';
import { kwyx, type MatchRequest } from '../../services/kwyx';
import { scoreOf } from './rules';

/** How well a list's record of somebody fits their e-KYC; 0 until that is known, and where it can't be. */
export function useMatchScore(request: MatchRequest | undefined): number {
  const { data = 0 } = useQuery({
    queryKey: ['match score', request],
    queryFn: request ? async () => scoreOf(await kwyx.fuzzyMatch(request)) : skipToken,
    meta: { overlay: false },
  });
  return data;
}
