/*
 * Loads the lists of the search form with one query each. The keys of the lower two contain the
 * request built from the choices, so another choice reads another list, and a query is skipped
 * while its request can't be built.
 */
import { skipToken, useQuery } from '@tanstack/react-query';
import { listOf } from '@/components/fields/serverList';
import {
  type Criteria,
  isSearchable,
  schemesRequest,
  searchTypesRequest,
} from '@/screens/beneficiary/search/criteria';
import { kwyx } from '@/services/kwyx';

/** The schemes and types of search that the servers offer for the choices made so far. */
export function useFormLists(criteria: Criteria) {
  const below = schemesRequest(criteria);
  const search = searchTypesRequest(criteria);
  const masters = useQuery({
    queryKey: ['master schemes'],
    queryFn: () => kwyx.getMasterSchemelist({}),
    meta: { overlay: false },
  });
  const schemes = useQuery({
    queryKey: ['schemes', below],
    queryFn: below ? () => kwyx.getSchemelist(below) : skipToken,
  });
  const types = listOf(
    useQuery({
      queryKey: ['search types', search],
      queryFn: search ? () => kwyx.getSearchByList(search) : skipToken,
    }),
  );
  // Without a request the list passes as it is. Otherwise isSearchable has to accept the state, or
  // the items are emptied while the rest of the list's state is kept.
  const isOpen = !search || isSearchable(search.stateCd, types.items);
  return {
    master: listOf(masters),
    scheme: listOf(schemes),
    type: isOpen ? types : { ...types, items: [] },
  };
}
