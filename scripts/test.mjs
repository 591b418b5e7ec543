/*
 * Runs the project's checks from one command and ends with exit code 1 if any failed. The type,
 * lint, dead code and Android project checks run side by side, then the unit tests, then the two
 * bundles, and last the browser tests, which need the web bundle. `step` times and reports a check
 * and adds its result to the shared counts `passed` and `failed`, from which the exit code comes.
 * Packages must be installed before the first step, because the steps run tools from them.
 */
import { spawn, spawnSync } from 'node:child_process';
import { once } from 'node:events';
import { cpSync, mkdtempSync, readFileSync, rmSync, symlinkSync } from 'node:fs';
import { createServer } from 'node:net';
import { tmpdir } from 'node:os';
import { basename, join, resolve } from 'node:path';
import { parseEnv } from 'node:util';
import { installPackages } from './packages.mjs';

/**
 * Installs Chromium only for root on a system with apt-get. Otherwise it prints advice and the run
 * goes on, so the other checks still give their results.
 */
const installBrowser = () => {
  // A function, because the search is repeated after the installation. Its result is empty when
  // nothing is found.
  const found = () => spawnSync('which', ['chromium', 'chromium-browser', 'google-chrome']).stdout;
  if (process.env.CHROMIUM || found()?.length) {
    return;
  }
  if (process.getuid?.() === 0 && spawnSync('which', ['apt-get']).status === 0) {
    console.log('Installing Chromium for the browser tests …');
    const quietly = {
      env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' },
      stdio: ['ignore', 'ignore', 'inherit'],
    };
    spawnSync('apt-get', ['update', '-qq'], quietly);
    spawnSync('apt-get', ['install', '-qqy', 'chromium'], quietly);
  }
  if (!found()?.length) {
    console.log(
      'No Chromium here, so the browser tests will fail. Install it (Debian: sudo apt-get install chromium),\n' +
        'or name the program of a Chrome or Chromium in CHROMIUM.',
    );
  }
};

installPackages();
installBrowser();

const scratch = mkdtempSync(join(tmpdir(), 'orvisto-test-'));
process.on('exit', () => rmSync(scratch, { recursive: true, force: true }));
// Without this handler, Ctrl+C would end the process with no `exit` event, and the scratch folder
// would stay. 130 is 128 plus 2, the number of SIGINT.
process.on('SIGINT', () => process.exit(130));

const settingsIn = (file) => parseEnv(readFileSync(file, 'utf8'));

/**
 * Later entries win, so the sandbox's profile overrides variables of the same name from the shell.
 */
const env = {
  ...process.env,
  ...settingsIn('sandbox/profile.env'),
  CI: 'true',
  EXPO_OFFLINE: '1',
  EXPO_NO_TELEMETRY: '1',
};

/** Runs a tool from the installed packages. npm has put them on the PATH. */
const run = (command, options) =>
  new Promise((done) => {
    const child = spawn(command, {
      shell: true,
      stdio: ['ignore', 'pipe', 'pipe'],
      env,
      ...options,
    });
    let output = '';
    for (const stream of [child.stdout, child.stderr]) {
      stream.setEncoding('utf8').on('data', (text) => {
        output += text;
      });
    }
    // A failed start resolves too, with `ok: false`. A rejection would break off the steps that
    // run beside this one.
    child.on('error', (error) => done({ ok: false, output: String(error) }));
    child.on('close', (code) => done({ ok: code === 0, output }));
  });

let passed = 0;
let failed = 0;

/** Runs a step and writes one line about it. The output of the step is shown only if it has failed. */
const step = async (name, work) => {
  const start = Date.now();
  const { ok, output, tests } = await work();
  // A tool that fails although its report names no failed test counts as 1. With 3 failed tests it
  // counts as 3, not 4.
  const bad = Math.max(tests?.failed ?? 0, ok ? 0 : 1);
  passed += tests?.passed ?? (ok ? 1 : 0);
  failed += bad;
  const seconds = `${((Date.now() - start) / 1000).toFixed(1)} s`.padStart(8);
  const count = tests ? `  ${tests.passed} passed, ${bad} failed` : '';
  console.log(`${bad === 0 ? 'ok    ' : 'FAILED'} ${seconds}  ${name}${count}`);
  if (bad > 0) {
    console.log(`\n${output.trim()}\n`);
  }
  return ok;
};

const tool = (name, command, more) => step(name, () => run(command, { env: { ...env, ...more } }));

/**
 * Runs a tool that has tests and writes a report on them. If there is no report, the tool has crashed, which counts as
 * one failure.
 */
const tests = (name, command, report, count, more) =>
  step(name, async () => {
    const result = await run(command, { env: { ...env, ...more } });
    try {
      return { ...result, tests: count(JSON.parse(readFileSync(report, 'utf8'))) };
    } catch {
      return { ...result, ok: false };
    }
  });

/** Makes the Android project in a copy of this folder, because Expo also changes the scripts in package.json. */
const projectForPhones = async () => {
  const copy = join(scratch, 'project');
  const left = /^(node_modules|android|dist.*|test-results|\.git|\.expo)$/;
  // The filter looks at the last part of each path, so these names are left out at any depth.
  cpSync('.', copy, { recursive: true, filter: (path) => !left.test(basename(path)) });
  symlinkSync(resolve('node_modules'), join(copy, 'node_modules'), 'junction');
  const made = await run('expo prebuild --platform android --no-install', { cwd: copy });
  const drawing = 'android/app/src/main/res/drawable-mdpi/splashscreen_logo.png';
  const template = ['-xzOf', 'node_modules/expo/template.tgz', `package/${drawing}`];
  const placeholder = spawnSync('tar', template).stdout;
  // Equal bytes mean that the template's picture was not replaced by the app's own. The file is
  // read only after a successful prebuild, since it may not exist otherwise.
  if (made.ok && readFileSync(join(copy, drawing)).equals(placeholder)) {
    return { ok: false, output: 'Phones would show a placeholder while the app starts.' };
  }
  return made;
};

/**
 * Skipped tests count as failed: of 10 tests with 8 passed and 1 skipped, 2 are failures. Suites
 * that could not run are added.
 */
const unitTests = () => {
  const report = join(scratch, 'unit.json');
  return tests(
    'unit tests',
    `jest --ci --silent --json --outputFile="${report}"`,
    report,
    (found) => ({
      passed: found.numPassedTests,
      failed: found.numTotalTests - found.numPassedTests + found.numRuntimeErrorTestSuites,
    }),
  );
};

/**
 * Port 0 lets the system choose. The server is closed so that the browser tests can use the port.
 */
const freePort = async () => {
  const server = createServer().listen(0, '127.0.0.1');
  await once(server, 'listening');
  const { port } = server.address();
  server.close();
  return String(port);
};

const browserRoads = async () => {
  const report = join(scratch, 'roads.json');
  await tests(
    'browser roads',
    'playwright test --reporter=list,json',
    report,
    ({ stats }) => ({
      passed: stats.expected,
      failed: stats.unexpected + stats.flaky + stats.skipped,
    }),
    { PLAYWRIGHT_JSON_OUTPUT_FILE: report, PORT: process.env.PORT ?? (await freePort()) },
  );
};

await Promise.all([
  tool('types', 'tsc --noEmit'),
  tool('lint', 'biome ci --error-on-warnings .'),
  tool('dead code', 'knip'),
  step('Gradle project', projectForPhones),
]);
// The unit tests have time limits, so they run alone. On a slow machine they would fail beside other steps.
await unitTests();
/**
 * The bundles can be made together because the Android one has an output folder of its own.
 */
const [webBundle] = await Promise.all([
  tool('web bundle', 'expo export --platform web'),
  tool(
    'Android bundle',
    'expo export --platform android --output-dir dist-android',
    settingsIn('sandbox/phone.env'),
  ),
]);
if (webBundle) {
  await browserRoads();
} else {
  // Counts as one failure, so that a run without browser tests can't pass.
  await step('browser roads', () => ({ ok: false, output: 'Not walked: there is no web bundle.' }));
}

console.log(`${passed} passed, ${failed} failed`);
process.exitCode = failed > 0 ? 1 : 0;
