import { EventEmitter, once } from 'node:events';
import { expect, type Locator, type Page } from '@playwright/test';
import type { AppState } from '@/Store/state';
import { sessionOf } from '@/services/sessionRecords';
import type { Code } from '../sandbox/codes';
import type { Mode } from '../sandbox/people';
import { settings } from '../sandbox/settings';
import type { Received, ReplacementRequest } from '../sandbox/visits';

/** Moves the page's clock on until a condition is true, so that no test waits as long as a person would. */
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

/**
 * Waits until something shows, and until the overlay above it is gone. The overlay would take the focus and the taps.
 */
export async function skipTo(page: Page, target: Locator): Promise<void> {
  await skip(page, () => target.isVisible());
  await settle(page);
}

/**
 * A button of the screen in front. The screens behind it keep their buttons, but hidden. A text may be a part of the
 * button's name. If other buttons have that text in their names too, pass a pattern such as /^Back$/.
 */
export const button = (page: Page, name: string | RegExp): Locator =>
  page.getByRole('button', { name }).filter({ visible: true });

/** Presses a button and waits for what follows. A text has to be the full name of the button. */
export async function press(page: Page, what: string | Locator): Promise<void> {
  const target =
    typeof what === 'string' ? page.getByRole('button', { name: what, exact: true }) : what;
  await target.tap();
  await settle(page);
}

/** Taps twice before the first tap has changed the screen, which happens to people with slow phones. */
export async function pressTwice(page: Page, target: Locator): Promise<void> {
  await target.evaluate((element: HTMLElement) => {
    element.click();
    element.click();
  });
  await settle(page);
}

/** Taps a button, and then the same place again. The second tap hits what has replaced the button. */
export async function tapPast(page: Page, name: string): Promise<void> {
  const target = page.getByRole('button', { name, exact: true });
  const { x = 0, y = 0, width = 0, height = 0 } = (await target.boundingBox()) ?? {};
  const tap = () => page.touchscreen.tap(x + width / 2, y + height / 2);
  // The clock stands still between the taps, so that the speed of this machine makes no difference.
  await page.clock.pauseAt((await page.evaluate(() => Date.now())) + 1000);
  await tap();
  await expect(target).toHaveCount(0);
  await tap();
  await page.clock.resume();
  await settle(page);
}

/**
 * Presses a button that opens a new tab, and returns the tab. Playwright stops the page until it controls the new tab. If
 * a sheet finished sliding away in this time, the page would miss the end of the animation, and the sheet would stay,
 * invisible and with the focus. So all animations pause until the tab is there.
 */
export async function pressForTab(page: Page, name: string): Promise<Page> {
  const pause = await page.addStyleTag({
    content: '* { animation-play-state: paused !important }',
  });
  const [tab] = await Promise.all([
    page.waitForEvent('popup'),
    page.getByRole('button', { name, exact: true }).tap(),
  ]);
  await pause.evaluate((style: HTMLStyleElement) => style.remove());
  await settle(page);
  return tab;
}

/** Presses a button that opens the phone's dialler, and returns the number that the dialler gets. */
export async function numberDialled(page: Page, name: string): Promise<string> {
  const dialler = await pressForTab(page, name);
  return new URL(dialler.url()).searchParams.get('number') ?? '';
}

/** Waits until no call runs any more, or until an alert shows. */
export async function settle(page: Page): Promise<void> {
  // The steps of a long form are a progress bar too, but that one is not on a sheet.
  const busy = page.getByRole('dialog').getByRole('progressbar').first();
  const alert = page.getByRole('alertdialog');
  await skip(page, async () => (await alert.isVisible()) || (await busy.isHidden()));
  // Some fields take the focus a moment after they appear. Without this wait, they would get the text that a test types
  // into another field.
  await page.clock.runFor(200);
  await standStill(page);
}

/** Waits until no sheet slides any more, because a tap on a moving sheet may be lost. */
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

/** Checks the message of an alert, closes it, and waits for what follows. */
export async function dismiss(page: Page, message: string, answer = 'Dismiss'): Promise<void> {
  await expect(page.getByRole('alertdialog')).toContainText(message);
  await press(page, answer);
}

/** Opens a screen by its address, with its parameters. */
export async function open(page: Page, route: string, parameters: object = {}): Promise<void> {
  const fields = Object.entries(parameters).map(([name, value]): [string, string] => [
    name,
    typeof value === 'string' ? value : JSON.stringify(value),
  ]);
  await page.clock.install();
  await page.goto(`/?${new URLSearchParams([['route', route], ...fields])}`);
}

/**
 * Sets what the phone has stored before the app starts. For example, `remember(page, { localLang: 'HND' })` starts the
 * app in Hindi. `signInAs` stores a session in the same way.
 */
export async function remember(page: Page, stored: object): Promise<void> {
  const record = { localLang: 'ENG', privacyPolicyConsent: true, ...stored };
  await page.addInitScript((text) => {
    localStorage.root ??= text;
  }, JSON.stringify(record));
}

/** Signs a user in before the app starts. The login is a name such as "meena" or "dr.bhaskar", or a mobile number. */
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

/** The newest code for a purpose. For "captcha" a person reads it in a picture, for "sign in" in a message. */
export async function codeFor(page: Page, purpose: string): Promise<string> {
  const codes: Code[] = await (await page.request.get('/sandbox/codes')).json();
  return codes.find((code) => code.purpose === purpose)?.text ?? '';
}

/** Replaces the next answer for a path. */
export async function answerNext(page: Page, replacement: ReplacementRequest): Promise<void> {
  const answer = await page.request.post('/sandbox/next', { data: replacement });
  expect(answer.ok(), await answer.text()).toBe(true);
}

/**
 * Holds back the next answer for a path. `answered` waits until the server has answered, and `letThrough` gives that
 * answer to the app. Only tap buttons before `letThrough`: `press` and `settle` move the page's clock on, and the app
 * would stop waiting for the answer.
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

/** The requests that a path of the servers has received. The latest one is the last. */
export async function requestsTo(page: Page, path: string): Promise<Received[]> {
  return (await page.request.get('/sandbox/requests', { params: { path } })).json();
}
