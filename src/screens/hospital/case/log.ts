import { rewritten } from '@/settings/dates';
import type { ActivityLogEntry } from '@/settings/records';

/** Rewrites a time so that texts sort by age. A text that is not a time becomes empty and sorts first. */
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

/** The remarks of the newest log entry. The servers may send the entries in any order. */
export function lastRemarks(log: readonly ActivityLogEntry[]): string {
  const [first, ...others] = log;
  const last = others.reduce((found, one) => (found && isLater(one, found) ? one : found), first);
  return last?.remarks?.trim() ?? '';
}
