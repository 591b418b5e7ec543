import { useEffect, useEffectEvent, useState } from 'react';
import { belongings } from '@/Store/belongings';
import { showAlert } from '@/services/alerts';
import type { StoredRequest } from '@/services/replies/caseReplies';
import { fileNameOf } from '@/settings/helpers';
import { type Edits, noChanges, nothing, reduce } from './edits';
import { packagesIn } from './facts/amount';
import { forgetTyped } from './forms/useTyped';
import type { CaseKind } from './kinds/kind';
import { placeOf } from './place';
import { hasOnlyWay, noReferral } from './referral';
import type { Facts } from './useFacts';
import { type Kept, keptIn } from './useKept';

/**
 * What clerks have changed in their cases and not sent. It waits here when a case closes, so that an answer to the payer
 * doesn't go out half after the case is opened again. Unsaved forms wait in `forms/useTyped.ts`.
 */
const all = belongings<Kept>();

function unsentAt(place: string): Kept {
  const unsent = all.get(place) ?? new Map();
  all.set(place, unsent);
  return unsent;
}

/** Forgets the changes of a case after they were sent. */
export const dropUnsent = (place: string): void => all.get(place)?.clear();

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

const hasChanges = (unsent: Kept): boolean =>
  keptIn(unsent, 'changes', noChanges).events.length > 0 || unsent.has('amounts');

/** Whether the lists are as they were stored, because the clerk has removed each added row again. */
function isTakenBack(unsent: Kept, stored: StoredRequest): boolean {
  const before = asStored(stored);
  const rows = rowsIn(before);
  const left = rowsIn(keptIn(unsent, 'changes', noChanges).events.reduce(reduce, before));
  const isSame = left.length === rows.length && left.every((row) => rows.includes(row));
  return isSame && !unsent.has('amounts');
}

/** Drops what must not wait when a case closes, because closing the case is the only way to take it back. */
function tidy(unsent: Kept): void {
  if (!hasChanges(unsent)) {
    // A treatment that was refused may have fixed the category of all others.
    unsent.delete('changes');
    unsent.delete('outline');
  }
  if (hasOnlyWay(keptIn(unsent, 'referral', noReferral))) {
    unsent.delete('referral');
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
export function useUnsent({ registrationid, stored }: Facts, kind: CaseKind): Kept | undefined {
  const [place] = useState(() => placeOf(registrationid, kind.formStatus, kind.mode));
  const [unsent] = useState(() => unsentAt(place));
  const [isDecided, setDecided] = useState(() => !hasChanges(unsent));
  const decide = useEffectEvent(async (request: StoredRequest, outline: string): Promise<void> => {
    if (isDecided) {
      return;
    }
    // There is no outline if the phone has read a file for the case only after the case was closed.
    if ((unsent.get('outline') ?? outline) !== outline) {
      await showAlert('Alert', outdatedText, ['Ok']);
      unsent.delete('changes');
      unsent.delete('amounts');
    } else if (isTakenBack(unsent, request)) {
      unsent.delete('changes');
    } else if ((await showAlert('Alert', goOnQuestion, ['Start again', 'Go on'])) === 0) {
      unsent.clear();
      forgetTyped(place);
    }
    setDecided(true);
  });
  // An answer without an id is empty. The case then shows a button to read it again.
  const isRead = Boolean(stored?.requestid);
  useEffect(() => {
    if (stored && isRead) {
      const outline = outlineOf(stored, kind);
      void decide(stored, outline).then(() => unsent.set('outline', outline));
    }
  }, [stored, isRead, kind, unsent]);
  useEffect(() => () => tidy(unsent), [unsent]);
  return isDecided || (stored && !isRead) ? unsent : undefined;
}
