import { spawnSync } from 'node:child_process';
import { existsSync, readFileSync } from 'node:fs';

const packagesIn = (lock) => JSON.parse(readFileSync(lock, 'utf8')).packages;

/**
 * Whether all packages are installed. npm lists the installed ones in a file. Optional packages may be missing there,
 * because they are for other machines.
 */
const complete = () => {
  const note = 'node_modules/.package-lock.json';
  if (!existsSync(note)) {
    return false;
  }
  const installed = packagesIn(note);
  return Object.entries(packagesIn('package-lock.json')).every(
    ([path, { version, optional, devOptional }]) =>
      path === '' || optional || devOptional || installed[path]?.version === version,
  );
};

export const installPackages = () => {
  if (complete()) {
    return;
  }
  console.log('Installing the packages, which takes a minute …');
  const { status } = spawnSync('npm', ['ci', '--no-audit', '--no-fund', '--loglevel=error'], {
    stdio: 'inherit',
    shell: process.platform === 'win32',
  });
  if (status !== 0) {
    console.error('The packages could not be installed. Is this machine online?');
    process.exit(1);
  }
};
