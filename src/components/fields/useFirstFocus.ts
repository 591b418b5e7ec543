import { type RefObject, useEffect, useRef } from 'react';
import type { TextInput } from 'react-native';
import { constants } from '@/settings/constants';

/** Gives the ref for a text input that opens the keyboard as soon as it shows. */
export function useFirstFocus(wanted: boolean): RefObject<TextInput | null> {
  const entry = useRef<TextInput>(null);
  useEffect(() => {
    // The loading overlay of the last call may still cover the screen, and would close the keyboard again.
    const timer = wanted && setTimeout(() => entry.current?.focus(), constants.loaderTimeout + 100);
    return () => clearTimeout(timer || undefined);
  }, [wanted]);
  return entry;
}
