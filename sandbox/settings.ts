/*
 * Reads profile.env once, when the module is loaded, and turns its texts into the typed settings
 * that the rest of the sandbox imports.
 */
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { parseEnv } from 'node:util';
import app from '../app.json';

/** The app's build for the sandbox takes its settings from the same file, so that both always agree. */
const profile = parseEnv(readFileSync(join(__dirname, 'profile.env'), 'utf8'));

function needed(name: string): string {
  const value = profile[`EXPO_PUBLIC_${name}`];
  // An empty value counts as missing too, so an incomplete profile stops the sandbox at its start.
  if (!value) {
    throw new Error(`sandbox/profile.env lacks EXPO_PUBLIC_${name}`);
  }
  return value;
}

/**
 * Optional switches have a fallback instead of an error: keyHash, for example, is sha256 unless
 * the profile says exactly sha1.
 */
export const settings = {
  appVersion: app.expo.version,
  hasPathPrefixes: needed('APP_MODE') === 'PROD',
  isNewApp: profile.EXPO_PUBLIC_IS_NEW_APP === '1',
  keyHash: profile.EXPO_PUBLIC_KEY_HASH === 'sha1' ? 'sha1' : 'sha256',
  quotedTextBodies: profile.EXPO_PUBLIC_QUOTED_TEXT_BODIES === '1',
  jumble: needed('JUMBLE'),
  jumble1: needed('JUMBLE1'),
  jumble2: needed('JUMBLE2'),
  secretKey: needed('SECRET_KEY'),
  pairingPhrase: needed('PAIRING_PHRASE'),
  beneficiaryInfo: {
    hmac: Number(needed('BENEFICIARY_INFO_HMAC')),
    token: needed('BENEFICIARY_INFO_TOKEN'),
  },
  wadh: {
    fingerprint: needed('WADH_FINGERPRINT'),
    iris: needed('WADH_IRIS'),
    face: needed('WADH_FACE'),
  },
} as const;
