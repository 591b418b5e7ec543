import { QueryClientProvider } from '@tanstack/react-query';
import { act, render, waitFor } from '@testing-library/react-native';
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

// React Native loads these components when they are first used. On a slow machine, compiling them takes longer than a
// test may last. So they are loaded here, where no time limit runs.
void [ActivityIndicator, FlatList, Image, Modal, Pressable, ScrollView, TextInput];

// A test must not find the answers that an earlier test has loaded.
beforeEach(() => queryClient.clear());

/** The providers that every screen needs. A test of a hook passes it as the `wrapper`. */
export const Ground = ({ children }: PropsWithChildren): ReactElement => (
  <Provider store={store}>
    <QueryClientProvider client={queryClient}>{children}</QueryClientProvider>
  </Provider>
);

export const show = (element: ReactElement): ReturnType<typeof render> =>
  render(element, { wrapper: Ground });

/**
 * Waits until no call runs, and until the last answers are drawn and begin no other call. An answer is drawn a moment
 * after its call has ended, so a test that only waits for this end may go on too early.
 */
async function untilNone(running: () => number): Promise<void> {
  do {
    await waitFor(() => expect(running()).toBe(0));
    await act(() => new Promise((resolve) => setTimeout(resolve)));
  } while (running() > 0);
}

/** Waits until all queries have ended and are drawn. */
export const allLoaded = (): Promise<void> => untilNone(() => queryClient.isFetching());

/** Waits until all queries and mutations have ended and are drawn. A failed mutation ends when its alert is closed. */
export const settled = (): Promise<void> =>
  untilNone(() => queryClient.isFetching() + queryClient.isMutating());
