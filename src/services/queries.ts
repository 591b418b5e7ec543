import { MutationCache, QueryCache, QueryClient } from '@tanstack/react-query';
import { actions, resetAllData } from '../Store/state';
import { store } from '../Store/store';
import { showAlert } from './alerts';
import { CallFailure, noAnswerMessage, offlineMessage } from './failures';
import { dropAnswers } from './http';
import { startAgainAt } from './navigation';

/** What a call wants differently from the others; everything may be left out. */
export type CallMeta = {
  /** False: it runs without the overlay that stops every touch. */
  overlay?: boolean;
  /** False: its screen tells of a failure itself, or nobody does. */
  alert?: boolean;
  title?: string;
  button?: string;
  /** How the message of a missing connection begins. */
  offline?: 'Sorry, ' | 'Oops!, ';
  /**
   * What follows when the servers say that the session has expired.
   * `reset`: it ends, and the app starts again. `splash`: the splash tries to resume it.
   * `login`: the user logs in again. `stay`: the message alone.
   */
  expired?: 'reset' | 'splash' | 'login' | 'stay';
};

declare module '@tanstack/react-query' {
  interface Register {
    queryMeta: CallMeta;
    mutationMeta: CallMeta;
  }
}

/** Ends the session on the phone: nothing of it stays, and no way leads back into it. */
export async function endSession(): Promise<void> {
  dropAnswers();
  store.dispatch(resetAllData());
  await new Promise((resolve) => setTimeout(resolve, 200));
  startAgainAt('SplashScreen');
  queryClient.clear();
}

async function leave(way: NonNullable<CallMeta['expired']>): Promise<void> {
  if (way === 'reset') {
    await endSession();
  } else if (way === 'splash') {
    dropAnswers();
    startAgainAt('SplashScreen');
    queryClient.clear();
  } else if (way === 'login') {
    dropAnswers();
    store.dispatch(actions.isLogin(false));
    startAgainAt('LoginView');
    queryClient.clear();
  }
}

let leaving = false;

/** Tells the person why a call failed; settles when the message is closed. */
export async function reportFailure(error: unknown, meta: CallMeta = {}): Promise<void> {
  const failure = error instanceof CallFailure ? error : undefined;
  const expired = failure?.sessionExpired === true && (meta.expired ?? 'reset') !== 'stay';
  if (leaving || (meta.alert === false && !expired)) {
    return;
  }
  const message =
    failure?.kind === 'offline'
      ? (meta.offline ?? 'Sorry, ') + offlineMessage
      : (failure?.message ?? noAnswerMessage);
  await showAlert(meta.title ?? 'ERROR', message, [meta.button ?? 'Dismiss']);
  if (expired && !leaving) {
    leaving = true;
    await leave(meta.expired ?? 'reset').finally(() => {
      leaving = false;
    });
  }
}

export const queryClient: QueryClient = new QueryClient({
  queryCache: new QueryCache({
    onError: (error, query) => void reportFailure(error, query.meta),
  }),
  mutationCache: new MutationCache({
    // Awaited: what a screen does after a failure comes when the message is closed.
    onError: (error, _variables, _result, mutation) => reportFailure(error, mutation.meta),
  }),
  defaultOptions: {
    // Whether there is a connection is asked before each call, so that its absence has a message.
    queries: {
      gcTime: 0,
      networkMode: 'always',
      refetchOnReconnect: false,
      refetchOnWindowFocus: false,
      retry: false,
      staleTime: Number.POSITIVE_INFINITY,
    },
    mutations: { gcTime: 0, networkMode: 'always', retry: false },
  },
});
