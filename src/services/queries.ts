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
import { leaveSession, type WayOut, whenLeft } from './session';

/** What a call wants differently from the others; everything may be left out. */
export type CallMeta = {
  /** False: it runs without the overlay that stops every touch. */
  overlay?: boolean;
  /** False: its screen tells of a failure itself, or nobody does. */
  alert?: boolean;
  title?: string;
  button?: string;
  /** The title and button where the server answered with an error status, or not at all. */
  rejected?: { title?: string; button?: string };
  /** How the message of a missing connection begins. */
  offline?: 'Sorry, ' | 'Oops!, ';
  /** What follows when the servers say that the session has expired; `stay`: the message alone. */
  expired?: WayOut | 'stay';
};

/** An expired session is told like any other failure, and the screen stays with all that was typed there. */
export const staysOpen = { expired: 'stay', offline: 'Oops!, ' } as const satisfies CallMeta;

/** The call runs beside the person. Its screen tells of a failure where the answer would stand, or not at all. */
export const beside = { alert: false, expired: 'stay', overlay: false } as const satisfies CallMeta;

declare module '@tanstack/react-query' {
  interface Register {
    queryMeta: CallMeta;
    mutationMeta: CallMeta;
  }
}

/** How often a session was left: what had failed in one of them ends no later one. */
let left = 0;

/** The words for the person, whatever has gone wrong. */
function alertFor(
  error: unknown,
  meta: CallMeta,
): [title: string, message: string, button: string] {
  if (error instanceof Obstacle) {
    return [error.title, error.message, error.button];
  }
  const failure = error instanceof CallFailure ? error : undefined;
  const message = failure?.message ?? noAnswerMessage;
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

whenLeft(() => queryClient.clear());

/**
 * A slow phone may hear a second press before it has drawn what the first one did: that one is lost. So is a press
 * under the overlay. What runs beside the person holds only its own button up, which names it by its mutation's key.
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
