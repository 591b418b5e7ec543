/*
 * Tests what surrounds the single screens: consent and language at the first start, the width on a
 * computer, login, change of role, logout and messages. Tests that begin at the start page install
 * the clock before loading it, so that the app's timers run on the test's clock. Others sign in
 * and open a screen directly, as openMenu does for the menu. What the app reports to the server is
 * read from the recorded requests at the end.
 */
import { expect, type Page, test } from '@playwright/test';
import { logIn } from './login';
import { answerNext, dismiss, open, press, remember, requestsTo, signInAs, skipTo } from './steps';

const audit = '/authService/kwyx/auth/audit/storeLoginLogoutDetails';
const tab = (page: Page, name: string) => page.getByRole('tab', { name });
const login = (page: Page) => page.getByRole('button', { name: 'LOGIN' });

async function openMenu(page: Page, who: string): Promise<void> {
  await signInAs(page, who);
  await open(page, 'SideMenu');
  await skipTo(page, page.getByRole('button', { name: 'Logout' }));
}

test('the first start asks for consent, and the chosen language stays after a restart', async ({
  page,
}) => {
  await page.clock.install();
  // Runs before the page's own scripts at each load. It watches the document itself, because the
  // body may not exist yet, and leaves a lasting mark if LOGIN shows up even for a moment. A check
  // of the visible screen could miss such a flash.
  await page.addInitScript(() => {
    const watch = new MutationObserver(() => {
      if (document.body?.textContent?.includes('LOGIN')) {
        document.documentElement.dataset.early = '';
      }
    });
    watch.observe(document, { childList: true, subtree: true });
  });
  await page.goto('/');
  await skipTo(page, page.getByRole('img', { name: 'Privacy policy, page 2' }));
  // The mark set above appears in the page as the attribute data-early. It must be checked before
  // ACCEPT, since LOGIN may rightly appear after that.
  await expect(page.locator('[data-early]')).toHaveCount(0);
  await press(page, 'ACCEPT');

  await expect(page.getByText('Am I Eligible ?')).toBeVisible();
  await press(page, 'Select Language');
  await page.getByRole('menuitem', { name: 'Hindi' }).tap();
  await expect(page.getByText('क्या मैं पात्र हूँ?')).toBeVisible();
  await expect(page.getByRole('menuitem')).toHaveCount(0);

  // Nothing but what the browser has stored survives this, so the Hindi button below proves that
  // the choice was saved.
  await page.reload();
  const hindiLogin = page.getByRole('button', { name: 'लॉगिन करें' });
  await skipTo(page, hindiLogin);
  await hindiLogin.tap();
  await expect(page.getByText('आप कौन हैं?')).toBeVisible();
});

test('on a computer, the app and its sheets are only as wide as a phone', async ({ page }) => {
  await page.setViewportSize({ width: 1280, height: 800 });
  await page.clock.install();
  await page.goto('/');
  const policy = page.getByRole('img', { name: 'Privacy policy, page 2' });
  await skipTo(page, policy);
  // The column is centred: (1280 − 412) / 2 = 434.
  const phone = { x: 434, width: 412 };
  expect(await policy.boundingBox()).toMatchObject(phone);

  await open(page, 'SideMenu');
  await skipTo(page, page.getByRole('button', { name: 'Switch Role' }));
  await page.getByRole('button', { name: 'Switch Role' }).tap();
  await expect(page.getByRole('dialog')).toBeVisible();
  expect(await page.getByRole('dialog').boundingBox()).toMatchObject(phone);
});

test('a session starts with a login, stays when the role changes, and is gone after a logout', async ({
  page,
}) => {
  // After this, the start leads to LOGIN without the consent that the first test has to give.
  await remember(page, {});
  await page.clock.install();
  await page.goto('/');
  await skipTo(page, login(page));
  await login(page).tap();
  await logIn(page, 'dr.bhaskar');
  await tab(page, 'Profile').tap();
  await expect(page.getByText('Male | Operator-KWYX')).toBeVisible();

  await tab(page, 'Menu').tap();
  await page.getByRole('button', { name: 'Switch Role' }).tap();
  await page.getByRole('button', { name: 'Role, Operator-KWYX' }).tap();
  await page.getByRole('button', { name: 'Medical-Superintendent(RIRU-Provider)' }).tap();
  await press(page, 'Proceed');
  await expect(page.getByRole('button', { name: 'Switch Role' })).toContainText(
    'Medical-Superintendent',
  );
  await press(page, 'Back');
  await expect(page.getByText('Male | Medical-Superintendent')).toBeVisible();
  await tab(page, 'HOME').tap();
  await expect(page.getByRole('heading', { name: 'Search For Beneficiary' })).toBeHidden();

  await tab(page, 'Menu').tap();
  // Two quick taps must log out once. The list below has to match in length too, so a second
  // Logout entry would fail the test.
  await page.getByRole('button', { name: 'Logout' }).dblclick();
  await skipTo(page, login(page));
  const sent = await requestsTo(page, audit);
  expect(sent.map(({ body }) => body)).toMatchObject([{ action: 'Login' }, { action: 'Logout' }]);
  // The logout must be recorded under the role chosen in the menu, not under the one the session
  // began with.
  expect(sent.at(-1)?.body).toMatchObject({
    userrole: 'Medical-Superintendent',
    userid: '4104',
    location: '17.8846, 74.0239',
    action: 'Logout',
    applicationName: 'RIRU-Provider',
  });
  // The browser's history must not lead back into the session that has ended.
  await page.goBack();
  await page.goForward();
  await skipTo(page, login(page));
});

test('a logout needs a connection, but works even if the server fails', async ({
  page,
  context,
}) => {
  await openMenu(page, '9000000001');
  await expect(page.getByText('Ramesh Jadhav')).toBeVisible();
  // A count of zero also holds on a screen that is still empty. The name is therefore awaited
  // first.
  await expect(page.getByText(/Switch Role|Scan QR|Active Since| Yrs/)).toHaveCount(0);

  await context.setOffline(true);
  await press(page, 'Logout');
  await dismiss(page, 'Sorry, It seems your device not connected to internet');
  await expect(page.getByText('Ramesh Jadhav')).toBeVisible();
  await context.setOffline(false);

  await answerNext(page, { path: audit, status: 500, body: '' });
  await press(page, 'Logout');
  await expect(page.getByText('Current App Version')).toBeVisible();
  // The app's saved state must still exist, because toMatch fails on anything but a string, yet it
  // may hold nothing of the user. The quotes in the pattern let the last word match only as a
  // whole JSON string.
  const kept = await page.evaluate(() => localStorage.root);
  expect(kept).not.toMatch(/Ramesh|BEN770001|"KWYX"/);
  await skipTo(page, login(page));
});

test('messages are read one by one or all at once', async ({ page }) => {
  await signInAs(page, 'meena');
  await open(page, 'NotificationScreen');
  const card = page.getByRole('button', { name: 'The card of Ramesh Jadhav is approved' });
  await skipTo(page, card);
  await tab(page, 'Unread').tap();
  await card.tap();
  await expect(card).toHaveCount(0);
  await press(page, 'Mark All As Read');
  await expect(page.getByText('ago')).toHaveCount(0);
  await tab(page, 'All').tap();
  // By now both messages are read, so this tap must send nothing: the list below has one request
  // for 901 and one for 902.
  await press(page, 'Mark All As Read');
  const updates = await requestsTo(page, '/provider/notification/updatemessages');
  expect(updates.map(({ body }) => body)).toMatchObject([
    { userid: 'USER4101', role: 'Operator-KWYX', messages: [{ messageid: 901 }] },
    { messages: [{ messageid: 902 }] },
  ]);
});
