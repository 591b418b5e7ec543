import { useState } from 'react';
import type { ScreenProps } from '@/app/routes';
import type { ActionTab, Tab } from '@/features/member/actionTabs';
import { cameByMobile, type Refusal } from '@/features/member/refusals';
import { useAppState } from '@/Store/store';
import { tabsFor } from './tabs';

interface Shown {
  /** The place of the member in the family; -1 if the list of the family lacks them. */
  place: number;
  tab: ActionTab;
  refusal: Refusal | undefined;
}

/** The member whom the screen shows, the tabs for them, and the tab that is open. */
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
  // A beneficiary who signed in with a code on their phone can't link an Aadhaar number. The search refuses it too, so
  // it must not become possible by picking another member here.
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
    /** Shows another member. The open tab seldom suits them, so the first tab that they can use opens. */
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
