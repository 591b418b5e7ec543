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
 * Gives a function that makes all screens ignore touches for half a second. The button of a sheet calls it when it
 * closes the sheet. Many people tap twice, and the second tap would press something on the screen below.
 */
export const useTouchPause = (): (() => void) => useContext(Pause);

/** Contains all screens. Sheets and alerts are outside of it, so they can be pressed at any time. */
export function TouchPause({ children }: { children: ReactNode }): ReactElement {
  const [since, setSince] = useState(0);
  const pause = useCallback(() => setSince(Date.now()), []);
  // The half second begins when the next screen is drawn, because drawing takes a while on a slow phone.
  useEffect(() => {
    if (since === 0) {
      return;
    }
    const timer = setTimeout(() => setSince(0), PAUSE);
    return () => clearTimeout(timer);
  }, [since]);
  // Without `collapsable={false}`, Android would have this view only during the pause. All screens would move into the
  // view and out again, and an open sheet would close and open again each time.
  return (
    <Pause value={pause}>
      <View collapsable={false} style={[styles.screens, since > 0 && styles.paused]}>
        {children}
      </View>
    </Pause>
  );
}

const styles = StyleSheet.create({
  screens: { flex: 1 },
  paused: { pointerEvents: 'none' },
});
