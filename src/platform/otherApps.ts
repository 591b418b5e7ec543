import { storage } from './storage';

/** Under this name lies since when another app is in front; an empty text when none is. */
const MARK = 'other-app';

/** Whoever comes back later has long left what they were doing here. */
const RECENT = 60 * 60_000;

// The camera opens, and gives its photo, also where nothing can be stored.
const mark = (since: string): Promise<void> => storage.write(MARK, since).catch(() => undefined);

/**
 * Has another app do something. A phone with little memory may close this one behind it, and then there is nobody left
 * to hear the answer: only the mark outlives that.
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
