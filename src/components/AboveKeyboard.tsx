import { type ReactElement, useState, useSyncExternalStore } from 'react';
import { Keyboard, View, type ViewProps } from 'react-native';

/** Android sends `keyboardDidShow` again each time the height of the keyboard changes. */
const subscribe = (changed: () => void): (() => void) => {
  const changes = (['keyboardDidShow', 'keyboardDidHide'] as const).map((name) =>
    Keyboard.addListener(name, changed),
  );
  return () => {
    for (const change of changes) {
      change.remove();
    }
  };
};

/** The distance from the top of the window to the keyboard. Undefined while no keyboard is open. */
const keyboardTop = (): number | undefined =>
  Keyboard.isVisible() ? Keyboard.metrics()?.screenY : undefined;

/**
 * Keeps its children above the keyboard. It has to fill the window of the app or of a modal, because its own lower edge
 * is taken for that of the window, even after Android has made the window smaller. The height of the keyboard is not
 * used, because it leaves out the navigation bar below the keyboard.
 */
export function AboveKeyboard({ style, children }: ViewProps): ReactElement {
  const top = useSyncExternalStore(subscribe, keyboardTop);
  const [end, setEnd] = useState(0);
  return (
    <View
      onLayout={({ nativeEvent: { layout } }) => setEnd(layout.y + layout.height)}
      style={[style, top !== undefined && { paddingBottom: Math.max(0, end - top) }]}
    >
      {children}
    </View>
  );
}
