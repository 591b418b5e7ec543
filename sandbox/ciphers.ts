import { createCipheriv, createDecipheriv, createHash, pbkdf2Sync, randomBytes } from 'node:crypto';
import { settings } from './settings';

const key = (passPhrase: string, salt: Buffer): Buffer =>
  pbkdf2Sync(passPhrase, salt, 1989, 32, settings.keyHash);

/** The text cipher. Its result holds the salt and the IV in hex, then the ciphertext in Base64. */
export function encipher(passPhrase: string, text: string): string {
  const salt = randomBytes(32);
  const iv = randomBytes(16);
  const cipher = createCipheriv('aes-256-cbc', key(passPhrase, salt), iv);
  const sealed = Buffer.concat([cipher.update(text, 'utf8'), cipher.final()]);
  return salt.toString('hex') + iv.toString('hex') + sealed.toString('base64');
}

/** Gives undefined for a text that was not enciphered with this pass phrase. */
export function decipher(passPhrase: string, sealed: string): string | undefined {
  if (!/^[0-9a-f]{96}[A-Za-z0-9+/]+=*$/.test(sealed)) {
    return undefined;
  }
  const salt = Buffer.from(sealed.slice(0, 64), 'hex');
  const iv = Buffer.from(sealed.slice(64, 96), 'hex');
  return opened(createDecipheriv('aes-256-cbc', key(passPhrase, salt), iv), sealed.slice(96));
}

export const digest = (text: string): Buffer => createHash('sha256').update(text).digest();

/** The payload cipher, for whole bodies. The same text gives the same result each time. */
export function encipherPayload(passPhrase: string, text: string): string {
  const cipher = createCipheriv('aes-256-ecb', digest(passPhrase), null);
  return cipher.update(text, 'utf8', 'base64') + cipher.final('base64');
}

export const decipherPayload = (passPhrase: string, sealed: string): string | undefined =>
  opened(createDecipheriv('aes-256-ecb', digest(passPhrase), null), sealed);

function opened(open: ReturnType<typeof createDecipheriv>, sealed: string): string | undefined {
  try {
    const bytes = Buffer.concat([open.update(sealed, 'base64'), open.final()]);
    return new TextDecoder('utf-8', { fatal: true }).decode(bytes);
  } catch {
    return undefined;
  }
}
