import { useIsFocused } from '@react-navigation/native';
import { keepPreviousData, skipToken, useQuery } from '@tanstack/react-query';
import { useEffect, useEffectEvent, useState } from 'react';
import { actions } from '@/Store/state';
import { store, useAppState } from '@/Store/store';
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
 * The families of a scheme, in pages. They are looked for when the flag is up: somebody asks for them, or has changed
 * one of their members.
 */
export function useFamilies(criteria: Criteria, typed: () => Narrowing) {
  const [asked, ask] = useState(first);
  const { page, size, gender = '', fatherName, count } = asked;
  const search = { ...searchRequest(criteria, page, size), gender, fatherName };
  const families = useQuery({
    queryKey: ['families of a scheme', search, count],
    queryFn: count > 0 ? async () => (await kwyx.getSearchResultV1(search)) ?? [] : skipToken,
    placeholderData: keepPreviousData,
  });

  const isVisible = useIsFocused();
  const isWanted = useAppState('refreshSearch') && isVisible;
  const refresh = useEffectEvent(() => {
    store.dispatch(actions.saveRefreshSearch(false));
    // A list that stands is looked for as it was found: what is typed since is of a family that no list knows.
    const isFound = Boolean(families.data?.length);
    ask({ ...asked, ...(!isFound && { ...typed(), page: 1 }), count: count + 1 });
  });
  useEffect(() => {
    if (isWanted) {
      refresh();
    }
  }, [isWanted]);

  return {
    search,
    families,
    hasBegun: count > 0,
    page,
    size,
    look: (wanted: Pick<Asked, 'page' | 'size'>) => ask({ ...asked, ...wanted, count: count + 1 }),
  };
}
