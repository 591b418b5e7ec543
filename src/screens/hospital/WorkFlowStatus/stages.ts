/*
 * Turns the four lists of a case's log into four timeline steps. Small helpers pick an entry's
 * date and status, and `stagesOf` works out progress, ring and reached flags from which lists have
 * entries.
 */
import type { Routes } from '@/app/routes';
import type { Progress, TimelineStep } from '@/components/StepTimeline';
import { rewritten } from '@/settings/dates';
import type { ActivityLogEntry } from '@/settings/records';

/**
 * The raised date goes first, and the updated one replaces it if it is missing or 'NA'.
 * '24/03/2022 14:07:09' becomes '24-03-2022 02:07 PM'.
 */
function dateOf(entry: ActivityLogEntry | undefined): string {
  const { raiseddate, updateddate } = entry ?? {};
  const time = raiseddate && raiseddate !== 'NA' ? raiseddate : updateddate;
  return rewritten(time ?? '', 'DD/MM/YYYY HH:mm:ss', 'DD-MM-YYYY hh:mm A');
}

const statusOf = ({ status, process }: ActivityLogEntry): string => status || process || '';

/**
 * Being done outranks having begun, so a payment's ring is done even without a discharge.
 */
function progressOf(isDone: boolean, hasBegun: boolean): Progress {
  if (isDone) {
    return 'done';
  }
  return hasBegun ? 'waiting' : 'ahead';
}

/**
 * The stages of a case, from its registration to its payment. If the log has several entries for a stage, the last one
 * counts.
 */
export function stagesOf(lists: Routes['WorkFlowStatus']): TimelineStep[] {
  const registered = lists.registeredList.at(-1);
  const preAuth = lists.preAuthList.at(-1);
  const claim = lists.claimList.at(-1);
  const isAsked = preAuth !== undefined;
  const isDischarged = lists.dischargeList.length > 0;
  const isClaimed = claim !== undefined;
  // A preauth entry is enough to make Claim Pending wait, but it takes both a discharge and a
  // claim to finish it.
  return [
    {
      label: 'Patient Registered',
      progress: 'done',
      date: dateOf(registered),
      isReached: true,
    },
    {
      label: preAuth ? statusOf(preAuth) : 'Preauth Pending',
      progress: progressOf(isAsked, registered !== undefined),
      date: dateOf(preAuth),
      isReached: isAsked,
    },
    {
      label: 'Claim Pending',
      progress: progressOf(isDischarged && isClaimed, isDischarged || isAsked),
      date: '',
      isReached: isDischarged || isAsked,
    },
    {
      label: claim ? statusOf(claim) : 'Payment Received',
      progress: progressOf(isClaimed, false),
      ring: progressOf(isClaimed, isDischarged),
      date: dateOf(claim),
      isReached: isDischarged || isClaimed,
    },
  ];
}
