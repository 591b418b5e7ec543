import { keepPreviousData, skipToken, useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { useRefreshFlag } from '@/Store/useRefreshFlag';
import { type Criteria, searchRequest } from '@/screens/beneficiary/search/criteria';
import { kwyx } from '@/services/kwyx';
import type { Typed } from './rules';

/** What narrows the list, where it is typed already. */
export type Narrowing = Pick<Typed, 'gender' | 'fatherName'>;

interface Asked extends Narrowing {
  page: number;
  size: number;
  /** Tells a search from the one before it, which may have been for the same. */
  count: number;
}

const first: Asked = { gender: undefined, fatherName: '', page: 1, size: 3, count: 0 };

/**
 * The families of a scheme, in pages. The search runs when the flag is up: the user asks for it, or has changed a
 * member of a family.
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
    // A list that stands is looked for as it was found: what is typed since is of a family that no list knows.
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
