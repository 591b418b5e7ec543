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
  /** The case as it is now; as it was when its screen closed, after that. */
  readonly read: () => CaseRequest | undefined;
  /** It goes out by itself. Otherwise the phone alone keeps it. */
  isDue: boolean;
}

/** Not on the screen: what waits outlives it. */
const drafts = belongings<Draft>();

/**
 * Cases whose request is on its way to the payer, or may have arrived there though no answer came. A draft that follows would
 * reopen the case, so their drafts stay on the phone.
 */
const maybeSubmitted = belongings<true>();

/** One at a time, so that the newest is the last to arrive. */
const underWay = new Map<string, Promise<void>>();

// Saves still running belong to the ended session: the next one doesn't wait for them.
whenLeft(() => underWay.clear());

/** What a server turns down, or finds too large, it would turn down again. */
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

/** Waits for the one under way. By then a newer one may have taken its place. */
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

/** Follows a change. `read` gives the case as it is whenever the draft goes out. */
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
 * Tries once to bring the servers what they lack, and gives what they still lack after that. A case that is opened as a new
 * one again was not submitted: from now on its drafts go out.
 */
export async function resumeDraft(registrationid: Maybe<Identifier>) {
  const key = keyOf(registrationid);
  await (underWay.get(key) ?? send(key));
  maybeSubmitted.delete(key);
  const request = drafts.get(key)?.read();
  return request && preAuthPayload(request);
}

/** True if a submission that failed so has certainly not reached the payer. */
const isWithoutEffect = (error: unknown): boolean =>
  error instanceof CallFailure && (error.isVoid || error.isNo);

/**
 * Submits a request. Drafts stop before that, since a draft that arrives later would reopen the case. They stay stopped if the
 * answer was lost, since the request may have arrived.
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

/** The case has moved on: nothing of its draft counts any more. */
export function dropDrafts(registrationid: Maybe<Identifier>): void {
  const key = keyOf(registrationid);
  drafts.delete(key);
  maybeSubmitted.delete(key);
}
