import { storage } from './storage';

/**
 * The name under which a time is stored while another app is in front: the time when that app was opened. Otherwise the
 * stored text is empty.
 */
const MARK = 'other-app';

/** The app explains a lost form only within this time. After an hour, the person no longer expects to find the form. */
const RECENT = 60 * 60_000;

let stored: Promise<void> = Promise.resolve();

/**
 * Stores the time at which another app opens, or an empty text when it has closed. Each call waits for the one before
 * it. Otherwise the empty text for one app could replace the time of the next app. A failure is ignored, because the
 * camera must open even if the phone can't store the time.
 */
function mark(since: string): Promise<void> {
  stored = stored.then(() => storage.write(MARK, since)).catch(() => undefined);
  return stored;
}

/**
 * Lets another app do something, for example take a photo. A phone with little memory may close this app meanwhile, and
 * the result is lost. Then only the stored time tells the next start what has happened.
 */
export async function inOtherApp<Answer>(work: () => Promise<Answer>): Promise<Answer> {
  await mark(String(Date.now()));
  try {
    return await work();
  } finally {
    // The result must not wait for this. Android stops the app's timers while another app is in front. When the person
    // comes back, the result arrives first, and then all timers run that are due. A result that waited would come after
    // its own time limit.
    void mark('');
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
