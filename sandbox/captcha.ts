import { randomInt } from 'node:crypto';
import { crc32, deflateSync } from 'node:zlib';

/** Letters that nobody takes for another one, each as seven rows of five dots. */
const letters: Readonly<Record<string, string>> = {
  A: '01110 10001 10001 11111 10001 10001 10001',
  C: '01110 10001 10000 10000 10000 10001 01110',
  E: '11111 10000 10000 11110 10000 10000 11111',
  F: '11111 10000 10000 11110 10000 10000 10000',
  H: '10001 10001 10001 11111 10001 10001 10001',
  K: '10001 10010 10100 11000 10100 10010 10001',
  M: '10001 11011 10101 10101 10001 10001 10001',
  N: '10001 11001 11001 10101 10011 10011 10001',
  P: '11110 10001 10001 11110 10000 10000 10000',
  R: '11110 10001 10001 11110 10100 10010 10001',
  T: '11111 00100 00100 00100 00100 00100 00100',
  W: '10001 10001 10001 10101 10101 11011 10001',
  X: '10001 10001 01010 00100 01010 10001 10001',
  Y: '10001 10001 01010 00100 00100 00100 00100',
  3: '11110 00001 00001 01110 00001 00001 11110',
  4: '00010 00110 01010 10010 11111 00010 00010',
  7: '11111 00001 00010 00100 01000 01000 01000',
  9: '01110 10001 10001 01111 00001 00001 01110',
};
const alphabet = Object.keys(letters);

export const captchaText = (): string =>
  Array.from({ length: 6 }, () => alphabet[randomInt(alphabet.length)]).join('');

const dot = 5;
const width = 46 * dot;
const height = 15 * dot;

/** A PNG of the text: dark letters, each at a height of its own, on a light ground. */
export function drawCaptcha(text: string): Buffer {
  const heights = Array.from(text, () => 2 + randomInt(5));
  const isInk = (x: number, y: number): boolean => {
    const place = Math.floor((x - 3) / 7);
    const rows = letters[text[place] ?? '']?.split(' ');
    return rows?.[y - (heights[place] ?? 0)]?.[(x - 3) % 7] === '1';
  };
  const rows = Array.from({ length: height }, (_, y) => [
    0, // each row begins with the number of its filter: none
    ...Array.from({ length: width }, (__, x) =>
      Number(isInk(Math.floor(x / dot), Math.floor(y / dot))),
    ),
  ]);
  return Buffer.concat([
    Buffer.from('\x89PNG\r\n\x1a\n', 'latin1'),
    chunk('IHDR', [...bigEndian(width), ...bigEndian(height), 8, 3, 0, 0, 0]),
    chunk('PLTE', [0xf5, 0xf3, 0xee, 0x0a, 0x3d, 0x4a]),
    chunk('IDAT', deflateSync(Uint8Array.from(rows.flat()))),
    chunk('IEND', []),
  ]);
}

const bigEndian = (value: number): Buffer => {
  const bytes = Buffer.alloc(4);
  bytes.writeUInt32BE(value);
  return bytes;
};

function chunk(name: string, data: Uint8Array | readonly number[]): Buffer {
  const content = Buffer.concat([Buffer.from(name, 'latin1'), Uint8Array.from(data)]);
  return Buffer.concat([bigEndian(data.length), content, bigEndian(crc32(content))]);
}
