import { queryOptions, skipToken, useQuery } from '@tanstack/react-query';
import { lastingList, listOf, type ServerList } from '@/components/fields/serverList';
import { kwyx, type PlacesRequest } from '@/services/kwyx';
import { getStateCodeFor, recordOf } from '@/settings/helpers';
import type { Maybe } from '@/settings/records';

export interface Place {
  readonly name: string;
  readonly code: string;
}

/**
 * The places in which a person lives, from the state down. A rural area ("R") has sub-districts with villages, an urban
 * area ("U") has towns with wards.
 */
export interface Area {
  readonly state?: Place | undefined;
  readonly district?: Place | undefined;
  readonly kind?: 'R' | 'U' | undefined;
  /** The sub-district or town. */
  readonly block?: Place | undefined;
  /** The village or ward. */
  readonly village?: Place | undefined;
  /** The lowest level of this area, if the servers know no places below it. Some sub-districts have no villages. */
  readonly end?: 'district' | 'block' | undefined;
}

/** Whether an area has places at a level below the district, as far as is known. */
export const hasLevel = ({ kind, end }: Area, level: 'block' | 'village'): boolean =>
  kind !== undefined && end !== 'district' && !(end === 'block' && level === 'village');

export type AreaLists = Readonly<
  Record<'state' | 'district' | 'block' | 'village', ServerList<Place>>
>;

async function fetchStates(): Promise<Place[]> {
  const { StateList } = await kwyx.getActiveStateList();
  // A state without a code is left out, because nothing can be searched for in it.
  return Object.entries(recordOf(StateList)).flatMap(([name, code]) =>
    code ? [{ name, code: String(code) }] : [],
  );
}

const activeStates = queryOptions({
  ...lastingList,
  queryKey: ['states'],
  queryFn: fetchStates,
  meta: { overlay: false },
});

/** The states that the scheme serves. */
export const useStates = ({ enabled = true } = {}): ServerList<Place> =>
  listOf(useQuery({ ...activeStates, enabled }));

const activeCodeOf = async (wanted: string): Promise<string> =>
  getStateCodeFor(
    Object.fromEntries((await fetchStates()).map(({ name, code }) => [name, code])),
    wanted,
  );

/** A list that holds only the state with this name, as an e-KYC writes it. The scheme need not serve this state. */
export function useStateNamed(name: Maybe<string>): ServerList<Place> {
  const answer = useQuery({
    ...lastingList,
    queryKey: ['state', name],
    queryFn: name
      ? async () => {
          const { stateName, stateCode } = await kwyx.getStatecodeDetails(name);
          return stateName
            ? [{ name: stateName, code: String(stateCode || (await activeCodeOf(stateName))) }]
            : [];
        }
      : skipToken,
    meta: { overlay: false },
  });
  return listOf(answer);
}

function usePlaces(request: PlacesRequest | undefined): ServerList<Place> {
  const answer = useQuery({
    ...lastingList,
    queryKey: ['places', request],
    queryFn: request
      ? async () => {
          const entries = await kwyx.getlistOfLGD(request);
          return entries.map(({ lgdname, lgdcode }) => ({
            name: lgdname ?? '',
            code: String(lgdcode ?? ''),
          }));
        }
      : skipToken,
  });
  return listOf(answer);
}

export const useDistricts = (state: Place | undefined): ServerList<Place> =>
  usePlaces(state && { lgdtype: 'ST', state: state.code, parentcd: state.code });

/** The lists of the places below a district. They are empty until rural or urban is chosen. */
export function useLowerLists(area: Area): Pick<AreaLists, 'block' | 'village'> {
  const { state, district, kind, block } = area;
  const way = state && district && kind && { state: state.code, district: district.code, kind };
  return {
    block: usePlaces(
      way && {
        lgdtype: `DT-${way.kind}`,
        state: way.state,
        grandparentcd: way.state,
        parentcd: way.district,
      },
    ),
    village: usePlaces(
      way &&
        block && {
          lgdtype: `SD-${way.kind}`,
          state: way.state,
          grandparentcd: way.district,
          parentcd: block.code,
        },
    ),
  };
}

/** The list of places for each level of an area. */
export const useAreaLists = (area: Area): AreaLists => ({
  state: useStates(),
  district: useDistricts(area.state),
  ...useLowerLists(area),
});
