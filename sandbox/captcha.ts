import { randomInt } from 'node:crypto';
import { crc32, deflateSync } from 'node:zlib';

/**
 * Letters that are hard to confuse with each other. Each is drawn by strokes through points (x, y) of a 4 by 6 grid.
 */
const letters: Readonly<Record<string, string>> = {
  A: '06 20 46, 14 34',
  E: '40 00 06 46, 03 33',
  F: '40 00 06, 03 33',
  H: '00 06, 40 46, 03 43',
  K: '00 06, 40 03 46',
  M: '06 00 23 40 46',
  N: '06 00 46 40',
  P: '06 00 30 41 42 33 03',
  R: '06 00 30 41 42 33 03, 23 46',
  T: '00 40, 20 26',
  W: '00 16 22 36 40',
  X: '00 46, 40 06',
  Y: '00 23 40, 23 26',
  4: '36 30 04 44',
  7: '00 40 16',
};
const alphabet = Object.keys(letters);

export const captchaText = (): string =>
  Array.from({ length: 6 }, () => alphabet[randomInt(alphabet.length)]).join('');

const unit = 6;
const cell = 6 * unit;
const width = 6 * cell + 2 * unit;
const height = 12 * unit;
const thickness = 5;

type Line = readonly [x: number, y: number, toX: number, toY: number];

/** The lines of the letter at a place in the text. Letters are a little tilted, and stand at different heights. */
function linesOf(letter: string, place: number): Line[] {
  const left = unit * 2 + place * cell;
  const top = unit * (2 + randomInt(21) / 10);
  const tilt = (randomInt(7) - 3) / 20;
  return (letters[letter] ?? '').split(', ').flatMap((stroke) => {
    const points = stroke.split(' ').map(([x, y]) => {
      return [left + unit * (Number(x) + tilt * (3 - Number(y))), top + unit * Number(y)] as const;
    });
    return points.slice(1).map((to, index): Line => [...(points[index] ?? to), ...to]);
  });
}

function distance(x: number, y: number, [x1, y1, x2, y2]: Line): number {
  const [dx, dy] = [x2 - x1, y2 - y1];
  const along = ((x - x1) * dx + (y - y1) * dy) / (dx * dx + dy * dy);
  const nearest = Math.min(1, Math.max(0, along));
  return Math.hypot(x - x1 - nearest * dx, y - y1 - nearest * dy);
}

/** Draws a text as a PNG in shades of grey. */
export function drawCaptcha(text: string): Buffer {
  const lines = Array.from(text, linesOf);
  const shade = (x: number, y: number): number => {
    const near = lines[Math.floor((x - unit) / cell)] ?? [];
    const edge = Math.min(...near.map((line) => distance(x, y, line))) - thickness / 2;
    return Math.round(40 + 205 * Math.min(1, Math.max(0, edge + 0.5)));
  };
  const rows = Array.from({ length: height }, (_, y) => [
    0, // each row of a PNG begins with a filter number, and 0 means no filter
    ...Array.from({ length: width }, (__, x) => shade(x, y)),
  ]);
  return Buffer.concat([
    Buffer.from('\x89PNG\r\n\x1a\n', 'latin1'),
    chunk('IHDR', [...bigEndian(width), ...bigEndian(height), 8, 0, 0, 0, 0]),
    chunk('IDAT', deflateSync(Uint8Array.from(rows.flat()))),
    chunk('IEND', []),
  ]);
}

function bigEndian(value: number): Buffer {
  const bytes = Buffer.alloc(4);
  bytes.writeUInt32BE(value);
  return bytes;
}

function chunk(name: string, data: Uint8Array | readonly number[]): Buffer {
  const content = Buffer.concat([Buffer.from(name, 'latin1'), Uint8Array.from(data)]);
  return Buffer.concat([bigEndian(data.length), content, bigEndian(crc32(content))]);
}
