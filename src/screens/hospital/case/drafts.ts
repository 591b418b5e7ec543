import { belongings, keyOf } from '@/Store/belongings';
import { actions } from '@/Store/state';
import { store } from '@/Store/store';
import { CallFailure } from '@/services/failures';
import type { CaseRecord } from '@/services/replies/hospitalReplies';
import { riru } from '@/services/riru';
import { whenLeft } from '@/services/session';
import { constants } from '@/settings/constants';
import type { Identifier, Maybe } from '@/settings/records';
import { caseStatus } from '../statuses';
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
 * reopen such a case, so its drafts stay on the phone. The value is the time at which the submission failed, or `notYet`
 * while it is still running.
 */
const maybeSubmitted = belongings<number>();
const notYet = Number.POSITIVE_INFINITY;

/** The running saves. Each case has only one at a time, so that its newest draft is the last to arrive. */
const underWay = new Map<string, Promise<void>>();

whenLeft(() => {
  // Saves that are still running belong to the session that has ended. The next session must not wait for them.
  underWay.clear();
  // A submission that is still running gets no answer any more, so it counts as failed.
  for (const key of maybeSubmitted.keys()) {
    maybeSubmitted.set(key, performance.now());
  }
});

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
  if (maybeSubmitted.has(key)) {
    // The list that has opened this case is too old to tell whether the request has arrived. So it loads again when the
    // clerk returns to it.
    store.dispatch(actions.saveRefreshDashboard(true));
  }
  const request = drafts.get(key)?.read();
  return request && preAuthPayload(request);
}

interface CaseList {
  status: Maybe<Identifier>;
  cases: readonly CaseRecord[];
}

/**
 * Loads a list of cases. If a case is still registered after its submission has failed, the payer has no request for it.
 * So its drafts are sent again, and the one that has waited is sent at once. A list that was asked for before the
 * failure proves nothing.
 */
export async function listCases<List extends CaseList>(load: () => Promise<List>): Promise<List> {
  const askedAt = performance.now();
  const list = await load();
  const registered = Number(list.status) === caseStatus.registered ? list.cases : [];
  for (const key of registered.map(({ registrationid }) => keyOf(registrationid))) {
    if ((maybeSubmitted.get(key) ?? notYet) <= askedAt) {
      maybeSubmitted.delete(key);
      void send(key);
    }
  }
  return list;
}

/** True if a submission that failed with this error has certainly had no effect. */
const isWithoutEffect = (error: unknown): boolean =>
  error instanceof CallFailure && (error.isVoid || error.isNo);

/**
 * Submits a request. Drafts stop before that, since a draft that arrives later would reopen the case. If the answer was
 * lost, the request may have arrived, so they stay stopped until `listCases` finds that it hasn't.
 */
export async function submitWithoutDrafts(
  registrationid: Maybe<Identifier>,
  submit: () => Promise<unknown>,
): Promise<void> {
  const key = keyOf(registrationid);
  // An earlier submission may have arrived, even if this one is refused.
  const isUncertain = maybeSubmitted.has(key);
  maybeSubmitted.set(key, notYet);
  await underWay.get(key);
  try {
    await submit();
  } catch (error) {
    if (isUncertain || !isWithoutEffect(error)) {
      maybeSubmitted.set(key, performance.now());
    } else {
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
