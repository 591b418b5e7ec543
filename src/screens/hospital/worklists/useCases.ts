import { useMutation, useQuery, useQueryClient } from '@tanstack/react-query';
import { useMemo, useState } from 'react';
import type { Routes } from '@/app/routes';
import type { EntityRoleRecord } from '@/Store/records';
import { store } from '@/Store/store';
import type { CaseRecord } from '@/services/hospitalReplies';
import type { CallMeta } from '@/services/queries';
import { riru } from '@/services/riru';
import type { Identifier, Maybe } from '@/settings/records';
import type { WorklistKind } from './kinds';
import { countRows, pagesOf, placeOf } from './rules';

export const meta: CallMeta = {
  offline: 'Oops!, ',
  expired: 'login',
  rejected: { button: 'Ok' },
};

/** Milliseconds after which the servers count a cancelled case no more. */
const SETTLING = 1000;
/** Registered, and still without a request to the payer. */
const FIRST = 15;
const smallest = 10;

/** A page of cases, with the status for which they were found. */
interface Page {
  status: Maybe<Identifier>;
  cases: CaseRecord[];
  totalcount?: Maybe<Identifier>;
}

/** What the person has chosen since the cases were counted: each count begins anew. */
interface Choice {
  counted: number;
  status: Maybe<Identifier>;
  page: number;
}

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

  const counts = useQuery({
    queryKey: ['case counts', hospitalid],
    queryFn: async () => (await riru.countApi({ hospitalid })).patientcount,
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
  const first = rows[placeOf(rows, FIRST)] ?? rows[0];
  const status = kind.status ?? chosen ?? first?.status;

  const list = useQuery({
    queryKey: ['cases', hospitalid, status, page, size, counted],
    queryFn: async (): Promise<Page> => {
      const found = await riru.listAPIv3({
        hospitalid,
        pagenumber: page,
        pagesize: size,
        searchcriteria: [{ key: 'status', value: status ?? '', operation: 'Equal' }],
      });
      return { ...found, status };
    },
    enabled: rows.length > 0,
    // The former rows stand until the next ones are there.
    placeholderData: (former) => former ?? (given && { cases: given.data, status }),
    meta,
  });

  const failed = [counts, list].find(({ isError, isFetching }) => isError && !isFetching);
  return {
    rows,
    status,
    page,
    size,
    /** Nothing before the first answer, and after a failure. */
    listed: sent?.length === 0 ? { status, cases: [] } : list.data,
    pages: pagesOf(list.data?.totalcount, size),
    isCounting: counts.isRefetching,
    /** Asks again for what could not be had. */
    retry: failed && (() => void failed.refetch()),
    choose: (next: Maybe<Identifier>) => setChoice({ counted, status: next, page: 1 }),
    turnTo: (next: number) => setChoice({ counted, status, page: next }),
    resize: (next: number) => {
      setSize(next);
      setChoice({ counted, status, page: 1 });
    },
    reload: () => void counts.refetch(),
    /** The case is gone, even if the servers can't be asked just now. */
    dropCancelled: () => {
      const cancelled = store.getState().SelectedWorklist.registrationid;
      queries.setQueriesData<Page>(
        { queryKey: ['cases'] },
        (former) =>
          former && {
            ...former,
            cases: former.cases.filter(({ registrationid }) => registrationid !== cancelled),
          },
      );
      recount();
    },
  };
}
