import { useMutation, useQuery, useQueryClient } from '@tanstack/react-query';
import { useMemo, useState } from 'react';
import type { Routes } from '@/app/routes';
import type { EntityRoleRecord } from '@/Store/records';
import { store } from '@/Store/store';
import { CallFailure, isRefusal, noAnswerMessage } from '@/services/failures';
import type { CallMeta } from '@/services/queries';
import type { CaseRecord, CasesPage, StatusCountRow } from '@/services/replies/hospitalReplies';
import { riru } from '@/services/riru';
import { emptyOrNullCheck, entriesOf, recordOf } from '@/settings/helpers';
import type { Identifier, Maybe } from '@/settings/records';
import { listCases } from '../case/drafts';
import { caseStatus } from '../statuses';
import type { WorklistKind } from './kinds';
import { countRows, pagesOf, placeOf } from './rules';

export const meta: CallMeta = {
  offline: 'Oops!, ',
  expired: 'login',
  rejected: { button: 'Ok' },
};

/** Milliseconds to wait after a cancellation, because the servers still count the cancelled case until then. */
const SETTLING = 1000;
const smallest = 10;

/** A page of cases, with the status for which they were found. */
interface Page {
  status: Maybe<Identifier>;
  cases: readonly CaseRecord[];
  totalcount?: Maybe<Identifier>;
}

/** An answer with the number of cases of each status. */
interface Counts {
  /**
   * Tells one answer from the next. `catchUp` changes the rows but keeps this number, so that the clerk's choice still
   * counts.
   */
  answer: number;
  rows: readonly StatusCountRow[];
}

let answers = 0;
const numbered = (rows: readonly StatusCountRow[]): Counts => {
  answers += 1;
  return { answer: answers, rows };
};

/**
 * The status and the page that the clerk has chosen. `answer` is the answer that was on the screen then: after the next
 * one, the list starts at its first status and page again.
 */
interface Choice {
  answer: number | undefined;
  status: Maybe<Identifier>;
  page: number;
}

/** An answer without a list of cases counts as a refusal. If it is a sentence, the clerk reads it. */
function withCases(answer: Maybe<CasesPage | string>): CasesPage {
  const page = recordOf(answer);
  if (!Array.isArray(page.cases)) {
    const words = typeof answer === 'string' && answer !== '' ? answer : noAnswerMessage;
    throw new CallFailure('refused', words, { data: answer, status: 200 });
  }
  return page;
}

const hasStatus = ({ status }: StatusCountRow): boolean => emptyOrNullCheck(status, null) !== null;

/** Loads how many cases a hospital has of each status, and one page of the cases. */
export function useCases(
  kind: WorklistKind,
  { entityId: hospitalid }: EntityRoleRecord,
  given: Routes['PreAuthSearchList'],
) {
  const queries = useQueryClient();
  const [size, setSize] = useState(smallest);
  const [choice, setChoice] = useState<Choice>();
  /** The number of the answer that came after a cancellation. */
  const [afterCancellation, setAfterCancellation] = useState<number>();

  const countsKey = ['case counts', hospitalid];
  const countCases = async (): Promise<Counts> => {
    const { patientcount } = await riru.countApi({ hospitalid });
    const former = queries.getQueryData<Counts>(countsKey);
    // An answer without the list of counts says nothing about the cases, so the former counts stay.
    return former && (patientcount ?? undefined) === undefined
      ? former
      : numbered(entriesOf(patientcount).filter(hasStatus));
  };
  const counts = useQuery({
    queryKey: countsKey,
    queryFn: countCases,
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
  /**
   * If there are no cases, the server may refuse the list, or send it without cases. But it may also be busy, so the
   * cases are counted again: the list is only empty if no case is left for this page.
   */
  const noneIfRefused = async (error: unknown): Promise<Partial<CasesPage>> => {
    if (!isRefusal(error)) {
      throw error;
    }
    const { rows: counted } = await countCases();
    if (Number(counted[placeOf(counted, status)]?.count) > (page - 1) * size) {
      throw error;
    }
    return {};
  };
  const findCases = (): Promise<Page> =>
    listCases(async () => {
      const { cases, totalcount } = await riru
        .listAPIv3({
          hospitalid,
          pagenumber: page,
          pagesize: size,
          searchcriteria: [{ key: 'status', value: status ?? '', operation: 'Equal' }],
        })
        .then(withCases)
        .catch(noneIfRefused);
      return { status, cases: entriesOf(cases), totalcount };
    });
  const list = useQuery({
    queryKey: listKey,
    queryFn: findCases,
    enabled: rows.length > 0,
    // The page that was shown before stays until the next one is loaded.
    placeholderData: (former) => former ?? (given && { cases: given.data, status }),
    meta,
  });

  const { data: shown } = list;
  /** Without `cancelRefetch: false`, a list that has just opened would ask for its counts twice. */
  const reload = (): void => void counts.refetch({ cancelRefetch: false });

  const catchingUp = useMutation({
    mutationFn: async (_outdated: Page) => {
      const [nowCounted, nowListed] = await Promise.all([countCases(), findCases()]);
      // If the counts were loaded again meanwhile, they are newer than these, and must stay.
      if (answer !== undefined && queries.getQueryData<Counts>(countsKey)?.answer === answer) {
        // The answer keeps its number: a new one would reset the status and the page that the clerk has chosen.
        queries.setQueryData<Counts>(countsKey, { ...nowCounted, answer });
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
    /** The cases to show; undefined before the first answer, and after a failure. */
    listed: sent?.length === 0 ? { status, cases: [] } : shown,
    pages: pagesOf(shown?.totalcount, size),
    isCounting: counts.isRefetching,
    /** Repeats the call that has failed; undefined if none has. */
    retry: failed || isOutdated ? again : undefined,
    choose: (next: Maybe<Identifier>) => setChoice({ answer, status: next, page: 1 }),
    turnTo: (next: number) => setChoice({ answer, status, page: next }),
    resize: (next: number) => {
      setSize(next);
      setChoice({ answer, status, page: 1 });
    },
    reload,
    /** Updates the counts and the cases without an overlay. The clerk keeps the chosen status and page. */
    catchUp,
    /** Removes the cancelled case from the list at once, even if the servers can't be asked now. */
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
