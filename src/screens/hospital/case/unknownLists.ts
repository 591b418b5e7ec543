import type { QueryKey } from '@tanstack/react-query';
import { showAlert } from '@/services/alerts';
import type { Implant } from '@/services/replies/caseReplies';
import type { CaseRows } from './edits';
import { countAsEmpty } from './facts/queries';
import {
  type AllOffered,
  fresh,
  namesBeyond,
  type Offered,
  type OfferedInvestigation,
  sentRows,
} from './follow';

/** The latest answer for a list of what the treatments offer. The list is null if the server has refused to give it. */
interface Due<Entry> {
  readonly list: readonly Entry[] | null | undefined;
  readonly queryKey: QueryKey;
}

interface AllDue {
  readonly implants: Due<Implant>;
  readonly investigations: Due<OfferedInvestigation>;
}

const answers = ['Keep', 'Leave out', 'Cancel'] as const;

const ask = async (name: keyof AllDue, rows: readonly string[]) => {
  const question = `The list of ${name} could not be loaded. Do these still belong to the treatments?`;
  return answers[await showAlert('Alert', [question, ...rows].join('\n'), answers)];
};

/**
 * The rows of a request that goes out. If the server has refused a list, the app doesn't know whether all rows still
 * belong to the treatments. So the clerk is asked about the rows that an empty list would hide, and keeps them or
 * leaves them out. The result is undefined if the clerk goes back to the case.
 */
export async function decidedRows(
  rows: CaseRows,
  listed: AllOffered,
  due: AllDue,
  keepsStored: boolean,
): Promise<CaseRows | undefined> {
  const latest = <Entry>({ list }: Due<Entry>, held: Offered<Entry>): Offered<Entry> =>
    list === null ? { ...held, isRefused: true } : fresh(list, keepsStored);
  let offered: AllOffered = {
    implants: latest(due.implants, listed.implants),
    investigations: latest(due.investigations, listed.investigations),
  };
  const leftOut: QueryKey[] = [];
  for (const name of ['implants', 'investigations'] as const) {
    const { list, queryKey } = due[name];
    const without = { ...offered, [name]: fresh([], keepsStored) };
    const doubtful =
      list === null ? namesBeyond(sentRows(rows, offered), sentRows(rows, without)) : [];
    const answer = doubtful.length > 0 ? await ask(name, doubtful) : 'Keep';
    if (answer === 'Leave out') {
      leftOut.push(queryKey);
      offered = without;
    } else if (answer !== 'Keep') {
      return undefined;
    }
  }
  leftOut.forEach(countAsEmpty);
  return sentRows(rows, offered);
}
