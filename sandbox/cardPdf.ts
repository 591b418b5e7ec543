import { PDFDocument, type PDFFont, type PDFPage, rgb, StandardFonts } from 'pdf-lib';
import QRCode from 'qrcode';
import { colors, themeColors } from '@/settings/theme';

/** What is printed on a card. */
export interface CardHolder {
  readonly name: string;
  readonly gender: string;
  readonly born: string;
  readonly relation: string;
  readonly address: string;
  readonly familyId: string;
  readonly cardNo: string;
  readonly scheme: string;
  /** Base64 of a PNG or, if the photo was taken with a phone, of a JPEG. */
  readonly photo: string;
}

/** The size of a bank card, in points. */
const [WIDTH, HEIGHT] = [243, 153];
const MARGIN = 12;

const ink = (hex: string) => {
  const [red = 0, green = 0, blue = 0] = [1, 3, 5].map((at) =>
    Number.parseInt(hex.slice(at, at + 2), 16),
  );
  return rgb(red / 255, green / 255, blue / 255);
};

/** SVG paths in a square of 48 by 48: two parents and their child under one roof. */
const emblem = {
  family:
    'M24 2 46 17v7.4L24 9.4 2 24.4V17zM8.6 25.8a5 5 0 1 0 10 0 5 5 0 1 0-10 0M29.4 25.8a5 5 0 1 0 10 0 5 5 0 1 0-10 0M4 46V41.8A9.6 9.6 0 0 1 19 33.9 6 6 0 0 0 29 33.9 9.6 9.6 0 0 1 44 41.8V46z',
  child: 'M19.7 30.4a4.3 4.3 0 1 0 8.6 0 4.3 4.3 0 1 0-8.6 0',
};

/** Makes the functions that draw on a page. They measure from the upper left corner, a PDF from the lower left one. */
function penFor(page: PDFPage, plain: PDFFont, bold: PDFFont) {
  const path = (outline: string, color: string, { x = 0, y = 0, scale = 1, opacity = 1 } = {}) =>
    page.drawSvgPath(outline, { x, y: HEIGHT - y, scale, color: ink(color), opacity });
  const box = (x: number, y: number, width: number, height: number, color: string) =>
    path(`M0 0H${width}V${height}H0z`, color, { x, y });
  const text = (
    words: string,
    x: number,
    y: number,
    { size = 7, strong = false, color = colors.text as string, width = WIDTH - x - MARGIN } = {},
  ) =>
    page.drawText(words, {
      x,
      y: HEIGHT - y,
      size,
      font: strong ? bold : plain,
      color: ink(color),
      lineHeight: size * 1.25,
      maxWidth: width,
    });
  /** Draws a value below its name. The name is in small letters. */
  const field = (name: string, value: string, x: number, y: number, size = 8): void => {
    text(name, x, y, { size: 5.5, color: colors.quietText });
    text(value, x, y + size + 2, { size, strong: true });
  };
  /** Draws the border along which a printed card is cut. */
  const edge = (): void =>
    page.drawRectangle({
      width: WIDTH,
      height: HEIGHT,
      borderColor: ink(colors.line),
      borderWidth: 1,
    });
  return { path, box, text, field, edge };
}

type Pen = ReturnType<typeof penFor>;

/** Draws the dark top of the card, with a pale roof, the emblem and the scheme's name. */
function drawHead({ path, box, text }: Pen, scheme: string): void {
  box(0, 0, WIDTH, 38, themeColors.color1);
  // The roof is larger than the dark top. The rest of it can't be seen on the white page.
  path('M186 6 280 70V95L186 31 92 95V70z', colors.onDark, { opacity: 0.07 });
  const place = { x: MARGIN, y: 7, scale: 0.5 };
  path(emblem.family, colors.onDark, place);
  path(emblem.child, themeColors.color5, place);
  text('REVOZ', 44, 19, { size: 13, strong: true, color: colors.onDark });
  text(`Health card, ${scheme}`, 44, 29, { size: 6.5, color: colors.quietOnDark });
}

/** Draws a QR code. All dark squares are one path, so that the code stays sharp at every size. */
function drawCode({ path }: Pen, content: string, x: number, y: number, width: number): void {
  const { size, data } = QRCode.create(content, { errorCorrectionLevel: 'L' }).modules;
  const squares = [...data].map((dark, at) =>
    dark ? `M${at % size} ${Math.floor(at / size)}h1v1h-1z` : '',
  );
  path(squares.join(''), colors.text, { x, y, scale: width / size });
}

/** Draws the card of a member as a PDF with two pages: the front and the back. */
export async function drawCard(holder: CardHolder): Promise<Uint8Array> {
  const { name, gender, born, relation, address, familyId, cardNo, scheme, photo } = holder;
  const document = await PDFDocument.create();
  document.setTitle(`REVOZ card ${cardNo}`);
  const [plain, bold] = await Promise.all(
    [StandardFonts.Helvetica, StandardFonts.HelveticaBold].map((font) => document.embedFont(font)),
  );
  if (!(plain && bold)) {
    throw new Error('The fonts of the card are missing');
  }
  const front = document.addPage([WIDTH, HEIGHT]);
  const pen = penFor(front, plain, bold);
  drawHead(pen, scheme);
  const isJpeg = photo.startsWith('/9j/');
  const face = isJpeg ? await document.embedJpg(photo) : await document.embedPng(photo);
  const fitted = face.scaleToFit(56, 56);
  front.drawImage(face, { ...fitted, x: MARGIN, y: HEIGHT - 48 - fitted.height });
  pen.text(name, 78, 57, { size: 10, strong: true });
  pen.field('Gender', gender, 78, 85);
  pen.field('Year of birth', born, 112, 85);
  pen.field('Card number', cardNo, MARGIN, 124, 14);
  drawCode(
    pen,
    JSON.stringify({
      Name: name,
      'Family Id': familyId,
      Gender: gender,
      Relation: relation,
      DOB: born,
      Address: address,
      'REVOZ ID': cardNo,
    }),
    WIDTH - MARGIN - 66,
    HEIGHT - MARGIN - 66,
    66,
  );
  pen.edge();

  const back = penFor(document.addPage([WIDTH, HEIGHT]), plain, bold);
  back.field('Family ID', familyId, MARGIN, 22, 10);
  back.field('Address', address, MARGIN, 54);
  back.box(0, HEIGHT - 38, WIDTH, 38, themeColors.color3);
  back.text('Show this card at the help desk of any hospital of the scheme.', MARGIN, HEIGHT - 17, {
    color: themeColors.color2,
    strong: true,
  });
  back.edge();
  return document.save();
}
