import type { UseQueryResult } from '@tanstack/react-query';
import type { ReactNode } from 'react';
import { useStrings } from '@/Store/useStrings';
import { AppText } from './AppText';
import { EmptyRecords } from './EmptyState';
import { NotLoaded } from './NotLoaded';

interface AnswerProps<Row> {
  query: UseQueryResult<readonly Row[]>;
  children: (rows: readonly Row[]) => ReactNode;
}

/** Shows the list that a query has loaded, or says why there is nothing to show. */
export function Answer<Row>({
  query: { data, isError, isFetching, refetch },
  children,
}: AnswerProps<Row>): ReactNode {
  const { loading } = useStrings();
  if (isError && !isFetching) {
    return <NotLoaded onRetry={() => void refetch()} />;
  }
  if (!data) {
    return <AppText tone="quiet">{loading}</AppText>;
  }
  return data.length === 0 ? <EmptyRecords /> : children(data);
}
