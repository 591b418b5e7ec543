import { existsSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

/**
 * Reads the photo of a person, in Base64. The file is named after the person's first name. Most people have no photo.
 */
export function portraitOf(name: string): string | undefined {
  const [first = ''] = name.toLowerCase().replace('dr ', '').split(' ');
  const file = join(__dirname, 'photos', `${first}.png`);
  return existsSync(file) ? readFileSync(file, 'base64') : undefined;
}
