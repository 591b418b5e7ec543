import { CallFailure } from '@/services/failures';
import { riru } from '@/services/riru';
import { whenLeft } from '@/services/session';
import { constants } from '@/settings/constants';
import type { Identifier, Maybe } from '@/settings/records';
import { belongings, keyOf } from './belongings';
import { type CaseRequest, preAuthPayload } from './request';

/**
 * Changes of a new request that are not saved on the server. Each change makes a new object, so that a save can tell
 * whether a later change has come.
 */
interface Draft {
  /** Gives the case as it is now, or as it was when its screen closed. */
  readonly read: () => CaseRequest | undefined;
  /** True until a server refuses the draft. After that the draft is only kept on the phone. */
  isDue: boolean;
}

/** Drafts are kept outside the screen, because they may be sent after it has closed. */
const drafts = belongings<Draft>();

/**
 * Cases whose request is on its way to the payer, or may have arrived there though no answer came. A later draft would
 * reopen such a case, so its drafts stay on the phone.
 */
const maybeSubmitted = belongings<true>();

/** The running saves. Each case has only one at a time, so that its newest draft is the last to arrive. */
const underWay = new Map<string, Promise<void>>();

// Saves that are still running belong to the session that has ended. The next session must not wait for them.
whenLeft(() => underWay.clear());

/** Whether a server has refused a draft or found it too large. It would refuse the same draft again. */
const isTurnedDown = (error: unknown): boolean =>
  error instanceof CallFailure && (error.isNo || error.status === 413);

async function save(key: string, draft: Draft, request: CaseRequest): Promise<void> {
  try {
    await riru.preauthDraftSave(preAuthPayload(request));
    if (drafts.get(key) === draft) {
      drafts.delete(key);
    }
  } catch (error) {
    if (isTurnedDown(error)) {
      draft.isDue = false;
    }
  }
}

/** Waits for the running save, then sends the draft, unless a newer draft has replaced it. */
async function send(key: string, draft = drafts.get(key)): Promise<void> {
  while (underWay.has(key)) {
    await underWay.get(key);
  }
  const isNext = draft?.isDue && drafts.get(key) === draft && !maybeSubmitted.has(key);
  const request = isNext && draft.read();
  if (request) {
    const saving = save(key, draft, request).finally(() => underWay.delete(key));
    underWay.set(key, saving);
    await saving;
  }
}

/** Sends a draft a few seconds after a change. `read` gives the case as it is at that time. */
export function draftLater(registrationid: Maybe<Identifier>, read: Draft['read']): void {
  const key = keyOf(registrationid);
  const draft = { read, isDue: true };
  drafts.set(key, draft);
  setTimeout(() => void send(key, draft), constants.loaderTimeout + constants.submitDraftCall);
}

/** Sends the draft when its screen closes. If that fails, it is sent when the case is opened again. */
export const leaveDraft = (registrationid: Maybe<Identifier>): void =>
  void send(keyOf(registrationid));

/**
 * Tries once to send the draft that the servers don't have yet, and returns the draft if it is still unsaved after
 * that.
 */
export async function resumeDraft(registrationid: Maybe<Identifier>) {
  const key = keyOf(registrationid);
  await (underWay.get(key) ?? send(key));
  const request = drafts.get(key)?.read();
  return request && preAuthPayload(request);
}

/** A case that could be opened as a new one again was not submitted, so from now on its drafts are sent. */
export const allowDrafts = (registrationid: Maybe<Identifier>): void =>
  void maybeSubmitted.delete(keyOf(registrationid));

/** True if a submission that failed with this error has certainly had no effect. */
const isWithoutEffect = (error: unknown): boolean =>
  error instanceof CallFailure && (error.isVoid || error.isNo);

/**
 * Submits a request. Drafts stop before that, since a draft that arrives later would reopen the case. They stay stopped
 * if the answer was lost, since the request may have arrived.
 */
export async function submitWithoutDrafts(
  registrationid: Maybe<Identifier>,
  submit: () => Promise<unknown>,
): Promise<void> {
  const key = keyOf(registrationid);
  // An earlier submission may have arrived, even if this one is refused.
  const isUncertain = maybeSubmitted.has(key);
  maybeSubmitted.set(key, true);
  await underWay.get(key);
  try {
    await submit();
  } catch (error) {
    if (!isUncertain && isWithoutEffect(error)) {
      maybeSubmitted.delete(key);
      void send(key);
    }
    throw error;
  }
  dropDrafts(registrationid);
}

/** Deletes the draft of a case whose request was submitted. */
export function dropDrafts(registrationid: Maybe<Identifier>): void {
  const key = keyOf(registrationid);
  drafts.delete(key);
  maybeSubmitted.delete(key);
}
