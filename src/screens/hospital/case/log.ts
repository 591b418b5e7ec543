import { rewritten } from '@/settings/dates';
import type { ActivityLogEntry } from '@/settings/records';

/** The time as a text that sorts by age. A text that is no time sorts first. */
const inOrder = (time: string): string => {
  const sorted = rewritten(time, 'DD/MM/YYYY HH:mm:ss', 'YYYYMMDDHHmmss');
  return sorted === time ? '' : sorted;
};

const timeOf = ({ updateddate, raiseddate }: ActivityLogEntry): string =>
  inOrder(updateddate ?? '') || inOrder(raiseddate ?? '');

const isLater = (one: ActivityLogEntry, other: ActivityLogEntry): boolean =>
  timeOf(one) === timeOf(other)
    ? Number(one.sno ?? 0) >= Number(other.sno ?? 0)
    : timeOf(one) > timeOf(other);

/** What was written of a case last. No server promises an order of its log. */
export function lastRemarks(log: readonly ActivityLogEntry[]): string {
  const [first, ...others] = log;
  const last = others.reduce((found, one) => (found && isLater(one, found) ? one : found), first);
  return last?.remarks?.trim() ?? '';
}
