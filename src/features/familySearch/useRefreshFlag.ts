import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { saveTogether } from '@/Store/state';
import { store, useAppState } from '@/Store/store';

/** Up when a member has changed since they were found. */
export type RefreshFlag = 'refreshSearch' | 'refreshYexaSearch';

/** Whoever changes a member says so; of several searches on the stack the visible one lowers the flag and follows. */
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
