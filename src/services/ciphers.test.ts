/*
 * Compares the ciphers with Node's own crypto where the output is fixed, and otherwise checks the
 * form of the text and the way back. The AES-CBC tests share the module's map of keys, so the
 * salts at the start of the texts show when a key was reused.
 */
import { createCipheriv, createHash, pbkdf2Sync } from 'node:crypto';
import { deriveKey } from '@/platform/deriveKey';
import { aesUtil, forgetKeys, kwyxEncrypt } from './ciphers';

test.each(['sha1', 'sha256'] as const)(
  'the key by %s is the one that the servers derive',
  async (hash) => {
    const salt = Uint8Array.from({ length: 32 }, (_, place) => place * 7);
    const key = await deriveKey(hash, 'पास phrase', salt, 1989, 32);
    expect(Buffer.from(key)).toEqual(pbkdf2Sync('पास phrase', salt, 1989, 32, hash));
  },
);

// The length is 96 hex digits plus Base64 of the padded blocks. Sixteen bytes gain a whole block
// of padding: 32 bytes give 44 characters, so 140. The Hindi row has 17 bytes and also fills two
// blocks.
test.each([
  ['', 120],
  ['sixteen letters!', 140],
  ['आधार 1234', 140],
])('%j is enciphered anew each time, and can be deciphered', async (plain, length) => {
  const [first, second] = await Promise.all([
    aesUtil.encrypt('p', plain),
    aesUtil.encrypt('p', plain),
  ]);
  expect(first).not.toBe(second);
  expect(first).toMatch(/^[0-9a-f]{96}[A-Za-z0-9+/]+=*$/);
  expect(first).toHaveLength(length);
  expect(await aesUtil.decrypt('p', first)).toBe(plain);
});

test('a pass phrase has one key until the session ends, and older texts can still be deciphered later', async () => {
  const phrases = ['p', 'p', 'q'];
  const seal = () => Promise.all(phrases.map((phrase) => aesUtil.encrypt(phrase, 'same')));
  const texts = [...(await seal()), ...(await seal())];
  expect(new Set(texts).size).toBe(6);
  // The first 64 digits are the salt, so two phrases give two salts, although six IVs make six
  // different texts.
  expect(new Set(texts.map((text) => text.slice(0, 64))).size).toBe(2);
  forgetKeys();
  texts.push(...(await seal()));
  // The new keys add two salts. The older texts then need their keys derived again from the salt
  // that they carry.
  expect(new Set(texts.map((text) => text.slice(0, 64))).size).toBe(4);
  for (const [place, text] of texts.entries()) {
    expect(await aesUtil.decrypt(phrases[place % 3] ?? '', text)).toBe('same');
  }
});

test('deciphering fails if a part of the text is missing', async () => {
  const sealed = await aesUtil.encrypt('right', '123412341234');
  // Sixty characters end inside the salt, which leaves no IV and no enciphered bytes.
  await expect(aesUtil.decrypt('right', sealed.slice(0, 60))).rejects.toThrow();
  await expect(aesUtil.decrypt('right', '')).rejects.toThrow();
});

// The last row has 30,001 bytes, and its first piece of 3,072 ends after two of a letter's three
// bytes.
test.each([
  ['a short text', '{"a":"ब"}'],
  ['no text', ''],
  ['a text as long as one piece', 'x'.repeat(3072)],
  ['letters that begin in one piece and end in the next', `a${'ब'.repeat(10_000)}`],
])("the payload cipher is the servers' AES-ECB under the phrase's digest: %s", async (_, plain) => {
  const cipher = createCipheriv('aes-256-ecb', createHash('sha256').update('जन').digest(), null);
  const expected = cipher.update(plain, 'utf8', 'base64') + cipher.final('base64');
  expect(await kwyxEncrypt.encrypt('जन', plain)).toBe(expected);
  expect(await kwyxEncrypt.decrypt('जन', expected)).toBe(plain);
});

test('the screen draws while a photo is enciphered', async () => {
  let now = 0;
  // Each reading moves the clock on by 5, so time passes however fast the machine is.
  jest.spyOn(Date, 'now').mockImplementation(() => {
    now += 5;
    return now;
  });
  const draw = jest.fn();
  // The timer can fire before the result only if the cipher gives way to it between pieces.
  setTimeout(draw);
  const sealed = await kwyxEncrypt.encrypt('p', 'x'.repeat(100_000));
  expect(draw).toHaveBeenCalled();
  draw.mockClear();
  setTimeout(draw);
  await kwyxEncrypt.decrypt('p', sealed);
  expect(draw).toHaveBeenCalled();
  jest.restoreAllMocks();
});
