import { expect, type Page, test } from '@playwright/test';
import { answerNext, signInAs, skipTo } from './steps';

/**
 * Sets the server's answers to the two questions of a starting app: what the newest version is, and whether the app is
 * active.
 */
const configuration = async (page: Page, ...answers: object[]): Promise<void> => {
  for (const answer of answers) {
    await answerNext(page, { path: '/configkwyx/kwyx/get/config/properties', ...answer });
  }
};

const policy = (page: Page) => page.getByRole('button', { name: 'ACCEPT' });

test.beforeEach(({ page }) => page.clock.install());

test('a first start shows the logos and goes on to the landing screen', async ({ page }) => {
  await page.goto('/');
  await expect(page.getByText('Current App Version')).toBeVisible();
  await skipTo(page, policy(page));
});

test('a start without an answer can be tried again', async ({ page }) => {
  await configuration(page, { drop: true, times: 2 });
  await page.goto('/');
  await page.getByRole('button', { name: 'Try again' }).click();
  await skipTo(page, policy(page));
});

for (const login of ['dr.bhaskar', '9000000001']) {
  test(`whoever is signed in goes on to the dashboard: ${login}`, async ({ page }) => {
    await signInAs(page, login);
    await page.goto('/');
    await skipTo(page, page.getByRole('tab', { name: 'HOME' }));
  });
}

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
