import { html, raw } from 'hono/html';
import { failedCapture } from './captures';
import { type Code, codes } from './codes';
import { sharedNumber } from './enrolments';
import { type Family, families } from './families';
import { type Person, people } from './people';
import { whereabouts } from './places';
import { digestScheme, schemeName } from './schemes';
import { livelyWorlds, type World } from './worlds';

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

/** Buttons post their `data-` attributes; the lists follow what happens in the app. */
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
    const now = new DOMParser().parseFromString(text, 'text/html').getElementById('codes');
    const shown = document.getElementById('codes');
    if (now && now.textContent !== shown.textContent) {
      shown.replaceWith(now);
    }
  }, 1500);
`;

const codeRow = ({ text, to, purpose, at }: Code) => html`<li>
  ${text.startsWith('/') ? html`<a href="${text}">Confirm</a>` : html`<span class="code">${text}</span>`}
  <span>${purpose}<br /><small>${to}, ${new Date(at).toLocaleTimeString('en-GB')}</small></span>
</li>`;

const nobody = html`<section>Codes appear here as soon as the app asks for one.</section>`;

function worldSection(world: World) {
  const [device = ''] = world.names;
  const sent = codes(world).filter(({ to }) => to);
  const failure = {
    path: '/sandbox/capture',
    body: failedCapture('730', 'Capture failed'),
    device,
  };
  const button = (label: string, post: string, body: object) =>
    html`<button data-post="${post}" data-body="${JSON.stringify(body)}">${label}</button>`;
  return html`<section>
    ${sent.length > 0 ? html`<ul>${sent.slice(0, 5).map(codeRow)}</ul>` : html`<p>No code is waiting.</p>`}
    ${button('Let the next capture fail', '/sandbox/next', failure)}
    ${button('End the session', '/sandbox/expire', { device })}
    ${button('Forget all changes', '/sandbox/reset', { device })}
    <br /><small>Device ${device}</small>
  </section>`;
}

/** The visitor's own world first: a phone or another browser may want its codes here too. */
function worldSections(own: World) {
  const worlds = [...new Set([own, ...livelyWorlds()])].filter(({ seen }) => seen > 0);
  return worlds.length > 0 ? worlds.slice(0, 4).map(worldSection) : nobody;
}

const personRow = ({ name, mobile, aadhaar, account, story }: Person) => html`<tr>
  <td>
    <b>${account ? (account.login ?? mobile) : 'No account'}</b><br />
    <small>${account && (account.password ?? 'by code')}</small>
  </td>
  <td>${name}, to ${story}<br /><small>Mobile ${mobile}, Aadhaar ${aadhaar}</small></td>
</tr>`;

/** The choices that lead to a family in the search, in the order of its form. */
function roadTo({ master, scheme, village }: Family): string {
  const { state, district } = whereabouts(village);
  return master === 'REVOZ'
    ? `${master}, ${state.name}, ${schemeName(scheme)}, Family ID, ${district.name}`
    : [master, schemeName(scheme), 'Family ID'].filter(Boolean).join(', ');
}

const familyRow = (family: Family) => html`<tr>
  <td><b>${family.id}</b><br /><small>${family.members[0]?.name}</small></td>
  <td>To ${family.story}<br /><small>${roadTo(family)}</small></td>
</tr>`;

/** Whoever has a number that the app can't know has to say it. */
function unlisted(world: World): Person[] {
  const listed = families(world)
    .filter(({ scheme }) => scheme !== digestScheme)
    .flatMap(({ members }) => members.map(({ aadhaar }) => aadhaar));
  return people(world).filter(({ aadhaar, account }) => !(account || listed.includes(aadhaar)));
}

/** For the person at the keyboard: what they would find on their phone, and who they can be. */
export const page = (world: World) => html`<!doctype html>
<html lang="en">
  <meta charset="utf-8" />
  <meta name="viewport" content="width=device-width" />
  <title>Orvisto sandbox</title>
  <style>${raw(style)}</style>
  <header><h1>Orvisto sandbox</h1><a href="/">Open the app</a></header>
  <main>
    <h2>Codes and switches</h2>
    <div id="codes">${worldSections(world)}</div>
    <h2>Who you can sign in as</h2>
    <table>
      ${people(world)
        .filter(({ story }) => story)
        .map(personRow)}
    </table>
    <h2>Families that an operator can find</h2>
    <table>
      ${families(world)
        .filter(({ story }) => story)
        .map(familyRow)}
    </table>
    <p style="margin-top: 12px">
      Search also by the name "Patil", who are many, or for a rural family of Koregaon, Pimpode.
      Nobody can give the mobile number ${sharedNumber} any more: it serves five people already.
    </p>
    <h2>Aadhaar numbers that have to be typed</h2>
    <section><ul>
      ${unlisted(world).map(({ name, aadhaar }) => html`<li><b>${aadhaar}</b> ${name}</li>`)}
    </ul></section>
  </main>
  <script>${raw(script)}</script>
</html>`;
