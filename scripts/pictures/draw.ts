import { execFileSync } from 'node:child_process';
import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { chromium } from '@playwright/test';
import { decode, encode, toRGBA8 } from 'upng-js';
import { pictures } from './pictures';

const folder = join(__dirname, '../../src/Assets/Images');
const iconFont = readFileSync(
  require.resolve(
    '@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts/MaterialIcons.ttf',
  ),
).toString('base64');
const style = `<style>
  @font-face { font-family: Icons; src: url(data:font/ttf;base64,${iconFont}); }
  body { margin: 0; }
  svg { display: block; width: 100vw; height: 100vh; }
</style>`;

/** Flat drawings need few colours, and a table of them makes a file a quarter as large. */
const small = (png: Buffer): Buffer => {
  const image = decode(new Uint8Array(png).buffer);
  return Buffer.from(encode(toRGBA8(image), image.width, image.height, 256));
};

const draw = async (): Promise<void> => {
  const executablePath =
    process.env.CHROMIUM ?? execFileSync('which', ['chromium'], { encoding: 'utf8' }).trim();
  const browser = await chromium.launch({ executablePath });
  const page = await browser.newPage();
  for (const { file, width, height, svg } of pictures) {
    await page.setViewportSize({ width, height });
    await page.setContent(style + svg);
    await page.evaluate(() => document.fonts.ready);
    const path = join(folder, `${file}.png`);
    mkdirSync(dirname(path), { recursive: true });
    writeFileSync(path, small(await page.screenshot({ omitBackground: true })));
  }
  await browser.close();
};

void draw();
