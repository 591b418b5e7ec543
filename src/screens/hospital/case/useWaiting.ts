import { useEffect, useEffectEvent, useState } from 'react';
import { showAlert } from '@/services/alerts';
import type { StoredRequest } from '@/services/replies/caseReplies';
import { fileNameOf } from '@/settings/helpers';
import { belongings, placeOf } from './belongings';
import { noAmounts } from './claim/claimAmount';
import { type Changes, type Edits, noChanges, nothing, reduce } from './edits';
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
  const kept = all.get(place) ?? new Map();
  all.set(place, kept);
  return kept;
}

/** Forgets the changes of a case after they were sent. */
export const dropWaiting = (place: string): void => all.get(place)?.clear();

/**
 * The key of the outline of the stored request that the changes belong to. The outline stays when the case closes,
 * because the phone may still be reading a file for the case.
 */
const ground = {};

/**
 * Everything in a stored request that changes of its lists and amounts depend on. Of each file it holds only the name,
 * because a server may give the same file another reference each time.
 */
const outlineOf = (stored: StoredRequest, { claims }: CaseKind): string =>
  JSON.stringify(
    [reduce(nothing, { type: 'restore', stored }).rows, claims ? packagesIn(stored.amount) : []],
    (name, value) => (name === 'attachments' ? fileNameOf(value, 'file') : value),
  );

const rowsIn = ({ rows }: Edits): readonly object[] => Object.values(rows).flat();

/** Whether the lists are as they were stored, because the clerk has removed all added rows again. */
function isTakenBack(stored: StoredRequest, { events }: Changes): boolean {
  const restored = reduce(nothing, { type: 'restore', stored });
  const before = rowsIn(restored);
  const after = rowsIn(events.reduce(reduce, restored));
  return before.length === after.length && after.every((row) => before.includes(row));
}

const hasChanges = (kept: Kept): boolean =>
  keptIn(kept, noChanges).events.length > 0 || kept.has(noAmounts);

/** Drops what must not wait when a case closes, because closing the case is the only way to take it back. */
function tidy(kept: Kept): void {
  if (!hasChanges(kept)) {
    // A treatment that was refused may have fixed the category of all others.
    kept.delete(noChanges);
  }
  if (hasOnlyWay(keptIn(kept, noReferral))) {
    kept.delete(noReferral);
  }
}

const isOutdated =
  'This case has changed since you worked on it, so your changes in its lists and amounts are gone. ' +
  'What you typed into its forms is still there. Please check it.';
const mayGoOn =
  'Your last changes in this case are still here. Do you want to go on with them, or start again without them? ' +
  'Forms that were saved stay saved.';

/**
 * Gives what waits of a case that is being opened. If lists or amounts were changed, the clerk first decides whether to
 * go on with them, and until then the result is undefined. Without this question, a change that the clerk has given up
 * would go out with the next request.
 */
export function useWaiting({ registrationid, stored }: Facts, kind: CaseKind): Kept | undefined {
  const [place] = useState(() => placeOf(registrationid, kind.formStatus, kind.mode));
  const [kept] = useState(() => waitingAt(place));
  const [isDecided, setDecided] = useState(() => !hasChanges(kept));
  const decide = useEffectEvent(async (request: StoredRequest, outline: string): Promise<void> => {
    if (isDecided) {
      return;
    }
    if (kept.get(ground) !== outline) {
      await showAlert('Alert', isOutdated, ['Ok']);
      kept.delete(noChanges);
      kept.delete(noAmounts);
    } else if (!kept.has(noAmounts) && isTakenBack(request, keptIn(kept, noChanges))) {
      kept.delete(noChanges);
    } else if ((await showAlert('Alert', mayGoOn, ['Start again', 'Go on'])) === 0) {
      kept.clear();
      forgetTyped(place);
    }
    setDecided(true);
  });
  // An answer without an id is empty. The case then shows a button to read it again.
  const isRead = Boolean(stored?.requestid);
  useEffect(() => {
    if (stored && isRead) {
      const outline = outlineOf(stored, kind);
      void decide(stored, outline).then(() => kept.set(ground, outline));
    }
  }, [stored, isRead, kind, kept]);
  useEffect(() => () => tidy(kept), [kept]);
  return isDecided || (stored && !isRead) ? kept : undefined;
}
