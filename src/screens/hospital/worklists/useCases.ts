import { useMutation, useQuery, useQueryClient } from '@tanstack/react-query';
import { useMemo, useState } from 'react';
import type { Routes } from '@/app/routes';
import type { EntityRoleRecord } from '@/Store/records';
import { store } from '@/Store/store';
import type { CallMeta } from '@/services/queries';
import type { CaseRecord, StatusCountRow } from '@/services/replies/hospitalReplies';
import { riru } from '@/services/riru';
import { emptyOrNullCheck, entriesOf, recordOf } from '@/settings/helpers';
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

/** An answer with the counts of each status. */
interface Counts {
  /** A new number for each answer. Equal numbers mean the same answer, also after it was brought up to date. */
  answer: number;
  rows: readonly StatusCountRow[];
}

let answers = 0;
const numbered = (rows: readonly StatusCountRow[]): Counts => {
  answers += 1;
  return { answer: answers, rows };
};

/** What the person has chosen since the cases were counted: each count begins anew. */
interface Choice {
  answer: number | undefined;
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
  /** The answer that came after a cancellation. */
  const [afterCancellation, setAfterCancellation] = useState<number>();

  const countsKey = ['case counts', hospitalid];
  const countCases = async () =>
    entriesOf((await riru.countApi({ hospitalid })).patientcount).filter(hasStatus);
  const counts = useQuery({
    queryKey: countsKey,
    queryFn: () => countCases().then(numbered),
    enabled: Boolean(hospitalid),
    initialData: () => given?.gridList && numbered(given.gridList),
    meta,
  });
  const { answer, rows: sent } = recordOf(counts.data);
  const labels =
    answer !== undefined && answer === afterCancellation
      ? kind.labelsAfterCancellation
      : kind.labels;
  const rows = useMemo(() => countRows(sent ?? [], labels), [sent, labels]);
  const { mutate: recount } = useMutation({
    mutationFn: async () => {
      await new Promise((resolve) => setTimeout(resolve, SETTLING));
      const { isSuccess, data } = await counts.refetch();
      if (isSuccess) {
        setAfterCancellation(data.answer);
      }
    },
  });

  const holds = choice && (kind.staysAfterCancellation || choice.answer === answer);
  const { status: chosen, page } = holds ? choice : { status: given?.mode.status, page: 1 };
  const first = rows[placeOf(rows, caseStatus.registered)] ?? rows[0];
  const status = kind.status ?? chosen ?? first?.status;

  const listKey = ['cases', hospitalid, status, page, size, answer];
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
      if (answer !== undefined && queries.getQueryData<Counts>(countsKey)?.answer === answer) {
        // The answer keeps its number: a new one would end the person's choice.
        queries.setQueryData<Counts>(countsKey, { answer, rows: nowCounted });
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
    choose: (next: Maybe<Identifier>) => setChoice({ answer, status: next, page: 1 }),
    turnTo: (next: number) => setChoice({ answer, status, page: next }),
    resize: (next: number) => {
      setSize(next);
      setChoice({ answer, status, page: 1 });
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
