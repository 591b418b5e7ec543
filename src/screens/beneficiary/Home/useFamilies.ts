import { keepPreviousData, skipToken, useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { useRefreshFlag } from '@/Store/useRefreshFlag';
import { type Criteria, searchRequest } from '@/screens/beneficiary/search/criteria';
import { kwyx } from '@/services/kwyx';
import type { Typed } from './rules';

/** The typed details that narrow the search for families. */
export type Narrowing = Pick<Typed, 'gender' | 'fatherName'>;

interface Asked extends Narrowing {
  page: number;
  size: number;
  /**
   * The number of the search. It makes a repeated search differ from the one before, so that the servers are asked
   * again.
   */
  count: number;
}

const first: Asked = { gender: undefined, fatherName: '', page: 1, size: 3, count: 0 };

/**
 * The families of a scheme, in pages. The search runs when the flag `refreshSearch` is set: by the address that opens
 * the screen, or by an enrolment that may have changed a member.
 */
export function useFamilies(criteria: Criteria, typed: () => Narrowing) {
  const [asked, ask] = useState(first);
  const { page, size, gender = '', fatherName, count } = asked;
  const search = { ...searchRequest(criteria, page, size), gender, fatherName };
  const families = useQuery({
    queryKey: ['families of a scheme', search, count],
    queryFn: count > 0 ? () => kwyx.getSearchResultV1(search) : skipToken,
    placeholderData: keepPreviousData,
  });

  useRefreshFlag('refreshSearch', () => {
    // If families are shown, the same search is made again. What was typed since then belongs to the new family.
    const isFound = Boolean(families.data?.length);
    ask({ ...asked, ...(!isFound && { ...typed(), page: 1 }), count: count + 1 });
  });

  return {
    search,
    families,
    hasBegun: count > 0,
    page,
    size,
    look: (wanted: Pick<Asked, 'page' | 'size'>) => ask({ ...asked, ...wanted, count: count + 1 }),
  };
}
