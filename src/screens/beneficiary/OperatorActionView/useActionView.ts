import { useState } from 'react';
import type { ScreenProps } from '@/app/routes';
import type { ActionTab, Tab } from '@/features/member/actionTabs';
import { cameByMobile, type Refusal } from '@/features/member/refusals';
import { useAppState } from '@/Store/store';
import { tabsFor } from './tabs';

interface Shown {
  /** Of the member among the family; -1 where the list lacks them. */
  place: number;
  tab: ActionTab;
  refusal: Refusal | undefined;
}

/** Which member is served, and how. */
export function useActionView({ navigation, route }: ScreenProps<'OperatorActionView'>) {
  const { Beninfo, familyMember: family, BenIndex, currentTab, activeTabList } = route.params;
  const session = {
    currentUser: useAppState('currentUser'),
    isBenUser: useAppState('isBenUser'),
    benAuthMode: useAppState('benAuthMode'),
    selectedMasterSchemeCode: useAppState('selectedMasterSchemeCode'),
  };
  const [shown, setShown] = useState<Shown>({
    place: BenIndex,
    tab: currentTab,
    refusal: undefined,
  });
  const memberAt = (place: number) => family[place] ?? Beninfo;
  const tabsAt = (place: number): Tab[] => tabsFor(memberAt(place), activeTabList, session);
  // The family's card refuses it too: the way by another member must not lead round that.
  const isClosed = (tab: Tab): boolean => tab === 'Link Aadhaar' && cameByMobile(session);

  return {
    ...shown,
    family,
    member: memberAt(shown.place),
    tabs: tabsAt(shown.place).filter((tab) => !isClosed(tab)),
    showTab: (tab: Tab): void => {
      if (tab === 'Search') {
        navigation.goBack();
      } else {
        setShown({ ...shown, tab, refusal: undefined });
      }
    },
    /** What was done for one member is seldom what the next one needs. */
    pick: (place: number): void => {
      const [, first] = tabsAt(place);
      if (!first || first === 'Search') {
        setShown({ place, tab: shown.tab, refusal: 'not applicable' });
      } else if (isClosed(first)) {
        setShown({ place, tab: shown.tab, refusal: 'unidentified' });
      } else {
        setShown({ place, tab: first, refusal: undefined });
      }
    },
  };
}
