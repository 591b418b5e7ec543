import { expect, type Page, type Route, test } from '@playwright/test';
import { captcha, logIn } from './login';
import { answerNext, holdNext, remember, signInAs, skip, skipTo } from './steps';

/**
 * Sets the server's answers to the two questions of a starting app: what the newest version is, and whether the app is
 * active.
 */
const configuration = async (page: Page, ...answers: object[]): Promise<void> => {
  for (const answer of answers) {
    await answerNext(page, { path: '/configkwyx/kwyx/get/config/properties', ...answer });
  }
};

type Colour = [red: number, green: number, blue: number];

/** The colours of all points of a screenshot. */
const coloursOf = (page: Page, screenshot: Buffer): Promise<Colour[]> =>
  page.evaluate(
    async (address) => {
      const picture = await createImageBitmap(await (await fetch(address)).blob());
      const canvas = new OffscreenCanvas(picture.width, picture.height).getContext('2d');
      canvas?.drawImage(picture, 0, 0);
      const { data = [] } = canvas?.getImageData(0, 0, picture.width, picture.height) ?? {};
      return Array.from({ length: data.length / 4 }, (_, point): Colour => {
        const [red = 0, green = 0, blue = 0] = data.slice(4 * point, 4 * point + 3);
        return [red, green, blue];
      });
    },
    `data:image/png;base64,${screenshot.toString('base64')}`,
  );

const version = (page: Page) => page.getByText('Current App Version');
const policy = (page: Page) => page.getByRole('button', { name: 'ACCEPT' });

test.beforeEach(({ page }) => page.clock.install());

test('a first start shows the logos and goes on to the landing screen', async ({ page }) => {
  await page.goto('/');
  await expect(version(page)).toBeVisible();
  await skipTo(page, policy(page));
});

test('a start without an answer can be tried again', async ({ page }) => {
  await configuration(page, { drop: true, times: 2 });
  await page.goto('/');
  await page.getByRole('button', { name: 'Try again' }).click();
  await skipTo(page, policy(page));
});

test('no white flashes between the dark screens from the start to the search for families', async ({
  page,
}) => {
  // The pictures behind the screens never arrive, and the code of each screen arrives late.
  await page.route(/backgoundImage/, () => undefined);
  const late: Route[] = [];
  await page.route(/\/(LandingScreen|LoginView|DashboardScreen|OperatorDashboard)-/, (route) => {
    late.push(route);
  });
  const expectDark = async (): Promise<void> => {
    const top = await page.screenshot({ clip: { x: 0, y: 0, width: 360, height: 10 } });
    expect(Math.max(...(await coloursOf(page, top)).flat())).toBeLessThan(128);
  };
  const expectDarkWithoutCode = async (): Promise<void> => {
    await skip(page, async () => late.length > 0);
    await expectDark();
    await late.pop()?.continue();
  };

  await remember(page, {});
  const newest = await holdNext(page, '/get/config/properties');
  await page.goto('/', { waitUntil: 'commit' });
  await expect(version(page)).toBeVisible();
  await expectDark();
  // The splash screen has replaced the first logos when it asks for the newest version.
  await newest.answered();
  await expectDark();
  newest.letThrough();
  await expectDarkWithoutCode();
  const toLogin = page.getByRole('button', { name: 'LOGIN' });
  await skipTo(page, toLogin);
  await expectDark();
  await toLogin.tap();
  await expectDarkWithoutCode();
  await skipTo(page, captcha(page));
  await expectDark();
  await logIn(page, 'meena');
  // The code of the dashboard comes first, and then the code of the search that it shows.
  await expectDarkWithoutCode();
  await expectDarkWithoutCode();
  await skipTo(page, page.getByRole('heading', { name: 'Search For Beneficiary' }));
  await expectDark();
});

test('on a small phone the version is not written across the people in the picture', async ({
  page,
}) => {
  await page.setViewportSize({ width: 360, height: 640 });
  // The splash screen draws the logos again, and then asks for the newest version. After this request the logos stay.
  const splash = page.waitForRequest(/config\/properties/);
  await page.goto('/');
  await splash;
  await expect(page.locator('img[src*=backgoundImage]')).toHaveJSProperty('complete', true);
  const colours = await coloursOf(page, await version(page).screenshot());
  // One of the people has a yellow head, and white words can't be read on it.
  expect(colours.filter(([red, , blue]) => red > blue + 50)).toEqual([]);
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
