import { readdirSync, readFileSync } from 'node:fs';
import { join, resolve } from 'node:path';
import { pathToFileURL } from 'node:url';
import { expect, type Page, test } from '@playwright/test';
import { settings } from '../sandbox/settings';
import { moveFingers } from './fingers';
import { letter, recording } from './samples';

// The pages that a phone shows in a web view. `npm run bundle` makes them.
const folder = resolve('dist-android/www.bundle');
const textOf = (name: string): string => readFileSync(join(folder, name), 'utf8');
const scriptOf = (page: string): string =>
  textOf(/<script src="(.+?)"/.exec(textOf(page))?.[1] ?? '');

/** A call from a page to the app: the name of the called property, and the arguments. */
type Told = [name: string, ...args: unknown[]];

/**
 * Opens a page as the phone does, and returns its calls to the app. The page is found by the name of one of its
 * properties. It gets `props` before its first script runs, and `latest` as soon as it listens.
 */
async function openPage(
  page: Page,
  property: string,
  props: object,
  names: string[],
  latest = props,
) {
  const told: Told[] = [];
  await page.exposeFunction('tellApp', (message: string) => {
    const { actionId, args } = JSON.parse(message).data;
    told.push([actionId, ...args]);
  });
  await page.addInitScript(
    ({ first, last }) => {
      const answer = { detail: { type: '$$props', data: last } };
      Object.assign(window, {
        ReactNativeWebView: {
          injectedObjectJson: () => first,
          postMessage: (message: string) =>
            JSON.parse(message).type === '$$dom_ready'
              ? setTimeout(() => window.dispatchEvent(new CustomEvent('$$dom_event', answer)))
              : Reflect.get(window, 'tellApp')(message),
        },
      });
    },
    {
      first: JSON.stringify({ EXPO_DOM_HOST_OS: 'android', initialProps: { names, props } }),
      last: { names, props: latest },
    },
  );
  const file = readdirSync(folder).find(
    (name) => name.endsWith('.html') && scriptOf(name).includes(property),
  );
  await page.goto(pathToFileURL(join(folder, file ?? property)).href);
  return told;
}

/** The data URI of a file. Its Base64 has line breaks, because some servers send it like that. */
const dataOf = (type: string, file: Buffer): string =>
  `data:${type};base64,${file.toString('base64').replace(/.{76}/g, '$&\r\n')}`;

test.use({ deviceScaleFactor: 2 });

test('a recording can be played', async ({ page }) => {
  const props = { address: dataOf('audio/wav', recording()), clipType: 'audio/wav' };
  const told = await openPage(page, 'clipType', props, ['tell']);
  await expect.poll(() => told).toEqual([['tell', 'shown']]);
});

const photo = readFileSync('sandbox/photos/meena.png');

for (const [kind, property, address, name] of [
  ['photo', 'clipType', () => dataOf('image/png', photo), 'File'],
  ['letter', 'isPreview', async () => dataOf('application/pdf', await letter()), '1'],
] as const) {
  test(`two fingers enlarge a ${kind}, and then one finger scrolls it`, async ({ page }) => {
    const told = await openPage(page, property, { address: await address() }, ['tell']);
    await expect.poll(() => told).toEqual([['tell', 'shown']]);
    const place = () => page.getByRole('img', { name, exact: true }).boundingBox();
    await expect.poll(place).toMatchObject({ x: 0, width: 360 });
    const { y = 0 } = (await place()) ?? {};

    await moveFingers(
      page,
      [
        [160, 400],
        [120, 400],
      ],
      [
        [200, 400],
        [240, 400],
      ],
    );
    // The point between the two fingers must stay where it was.
    const large = { x: -360, y: 400 + 3 * (y - 400), width: 1080 };
    await expect.poll(place).toMatchObject(large);
    if (kind === 'letter') {
      await expect(page.locator('canvas').first()).toHaveJSProperty('width', 2 * large.width);
    }
    await moveFingers(page, [
      [180, 400],
      [180, 300],
    ]);
    await expect.poll(async () => (await place())?.y).toBeLessThan(large.y - 50);

    await moveFingers(
      page,
      [
        [80, 400],
        [160, 400],
      ],
      [
        [280, 400],
        [200, 400],
      ],
    );
    await expect.poll(place).toMatchObject({ x: 0, width: 360 });
  });
}

test('the map shows the pins that came while it was loading, and leaves links to the app', async ({
  page,
}) => {
  const map = {
    here: 'Current Location',
    pins: [],
    region: [
      [17, 73],
      [18, 74],
    ],
    streets: {
      credit: '<a href="https://streets.example/">Streets</a>',
      tiles: dataOf('image/png', photo),
    },
  };
  const pins = [{ latitude: 17.5, longitude: 73.5, place: 4, title: 'Wai Hospital' }];
  const told = await openPage(page, 'streets', map, ['onLink', 'onPress'], { ...map, pins });
  await page.getByRole('button', { name: 'Wai Hospital' }).tap();
  await page.getByRole('link', { name: 'Streets' }).tap();
  await expect
    .poll(() => told)
    .toEqual([
      ['onPress', 4],
      ['onLink', 'https://streets.example/'],
    ]);
  await expect(page.getByRole('button', { name: 'Wai Hospital' })).toBeVisible();
});

test('no page knows the pass phrases of the servers', () => {
  const scripts = readdirSync(folder).map(textOf).join();
  const { jumble, jumble1, jumble2 } = settings;
  expect([jumble, jumble1, jumble2].filter((phrase) => scripts.includes(phrase))).toEqual([]);
});
