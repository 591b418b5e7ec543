import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { saveTogether } from './state';
import { store, useAppState } from './store';

/** A flag is true when a list may be outdated, because a member or a hospital's case may have changed. */
export type RefreshFlag = 'refreshSearch' | 'refreshYexaSearch' | 'refreshDashboard';

/**
 * Calls `follow` when the flag is true, so that the list loads again. Only the visible list sets the flag back to
 * false: if a hidden list did this, the visible one would stay outdated.
 */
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
