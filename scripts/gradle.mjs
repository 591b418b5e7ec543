import { spawnSync } from 'node:child_process';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';

/**
 * The arguments that let Expo write the Gradle project. The template is named, since Expo's own choice is for another
 * version, and packed from the installed packages, since it would be fetched otherwise.
 */
export const gradleProject = (scratch) => {
  const source = import.meta.resolve('expo-template-bare-minimum/package.json');
  const packages = fileURLToPath(new URL('..', source));
  const template = join(scratch, 'template.tgz');
  const args = ['-czf', template, '-C', packages, 'expo-template-bare-minimum'];
  const { status, stderr } = spawnSync('tar', args, { encoding: 'utf8' });
  if (status !== 0) {
    throw new Error(`The template of the Gradle project can't be packed: ${stderr}`);
  }
  return ['prebuild', '--platform', 'android', '--no-install', '--template', template];
};
