import { storage } from './storage';

/** Under this name lies since when another app is in front; an empty text when none is. */
const MARK = 'other-app';

/** How long a closed app is worth a word: after an hour, the person no longer expects to find the form. */
const RECENT = 60 * 60_000;

// The camera opens, and gives its photo, also where nothing can be stored.
const mark = (since: string): Promise<void> => storage.write(MARK, since).catch(() => undefined);

/**
 * Has another app do something. A phone with little memory may close this app behind it, and the answer is lost: only
 * the mark is left to tell the next start.
 */
export async function inOtherApp<Answer>(work: () => Promise<Answer>): Promise<Answer> {
  await mark(String(Date.now()));
  try {
    return await work();
  } finally {
    await mark('');
  }
}

/** Whether the app was closed behind another one a while ago. Says so once. */
export async function wasClosedBehind(): Promise<boolean> {
  const since = await storage.read(MARK).catch(() => null);
  if (!since) {
    return false;
  }
  await mark('');
  return Date.now() - Number(since) < RECENT;
}
