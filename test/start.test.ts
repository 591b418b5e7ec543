/*
 * Runs the start script and the Metro configuration in child processes, and judges them by their
 * output and exit status. The two tests of the start script fill a temporary folder with a small
 * project and run the script there. The last test loads the configuration from the working
 * directory instead, so the tests have to run from the root of the project.
 */
import { spawn, spawnSync } from 'node:child_process';
import { once } from 'node:events';
import { mkdirSync, mkdtempSync, rmSync, symlinkSync, writeFileSync } from 'node:fs';
import { get } from 'node:http';
import { type AddressInfo, createServer } from 'node:net';
import { tmpdir } from 'node:os';
import { dirname, join, resolve } from 'node:path';

const host = 'https://gateway.example';
const start = resolve('scripts/start.mjs');
/**
 * Without these two, a value from the shell can't reach a child process unless a test passes it
 * on.
 */
const { EXPO_PUBLIC_HOST: _, PORT: __, ...env } = process.env;

let folder: string;
beforeEach(() => {
  folder = mkdtempSync(join(tmpdir(), 'orvisto-start-'));
});
// This removes a link to `node_modules` but not the packages behind it.
afterEach(() => rmSync(folder, { recursive: true }));

function write(files: Record<string, string>): void {
  for (const [name, text] of Object.entries(files)) {
    mkdirSync(dirname(join(folder, name)), { recursive: true });
    writeFileSync(join(folder, name), text);
  }
}

async function freePort(): Promise<string> {
  // Port 0 lets the system choose a free port.
  const server = createServer().listen(0);
  await once(server, 'listening');
  const { port } = server.address() as AddressInfo;
  server.close();
  return String(port);
}

test('npm run android builds for the servers that .env.local names', () => {
  write({
    '.env.local': `EXPO_PUBLIC_HOST=${host}\nPORT=0`,
    'package-lock.json': '{ "packages": {} }',
    'node_modules/.package-lock.json': '{ "packages": {} }',
    'node_modules/expo/bin/cli': 'console.log(process.argv[2], process.env.EXPO_PUBLIC_HOST);',
  });
  const { stdout } = spawnSync(process.execPath, [start, 'phone'], {
    cwd: folder,
    env,
    encoding: 'utf8',
  });
  expect(stdout).toContain(`run:android ${host}`);
});

test('npm start says which line can’t be compiled, and hides what else Expo says', async () => {
  write({
    'app.json': '{ "expo": { "name": "App", "slug": "app", "platforms": ["web"] } }',
    'index.js': '',
    'late.js': "import './missing';",
    'package.json': '{ "main": "index.js" }',
    'package-lock.json': '{ "packages": {} }',
  });
  symlinkSync(resolve('node_modules'), join(folder, 'node_modules'));
  const port = await freePort();
  const child = spawn(process.execPath, [start], {
    cwd: folder,
    env: { ...env, EXPO_PUBLIC_HOST: host, NODE_ENV: 'development', PORT: port },
    timeout: 20_000,
  });
  let said = '';
  for (const stream of [child.stdout, child.stderr]) {
    stream.setEncoding('utf8').on('data', (text) => {
      said += text;
      // The missing import is only reached when `late.js` is requested, because `index.js` is
      // empty.
      if (text.includes('Orvisto:')) {
        get(`http://localhost:${port}/late.bundle?platform=web&dev=true`);
      }
      if (text.includes('missing')) {
        child.kill();
      }
    });
  }
  // `close` comes after both streams have ended, so `said` is complete. If the error never
  // appears, the timeout ends the child.
  await once(child, 'close');
  expect(said).toContain(`Unable to resolve "./missing" from "late.js"\n> 1 | import './missing'`);
  expect(said).not.toContain('Bundl');
});

test('a build for phones fails without a host', () => {
  const ask = "require('./metro.config').serializer.getPolyfills({ platform: 'android' })";
  const build = (EXPO_PUBLIC_HOST: string) =>
    spawnSync(process.execPath, ['-e', ask], {
      env: { ...process.env, EXPO_PUBLIC_HOST },
      encoding: 'utf8',
    });
  expect(build(host).status).toBe(0);
  expect(build('').stderr).toContain('EXPO_PUBLIC_HOST is empty');
});
