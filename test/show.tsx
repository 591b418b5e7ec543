import { QueryClientProvider } from '@tanstack/react-query';
import { render } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { Provider } from 'react-redux';
import { store } from '../src/Store/store';
import { queryClient } from '../src/services/queries';

/** Draws a component with what every screen stands on. */
export const show = (element: ReactElement): ReturnType<typeof render> =>
  render(element, {
    wrapper: ({ children }) => (
      <Provider store={store}>
        <QueryClientProvider client={queryClient}>{children}</QueryClientProvider>
      </Provider>
    ),
  });
