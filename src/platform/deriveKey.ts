import { sha1 } from '@noble/hashes/legacy.js';
import { pbkdf2Async } from '@noble/hashes/pbkdf2.js';
import { sha256 } from '@noble/hashes/sha2.js';
import { pause, SLICE } from './slices';

let turn: Promise<unknown> = Promise.resolve();

/**
 * Makes a key with PBKDF2, in short slices, because one key takes a phone hundreds of milliseconds. This function is
 * separate, so that native code can replace it when its speed has been measured on a phone.
 */
const derive = (
  hashName: 'sha1' | 'sha256',
  passPhrase: string,
  salt: Uint8Array,
  rounds: number,
  length: number,
): Promise<Uint8Array> =>
  pbkdf2Async(hashName === 'sha1' ? sha1 : sha256, passPhrase, salt, {
    c: rounds,
    dkLen: length,
    asyncTick: SLICE,
  });

/**
 * Makes only one key at a time. Otherwise the Aadhaar numbers of ten members would fill every frame with ten slices,
 * and the screen would stop drawing.
 */
export function deriveKey(...task: Parameters<typeof derive>): Promise<Uint8Array> {
  const key = turn.then(() => derive(...task));
  turn = key.catch(() => undefined).then(pause);
  return key;
}
