// Both under one name, so that a browser loads the large PDF library once, and only with the first PDF.
// biome-ignore lint/performance/noBarrelFile: one piece of code, loaded later as one
export { default as PdfPages } from './PdfPages';
export { readPdf } from './pdf';
