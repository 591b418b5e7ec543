import { type RefObject, useEffect, useRef } from 'react';
import type { TextInput } from 'react-native';
import { constants } from '@/settings/constants';

/** For an entry that takes the keyboard as soon as it shows. */
export function useFirstFocus(wanted: boolean): RefObject<TextInput | null> {
  const entry = useRef<TextInput>(null);
  useEffect(() => {
    // At first the overlay of the call that led here still lies above, and takes the keyboard away again.
    const timer = wanted && setTimeout(() => entry.current?.focus(), constants.loaderTimeout + 100);
    return () => clearTimeout(timer || undefined);
  }, [wanted]);
  return entry;
}
