import type { UseQueryResult } from '@tanstack/react-query';

/** A list from a server, with all that `ListField` needs to know about it. */
export interface ServerList<Entry> {
  readonly items: readonly Entry[];
  readonly isLoading: boolean;
  /** The server has sent an empty list. This may be a mistake of the server, so the person can try again. */
  readonly isEmpty: boolean;
  /** Asks for the list again. Set only if the list could not be loaded, or is empty. */
  readonly retry: (() => void) | undefined;
}

/** Null in place of a list means that the server has refused to give it. */
export const listOf = <Entry>({
  data,
  isError,
  isFetching,
  refetch,
}: UseQueryResult<readonly Entry[] | null>): ServerList<Entry> => {
  const isEmpty = data?.length === 0 && !isError;
  const isUnknown = isError || data === null;
  return {
    items: data ?? [],
    isLoading: isFetching && !data?.length,
    isEmpty,
    retry: !isFetching && (isUnknown || isEmpty) ? () => void refetch() : undefined,
  };
};

/**
 * Options for the query of a list that doesn't change while the app runs. An empty list isn't kept, so the next screen
 * asks for it again.
 */
export const lastingList = {
  gcTime: Number.POSITIVE_INFINITY,
  staleTime: ({ state }: { state: { data?: readonly unknown[] | undefined } }): number =>
    state.data?.length === 0 ? 0 : Number.POSITIVE_INFINITY,
};
