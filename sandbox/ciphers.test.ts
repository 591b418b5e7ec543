/*
 * Checks both ciphers against fixed results, so that a change of key derivation, mode or layout
 * fails here.
 */
import { decipher, decipherPayload, encipher, encipherPayload } from './ciphers';

test('the text cipher opens a text that another implementation sealed, and refuses others', () => {
  const sealed =
    '000102030405060708090a0b0c0d0e0f101112131415161718191a1b1c1d1e1f' +
    '6465666768696a6b6c6d6e6f70717273' +
    'b+xbvUBXj7eZD1/WPAtSIeWIH8cOW1Wz/SETclzXMOg=';
  expect(decipher('a pass phrase', sealed)).toBe('नमस्ते 1234');
  expect(decipher('another phrase', sealed)).toBeUndefined();
  // The cut moves the first "b" of the Base64 into the hex part, so the pattern still matches. The
  // 31 bytes that are left are no whole number of blocks, and deciphering fails on that.
  expect(decipher('a pass phrase', sealed.slice(1))).toBeUndefined();
  expect(decipher('a pass phrase', encipher('a pass phrase', ''))).toBe('');
});

test('the payload cipher gives the known text and opens it', () => {
  const sealed = encipherPayload('pass', 'x');
  expect(sealed).toBe('3SQLDW4z7kQ6HVs/sT+sIg==');
  expect(decipherPayload('pass', sealed)).toBe('x');
});
