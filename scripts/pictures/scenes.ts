import { colors, themeColors } from '@/settings/theme';
import { art, drawing, type IconName, letter } from './shapes';

const { color1: night, color2: lake, color3: mist, color5: turmeric } = themeColors;
const white = colors.surface;
const haze = '#B4D6DB';

/** Puts a drawing from the art folder inside another drawing. */
const placed = (name: string, x: number, y: number, size: number): string =>
  art(name).replace('<svg', `<svg x="${x}" y="${y}" width="${size}" height="${size}"`);

/** A person from one of the portraits, without the ground behind them. */
const person = (name: string, x: number, y: number, size: number): string =>
  placed(name, x, y, size).replace(/<path d="M0 0H64V64H0z"[^>]*>/, '');

/** The icon of the app. Its ground fills the whole square, because Android cuts the icon to a shape of its own. */
export const launcher = (share: number, ground: string): string =>
  drawing(
    96,
    `<path d="M0 0H96V96H0z" fill="${ground}"/>${placed('orvisto-white', 48 * (1 - share), 48 * (1 - share), 96 * share)}`,
  );

/** The roof from the scheme's emblem. `x` and `y` are the place of its top. */
const roof = (x: number, y: number, width: number): string =>
  `<path transform="translate(${x} ${y}) scale(${width / 44})" d="M0 0 22 15v7.4L0 7.4-22 22.4V15z" fill="${night}"/>`;

const neighbour = (x: number, foot: number, scale: number): string =>
  `<g transform="translate(${x} ${foot}) scale(${scale})" fill="${haze}"><circle cy="-46" r="11"/><path d="M-28 0V-6A28 25 0 0 1 28-6V0z"/></g>`;

/**
 * An icon that is a filled circle with a sign in it. The sign is a hole in the icon, so a circle of another colour lies
 * behind it.
 */
const badge = (
  icon: IconName,
  colour: string,
  x: number,
  y: number,
  size: number,
  sign: string = white,
): string =>
  `<circle cx="${x}" cy="${y}" r="${size / 2}" fill="${white}"/>
  <circle cx="${x}" cy="${y}" r="${size / 3}" fill="${sign}"/>
  ${letter(icon, colour, x - size / 2, y - size / 2, size)}`;

/** A round picture, which looks the same on dark and on light pages. */
const round = (inside: string, above = ''): string =>
  drawing(
    280,
    `<clipPath id="round"><circle cx="140" cy="140" r="134"/></clipPath>
    <g clip-path="url(#round)"><path d="M0 0H280V280H0z" fill="${mist}"/>${inside}</g>${above}`,
  );

/** The picture of a result: its icon under the roof of the scheme. */
export const outcome = (icon: IconName, colour: string, sign?: string): string =>
  round(`${neighbour(54, 226, 1.35)}${neighbour(226, 226, 1.35)}<path d="M0 225H280V280H0z" fill="${haze}"/>
    ${roof(140, 30, 204)}${badge(icon, colour, 140, 172, 144, sign)}`);

export const seniorsRefused = round(
  `${roof(140, 16, 236)}${person('bhaskar', 2, 110, 166)}${person('kusum', 92, 110, 166)}`,
  badge('cancel', colors.error, 240, 228, 76),
);

const helmet = `<path d="M76 118A64 62 0 0 1 204 118z" fill="${lake}"/>
  <path d="M127 54h26a6 6 0 0 1 6 6v58h-38V60a6 6 0 0 1 6-6zM66 112H214a8 8 0 0 1 0 16H66a8 8 0 0 1 0-16z" fill="${night}"/>`;

export const maintenance = round(
  `${person('ramesh', 40, 76, 200)}${helmet}`,
  `<circle cx="228" cy="226" r="42" fill="${white}"/><circle cx="228" cy="226" r="36" fill="${lake}"/>${letter('build', white, 206, 204, 44)}`,
);

/** A wide picture with its own ground. */
const banner = (inside: string): string =>
  drawing(
    720,
    `<clipPath id="banner"><rect width="720" height="400" rx="24"/></clipPath>
    <g clip-path="url(#banner)"><path d="M0 0H720V400H0z" fill="${mist}"/>${inside}</g>`,
    400,
  );

export const seniors = banner(`${roof(514, 24, 366)}
  ${person('bhaskar', 302, 150, 256)}${person('kusum', 456, 150, 256)}
  <path d="M44 160H112L72 268M171 160a29 29 0 0 1 29 29v50a29 29 0 0 1-58 0V189a29 29 0 0 1 29-29M228 214H286M257 185V243" fill="none" stroke="${lake}" stroke-width="21"/>`);

export const findPatient = banner(`<path d="M136 400V200L360 44 584 200V400z" fill="${white}"/>
  ${[48, 204, 516, 672].map((x) => neighbour(x, 400, 1.6)).join('')}
  ${roof(360, 18, 540)}
  <path d="M430 312l72 62" stroke="${night}" stroke-width="24" stroke-linecap="round"/>
  <clipPath id="lens"><circle cx="360" cy="248" r="104"/></clipPath>
  <circle cx="360" cy="248" r="108" fill="${mist}" stroke="${lake}" stroke-width="13"/>
  <g clip-path="url(#lens)">${person('savita', 255, 148, 210)}</g>`);

export const pairing = banner(`
  <rect x="120" y="52" width="356" height="246" rx="16" fill="${night}"/>
  <rect x="136" y="68" width="324" height="214" rx="4" fill="${white}"/>
  ${letter('qr-code-2', night, 208, 85, 180)}
  <path d="M84 298H512V306A20 20 0 0 1 492 326H104A20 20 0 0 1 84 306z" fill="${lake}"/>
  <rect x="432" y="96" width="168" height="280" rx="24" fill="${lake}" stroke="${mist}" stroke-width="10"/>
  <rect x="450" y="118" width="132" height="222" rx="6" fill="${night}"/>
  ${letter('qr-code-2', white, 470, 183, 92)}
  <path d="M464 196V176H484M548 176H568V196M568 262V282H548M484 282H464V262" fill="none" stroke="${white}" stroke-width="6"/>
  <path d="M456 229H576" stroke="${turmeric}" stroke-width="8"/>`);

/** Shown instead of a captcha that could not be loaded. It is as wide as a captcha, and has the same lines. */
export const noCaptcha = drawing(
  360,
  `<path d="M20 46Q70 26 124 44M20 74Q70 92 124 72M236 46Q290 26 340 46M236 74Q290 92 340 72" fill="none" stroke="${colors.placeholder}" stroke-width="3"/>
  ${letter('image-not-supported', colors.quietText, 146, 26, 68)}`,
  120,
);

const mouths = {
  terrible: (ink: string) =>
    `<path d="M32 74A16 16 0 0 1 64 74z" fill="${ink}"/><path d="M22 36 36 28M74 36 60 28"/>`,
  bad: () => '<path d="M32 70Q48 56 64 70"/>',
  okay: () => '<path d="M32 65H64"/>',
  good: () => '<path d="M29 59Q48 79 67 59"/>',
  amazing: (ink: string) => `<path d="M27 56H69A21 23 0 0 1 27 56z" fill="${ink}"/>`,
} as const;

export const face = (mood: keyof typeof mouths, ground: string, ink: string): string =>
  drawing(
    96,
    `<circle cx="48" cy="48" r="46" fill="${ground}"/>
    <g fill="none" stroke="${ink}" stroke-width="5" stroke-linecap="round" stroke-linejoin="round">
      ${mouths[mood](ink)}<path d="M33 42v.01M63 42v.01" stroke-width="11"/>
    </g>`,
  );
