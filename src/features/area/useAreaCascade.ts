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

/** From the top down: a choice empties all that follow it. */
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
  /** The record's state is not served: there is no way to complete the address. */
  isOutside: boolean;
}

const findBy = (places: readonly Place[], code: Maybe<Identifier>): Place | undefined =>
  places.find((place) => place.code === String(code ?? ''));

/** A member's record, or another record that tells where a person lives. */
export interface Home extends Pick<BenMemberRecord, 'stateCode' | 'districtCode' | 'uId'> {
  /** The state can't be changed, whatever the master scheme: the person joins those who live there. */
  isFixed?: boolean;
  /** The state itself, as the one entry of a list. It need not be one that the scheme serves. */
  states?: ServerList<Place>;
}

/** A list that failed, or is asked for again, may still hold something. */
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
 * A person's home, chosen level by level. State and district begin as those of `home`. Another person starts
 * afresh.
 */
export function useAreaCascade(home: Home): AreaCascade {
  const scheme = traitsOf(useAppState('selectedMasterSchemeCode'));
  // For its own members the one scheme without states leaves all of it to the person who fills the form.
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
