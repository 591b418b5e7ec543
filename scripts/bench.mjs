// Compares the app with a blank one that is built with the same tools. The processor is slowed, to be like that of a
// cheap phone.
import { spawn } from 'node:child_process';
import { cpSync, mkdirSync, readFileSync, rmSync, symlinkSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { parseEnv } from 'node:util';
import { chromium } from '@playwright/test';
import { signInAs } from '../e2e/steps';
import { openLongForm } from './longCase';

/**
 * The rate that Chromium gets for its throttling: work of 10 ms takes about 60 ms.
 */
const SLOW = 6;
const RUNS = 5;
const root = fileURLToPath(new URL('..', import.meta.url));
const work = join(root, 'dist-bench');
/**
 * Later entries win: the profile replaces variables of the same name from the shell, and the last
 * two replace both. The builds and the servers share these settings.
 */
const env = {
  ...process.env,
  ...parseEnv(readFileSync(join(root, 'sandbox/profile.env'), 'utf8')),
  CI: 'true',
  EXPO_OFFLINE: '1',
};

/**
 * A relative output folder is taken from the app's own folder, so 'dist' for the blank app lands
 * inside it, while the real app gets an absolute path.
 */
const build = (folder, out) =>
  new Promise((resolve, reject) => {
    const options = ['expo', 'export', '--platform', 'web', '--output-dir', out];
    const child = spawn('npx', options, {
      cwd: folder,
      env,
      stdio: ['ignore', 'ignore', 'inherit'],
    });
    // The code is null when a signal ended the build, so that counts as a failure too.
    child.on('exit', (code) =>
      code === 0 ? resolve() : reject(new Error(`${folder} won't build`)),
    );
  });

/** An Expo app that shows one line of text, built with this project's packages. */
function makeBlank() {
  const folder = join(work, 'blank');
  // A link left from an earlier run would make symlinkSync fail. Removing the folder deletes the
  // link itself, not the packages that it points to.
  rmSync(folder, { recursive: true, force: true });
  mkdirSync(folder, { recursive: true });
  symlinkSync(join(root, 'node_modules'), join(folder, 'node_modules'));
  cpSync(join(root, 'babel.config.js'), join(folder, 'babel.config.js'));
  // The packages really lie outside this folder, behind the link, so the Metro settings have to
  // name their place as a watched folder.
  const files = {
    'package.json': JSON.stringify({ name: 'blank', main: 'index.js' }),
    'app.json': JSON.stringify({
      expo: { name: 'blank', slug: 'blank', platforms: ['web'], web: { bundler: 'metro' } },
    }),
    'metro.config.js': `const config = require('expo/metro-config').getDefaultConfig(__dirname);
config.watchFolders = [${JSON.stringify(join(root, 'node_modules'))}];
module.exports = config;`,
    'index.js': `import { registerRootComponent } from 'expo';
import { Text } from 'react-native';
registerRootComponent(() => <Text>Hello</Text>);`,
  };
  for (const [name, text] of Object.entries(files)) {
    writeFileSync(join(folder, name), text);
  }
  return folder;
}

/** Serves a built app, with the sandbox behind it. */
async function serve(folder, port) {
  // Detached makes the server the leader of its own process group. The negative number below then
  // stops the whole group, including what npx started, and not just npx.
  const server = spawn('npx', ['tsx', 'sandbox/main.ts'], {
    cwd: root,
    detached: true,
    env: { ...env, DIST: folder, PORT: String(port) },
    stdio: 'ignore',
  });
  process.on('exit', () => process.kill(-server.pid));
  const address = `http://127.0.0.1:${port}/`;
  // Fetch fails only while there is no connection, so any answer, even one with an error status,
  // ends the waiting.
  while (!(await fetch(address).catch(() => undefined))) {
    await new Promise((resolve) => setTimeout(resolve, 100));
  }
  return address;
}

/**
 * Sorts the given array itself, so pass one whose order no longer matters. Of five values it takes
 * index 2, the third; of four, the upper of the middle two. An empty array gives undefined.
 */
const median = (values) => values.sort((a, b) => a - b)[Math.floor(values.length / 2)];

/**
 * Notes in the page the longest time for which the script thread was busy, and how long each keystroke took to show.
 */
function watch() {
  // The browser runs this function inside the page, where nothing from this module exists. Its
  // results are kept on the window, so that a later evaluate can read them by name.
  window.stretch = 0;
  window.keystrokes = [];
  // Browsers report a long task from 50 ms on. If there is none, the stretch stays 0, and the
  // table says "under 50 ms".
  new PerformanceObserver((list) => {
    window.stretch = Math.max(window.stretch, ...list.getEntries().map(({ duration }) => duration));
  }).observe({ type: 'longtask', buffered: true });
  // Other events, such as keyup and click, arrive here as well and are filtered out. Keystrokes
  // faster than the threshold of 16 ms leave no entry.
  new PerformanceObserver((list) => {
    const typed = list.getEntries().filter(({ name }) => name === 'keydown');
    window.keystrokes.push(...typed.map(({ duration }) => duration));
  }).observe({ type: 'event', durationThreshold: 16 });
}

/**
 * Each page gets a browser context of its own, so no run profits from files that an earlier one
 * cached. The slowing is handed back as a function, because some measurements must begin it only
 * after loading.
 */
async function newPage(browser, address) {
  const page = await browser.newPage({ baseURL: address, viewport: { width: 360, height: 800 } });
  const slow = await page.context().newCDPSession(page);
  const slowDown = () => slow.send('Emulation.setCPUThrottlingRate', { rate: SLOW });
  await page.addInitScript(watch);
  return { page, slowDown };
}

async function start(browser, address) {
  const { page, slowDown } = await newPage(browser, address);
  await slowDown();
  await page.goto(address);
  // Asks again until the browser has noted the first picture, then gives its time in milliseconds
  // since the navigation began.
  const first = await page.waitForFunction(
    () => performance.getEntriesByName('first-contentful-paint')[0]?.startTime,
  );
  const picture = await first.jsonValue();
  // Leaves time for long tasks after the first picture, which belong to the start too.
  await page.waitForTimeout(2000);
  // Adds up the unpacked sizes of the scripts that had arrived before the first picture. With the
  // picture at 900 ms, a script that ended at 400 ms counts and one that ended at 1200 ms doesn't.
  const script = await page.evaluate(
    (end) =>
      performance
        .getEntriesByType('resource')
        .filter(({ name, responseEnd }) => name.endsWith('.js') && responseEnd < end)
        .reduce((sum, { decodedBodySize }) => sum + decodedBodySize, 0),
    picture,
  );
  const result = { script, picture, stretch: await page.evaluate('stretch') };
  await page.close();
  return result;
}

async function tenRequests(browser, address) {
  const { page, slowDown } = await newPage(browser, address);
  await page.goto(`${address}?route=WidgetsScreen&requests=10`);
  const button = page.getByRole('button', { name: 'Send them' });
  await button.waitFor();
  await slowDown();
  let answers = 0;
  // Listens before the press, so that no early answer is missed.
  page.on('response', () => {
    answers += 1;
  });
  await button.click();
  // Drops what was noted while the page loaded, which would otherwise hide a shorter stretch
  // caused by the requests.
  await page.evaluate('stretch = 0');
  while (answers < 10) {
    await page.waitForTimeout(200);
  }
  const stretch = await page.evaluate('stretch');
  await page.close();
  return stretch;
}

/**
 * Measures the time from the first press on a case until its first step shows. Here the processor isn't slowed.
 * Otherwise the slow work would hide a pause of fixed length, which a fast phone has too.
 */
async function openedCase(browser, address) {
  const { page } = await newPage(browser, address);
  await signInAs(page, 'asha');
  await page.goto(`${address}?route=DashboardScreenPro`);
  const card = page.getByRole('button', { name: /^Open, / }).first();
  await card.waitFor();
  await page.getByRole('progressbar').first().waitFor({ state: 'hidden' });
  // The clock runs inside the page, so messages between this script and the browser aren't
  // measured. The text is looked at once per frame, which limits the precision to about 17 ms at
  // 60 Hz. The dashboard itself must not contain "NEXT", or the time would be almost 0.
  const time = await card.evaluate(
    (button) =>
      new Promise((resolve) => {
        const pressed = performance.now();
        const look = () =>
          document.body.textContent.includes('NEXT')
            ? resolve(performance.now() - pressed)
            : requestAnimationFrame(look);
        button.click();
        look();
      }),
  );
  await page.close();
  return time;
}

async function keystroke(browser, address) {
  const { page, slowDown } = await newPage(browser, address);
  const field = await openLongForm(page, address);
  await field.click();
  await slowDown();
  // The pause lets the page finish one key before the next, so the times don't pile up.
  await page.keyboard.type('Ramesh Namdev Shinde', { delay: 300 });
  const times = await page.evaluate('keystrokes');
  await page.close();
  // No entries means that no key reached the threshold. The 0 is then shown as "under 50 ms".
  return times.length === 0 ? 0 : median(times);
}

console.log('Building both apps …');
const blank = makeBlank();
await build(blank, 'dist');
await build(root, join(work, 'app'));
const addresses = {
  blank: await serve(join(blank, 'dist'), 8095),
  app: await serve(join(work, 'app'), 8096),
};

const browser = await chromium.launch({
  executablePath: process.env.CHROMIUM ?? '/usr/bin/chromium',
});
const starts = { blank: [], app: [] };
// The two apps take turns, so a slow spell of the machine touches both and not just one.
for (let time = 0; time < RUNS; time++) {
  for (const name of ['blank', 'app']) {
    starts[name].push(await start(browser, addresses[name]));
  }
}
const openings = [];
for (let time = 0; time < RUNS; time++) {
  openings.push(await openedCase(browser, addresses.app));
}
/**
 * Each measure has its own median, so the values in one column may come from different starts.
 */
const middle = (name, what) => median(starts[name].map((one) => one[what]));
const ms = (value) => (value < 50 ? 'under 50 ms' : `${Math.round(value)} ms`);
/**
 * The last three measurements run while this table is being built, so the browser has to stay open
 * until then. The aim for the first picture depends on the blank app: 800 ms there allows 1200 ms
 * here.
 */
const rows = [
  ['', 'blank app', 'Orvisto', 'aim'],
  ...[
    [
      'script loaded before the first picture',
      'script',
      (bytes) => `${Math.round(bytes / 1000)} kB`,
    ],
    ['first picture', 'picture', (time) => `${Math.round(time)} ms`],
    ['longest stretch at start', 'stretch', ms],
  ].map(([title, what, write]) => [
    title,
    write(middle('blank', what)),
    write(middle('app', what)),
    what === 'picture' ? `${Math.round(1.5 * middle('blank', what))} ms` : '',
  ]),
  [
    'longest stretch while ten requests leave',
    '',
    ms(await tenRequests(browser, addresses.app)),
    'under 50 ms',
  ],
  [
    'from the press on a case to its first step, at full speed',
    '',
    ms(median(openings)),
    'under 200 ms',
  ],
  [
    "a keystroke in a case's form of 200 fields",
    '',
    ms(await keystroke(browser, addresses.app)),
    'under 50 ms',
  ],
];
await browser.close();

console.log(`\nProcessor slowed ${SLOW} times, middle of ${RUNS} starts\n`);
for (const [title, ...cells] of rows) {
  console.log(title.padEnd(58) + cells.map((cell) => cell.padStart(14)).join(''));
}
// The servers would keep this process alive. Exiting explicitly runs the exit listeners, which
// stop them.
process.exit();
