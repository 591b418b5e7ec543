// biome-ignore lint/performance/noBarrelFile: a phone uses the component directly, a browser loads it when it is needed
export { default as PdfPages } from '@/dom/PdfPages';
