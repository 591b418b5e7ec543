import { cbc, ecb } from '@noble/ciphers/aes.js';
import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, hexToBytes, utf8ToBytes } from '@noble/hashes/utils.js';
import { fromByteArray, toByteArray } from 'base64-js';
import { getRandomBytes } from 'expo-crypto';
import { deriveKey } from '@/platform/deriveKey';
import { startSlice } from '@/platform/slices';
import { deployment } from '@/settings/deployment';

const ROUNDS = 1989;
const KEY_BYTES = 32;
const SALT_HEX = 64;
const IV_HEX = 32;

const text = (bytes: Uint8Array): string => new TextDecoder().decode(bytes);

interface Key {
  /** In hexadecimal digits. */
  salt: string;
  bytes: Promise<Uint8Array>;
}

const derive = (passPhrase: string, salt: string): Key => ({
  salt,
  bytes: deriveKey(deployment.keyHash, passPhrase, hexToBytes(salt), ROUNDS, KEY_BYTES),
});

const newKey = (passPhrase: string): Key =>
  derive(passPhrase, bytesToHex(getRandomBytes(SALT_HEX / 2)));

/**
 * The keys for enciphering, one for each pass phrase. Making a key takes a phone too long to do it for each text. So
 * all texts with one pass phrase share a key, but each has an IV of its own.
 */
const ownKeys = new Map<string, Key>();

/** Called at the end of a session, because its pass phrases are not used any more. */
export const forgetKeys = (): void => ownKeys.clear();

/**
 * Enciphers and deciphers single texts. An enciphered text begins with the salt and the IV as hexadecimal digits. After
 * them comes the result of AES-CBC in Base64.
 */
export const aesUtil = {
  async encrypt(passPhrase: string, plain: string): Promise<string> {
    const key = ownKeys.get(passPhrase) ?? newKey(passPhrase);
    ownKeys.set(passPhrase, key);
    const iv = getRandomBytes(IV_HEX / 2);
    const sealed = cbc(await key.bytes, iv).encrypt(utf8ToBytes(plain));
    return key.salt + bytesToHex(iv) + fromByteArray(sealed);
  },

  /** Fails if the text has another form. It nearly always fails if the pass phrase is wrong. */
  async decrypt(passPhrase: string, sealed: string): Promise<string> {
    const salt = sealed.slice(0, SALT_HEX);
    const iv = hexToBytes(sealed.slice(SALT_HEX, SALT_HEX + IV_HEX));
    const cipherText = toByteArray(sealed.slice(SALT_HEX + IV_HEX));
    const own = ownKeys.get(passPhrase);
    const key = own?.salt === salt ? own : derive(passPhrase, salt);
    return text(cbc(await key.bytes, iv).decrypt(cipherText));
  },

  /** The SHA-256 digest as 64 lower-case hex digits. */
  encryptToSHA256: (plain: string): string => bytesToHex(sha256(utf8ToBytes(plain))),
};

/**
 * The number of bytes that are enciphered in one step. It fits whole blocks of the cipher and whole groups of Base64,
 * so that the results can be joined as texts.
 */
const PIECE = 3072;
const PIECE_AS_TEXT = (PIECE / 3) * 4;

/**
 * Enciphers and deciphers the whole bodies of the calls for senior citizens. The bodies hold photos and cards, so this
 * is done in slices: in one step it would stop the screen.
 */
export const kwyxEncrypt = {
  async encrypt(passPhrase: string, plain: string): Promise<string> {
    const digest = sha256(utf8ToBytes(passPhrase));
    const bytes = utf8ToBytes(plain);
    const slice = startSlice();
    let sealed = '';
    let at = 0;
    for (; at + PIECE <= bytes.length; at += PIECE) {
      const piece = bytes.subarray(at, at + PIECE);
      sealed += fromByteArray(ecb(digest, { disablePadding: true }).encrypt(piece));
      if (slice.isOver()) {
        await slice.next();
      }
    }
    return sealed + fromByteArray(ecb(digest).encrypt(bytes.subarray(at)));
  },

  /** Fails if the text has another form. It nearly always fails if the pass phrase is wrong. */
  async decrypt(passPhrase: string, sealed: string): Promise<string> {
    const digest = sha256(utf8ToBytes(passPhrase));
    const decoder = new TextDecoder();
    const slice = startSlice();
    let plain = '';
    let at = 0;
    for (; at + PIECE_AS_TEXT < sealed.length; at += PIECE_AS_TEXT) {
      const piece = toByteArray(sealed.slice(at, at + PIECE_AS_TEXT));
      // A letter of several bytes may begin in one piece and end in the next.
      plain += decoder.decode(ecb(digest, { disablePadding: true }).decrypt(piece), {
        stream: true,
      });
      if (slice.isOver()) {
        await slice.next();
      }
    }
    return plain + decoder.decode(ecb(digest).decrypt(toByteArray(sealed.slice(at))));
  },
};
