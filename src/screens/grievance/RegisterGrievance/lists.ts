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

interface Question {
  /** All that the answer depends on. */
  key: readonly unknown[];
  /** Nothing: it can't be asked yet. */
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

/** A place without a code can't be told to any server. */
const rowsOf = (codes: Maybe<PlaceCodes | ''>): Row[] =>
  Object.entries(recordOf(codes)).flatMap(([name, code]) =>
    code ? [{ labelValue: name, labelCd: getStateCodeFor({ [name]: code }, name) }] : [],
  );

export const useStates = (): RowList =>
  useRows({
    key: ['states'],
    ask: async () => rowsOf((await zelvo.getStateList()).StateList),
    meta: staysOpen,
  });

/** What is chosen, if it is on the list of the moment: another choice may have brought another list. */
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
  /** By what a server knows: the person can't choose it. */
  given: { state: boolean; district: boolean };
}

interface PlaceQuestion {
  states: RowList;
  typed: { state: Values[FieldKey]; district: Values[FieldKey] };
  known?: { state?: Maybe<string>; district?: Maybe<string> };
}

/** A state and a district of it, as a server knows them or else as they were chosen. */
export function usePlace({ states, typed, known }: PlaceQuestion): Place {
  const knownState = namedIn(states, known?.state);
  const state = knownState ?? chosenIn(states, typed.state);
  const stateCode = state && String(state.labelCd);
  const districts = useRows({
    key: ['districts', stateCode],
    ask:
      stateCode !== undefined &&
      (async () => rowsOf(await zelvo.getDistrictCodeList({ stateCode }))),
    meta: staysOpen,
  });
  const knownDistrict = namedIn(districts, known?.district);
  return {
    state,
    district: knownDistrict ?? chosenIn(districts, typed.district),
    districts,
    given: { state: knownState !== undefined, district: knownDistrict !== undefined },
  };
}
