import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { art } from './shapes';

/** The number of the first page that the app shows. Page 1 of the document is a cover, which the app doesn't need. */
const firstPage = 2;

const line = (text: string): string => text.replaceAll(/\*\*(.+?)\*\*/g, '<b>$1</b>');

const block = (text: string): string => {
  if (text.startsWith('# ')) {
    const title = text.slice(2);
    return `<h1>${title === 'Privacy policy' ? art('revoz') : ''}${title}</h1>`;
  }
  if (text.startsWith('- ')) {
    return `<ul>${text
      .split('\n')
      .map((item) => `<li>${line(item.slice(2))}</li>`)
      .join('')}</ul>`;
  }
  return `<p>${line(text)}</p>`;
};

const pages = readFileSync(join(__dirname, 'policy.md'), 'utf8').trim().split('\n\n---\n\n');
const lastPage = firstPage + pages.length - 1;

const contents = `<ol>${pages
  .map((page, at) => ({ title: page.match(/^# (\d.*)/)?.[1], number: firstPage + at }))
  .filter(({ title }) => title)
  .map(({ title, number }) => `<li>${title}<span>${number}</span></li>`)
  .join('')}</ol>`;

/** The pages of the privacy policy as HTML, by the names of their pictures. */
export const policyPages: Readonly<Record<string, string>> = Object.fromEntries(
  pages.map((page, at) => [
    `PolicyPG${firstPage + at}`,
    `<article><main>${page.split('\n\n').map(block).join('').replace('<p>{contents}</p>', contents)}</main>
    <footer>Page ${firstPage + at} of ${lastPage}</footer></article>`,
  ]),
);
