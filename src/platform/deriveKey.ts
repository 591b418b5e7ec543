import { sha1 } from '@noble/hashes/legacy.js';
import { pbkdf2Async } from '@noble/hashes/pbkdf2.js';
import { sha256 } from '@noble/hashes/sha2.js';
import { pause, SLICE } from './slices';

let turn: Promise<unknown> = Promise.resolve();

/**
 * PBKDF2 in slices. A phone takes hundreds of milliseconds for one key.
 * It stands alone so that native code can take its place once its speed has been measured on a phone.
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

/** One key at a time: the numbers of ten members would otherwise fill every frame with ten slices. */
export function deriveKey(...task: Parameters<typeof derive>): Promise<Uint8Array> {
  const key = turn.then(() => derive(...task));
  turn = key.catch(() => undefined).then(pause);
  return key;
}
