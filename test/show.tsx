import { QueryClientProvider } from '@tanstack/react-query';
import { render } from '@testing-library/react-native';
import type { PropsWithChildren, ReactElement } from 'react';
import { Provider } from 'react-redux';
import { store } from '../src/Store/store';
import { queryClient } from '../src/services/queries';

/** What every screen stands on; the `wrapper` of a hook's test. */
export const Ground = ({ children }: PropsWithChildren): ReactElement => (
  <Provider store={store}>
    <QueryClientProvider client={queryClient}>{children}</QueryClientProvider>
  </Provider>
);

export const show = (element: ReactElement): ReturnType<typeof render> =>
  render(element, { wrapper: Ground });
