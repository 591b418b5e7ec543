import 'pdfjs-dist/legacy/build/pdf.worker.mjs';
import { getDocument, type PDFPageProxy } from 'pdfjs-dist/legacy/build/pdf.mjs';

interface Pdf {
  /** Gives the first `most` pages, or all pages if `most` is missing. */
  pages: (most?: number) => Promise<PDFPageProxy[]>;
  /** Closes the file. Its pages can't be drawn any more after this. */
  close: () => Promise<void>;
}

export function readPdf(base64: string): Pdf {
  const data = Uint8Array.from(atob(base64), (char) => char.charCodeAt(0));
  const task = getDocument({ data });
  return {
    pages: async (most = Number.POSITIVE_INFINITY) => {
      const pdf = await task.promise;
      const length = Math.min(most, pdf.numPages);
      return Promise.all(Array.from({ length }, (_, index) => pdf.getPage(index + 1)));
    },
    close: () => task.destroy(),
  };
}
