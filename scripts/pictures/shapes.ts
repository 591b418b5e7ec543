import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import glyphs from '@expo/vector-icons/build/vendor/react-native-vector-icons/glyphmaps/MaterialIcons.json';
import { colors, themeColors } from '@/settings/theme';

export type IconName = keyof typeof glyphs;

/** The SVG of a drawing from the art folder. */
export const art = (name: string): string =>
  readFileSync(join(__dirname, 'art', `${name}.svg`), 'utf8');

const channels = (colour: string): number[] =>
  [1, 3, 5].map((at) => Number.parseInt(colour.slice(at, at + 2), 16));

/**
 * A dark ground whose colour changes in steps of one shade, which are too small to see. A browser draws a smooth change
 * with noise, which makes the file seven times as large.
 */
export const ground = (name: string): string => {
  const steps = 40;
  const from = channels(themeColors.color1);
  const to = channels(themeColors.color2);
  const stops = Array.from({ length: steps }, (_, step) => {
    const share = (step + 0.5) / steps;
    const shade = from.map((value, at) => Math.round(value + ((to[at] ?? 0) - value) * share));
    return [step, step + 1]
      .map((edge) => `<stop offset="${edge / steps}" stop-color="rgb(${shade.join(' ')})"/>`)
      .join('');
  });
  return art(name).replace(/<stop.*<\/linearGradient>/, `${stops.join('')}</linearGradient>`);
};

/** An icon, drawn as a letter of the icon font. Each letter of this font fills its square. */
export const letter = (
  name: IconName,
  colour: string,
  x: number,
  y: number,
  size: number,
): string =>
  `<text x="${x}" y="${y + size}" font-size="${size}" font-family="Icons" fill="${colour}">&#${glyphs[name]};</text>`;

export const drawing = (width: number, inside: string, height = width): string =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}">${inside}</svg>`;

export const icon = (name: IconName, colour: string): string =>
  drawing(24, letter(name, colour, 0, 0, 24));

/** An icon on a white tile, so that it can be seen on dark and on light grounds. */
export const iconOnTile = (name: IconName, colour: string): string =>
  drawing(
    32,
    `<rect width="32" height="32" rx="6" fill="${colors.surface}"/>${letter(name, colour, 4, 4, 24)}`,
  );

export const iconOnDisc = (name: IconName, ground: string): string =>
  drawing(
    32,
    `<circle cx="16" cy="16" r="15" fill="${ground}" stroke="${colors.surface}" stroke-width="2"/>${letter(name, colors.surface, 7, 7, 18)}`,
  );

export interface CaptureState {
  readonly colour: string;
  readonly badge?: IconName;
  /** Draws the ring with gaps, for a device that has not answered yet. */
  readonly dashed?: boolean;
}

/**
 * The icon of a kind of capture, in a ring that has the colour of its state. The badge shows the result to people who
 * can't tell the colours apart.
 */
export const capture = (name: IconName, { colour, badge, dashed }: CaptureState): string =>
  drawing(
    96,
    `<circle cx="48" cy="48" r="45" fill="${colors.surface}" stroke="${colour}" stroke-width="3.5"${dashed ? ' stroke-dasharray="10 7.67"' : ''}/>
    ${letter(name, themeColors.color2, 18, 18, 60)}
    ${badge ? `<circle cx="78" cy="78" r="16" fill="${colors.surface}"/>${letter(badge, colour, 62, 62, 32)}` : ''}`,
  );
