import { QueryClientProvider } from '@tanstack/react-query';
import { type ReactElement, useEffect, useState } from 'react';
import { Provider } from 'react-redux';
import { persistor, store } from '../Store/store';
import { queryClient } from '../services/queries';
import { App } from './App';

/** The app with all that it stands on. Nothing is drawn until the stored state is back. */
export function AppWrapper(): ReactElement | null {
  const [restored, setRestored] = useState(false);
  useEffect(() => {
    void persistor.ready.then(() => setRestored(true));
  }, []);
  if (!restored) {
    return null;
  }
  return (
    <Provider store={store}>
      <QueryClientProvider client={queryClient}>
        <App />
      </QueryClientProvider>
    </Provider>
  );
}
