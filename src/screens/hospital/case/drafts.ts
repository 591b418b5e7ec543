import { CallFailure } from '@/services/failures';
import { riru } from '@/services/riru';
import { constants } from '@/settings/constants';
import type { Identifier, Maybe } from '@/settings/records';
import { belongings, keyOf } from './belongings';
import { type CaseRequest, type Lists, listsOf, preAuthPayload } from './request';

interface Draft {
  /** The case as it is now; as it was when its screen closed, after that. */
  read: () => CaseRequest | undefined;
  /** What the server has of it. */
  sent: Lists | undefined;
  /** A person has changed something since. */
  isWanted: boolean;
  /** One goes out after the other, so that the newest state is the last to arrive. */
  queue: Promise<void>;
}

/** Not on the screen: what waits outlives it. */
const drafts = belongings<Draft>();

const isSame = (one: Lists, other: Lists): boolean =>
  Object.entries(one).every(([name, rows]) => {
    const others = other[name as keyof Lists];
    return rows.length === others.length && rows.every((row, place) => row === others[place]);
  });

async function send(draft: Draft): Promise<void> {
  const request = draft.read();
  const lists = request && listsOf(request.rows);
  if (!(draft.isWanted && lists) || (draft.sent && isSame(draft.sent, lists))) {
    return;
  }
  draft.isWanted = false;
  try {
    await riru.preauthDraftSave(preAuthPayload(request));
  } catch (error) {
    // What a server turns down it would turn down again; all else is tried again with the next draft.
    if (!(error instanceof CallFailure && error.isNo)) {
      draft.isWanted = true;
      throw error;
    }
  }
  draft.sent = lists;
}

/** Sends what the server hasn't yet; fails if it still hasn't. */
export function sendDraft(registrationid: Maybe<Identifier>): Promise<void> {
  const draft = drafts.get(keyOf(registrationid));
  if (!draft) {
    return Promise.resolve();
  }
  const sending = draft.queue.then(() => send(draft));
  draft.queue = sending.catch(() => undefined);
  return sending;
}

/** Begins when a case has been read: from then on it is drafted as `read` gives it. */
export const keepDrafts = (registrationid: Maybe<Identifier>, read: Draft['read']): void => {
  drafts.set(keyOf(registrationid), {
    read,
    sent: undefined,
    isWanted: false,
    queue: Promise.resolve(),
  });
};

/** Once a request is submitted, or read anew, nothing of it may follow. */
export const dropDrafts = (registrationid: Maybe<Identifier>): boolean =>
  drafts.delete(keyOf(registrationid));

/** Each change is followed by a draft; one that would repeat the last is spared. */
export function draftLater(registrationid: Maybe<Identifier>): void {
  const draft = drafts.get(keyOf(registrationid));
  if (draft) {
    draft.isWanted = true;
    setTimeout(
      () => void sendDraft(registrationid).catch(() => undefined),
      constants.loaderTimeout + constants.submitDraftCall,
    );
  }
}
