import { spawn, spawnSync } from 'node:child_process';
import { once } from 'node:events';
import { existsSync, mkdirSync, openSync, readFileSync } from 'node:fs';
import { createServer } from 'node:net';
import { join } from 'node:path';
import { setTimeout as wait } from 'node:timers/promises';
import { parseEnv } from 'node:util';
import { installPackages } from './packages.mjs';

const { env } = process;
const local = existsSync('.env.local') ? parseEnv(readFileSync('.env.local', 'utf8')) : {};
// The settings of the file are added to the environment, which wins if both have the same one. But an empty host in the
// environment asks for the sandbox, and the sandbox would refuse the pass phrases of the file's servers.
if (!(local.EXPO_PUBLIC_HOST && env.EXPO_PUBLIC_HOST === '')) {
  Object.assign(env, { ...local, ...env });
}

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

/**
 * Starts a program. When it ends, this command ends too, and the other way round. With `stdio: 'pipe'`, the output of
 * the program is shown only when it has ended.
 */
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
};

/** Waits for the answer of a server that may still be starting. */
const answer = async (address) => {
  for (;;) {
    try {
      return await fetch(address);
    } catch {
      await wait(200);
    }
  }
};

/**
 * Shows why a file of the app can't be compiled. `log` is a file to which Expo adds a line of JSON for each of its
 * steps.
 */
const showMistakes = (log) => {
  const file = openSync(log, 'w+');
  let rest = '';
  setInterval(() => {
    // This reads only what is new, because the file stays open. The last line may still be incomplete.
    const lines = (rest + readFileSync(file, 'utf8')).split('\n');
    rest = lines.pop();
    for (const line of lines) {
      const { _e: step, message } = JSON.parse(line);
      if (step === 'metro:bundling:failed') {
        console.error(`\n${message}\n`);
      }
    }
  }, 200);
};

const inBrowser = async (port) => {
  const address = `http://localhost:${port}`;
  const args = ['node_modules/expo/bin/cli', 'start', '--localhost', '--port', port];
  mkdirSync('.expo', { recursive: true });
  const log = `.expo/start-${port}.log`;
  showMistakes(log);
  // Expo writes so much that nobody would find the codes that the sandbox shows. So only mistakes in the app's code are
  // shown, and the whole output if Expo ends.
  start('app', args, {
    env: { ...env, EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', LOG_EVENTS: log },
    stdio: 'pipe',
  });
  // Expo compiles the app at the first request. This request is made here, so that the person who opens the app doesn't
  // have to wait.
  const page = await (await answer(address)).text();
  const compiled = await answer(address + /<script src="([^"]+)"/.exec(page)?.[1]);
  await compiled.text();
  return address;
};

/** Connects a port of the phone with the sandbox's port on this machine. Expo does the same for its own port. */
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
  // With `--no-clean`, Expo keeps the files that Gradle has built before.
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
    // An empty host or a path stands for the address that the app came from. The sandbox has another address here, so
    // that address is added.
    env[name] ||= name.endsWith('_HOST') || value.startsWith('/') ? sandbox + value : value;
  }
  console.log('Starting the app and the sandbox, its stand-in for the real servers …');
  const address = await startApp(port);
  // The sandbox starts last, because its first lines say which address to open and who to sign in as.
  start('sandbox', ['--import', 'tsx', 'sandbox/main.ts'], {
    env: { ...env, PORT: sandboxPort, APP_ADDRESS: address },
    stdio: 'inherit',
  });
}
