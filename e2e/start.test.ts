import { expect, type Page, test } from '@playwright/test';

/** What the server says when the app asks for its newest version, and then whether it is active. */
const configuration = async (page: Page, ...answers: object[]): Promise<void> => {
  for (const answer of answers) {
    await page.request.post('/sandbox/next', {
      data: { path: '/configkwyx/kwyx/get/config/properties', ...answer },
    });
  }
};

/** The logos stay for five seconds, which nobody here has to wait for. */
const reachLanding = (page: Page): Promise<void> =>
  expect
    .poll(async () => {
      await page.clock.runFor(1000);
      return page.getByRole('heading', { name: 'LandingScreen' }).isVisible();
    })
    .toBe(true);

test.beforeEach(({ page }) => page.clock.install());

test('a first start shows the logos and goes on to the landing screen', async ({ page }) => {
  await page.goto('/');
  await expect(page.getByText('Current App Version')).toBeVisible();
  await reachLanding(page);
});

test('a start without an answer can be tried again', async ({ page }) => {
  await configuration(page, { drop: true, times: 2 });
  await page.goto('/');
  await page.getByRole('button', { name: 'Try again' }).click();
  await reachLanding(page);
});

test('an app that is switched off says so', async ({ page }) => {
  await configuration(page, { body: '1.0.0' }, { body: 'N' });
  await page.goto('/');
  await expect(page.getByRole('heading', { name: 'We’ll be Back Soon!' })).toBeVisible();
});

test('an app that is too old asks for its update', async ({ page }) => {
  await configuration(page, { body: '1.10' });
  await page.goto('/');
  await expect(page.getByRole('button', { name: 'Update' })).toBeVisible();
});
