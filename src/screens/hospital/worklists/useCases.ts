import { useMutation, useQuery, useQueryClient } from '@tanstack/react-query';
import { useMemo, useState } from 'react';
import type { Routes } from '@/app/routes';
import type { EntityRoleRecord } from '@/Store/records';
import { store } from '@/Store/store';
import type { CallMeta } from '@/services/queries';
import type { CaseRecord, StatusCountRow } from '@/services/replies/hospitalReplies';
import { riru } from '@/services/riru';
import { emptyOrNullCheck, entriesOf } from '@/settings/helpers';
import type { Identifier, Maybe } from '@/settings/records';
import { caseStatus } from '../statuses';
import type { WorklistKind } from './kinds';
import { countRows, pagesOf, placeOf } from './rules';

export const meta: CallMeta = {
  offline: 'Oops!, ',
  expired: 'login',
  rejected: { button: 'Ok' },
};

/** Milliseconds after which the servers count a cancelled case no more. */
const SETTLING = 1000;
const smallest = 10;

/** A page of cases, with the status for which they were found. */
interface Page {
  status: Maybe<Identifier>;
  cases: readonly CaseRecord[];
  totalcount?: Maybe<Identifier>;
}

/** What the person has chosen since the cases were counted: each count begins anew. */
interface Choice {
  counted: number;
  status: Maybe<Identifier>;
  page: number;
}

const hasStatus = ({ status }: StatusCountRow): boolean => emptyOrNullCheck(status, null) !== null;

/** The counts of a hospital's cases, and one page of them. */
export function useCases(
  kind: WorklistKind,
  { entityId: hospitalid }: EntityRoleRecord,
  given: Routes['PreAuthSearchList'],
) {
  const queries = useQueryClient();
  const [size, setSize] = useState(smallest);
  const [choice, setChoice] = useState<Choice>();
  const [cancelledAt, setCancelledAt] = useState<number>();

  const countsKey = ['case counts', hospitalid];
  const countCases = async () =>
    entriesOf((await riru.countApi({ hospitalid })).patientcount).filter(hasStatus);
  const counts = useQuery({
    queryKey: countsKey,
    queryFn: countCases,
    enabled: Boolean(hospitalid),
    initialData: given?.gridList,
    meta,
  });
  const { data: sent, dataUpdatedAt: counted } = counts;
  const labels = counted === cancelledAt ? kind.labelsAfterCancellation : kind.labels;
  const rows = useMemo(() => countRows(sent ?? [], labels), [sent, labels]);
  const { mutate: recount } = useMutation({
    mutationFn: async () => {
      await new Promise((resolve) => setTimeout(resolve, SETTLING));
      const { isSuccess, dataUpdatedAt } = await counts.refetch();
      if (isSuccess) {
        setCancelledAt(dataUpdatedAt);
      }
    },
  });

  const holds = choice && (kind.staysAfterCancellation || choice.counted === counted);
  const { status: chosen, page } = holds ? choice : { status: given?.mode.status, page: 1 };
  const first = rows[placeOf(rows, caseStatus.registered)] ?? rows[0];
  const status = kind.status ?? chosen ?? first?.status;

  const listKey = ['cases', hospitalid, status, page, size, counted];
  const findCases = async (): Promise<Page> => {
    const { cases, totalcount } = await riru.listAPIv3({
      hospitalid,
      pagenumber: page,
      pagesize: size,
      searchcriteria: [{ key: 'status', value: status ?? '', operation: 'Equal' }],
    });
    return { status, cases: entriesOf(cases), totalcount };
  };
  const list = useQuery({
    queryKey: listKey,
    queryFn: findCases,
    enabled: rows.length > 0,
    // The former rows stand until the next ones are there.
    placeholderData: (former) => former ?? (given && { cases: given.data, status }),
    meta,
  });

  const { data: shown } = list;
  /** A list that has just opened is counting already. */
  const reload = (): void => void counts.refetch({ cancelRefetch: false });

  const catchingUp = useMutation({
    mutationFn: async (_outdated: Page) => {
      const [nowCounted, nowListed] = await Promise.all([countCases(), findCases()]);
      // Counts that were loaded again meanwhile are later than these, and must stay.
      if (queries.getQueryState(countsKey)?.dataUpdatedAt === counted) {
        // In the place of what stood: a later count would end the person's choice.
        queries.setQueryData(countsKey, nowCounted, { updatedAt: counted });
        queries.setQueryData(listKey, nowListed);
      }
    },
    meta: { ...meta, alert: false, overlay: false },
  });
  const catchUp = (): void => (shown && rows.length > 0 ? catchingUp.mutate(shown) : reload());

  const failed = [counts, list].find(({ isError, isFetching }) => isError && !isFetching);
  const isOutdated = catchingUp.isError && catchingUp.variables === shown;
  const again = failed ? () => void failed.refetch() : catchUp;
  return {
    rows,
    status,
    page,
    size,
    /** Nothing before the first answer, and after a failure. */
    listed: sent?.length === 0 ? { status, cases: [] } : shown,
    pages: pagesOf(shown?.totalcount, size),
    isCounting: counts.isRefetching,
    /** Asks again for what could not be had. */
    retry: failed || isOutdated ? again : undefined,
    choose: (next: Maybe<Identifier>) => setChoice({ counted, status: next, page: 1 }),
    turnTo: (next: number) => setChoice({ counted, status, page: next }),
    resize: (next: number) => {
      setSize(next);
      setChoice({ counted, status, page: 1 });
    },
    reload,
    /** Asks again beside the person, who keeps the status and the page that they have chosen. */
    catchUp,
    /** The case is gone, even if the servers can't be asked just now. */
    dropCancelled: () => {
      const cancelled = store.getState().SelectedWorklist.registrationid;
      queries.setQueriesData<Page>(
        { queryKey: ['cases'] },
        (former) =>
          former && {
            ...former,
            cases: former.cases.filter((one) => String(one.registrationid) !== String(cancelled)),
          },
      );
      recount();
    },
  };
}
