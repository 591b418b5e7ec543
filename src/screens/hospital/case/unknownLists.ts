import type { QueryKey } from '@tanstack/react-query';
import { showAlert } from '@/services/alerts';
import type { Implant } from '@/services/replies/caseReplies';
import type { CaseRows } from './edits';
import { countAsEmpty } from './facts/queries';
import {
  type AllOffered,
  namesBeyond,
  type Offered,
  type OfferedInvestigation,
  shownRows,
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
 * What the treatments offer, for a request that goes out. A refused list changes nothing on the screen. But if rows
 * would be hidden by an empty list, the clerk is asked about them, because nobody else knows whether they still belong
 * to the treatments. The result is undefined if the clerk goes back to the case.
 */
export async function decideOffered(
  rows: CaseRows,
  shown: AllOffered,
  due: AllDue,
  keepsStored: boolean,
): Promise<AllOffered | undefined> {
  const latest = <Entry>({ list }: Due<Entry>, held: Offered<Entry>): Offered<Entry> =>
    list === null ? held : { list, keepsStored };
  let decided: AllOffered = {
    implants: latest(due.implants, shown.implants),
    investigations: latest(due.investigations, shown.investigations),
  };
  for (const name of ['implants', 'investigations'] as const) {
    const isRefused = due[name].list === null;
    const without = { ...decided, [name]: { list: [], keepsStored } };
    const doubtful = isRefused
      ? namesBeyond(shownRows(rows, decided), shownRows(rows, without))
      : [];
    const answer = doubtful.length > 0 ? await ask(name, doubtful) : 'Keep';
    if (answer === 'Leave out') {
      countAsEmpty(due[name].queryKey);
      decided = without;
    } else if (answer !== 'Keep') {
      return undefined;
    }
  }
  return decided;
}
