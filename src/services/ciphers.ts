import { cbc, ecb } from '@noble/ciphers/aes.js';
import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, hexToBytes, utf8ToBytes } from '@noble/hashes/utils.js';
import { fromByteArray, toByteArray } from 'base64-js';
import { getRandomBytes } from 'expo-crypto';
import { deriveKey } from '../platform/deriveKey';
import { deployment } from '../settings/deployment';

const ROUNDS = 1989;
const KEY_BYTES = 32;
const SALT_HEX = 64;
const IV_HEX = 32;

const key = (passPhrase: string, salt: Uint8Array): Promise<Uint8Array> =>
  deriveKey(deployment.keyHash, passPhrase, salt, ROUNDS, KEY_BYTES);

const text = (bytes: Uint8Array): string => new TextDecoder().decode(bytes);

/** One text in, one text out: salt and IV as hex, then the Base64 of the AES-CBC cipher text. */
export const aesUtil = {
  async encrypt(passPhrase: string, plain: string): Promise<string> {
    const iv = getRandomBytes(IV_HEX / 2);
    const salt = getRandomBytes(SALT_HEX / 2);
    const sealed = cbc(await key(passPhrase, salt), iv).encrypt(utf8ToBytes(plain));
    return bytesToHex(salt) + bytesToHex(iv) + fromByteArray(sealed);
  },

  /** Fails for a text of another form, and nearly always for another pass phrase. */
  async decrypt(passPhrase: string, sealed: string): Promise<string> {
    const salt = hexToBytes(sealed.slice(0, SALT_HEX));
    const iv = hexToBytes(sealed.slice(SALT_HEX, SALT_HEX + IV_HEX));
    const cipherText = toByteArray(sealed.slice(SALT_HEX + IV_HEX));
    return text(cbc(await key(passPhrase, salt), iv).decrypt(cipherText));
  },

  /** The SHA-256 digest as 64 lower-case hex digits. */
  encryptToSHA256: (plain: string): string => bytesToHex(sha256(utf8ToBytes(plain))),
};

/** Whole request and reply bodies of the senior-citizen services, as one Base64 text. */
export const kwyxEncrypt = {
  encrypt: (passPhrase: string, plain: string): string =>
    fromByteArray(ecb(sha256(utf8ToBytes(passPhrase))).encrypt(utf8ToBytes(plain))),
  decrypt: (passPhrase: string, sealed: string): string =>
    text(ecb(sha256(utf8ToBytes(passPhrase))).decrypt(toByteArray(sealed))),
};
