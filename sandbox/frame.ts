/*
 * Wraps a title and some content in a complete HTML page with its style and script inlined. The
 * button helper and the script rely on each other: the helper writes `data-post` and `data-body`,
 * and the click handler reads them and posts the body. Every 1.5 seconds the script also fetches
 * the page's own address, so a page gets updates by giving the id `live` to the part that changes.
 */
import { html, raw } from 'hono/html';

const style = `
  body { margin: 0; background: #f5f3ee; color: #13262c; font: 16px/1.5 system-ui, sans-serif }
  header { padding: 20px 24px; background: linear-gradient(90deg, #0a3d4a, #006272); color: #fff }
  header a { color: #fff }
  h1 { margin: 0; font-size: 24px } h2 { margin: 28px 0 8px; font-size: 18px; color: #006272 }
  main { max-width: 860px; margin: auto; padding: 0 24px 40px }
  section, table { background: #fff; border: 1px solid #dde1de; border-radius: 12px }
  section { padding: 16px; margin-bottom: 12px } p { margin: 0 }
  table { width: 100%; border-spacing: 0 } td, th { padding: 10px 14px; text-align: left; vertical-align: top }
  tr + tr td { border-top: 1px solid #dde1de } small { color: #46595f }
  .code { font: 700 26px/1.3 ui-monospace, monospace; letter-spacing: 3px }
  li { display: flex; gap: 20px; align-items: baseline; padding: 6px 0 } ul { margin: 0; padding: 0 }
  button { min-height: 40px; margin: 8px 8px 0 0; padding: 0 14px; border: 2px solid #006272; border-radius: 8px;
    background: #fff; color: #006272; font: 700 14px system-ui, sans-serif; cursor: pointer }
`;

/**
 * A button posts its `data-body` to the address in its `data-post`. The element `live` is updated when its text
 * changes.
 */
const script = `
  document.addEventListener('click', async ({ target }) => {
    const { post, body } = target.dataset ?? {};
    if (post) {
      await fetch(post, { method: 'POST', body });
      target.textContent += ' ✓';
    }
  });
  setInterval(async () => {
    const text = await (await fetch(location)).text();
    const now = new DOMParser().parseFromString(text, 'text/html').getElementById('live');
    const shown = document.getElementById('live');
    if (now && now.textContent !== shown.textContent) {
      shown.replaceWith(now);
    }
  }, 1500);
`;

/**
 * `false` lets a caller write `condition && html...`, since `html` renders it as nothing. A plain
 * string is escaped, while a result of `html` goes in as it is.
 */
type Content = ReturnType<typeof html> | string | false;

/** The frame of the sandbox's own pages. */
export const frame = (title: string, beside: Content, content: Content) => html`<!doctype html>
<html lang="en">
  <meta charset="utf-8" />
  <meta name="viewport" content="width=device-width" />
  <title>${title}</title>
  <style>${raw(style)}</style>
  <header><h1>${title}</h1>${beside}</header>
  <main>${content}</main>
  <script>${raw(script)}</script>
</html>`;

/**
 * `html` escapes the quotes of the JSON, so the attribute stays whole, and the browser turns them
 * back: `{"a":1}` is stored as `{&quot;a&quot;:1}`. The script sets no content type, so the body
 * arrives as plain text.
 */
export const button = (label: string, post: string, body: object) =>
  html`<button data-post="${post}" data-body="${JSON.stringify(body)}">${label}</button>`;
