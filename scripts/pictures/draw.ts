/*
 * Draws the listed pictures with Chromium and saves them as PNG files under the project's root.
 * One page is used for all of them in turn: it takes the size of the picture, shows its markup
 * after the shared style, and is photographed. The photo is then reduced to the number of colours
 * that the picture allows. A text that doesn't fit its page stops the run.
 */
import { execFileSync } from 'node:child_process';
import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { chromium } from '@playwright/test';
import { decode, encode, toRGBA8 } from 'upng-js';
import { colors, themeColors } from '@/settings/theme';
import { pictures } from './pictures';

const root = join(__dirname, '../..');
/**
 * The font goes into the style itself, so the page needs no file or network to show icons.
 */
const iconFont = readFileSync(
  require.resolve(
    '@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts/MaterialIcons.ttf',
  ),
).toString('base64');

/**
 * The pages of the privacy policy are laid out for a phone 360 pixels wide. They are drawn larger, so that they look
 * sharp on a phone with more pixels.
 */
const style = `<style>
  @font-face { font-family: Icons; src: url(data:font/ttf;base64,${iconFont}); }
  * { box-sizing: border-box; margin: 0; padding: 0; }
  body > svg { display: block; width: 100vw; height: 100vh; }
  h1 svg { float: right; width: 44px; margin-top: -8px; }
  article { zoom: 2.5; width: 360px; height: 504px; padding: 20px 20px 0; background: ${colors.surface}; color: ${colors.text}; font: 16px/22.5px Roboto, 'Noto Sans', sans-serif; border-bottom: 2px solid ${themeColors.color3}; }
  main { height: 448px; }
  h1 { margin-bottom: 10px; color: ${themeColors.color2}; font-size: 20px; line-height: 27px; }
  main > * + * { margin-top: 8px; }
  ul { padding-left: 16px; }
  li + li { margin-top: 2px; }
  li::marker { color: ${themeColors.color2}; }
  ol { list-style: none; }
  ol li { display: flex; justify-content: space-between; font-size: 15px; line-height: 18px; }
  footer { text-align: center; color: ${colors.quietText}; font-size: 13px; line-height: 28px; }
</style>`;

/** Saves a picture with few colours. Flat drawings don't need more, and the file becomes a quarter as large. */
const small = (png: Buffer, colours: number): Buffer => {
  // The copy matters: a Buffer can be a window on a larger block of memory, and its own buffer
  // would then hold foreign bytes around the picture.
  const image = decode(new Uint8Array(png).buffer);
  return Buffer.from(encode(toRGBA8(image), image.width, image.height, colours));
};

const draw = async (): Promise<void> => {
  const executablePath =
    process.env.CHROMIUM ?? execFileSync('which', ['chromium'], { encoding: 'utf8' }).trim();
  const browser = await chromium.launch({ executablePath });
  const page = await browser.newPage();
  for (const { file, width, height, markup, colours } of pictures) {
    // The size comes first, because an SVG fills the width and height of the window.
    await page.setViewportSize({ width, height });
    await page.setContent(style + markup);
    // Text has its true height only once the fonts are ready, and the photo needs them too.
    // Pictures without a main element can't be overfull.
    const overfull = await page.evaluate(async () => {
      await document.fonts.ready;
      const text = document.querySelector('main');
      return text !== null && text.scrollHeight > text.clientHeight;
    });
    // Thrown before this picture is written. The pictures before it have already been replaced.
    if (overfull) {
      throw new Error(`The text of ${file} is too long for its page`);
    }
    const path = join(root, `${file}.png`);
    mkdirSync(dirname(path), { recursive: true });
    // Without the white background of the browser, places where nothing is drawn stay transparent.
    writeFileSync(path, small(await page.screenshot({ omitBackground: true }), colours));
  }
  await browser.close();
};

void draw();
