import {
  hashKey,
  type Mutation,
  MutationCache,
  type MutationKey,
  QueryCache,
  QueryClient,
} from '@tanstack/react-query';
import { showAlert } from './alerts';
import { CallFailure, noAnswerMessage, Obstacle, offlineMessage } from './failures';
import { printMistake, wordsFor } from './mistakes';
import { leaveSession, type WayOut, whenLeft } from './session';

/** The options of a call that must behave differently from the others. All of them may be left out. */
export type CallMeta = {
  /** If this is false, the call runs without the overlay that stops every touch. */
  overlay?: boolean;
  /**
   * If this is false, there is no alert after a failure. The screen shows the failure itself, or the person doesn't
   * need to know it.
   */
  alert?: boolean;
  title?: string;
  button?: string;
  /** The title and the button of the alert, if the server has answered with an error status or not at all. */
  rejected?: { title?: string; button?: string };
  /** The first word of the alert about a missing connection. */
  offline?: 'Sorry, ' | 'Oops!, ';
  /** What happens after the alert about an expired session. With `stay`, nothing more happens. */
  expired?: WayOut | 'stay';
};

/**
 * For screens on which people type. If the session has expired, an alert tells it, but the screen stays with everything
 * that was typed.
 */
export const staysOpen = { expired: 'stay', offline: 'Oops!, ' } as const satisfies CallMeta;

/**
 * For calls that run in the background, without an overlay and without alerts. If such a call fails, the screen shows
 * it in the place of the answer, or not at all.
 */
export const beside = { alert: false, expired: 'stay', overlay: false } as const satisfies CallMeta;

declare module '@tanstack/react-query' {
  interface Register {
    queryMeta: CallMeta;
    mutationMeta: CallMeta;
  }
}

/** Counts how often a session was left. A call that failed in an earlier session must not end a later one. */
let left = 0;

/** The words of the alert about an error. */
function alertFor(
  error: unknown,
  meta: CallMeta,
): [title: string, message: string, button: string] {
  if (error instanceof Obstacle) {
    return [error.title, error.message, error.button];
  }
  const failure = error instanceof CallFailure ? error : undefined;
  const message = failure?.message ?? wordsFor(error, noAnswerMessage);
  const { title = 'ERROR', button = 'Dismiss' } = {
    ...meta,
    ...(failure?.rejected && meta.rejected),
  };
  return [
    title,
    failure?.kind === 'offline' ? (meta.offline ?? 'Sorry, ') + offlineMessage : message,
    button,
  ];
}

/** Tells the person why a call failed; settles when the message is closed. */
export async function reportFailure(error: unknown, meta: CallMeta = {}): Promise<void> {
  const { alert = true, expired = 'reset' } = meta;
  const isOver =
    expired !== 'stay' && error instanceof CallFailure && error.sessionExpired
      ? expired
      : undefined;
  if (!(alert || isOver)) {
    if (!(error instanceof CallFailure || error instanceof Obstacle)) {
      printMistake(error);
    }
    return;
  }
  const before = left;
  const [title, message, button] = alertFor(error, meta);
  await showAlert(title, message, [button]);
  if (isOver && left === before) {
    left += 1;
    await leaveSession(isOver);
  }
}

export const queryClient: QueryClient = new QueryClient({
  queryCache: new QueryCache({
    onError: (error, query) => void reportFailure(error, query.meta),
  }),
  mutationCache: new MutationCache({
    // The alert is awaited, so that the screen only goes on when the person has closed it.
    onError: (error, _variables, _result, mutation) => reportFailure(error, mutation.meta),
  }),
  defaultOptions: {
    // The app itself checks the connection before each call, and shows an alert if there is none. So the library must
    // not wait for a connection.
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

whenLeft(() => queryClient.clear());

/**
 * Protects a button against a second press. On a slow phone, the second press may come before the screen shows the
 * effect of the first one. So a press does nothing while a call with the overlay runs. A call without the overlay only
 * blocks its own button, which gives the key of that call as `own`.
 */
export const once =
  <Given extends unknown[]>(action: (...given: Given) => void, own?: MutationKey) =>
  (...given: Given): void => {
    const holdsUp = ({ meta, options }: Mutation): boolean =>
      meta?.overlay !== false ||
      (own !== undefined && hashKey(options.mutationKey ?? []) === hashKey(own));
    if (queryClient.isMutating({ predicate: holdsUp }) === 0) {
      action(...given);
    }
  };
