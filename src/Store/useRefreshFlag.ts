import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { saveTogether } from './state';
import { store, useAppState } from './store';

/** Up when a member, or a hospital's case, may have changed since it was found. */
export type RefreshFlag = 'refreshSearch' | 'refreshYexaSearch' | 'refreshDashboard';

/** Calls `follow` once the flag is up. Only the visible list lowers it: a hidden one would leave that list outdated. */
export function useRefreshFlag(flag: RefreshFlag, follow: () => void): void {
  const isVisible = useIsFocused();
  const isRaised = useAppState(flag) && isVisible;
  const refresh = useEffectEvent(() => {
    store.dispatch(saveTogether({ [flag]: false }));
    follow();
  });
  useEffect(() => {
    if (isRaised) {
      refresh();
    }
  }, [isRaised]);
}
