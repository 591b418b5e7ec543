import { type ReactElement, useState, useSyncExternalStore } from 'react';
import { Keyboard, View, type ViewProps } from 'react-native';

/** Android says that the keyboard is shown again each time its height changes. */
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

/** Where the keyboard begins, from the window's top; undefined while there is none. */
const keyboardTop = (): number | undefined =>
  Keyboard.isVisible() ? Keyboard.metrics()?.screenY : undefined;

/**
 * Keeps its children above the keyboard. It has to fill its window, the app's or a modal's: then its layout tells where
 * it ends, also in a window that Android makes smaller by itself. The keyboard's own height leaves out the navigation
 * bar below it.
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
