// biome-ignore lint/performance/noBarrelFile: the phone shows the page as it is, the browser loads it later
export { default as PdfPages } from '@/dom/PdfPages';
