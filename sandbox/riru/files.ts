import { PDFDocument } from 'pdf-lib';
import * as v from 'valibot';
import { type Operations, reject, session } from '../operations';
import { remembered, type World } from '../worlds';
import { patientBy } from './patients';

export const attachment = v.object({
  attachmentname: v.nullable(v.string()),
  attachmentcontent: v.nullable(v.string()),
});

/** The size of the largest file that the app accepts anywhere, in bytes. */
const largest = 2_097_152;
const sent = /^data:(?:image\/jpeg|image\/png|application\/pdf);base64,(.+)$/s;

/** The files that the app has sent, by their references. Answers hold the reference in the place of the file. */
const kept = remembered(() => new Map<string, string>());

const photo = 'photos/';
export const photoOf = (cardNo: string) => ({
  attachmentname: 'photo.png',
  attachmentcontent: `${photo}${cardNo}`,
});

/** Takes the place of every file in the cases that exist from the start. */
export const seededFile = { attachmentname: 'report.pdf', attachmentcontent: 'files/report.pdf' };

export const seededRecording = {
  attachmentname: 'call.wav',
  attachmentcontent: 'files/call.wav',
};

/** Makes a WAV file with one second of a single tone. */
export function recording(): string {
  const rate = 8000;
  const tone = Buffer.from(
    Array.from({ length: rate }, (_, at) => 128 + Math.round(60 * Math.sin(at * 0.35))),
  );
  const head = Buffer.from('RIFF....WAVEfmt ....................data....');
  head.writeUInt32LE(36 + tone.length, 4);
  head.writeUInt32LE(16, 16);
  // The sound is uncompressed, with one channel and one byte for each sample.
  head.writeUInt16LE(1, 20);
  head.writeUInt16LE(1, 22);
  head.writeUInt32LE(rate, 24);
  head.writeUInt32LE(rate, 28);
  head.writeUInt16LE(1, 32);
  head.writeUInt16LE(8, 34);
  head.writeUInt32LE(tone.length, 40);
  return `data:audio/wav;base64,${Buffer.concat([head, tone]).toString('base64')}`;
}

async function drawReport(): Promise<string> {
  const pdf = await PDFDocument.create();
  pdf.addPage([420, 595]).drawText('Report', { x: 40, y: 520 });
  return `data:application/pdf;base64,${await pdf.saveAsBase64()}`;
}

function keepFile(world: World, name: string, content: string): string {
  const files = kept(world);
  if (files.has(content) || content === seededFile.attachmentcontent) {
    return content;
  }
  // The app sends all files of a draft each time that it is saved. A known file keeps its reference.
  const [former] = [...files].find(([, each]) => each === content) ?? [];
  if (former) {
    return former;
  }
  const [, data] = sent.exec(content) ?? reject(`${name} is neither a PDF, JPEG or PNG nor known`);
  if (Buffer.byteLength(data ?? '', 'base64') > largest) {
    reject(`${name} is larger than the app may send`);
  }
  const reference = `files/${files.size + 1}/${name}`;
  files.set(reference, content);
  return reference;
}

/** Keeps the files in a value, and gives the value with a reference in the place of each file. */
export const keepFiles = <Value>(world: World, value: Value): Value =>
  JSON.parse(JSON.stringify(value), (_, each) =>
    v.is(attachment, each) && each.attachmentcontent
      ? {
          ...each,
          attachmentcontent: keepFile(world, each.attachmentname ?? 'file', each.attachmentcontent),
        }
      : each,
  );

export const files: Operations = {
  'POST /provider/provider/V2/attachment/download': session(async ({ world, body, text, read }) => {
    // For a grievance's file, the app sends only the path.
    const { attachmentname, attachmentcontent } =
      typeof body === 'string'
        ? { attachmentname: null, attachmentcontent: text() }
        : read(attachment);
    const reference = attachmentcontent ?? '';
    if (reference === seededFile.attachmentcontent) {
      return { attachmentname, attachmentcontent: await drawReport() };
    }
    if (reference === seededRecording.attachmentcontent) {
      return { attachmentname, attachmentcontent: recording() };
    }
    const content = reference.startsWith(photo)
      ? patientBy(world, reference.slice(photo.length)).member.photo
      : (kept(world).get(reference) ?? reject(`There is no file "${reference}"`));
    return { attachmentname, attachmentcontent: content };
  }),
};
