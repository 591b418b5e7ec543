import { existsSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

/** Base64 of the PNG that bears a person's first name; most people have none. */
export function portraitOf(name: string): string | undefined {
  const [first = ''] = name.toLowerCase().replace('dr ', '').split(' ');
  const file = join(__dirname, 'photos', `${first}.png`);
  return existsSync(file) ? readFileSync(file, 'base64') : undefined;
}
