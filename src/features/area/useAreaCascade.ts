import { useState } from 'react';
import type { ServerList } from '@/components/fields/serverList';
import { useAppState } from '@/Store/store';
import type { BenMemberRecord, Identifier, Maybe } from '@/settings/records';
import { traitsOf } from '@/settings/schemes';
import {
  type Area,
  type AreaLists,
  type Place,
  useDistricts,
  useLowerLists,
  useStates,
} from './useAreaLists';
import { withChoice } from './withChoice';

/** The levels of an area, from the top down. A choice at one level empties all levels below it. */
const levels = ['state', 'district', 'kind', 'block', 'village'] as const;
export type AreaLevel = (typeof levels)[number];
export type PlaceLevel = Exclude<AreaLevel, 'kind'>;

export interface AreaCascade {
  area: Area;
  lists: AreaLists;
  choose: (level: PlaceLevel, place: Place) => void;
  chooseKind: (kind: Area['kind']) => void;
  /** The state is that of the record, and can't be changed. */
  isStateLocked: boolean;
  /** The scheme doesn't serve the state of the record, so the address can't be completed. */
  isOutside: boolean;
}

const findBy = (places: readonly Place[], code: Maybe<Identifier>): Place | undefined =>
  places.find((place) => place.code === String(code ?? ''));

/** A member's record, or another record that tells where a person lives. */
export interface Home extends Pick<BenMemberRecord, 'stateCode' | 'districtCode' | 'uId'> {
  /** The state is already known and can't be changed, whatever the master scheme is. */
  isFixed?: boolean;
  /** A list that holds only the person's state. The scheme need not serve this state. */
  states?: ServerList<Place>;
}

/** Whether the server has said that a list is empty. A list that failed or is still loading may have places. */
const isNothing = ({ isEmpty, isLoading }: ServerList<Place>): boolean => isEmpty && !isLoading;

const endOf = ({ block, village }: Pick<AreaLists, 'block' | 'village'>): Area['end'] => {
  if (isNothing(block)) {
    return 'district';
  }
  return isNothing(village) ? 'block' : undefined;
};

const stateOf = ({ states, stateCode }: Home, active: ServerList<Place>): Place | undefined =>
  states ? states.items[0] : findBy(active.items, stateCode);

/**
 * The area where a person lives, chosen level by level. The state and the district are first those of `home`. For
 * another person all choices are emptied.
 */
export function useAreaCascade(home: Home): AreaCascade {
  const scheme = traitsOf(useAppState('selectedMasterSchemeCode'));
  // In the one scheme without states the person chooses the state too, unless it is already known.
  const isOpen = scheme.leavesStateOpen && !(home.isFixed || home.states);
  const given = home.states?.items[0]?.code ?? home.stateCode;
  const person = [home.uId, given, home.districtCode].join('~');
  const [former, setFormer] = useState(person);
  const [chosen, setChosen] = useState<Area>({});
  if (person !== former) {
    setFormer(person);
    setChosen({});
  }
  const active = useStates({ enabled: !home.states });
  const states = home.states ?? active;
  const state = isOpen ? chosen.state : stateOf(home, active);
  const districts = useDistricts(state);
  const preset = isOpen ? undefined : findBy(districts.items, home.districtCode);
  const area = { ...chosen, state, district: chosen.district ?? preset };
  const lower = useLowerLists(area);
  return {
    area: { ...area, end: endOf(lower) },
    lists: { state: states, district: districts, ...lower },
    choose: (level, place) => setChosen(withChoice(levels, area, level, place)),
    chooseKind: (kind) => setChosen(withChoice(levels, area, 'kind', kind)),
    isStateLocked: !isOpen,
    isOutside: !(isOpen || states.isLoading || states.retry || state),
  };
}
