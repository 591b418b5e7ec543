import { spawnSync } from 'node:child_process';
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { dirname, join, resolve } from 'node:path';

const host = 'https://gateway.example';

test('npm run android builds for the servers that .env.local names', () => {
  const folder = mkdtempSync(join(tmpdir(), 'orvisto-start-'));
  const files = {
    '.env.local': `EXPO_PUBLIC_HOST=${host}\nPORT=0`,
    'package-lock.json': '{ "packages": {} }',
    'node_modules/.package-lock.json': '{ "packages": {} }',
    'node_modules/expo/bin/cli': 'console.log(process.argv[2], process.env.EXPO_PUBLIC_HOST);',
  };
  for (const [name, text] of Object.entries(files)) {
    mkdirSync(dirname(join(folder, name)), { recursive: true });
    writeFileSync(join(folder, name), text);
  }
  const { EXPO_PUBLIC_HOST: _, PORT: __, ...env } = process.env;
  const start = [resolve('scripts/start.mjs'), 'phone'];
  const { stdout } = spawnSync(process.execPath, start, { cwd: folder, env, encoding: 'utf8' });
  rmSync(folder, { recursive: true });
  expect(stdout).toContain(`run:android ${host}`);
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
