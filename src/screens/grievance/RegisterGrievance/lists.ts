import { skipToken, useQuery } from '@tanstack/react-query';
import { lastingList, listOf, type ServerList } from '@/components/fields/serverList';
import { type CallMeta, staysOpen } from '@/services/queries';
import type { PlaceCodes } from '@/services/replies/zelvoReplies';
import { zelvo } from '@/services/zelvo';
import { compare2Strings, getStateCodeFor, isSameId, recordOf } from '@/settings/helpers';
import type { Maybe } from '@/settings/records';
import type { Row, Values } from './form';
import type { FieldKey } from './grievanceFields';

export type RowList = ServerList<Row>;

/**
 * For the calls of the form. If the session has expired, they lead to the login, and the form waits meanwhile: see
 * `useInterruption`.
 */
export const formCall = { offline: 'Oops!, ' } as const satisfies CallMeta;

interface Question {
  /** All that the answer depends on. */
  key: readonly unknown[];
  /** Loads the rows. It is missing while the list can't be asked for yet. */
  ask: (() => Promise<readonly Row[]>) | undefined | false;
  meta?: CallMeta;
}

export const useRows = ({ key, ask, meta }: Question): RowList =>
  listOf(
    useQuery({
      ...lastingList,
      queryKey: ['grievance', ...key],
      queryFn: ask || skipToken,
      meta: { overlay: false, ...meta },
    }),
  );

export const useLookUp = (category: string, isAsked: boolean): RowList =>
  useRows({ key: [category], ask: isAsked && (() => zelvo.getLookupValues({ category })) });

/** A place without a code is left out, because no server could be asked about it. */
const rowsOf = (codes: Maybe<PlaceCodes | ''>): Row[] =>
  Object.entries(recordOf(codes)).flatMap(([name, code]) =>
    code ? [{ labelValue: name, labelCd: getStateCodeFor({ [name]: code }, name) }] : [],
  );

/** The states are asked for without a login, so a refusal doesn't mean that the session has expired. */
export const useStates = (): RowList =>
  useRows({
    key: ['states'],
    ask: async () => rowsOf((await zelvo.getStateList()).StateList),
    meta: staysOpen,
  });

/** The chosen row, if it is still on the list. Another choice may have brought another list. */
export const chosenIn = ({ items }: RowList, choice: Values[FieldKey]): Row | undefined =>
  typeof choice === 'object'
    ? items.find(
        ({ labelId, labelCd, labelValue }) =>
          isSameId(labelId, choice.labelId) &&
          isSameId(labelCd, choice.labelCd) &&
          isSameId(labelValue, choice.labelValue),
      )
    : undefined;

/** A place that a server names, if it is on the list. */
export const namedIn = ({ items }: RowList, name: Maybe<string>): Row | undefined =>
  name ? items.find(({ labelValue }) => compare2Strings(String(labelValue), name)) : undefined;

export interface Place {
  state: Row | undefined;
  district: Row | undefined;
  districts: RowList;
  /** Whether a server knows the state and the district. The person can't change them then. */
  given: { state: boolean; district: boolean };
}

interface PlaceQuestion {
  states: RowList;
  typed: { state: Values[FieldKey]; district: Values[FieldKey] };
  known?: { state?: Maybe<string>; district?: Maybe<string> };
}

/** A state and one of its districts. What a server knows of them replaces what the person has chosen. */
export function usePlace({ states, typed, known }: PlaceQuestion): Place {
  const knownState = namedIn(states, known?.state);
  const state = knownState ?? chosenIn(states, typed.state);
  const stateCode = state && String(state.labelCd);
  const districts = useRows({
    key: ['districts', stateCode],
    ask:
      stateCode !== undefined &&
      (async () => rowsOf(await zelvo.getDistrictCodeList({ stateCode }))),
    meta: formCall,
  });
  const knownDistrict = namedIn(districts, known?.district);
  return {
    state,
    district: knownDistrict ?? chosenIn(districts, typed.district),
    districts,
    given: { state: knownState !== undefined, district: knownDistrict !== undefined },
  };
}
