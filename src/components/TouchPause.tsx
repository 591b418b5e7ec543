import {
  createContext,
  type ReactElement,
  type ReactNode,
  useCallback,
  useContext,
  useEffect,
  useState,
} from 'react';
import { StyleSheet, View } from 'react-native';

const PAUSE = 500;

const Pause = createContext<() => void>(() => undefined);

/**
 * Gives a function that keeps every touch from the screens for half a second. A button that lay over them calls it: people
 * tap twice, and the second tap would press whatever has come into its place.
 */
export const useTouchPause = (): (() => void) => useContext(Pause);

/** Holds all screens. Sheets and alerts lie outside it, and can be pressed at any time. */
export function TouchPause({ children }: { children: ReactNode }): ReactElement {
  const [since, setSince] = useState(0);
  const pause = useCallback(() => setSince(Date.now()), []);
  // The time runs from when the next screen is drawn, which takes a slow phone a while.
  useEffect(() => {
    if (since === 0) {
      return;
    }
    const timer = setTimeout(() => setSince(0), PAUSE);
    return () => clearTimeout(timer);
  }, [since]);
  return (
    <Pause value={pause}>
      <View style={[styles.screens, since > 0 && styles.paused]}>{children}</View>
    </Pause>
  );
}

const styles = StyleSheet.create({
  screens: { flex: 1 },
  paused: { pointerEvents: 'none' },
});
