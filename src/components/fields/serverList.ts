import type { UseQueryResult } from '@tanstack/react-query';

/** What `ListField` needs to know of a list that a server is asked for. */
export interface ServerList<Entry> {
  readonly items: readonly Entry[];
  readonly isLoading: boolean;
  /** The server says that there is nothing to choose from, which may be no more than its bad moment. */
  readonly isEmpty: boolean;
  /** Asks again for a list that could not be had, or came empty. */
  readonly retry: (() => void) | undefined;
}

export const listOf = <Entry>({
  data,
  isError,
  isFetching,
  refetch,
}: UseQueryResult<readonly Entry[]>): ServerList<Entry> => {
  const isEmpty = data?.length === 0 && !isError;
  return {
    items: data ?? [],
    isLoading: isFetching && !data?.length,
    isEmpty,
    retry: !isFetching && (isError || isEmpty) ? () => void refetch() : undefined,
  };
};

/** For the query of a list that doesn't change while the app runs. An empty one isn't kept: the next screen asks again. */
export const lastingList = {
  gcTime: Number.POSITIVE_INFINITY,
  staleTime: ({ state }: { state: { data?: readonly unknown[] | undefined } }): number =>
    state.data?.length === 0 ? 0 : Number.POSITIVE_INFINITY,
};
