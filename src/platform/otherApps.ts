import { storage } from './storage';

/**
 * The name under which a time is stored while another app is in front: the time when that app was opened. Otherwise the
 * stored text is empty.
 */
const MARK = 'other-app';

/** The app explains a lost form only within this time. After an hour, the person no longer expects to find the form. */
const RECENT = 60 * 60_000;

// The camera must open and give its photo even if the phone can't store the time.
const mark = (since: string): Promise<void> => storage.write(MARK, since).catch(() => undefined);

/**
 * Lets another app do something, for example take a photo. A phone with little memory may close this app meanwhile, and
 * the result is lost. Then only the stored time tells the next start what has happened.
 */
export async function inOtherApp<Answer>(work: () => Promise<Answer>): Promise<Answer> {
  await mark(String(Date.now()));
  try {
    return await work();
  } finally {
    await mark('');
  }
}

/** Whether the phone has closed this app while another app was in front, within the last hour. It says so only once. */
export async function wasClosedBehind(): Promise<boolean> {
  const since = await storage.read(MARK).catch(() => null);
  if (!since) {
    return false;
  }
  await mark('');
  return Date.now() - Number(since) < RECENT;
}
