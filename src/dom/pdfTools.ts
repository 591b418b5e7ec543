// Both are exported by this one file, so that a browser loads the large PDF library only once, when it shows or prints
// the first PDF.
// biome-ignore lint/performance/noBarrelFile: one piece of code, loaded later as one
export { default as PdfPages } from './PdfPages';
export { readPdf } from './pdf';
