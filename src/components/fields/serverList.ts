import type { UseQueryResult } from '@tanstack/react-query';

/** What `ListField` needs to know of a list that a server is asked for. */
export interface ServerList<Entry> {
  readonly items: readonly Entry[];
  readonly isLoading: boolean;
  /** Asks again for a list that could not be had. */
  readonly retry: (() => void) | undefined;
}

export const listOf = <Entry>({
  data,
  isError,
  isLoading,
  refetch,
}: UseQueryResult<Entry[]>): ServerList<Entry> => ({
  items: data ?? [],
  isLoading,
  retry: isError ? () => void refetch() : undefined,
});
