import { EventEmitter, once } from 'node:events';
import { expect, type Locator, type Page } from '@playwright/test';
import type { AppState } from '@/Store/state';
import { sessionOf } from '@/services/sessionRecords';
import type { Code } from '../sandbox/codes';
import type { Mode } from '../sandbox/people';
import { settings } from '../sandbox/settings';
import type { Received, ReplacementRequest } from '../sandbox/visits';

/** Moves the page's clock on until something is so: nobody here has to wait as long as a person. */
export const skip = (page: Page, until: () => Promise<boolean>): Promise<void> =>
  expect
    .poll(
      async () => {
        await page.clock.runFor(1000);
        return until();
      },
      { intervals: [50], timeout: 20_000 },
    )
    .toBe(true);

/** Waits for something to show, and for the overlay above it to go, which takes the focus and the taps until then. */
export async function skipTo(page: Page, target: Locator): Promise<void> {
  await skip(page, () => target.isVisible());
  await settle(page);
}

/**
 * A button of the screen in front: the screens behind it keep theirs, but hidden. A text may be a part of the button's name;
 * a name that other buttons contain is a pattern, such as /^Back$/.
 */
export const button = (page: Page, name: string | RegExp): Locator =>
  page.getByRole('button', { name }).filter({ visible: true });

/** Presses a button, which a text names in full, then waits for what follows from it. */
export async function press(page: Page, what: string | Locator): Promise<void> {
  const target =
    typeof what === 'string' ? page.getByRole('button', { name: what, exact: true }) : what;
  await target.tap();
  await settle(page);
}

/** Taps twice before the first tap has changed the screen, as a slow phone lets people do. */
export async function pressTwice(page: Page, target: Locator): Promise<void> {
  await target.evaluate((element: HTMLElement) => {
    element.click();
    element.click();
  });
  await settle(page);
}

/** Taps a button, and once more where it stood: the second tap meets whatever has come into its place. */
export async function tapPast(page: Page, name: string): Promise<void> {
  const target = page.getByRole('button', { name, exact: true });
  const { x = 0, y = 0, width = 0, height = 0 } = (await target.boundingBox()) ?? {};
  const tap = () => page.touchscreen.tap(x + width / 2, y + height / 2);
  // However slow this machine is, no time passes between the taps.
  await page.clock.pauseAt((await page.evaluate(() => Date.now())) + 1000);
  await tap();
  await expect(target).toHaveCount(0);
  await tap();
  await page.clock.resume();
  await settle(page);
}

/** Presses a button that opens the phone's dialler, and gives the number that stands there. */
export async function numberDialled(page: Page, name: string): Promise<string> {
  const dialler = page.waitForEvent('popup');
  await press(page, name);
  return new URL((await dialler).url()).searchParams.get('number') ?? '';
}

/** Waits for the calls that run, or for what an alert says of them. */
export async function settle(page: Page): Promise<void> {
  // The marks of a long form's steps are a progress bar too, but lie on no sheet.
  const busy = page.getByRole('dialog').getByRole('progressbar').first();
  const alert = page.getByRole('alertdialog');
  await skip(page, async () => (await alert.isVisible()) || (await busy.isHidden()));
  // An entry that wants the keyboard takes it only now: what is typed elsewhere before would land there.
  await page.clock.runFor(200);
  await standStill(page);
}

/** Waits for a sheet that slides away: its going may swallow a tap that it meets halfway. */
const standStill = (page: Page): Promise<void> =>
  expect
    .poll(
      () =>
        page.evaluate(
          () =>
            document
              .getAnimations()
              .filter((moving) => moving.effect?.getComputedTiming().endTime !== Infinity).length,
        ),
      { intervals: [50] },
    )
    .toBe(0);

/** Reads an alert away; what follows from it has then happened. */
export async function dismiss(page: Page, message: string, answer = 'Dismiss'): Promise<void> {
  await expect(page.getByRole('alertdialog')).toContainText(message);
  await press(page, answer);
}

/** Opens a screen by its address, with the parameters that it is given. */
export async function open(page: Page, route: string, parameters: object = {}): Promise<void> {
  const fields = Object.entries(parameters).map(([name, value]): [string, string] => [
    name,
    typeof value === 'string' ? value : JSON.stringify(value),
  ]);
  await page.clock.install();
  await page.goto(`/?${new URLSearchParams([['route', route], ...fields])}`);
}

/**
 * What the phone holds when the app starts. `signInAs` adds a session to it; `remember(page, { localLang: 'HND' })`
 * another language.
 */
export async function remember(page: Page, stored: object): Promise<void> {
  const record = { localLang: 'ENG', privacyPolicyConsent: true, ...stored };
  await page.addInitScript((text) => {
    localStorage.root ??= text;
  }, JSON.stringify(record));
}

/** Starts the test with somebody who is signed in already: "meena", "dr.bhaskar" or a mobile number. */
export async function signInAs(
  page: Page,
  login: string,
  stored: { benAuthMode?: Mode } & Partial<AppState> = {},
): Promise<void> {
  const { benAuthMode = 'Mobile_OTP' } = stored;
  const phone = `web-${crypto.randomUUID()}`;
  await page.addInitScript((id) => localStorage.setItem('device-id', id), phone);
  const answer = await page.request.post('/sandbox/sign-in', {
    data: { login, phone, mode: benAuthMode },
  });
  const { anonymousToken, ...signedIn } = await answer.json();
  const isBenUser = signedIn.user.userid.startsWith('BEN');
  const session = sessionOf({ ...signedIn, isBenUser, benAuthMode }, settings.isNewApp);
  await remember(page, { ...session, isLogin: true, IDMToken: anonymousToken, ...stored });
}

/** What a person reads in the newest picture ("captcha") or message ("sign in"). */
export async function codeFor(page: Page, purpose: string): Promise<string> {
  const codes: Code[] = await (await page.request.get('/sandbox/codes')).json();
  return codes.find((code) => code.purpose === purpose)?.text ?? '';
}

/** Replaces the next answer of a path. */
export async function answerNext(page: Page, replacement: ReplacementRequest): Promise<void> {
  const answer = await page.request.post('/sandbox/next', { data: replacement });
  expect(answer.ok(), await answer.text()).toBe(true);
}

/**
 * Holds the next answer of a path back. Gives two steps: to wait until the server has answered, and to let the answer
 * through. `press` and `settle` move the page's clock on, and the app gives up an answer that takes too long by that
 * clock: buttons are only tapped until the answer is let through.
 */
export async function holdNext(
  page: Page,
  path: string,
): Promise<{ answered: () => Promise<unknown>; letThrough: () => void }> {
  const steps = new EventEmitter();
  const answered = once(steps, 'answered');
  const released = once(steps, 'released');
  await page.route(
    ({ pathname }) => pathname.endsWith(path),
    async (route) => {
      const response = await route.fetch();
      steps.emit('answered');
      await released;
      await route.fulfill({ response });
    },
    { times: 1 },
  );
  return { answered: () => answered, letThrough: () => void steps.emit('released') };
}

/** What a path of the servers was sent, the last request at the end. */
export async function requestsTo(page: Page, path: string): Promise<Received[]> {
  return (await page.request.get('/sandbox/requests', { params: { path } })).json();
}
