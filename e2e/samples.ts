/*
 * Makes small files in memory for tests that upload something: a two-page PDF letter and a sound
 * recording.
 */
import { PDFDocument } from 'pdf-lib';

export async function letter(): Promise<Buffer> {
  const document = await PDFDocument.create();
  document.addPage().drawText('Treatment letter');
  document.addPage().drawText('Its second page');
  return Buffer.from(await document.save());
}

/** One second of silence, as a WAV file. */
export function recording(): Buffer {
  const samples = Buffer.alloc(8000, 128);
  const header = Buffer.from(
    '524946460000000057415645666d74201000000001000100401f0000401f00000100080064617461401f0000',
    'hex',
  );
  // The size at offset 4 leaves out the first 8 bytes of the file: 44 - 8 + 8000 = 8036.
  header.writeUInt32LE(header.length - 8 + samples.length, 4);
  return Buffer.concat([header, samples]);
}
