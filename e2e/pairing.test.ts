/*
 * Pairs the app with a web portal that runs in a second tab of the same browser context, and has
 * the portal ask the phone for a face. The two talk through a relay, which the app asks again and
 * again while it is paired. Two clocks matter here: the relay answers in real time, while the
 * app's timers follow the page's clock, so a test first waits for a status and only then moves
 * that clock on.
 */
import { expect, type Page, test } from '@playwright/test';
import { answerNext, open, press, requestsTo, signInAs, skipTo } from './steps';

const scan = 'Click to scan QR code to connect to Web portal';
const relay = '/sandbox/relay';

/** Opens the web portal beside the app. */
async function openPortal(page: Page): Promise<Page> {
  const portal = await page.context().newPage();
  await portal.goto('/sandbox/portal');
  await expect(portal.getByText('Scan this code with the app')).toBeVisible();
  // The app's tab has to be in front. A browser draws the others only once a second, and takes a tap there for a long
  // press.
  await page.bringToFront();
  return portal;
}

async function openScanner(page: Page): Promise<void> {
  await open(page, 'SideMenu');
  await skipTo(page, page.getByRole('button', { name: 'Scan QR code to connect' }));
  await press(page, 'Scan QR code to connect');
  // The helper is a constant declared further down. That works because this function runs only
  // after the whole module has loaded.
  await reads(page, 'Device Not Paired');
}

/**
 * Waits for a status in real time. The relay holds back its answers in real time too, so the page's clock must not run
 * ahead of it.
 */
const reads = (page: Page, status: string): Promise<void> =>
  expect(page.getByText(status)).toBeVisible({ timeout: 20_000 });

async function askForFace(page: Page, portal: Page): Promise<void> {
  await portal.getByRole('button', { name: 'Ask for a face' }).click();
  // The request has to reach the app before the clock moves. The four seconds after it then let
  // the timers of the capture run.
  await reads(page, 'Face RD Request');
  await page.clock.runFor(4000);
}

test('the web portal gets a face from a phone that has read its code, until the session ends', async ({
  page,
}) => {
  await signInAs(page, 'asha');
  const portal = await openPortal(page);
  await openScanner(page);
  await press(page, scan);
  await reads(page, 'Ready for Accepting Request');
  await expect(page.getByRole('button', { name: scan })).toBeHidden();
  const [hello] = await requestsTo(page, `${relay}/6`);
  expect(hello?.body).toEqual({ ret: 'Y', pload: '', phoneno: '', devip: '' });
  // The relay must not be given the header that carries the user's authorization.
  expect(hello?.headers).not.toHaveProperty('uauthorization');

  await askForFace(page, portal);
  await expect(portal.getByText('A face has come')).toBeVisible();
  await reads(page, 'Ready for Accepting Request');

  await portal.getByRole('button', { name: 'End the session' }).click();
  await reads(page, 'Session Terminated by Remote');
  await expect(page.getByRole('button', { name: scan })).toBeVisible();
});

test('the phone says that the relay has failed, connects again, and disconnects when the screen closes', async ({
  page,
}) => {
  await signInAs(page, 'meena');
  const portal = await openPortal(page);
  await openScanner(page);
  // Each answer spoils one attempt to connect, and the scan button must still be there for the
  // next round. The last answer arrives without an error status, so its text is shown as it came,
  // in quotes.
  for (const [answer, status] of [
    [{ drop: true }, 'Device Not Paired'],
    [{ status: 500, body: '' }, 'Device Not Paired'],
    [{ body: 'Error: no room' }, '"Error: no room"'],
  ] as const) {
    await answerNext(page, { path: `${relay}/6`, ...answer });
    await press(page, scan);
    await reads(page, status);
  }
  // Here the connection itself succeeds and a later poll is lost. The app must then recover
  // without another scan, and the face that follows proves that it did.
  await answerNext(page, { path: `${relay}/2`, drop: true });
  await press(page, scan);
  await reads(page, 'Re-Connecting...');
  await page.clock.runFor(10_000);
  await askForFace(page, portal);
  await expect(portal.getByText('A face has come')).toBeVisible();

  await press(page, 'Back');
  await expect(page.getByRole('button', { name: scan })).toBeHidden();
  // The polls are counted after the screen has closed. A minute of page time must add none, and
  // the one face on the portal is still the earlier one.
  const polls = await requestsTo(page, `${relay}/2`);
  await portal.getByRole('button', { name: 'Ask for a face' }).click();
  await page.clock.runFor(60_000);
  expect(await requestsTo(page, `${relay}/2`)).toHaveLength(polls.length);
  await expect(portal.getByText('A face has come')).toHaveCount(1);
});
