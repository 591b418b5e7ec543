import { spawn, spawnSync } from 'node:child_process';
import { once } from 'node:events';
import { existsSync, readFileSync } from 'node:fs';
import { createServer } from 'node:net';
import { join } from 'node:path';
import { setTimeout as wait } from 'node:timers/promises';
import { parseEnv } from 'node:util';
import { installPackages } from './packages.mjs';

// The settings in this file count as if they stood in the environment, which wins where both have one.
if (existsSync('.env.local')) {
  process.loadEnvFile('.env.local');
}
const { env } = process;

const mustBeFree = async (port, variable) => {
  const probe = createServer().listen(Number(port), '127.0.0.1');
  try {
    await once(probe, 'listening');
  } catch {
    console.error(
      `Port ${port} is taken. Choose another: ${variable}=${Number(port) + 100} npm start`,
    );
    process.exit(1);
  }
  probe.close();
};

/** Runs until either this command or the program ends; both then end together. Gives what a piped one has said. */
const start = (name, args, options) => {
  const child = spawn(process.execPath, args, options);
  let said = '';
  for (const stream of [child.stdout, child.stderr]) {
    stream?.setEncoding('utf8').on('data', (text) => {
      said = (said + text).slice(-10_000);
    });
  }
  process.on('exit', () => child.kill());
  child.on('close', () => {
    console.error(`${said}The ${name} has ended.`);
    process.exit(1);
  });
  return () => said;
};

/** The answer of a server that may still be starting. */
const answer = async (address) => {
  for (;;) {
    try {
      return await fetch(address);
    } catch {
      await wait(200);
    }
  }
};

const inBrowser = async (port) => {
  const address = `http://localhost:${port}`;
  const args = ['node_modules/expo/bin/cli', 'start', '--localhost', '--port', port];
  // Expo chats, and would bury the codes that the sandbox shows: it is heard only when something went wrong.
  const said = start('app', args, {
    env: { ...env, EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' },
    stdio: 'pipe',
  });
  // It compiles the app when first asked for it: better now than before the eyes of whoever opens it.
  const page = await (await answer(address)).text();
  const compiled = await answer(address + /<script src="([^"]+)"/.exec(page)?.[1]);
  if (!compiled.ok) {
    console.error(said());
  }
  await compiled.text();
  return address;
};

/** The phone reaches this machine's ports under its own address: Expo sees to its own, this to the sandbox's. */
const reachSandbox = (port) => {
  const home = env.ANDROID_HOME ?? env.ANDROID_SDK_ROOT;
  const adb = home ? join(home, 'platform-tools', 'adb') : 'adb';
  if (spawnSync(adb, ['reverse', `tcp:${port}`, `tcp:${port}`]).status !== 0) {
    console.error(
      'No phone answers. Connect one that allows debugging, or start an emulator; the Android SDK must be\n' +
        'on the PATH or named in ANDROID_HOME.',
    );
    process.exit(1);
  }
};

const onPhone = (port) => {
  const expo = 'node_modules/expo/bin/cli';
  // A project that is only brought up to date keeps what Gradle has built.
  const project = ['prebuild', '--platform', 'android', '--no-install', '--no-clean'];
  const { status } = spawnSync(process.execPath, [expo, ...project], { env, stdio: 'inherit' });
  if (status !== 0) {
    process.exit(1);
  }
  start('app', [expo, 'run:android', '--port', port], { env, stdio: 'inherit' });
  return 'the app on your phone';
};

const isForPhone = process.argv[2] === 'phone';
const startApp = isForPhone ? onPhone : inBrowser;

for (const signal of ['SIGINT', 'SIGTERM']) {
  process.on(signal, () => process.exit());
}

installPackages();

const port = env.PORT ?? '8081';
await mustBeFree(port, 'PORT');

if (env.EXPO_PUBLIC_HOST) {
  console.log(`Starting the app for the servers at ${env.EXPO_PUBLIC_HOST} …`);
  console.log(`Orvisto: ${await startApp(port)}`);
} else {
  const sandboxPort = env.SANDBOX_PORT ?? '8091';
  await mustBeFree(sandboxPort, 'SANDBOX_PORT');
  const sandbox = `http://127.0.0.1:${sandboxPort}`;
  if (isForPhone) {
    reachSandbox(sandboxPort);
  }
  for (const [name, value] of Object.entries(
    parseEnv(readFileSync('sandbox/profile.env', 'utf8')),
  )) {
    // A host without an address, or a path, means the place that the app came from. Here the sandbox is another one.
    const own = name.endsWith('_HOST') || value.startsWith('/') ? sandbox + value : value;
    // .env.local may still hold the phrases of other servers, which the sandbox would refuse.
    env[name] = own || (env[name] ?? '');
  }
  console.log('Starting the app and the sandbox, its stand-in for the real servers …');
  const address = await startApp(port);
  // Its first words are where to go and who to be, so it starts last.
  start('sandbox', ['--import', 'tsx', 'sandbox/main.ts'], {
    env: { ...env, PORT: sandboxPort, APP_ADDRESS: address },
    stdio: 'inherit',
  });
}
