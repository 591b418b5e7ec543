import { type ReactElement, useEffect, useState } from 'react';
import { StatusBar } from 'react-native';
import { Provider } from 'react-redux';
import { loadWhenShown } from '@/components/loadWhenShown';
import { persistor, store } from '@/Store/store';
import { Logos } from './Logos';

/** Settles when the last drawing is on the screen. */
const drawn = (): Promise<void> =>
  new Promise((resolve) => requestAnimationFrame(() => setTimeout(resolve)));

const App = loadWhenShown(
  async () => {
    // Loading the rest of the app blocks the script thread, so the logos must be on the screen first.
    await drawn();
    return (await import('./App')).App;
  },
  <Logos />,
);

/**
 * The app with its state. It shows nothing until the stored state is loaded, then the logos, and then the first screen.
 */
export function AppWrapper(): ReactElement | null {
  const [restored, setRestored] = useState(false);
  useEffect(() => {
    void persistor.then(() => setRestored(true));
  }, []);
  if (!restored) {
    return null;
  }
  return (
    <Provider store={store}>
      <StatusBar hidden />
      <App />
    </Provider>
  );
}
