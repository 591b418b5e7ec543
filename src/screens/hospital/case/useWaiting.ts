import { useEffect, useEffectEvent, useState } from 'react';
import { showAlert } from '@/services/alerts';
import type { StoredRequest } from '@/services/replies/caseReplies';
import { fileNameOf } from '@/settings/helpers';
import { belongings, placeOf } from './belongings';
import { noAmounts } from './claim/claimAmount';
import { type Edits, noChanges, nothing, reduce } from './edits';
import { packagesIn } from './facts/amount';
import { forgetTyped } from './forms/useTyped';
import type { CaseKind } from './kinds/kind';
import { hasOnlyWay, noReferral } from './referral';
import { type Kept, keptIn } from './sheets/useKept';
import type { Facts } from './useFacts';

/**
 * What clerks have changed in their cases and not sent. It waits here when a case closes, so that an answer to the payer
 * doesn't go out half after the case is opened again. Unsaved forms wait in `forms/useTyped.ts`.
 */
const all = belongings<Kept>();

function waitingAt(place: string): Kept {
  const waiting = all.get(place) ?? new Map();
  all.set(place, waiting);
  return waiting;
}

/** Forgets the changes of a case after they were sent. */
export const dropWaiting = (place: string): void => all.get(place)?.clear();

/** The key of the outline of the stored request in which the changes were made. */
const outlineKey = {};

const asStored = (stored: StoredRequest): Edits => reduce(nothing, { type: 'restore', stored });
const rowsIn = ({ rows }: Edits): readonly object[] => Object.values(rows).flat();

/**
 * Everything in a stored request that changes of its lists and amounts depend on. Of each file it holds only the name,
 * because a server may give the same file another reference each time.
 */
const outlineOf = (stored: StoredRequest, { claims }: CaseKind): string =>
  JSON.stringify([asStored(stored).rows, claims ? packagesIn(stored.amount) : []], (name, value) =>
    name === 'attachments' ? fileNameOf(value, 'file') : value,
  );

const hasChanges = (waiting: Kept): boolean =>
  keptIn(waiting, noChanges).events.length > 0 || waiting.has(noAmounts);

/** Whether the lists are as they were stored, because the clerk has removed each added row again. */
function isTakenBack(waiting: Kept, stored: StoredRequest): boolean {
  const before = asStored(stored);
  const rows = rowsIn(before);
  const left = rowsIn(keptIn(waiting, noChanges).events.reduce(reduce, before));
  const isSame = left.length === rows.length && left.every((row) => rows.includes(row));
  return isSame && !waiting.has(noAmounts);
}

/** Drops what must not wait when a case closes, because closing the case is the only way to take it back. */
function tidy(waiting: Kept): void {
  if (!hasChanges(waiting)) {
    // A treatment that was refused may have fixed the category of all others.
    waiting.delete(noChanges);
    waiting.delete(outlineKey);
  }
  if (hasOnlyWay(keptIn(waiting, noReferral))) {
    waiting.delete(noReferral);
  }
}

const outdatedText =
  'This case has changed since you worked on it, so your changes in its lists and amounts are gone. ' +
  'What you typed into its forms is still there. Please check it.';
const goOnQuestion =
  'Your last changes in this case are still here. Do you want to go on with them, or start again without them? ' +
  'Forms that were saved stay saved.';

/**
 * Gives what waits of a case that is being opened. If lists or amounts were changed, the clerk first decides whether to
 * go on with them, and until then the result is undefined. Without this question, a change that the clerk has given up
 * would go out with the next request.
 */
export function useWaiting({ registrationid, stored }: Facts, kind: CaseKind): Kept | undefined {
  const [place] = useState(() => placeOf(registrationid, kind.formStatus, kind.mode));
  const [waiting] = useState(() => waitingAt(place));
  const [isDecided, setDecided] = useState(() => !hasChanges(waiting));
  const decide = useEffectEvent(async (request: StoredRequest, outline: string): Promise<void> => {
    if (isDecided) {
      return;
    }
    // There is no outline if the phone has read a file for the case only after the case was closed.
    if ((waiting.get(outlineKey) ?? outline) !== outline) {
      await showAlert('Alert', outdatedText, ['Ok']);
      waiting.delete(noChanges);
      waiting.delete(noAmounts);
    } else if (isTakenBack(waiting, request)) {
      waiting.delete(noChanges);
    } else if ((await showAlert('Alert', goOnQuestion, ['Start again', 'Go on'])) === 0) {
      waiting.clear();
      forgetTyped(place);
    }
    setDecided(true);
  });
  // An answer without an id is empty. The case then shows a button to read it again.
  const isRead = Boolean(stored?.requestid);
  useEffect(() => {
    if (stored && isRead) {
      const outline = outlineOf(stored, kind);
      void decide(stored, outline).then(() => waiting.set(outlineKey, outline));
    }
  }, [stored, isRead, kind, waiting]);
  useEffect(() => () => tidy(waiting), [waiting]);
  return isDecided || (stored && !isRead) ? waiting : undefined;
}
