import { useState } from 'react';
import type { ScreenProps } from '../../../app/routes';
import { useAppState } from '../../../Store/store';
import { type Tab, tabsFor } from './tabs';

interface Shown {
  /** Of the member among the family; -1 where the list lacks them. */
  place: number;
  tab: Exclude<Tab, 'Search'>;
  isApplicable: boolean;
}

/** Which member is served, and how. */
export function useActionView({ navigation, route }: ScreenProps<'OperatorActionView'>) {
  const { Beninfo, familyMember: family, BenIndex, currentTab, activeTabList } = route.params;
  const session = {
    currentUser: useAppState('currentUser'),
    isBenUser: useAppState('isBenUser'),
    selectedMasterSchemeCode: useAppState('selectedMasterSchemeCode'),
  };
  const [shown, setShown] = useState<Shown>({
    place: BenIndex,
    tab: currentTab,
    isApplicable: true,
  });
  const memberAt = (place: number) => family[place] ?? Beninfo;
  const tabsAt = (place: number): Tab[] => tabsFor(memberAt(place), activeTabList, session);

  return {
    ...shown,
    family,
    member: memberAt(shown.place),
    tabs: tabsAt(shown.place),
    showTab: (tab: Tab): void => {
      if (tab === 'Search') {
        navigation.goBack();
      } else {
        setShown({ ...shown, tab, isApplicable: true });
      }
    },
    /** What was done for one member is seldom what the next one needs. */
    pick: (place: number): void => {
      const [, first] = tabsAt(place);
      const tab = first && first !== 'Search' ? first : undefined;
      setShown({ place, tab: tab ?? shown.tab, isApplicable: tab !== undefined });
    },
  };
}
