import { PDFDocument } from 'pdf-lib';

/** The rows of a file of families. Each row is a member, with the columns in `headings`. */
type Rows = readonly (readonly string[])[];

const headings = ['Family ID', 'Name', 'Relation', 'Year of birth'];

export const drawSheet = (rows: Rows): Buffer =>
  Buffer.from([headings, ...rows].map((row) => row.join(',')).join('\r\n'));

const rowsOnPage = 40;

export async function drawPages(rows: Rows): Promise<Buffer> {
  const pdf = await PDFDocument.create();
  for (let first = 0; first === 0 || first < rows.length; first += rowsOnPage) {
    const page = pdf.addPage([595, 842]);
    for (const [line, row] of [headings, ...rows.slice(first, first + rowsOnPage)].entries()) {
      for (const [column, text] of row.entries()) {
        page.drawText(text, { x: 40 + column * 135, y: 790 - line * 18, size: 9 });
      }
    }
  }
  return Buffer.from(await pdf.save());
}
