import { hmac } from '@noble/hashes/hmac.js';
import { sha1 } from '@noble/hashes/legacy.js';
import { sha256 } from '@noble/hashes/sha2.js';
import { utf8ToBytes } from '@noble/hashes/utils.js';
import { pause, startSlice } from './slices';

let turn: Promise<unknown> = Promise.resolve();

/**
 * PBKDF2 in slices. A phone takes hundreds of milliseconds for one key.
 * It stands alone so that native code can take its place once somebody can measure on a phone.
 */
async function derive(
  hashName: 'sha1' | 'sha256',
  passPhrase: string,
  salt: Uint8Array,
  rounds: number,
  length: number,
): Promise<Uint8Array> {
  const keyed = hmac.create(hashName === 'sha1' ? sha1 : sha256, utf8ToBytes(passPhrase));
  const work = keyed._cloneInto();
  const key = new Uint8Array(length);
  const slice = startSlice();
  for (let block = 1, filled = 0; filled < length; block++) {
    const counter = new Uint8Array([0, 0, 0, block]);
    const step = keyed._cloneInto(work).update(salt).update(counter).digest();
    const sum = step.slice();
    for (let round = 1; round < rounds; round++) {
      keyed._cloneInto(work).update(step).digestInto(step);
      for (let i = 0; i < sum.length; i++) {
        sum[i] = (sum[i] ?? 0) ^ (step[i] ?? 0);
      }
      if (round % 16 === 0 && slice.isOver()) {
        await slice.next();
      }
    }
    key.set(sum.subarray(0, length - filled), filled);
    filled += sum.length;
  }
  return key;
}

/** One key at a time: the numbers of ten members would otherwise fill every frame with ten slices. */
export function deriveKey(...task: Parameters<typeof derive>): Promise<Uint8Array> {
  const key = turn.then(() => derive(...task));
  turn = key.catch(() => undefined).then(pause);
  return key;
}
