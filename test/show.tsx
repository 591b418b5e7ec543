import { QueryClientProvider } from '@tanstack/react-query';
import { render } from '@testing-library/react-native';
import type { PropsWithChildren, ReactElement } from 'react';
import {
  ActivityIndicator,
  FlatList,
  Image,
  Modal,
  Pressable,
  ScrollView,
  TextInput,
} from 'react-native';
import { Provider } from 'react-redux';
import 'valibot';
import { store } from '@/Store/store';
import { queryClient } from '@/services/queries';

// React Native loads its parts when they are first drawn. Compiling them takes a slow machine longer than a test may last,
// and nobody looks at the clock here.
void [ActivityIndicator, FlatList, Image, Modal, Pressable, ScrollView, TextInput];

// What servers told the last test is not known to the next.
beforeEach(() => queryClient.clear());

/** What every screen stands on; the `wrapper` of a hook's test. */
export const Ground = ({ children }: PropsWithChildren): ReactElement => (
  <Provider store={store}>
    <QueryClientProvider client={queryClient}>{children}</QueryClientProvider>
  </Provider>
);

export const show = (element: ReactElement): ReturnType<typeof render> =>
  render(element, { wrapper: Ground });
