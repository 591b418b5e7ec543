/*
 * Renders the sandbox's page as HTML from what a world holds at the moment of the call. Small row
 * functions turn records into table rows or list items, and page sets them under their headings
 * and hands the whole to frame. The codes and switches may cover several worlds, while the lists
 * below them are read from the visitor's own world or from fixed tables. Nothing here changes a
 * world: the buttons name a path under /sandbox/ and carry the device, which tells whose state is
 * meant.
 */
import { html } from 'hono/html';
import { failedCapture } from './captures';
import { type Code, codes } from './codes';
import { sharedNumber } from './enrolments';
import { type Family, families } from './families';
import { button, frame } from './frame';
import { type Person, people } from './people';
import { whereabouts } from './places';
import { servedMembers } from './riru/members';
import { findable } from './riru/patients';
import { waitingCases } from './riru/payer';
import { referralNumbers } from './riru/referrals';
import { openable, treated } from './riru/stories';
import { type Procedure, procedures, specialities } from './riru/treatments';
import { digestScheme, schemeName } from './schemes';
import { seniorStories } from './seniors';
import { livelyWorlds, type World } from './worlds';
import { formAddresses, schemeIds } from './zelvo/entrances';
import { grievances } from './zelvo/grievances';
import { followable } from './zelvo/stories';

/**
 * A text that starts with a slash is a path to open, so it becomes a link; any other text is shown
 * as a code to type. The time is formatted on the server, and so in the server's time zone.
 */
const codeRow = ({ text, to, purpose, at }: Code) => html`<li>
  ${text.startsWith('/') ? html`<a href="${text}">Confirm</a>` : html`<span class="code">${text}</span>`}
  <span>${purpose}<br /><small>${to}, ${new Date(at).toLocaleTimeString('en-GB')}</small></span>
</li>`;

const nobody = html`<section>Codes appear here as soon as the app asks for one.</section>`;

function worldSection(world: World) {
  // The first name of the world stands for it in each button of this section. Without it, a press
  // in the section of another browser's world could not say which world it is for.
  const [device = ''] = world.names;
  // Codes without a receiver are dropped before the list is counted and cut to five. They take no
  // place from the others, and a world that has only such codes says that no code is waiting.
  const sent = codes(world).filter(({ to }) => to);
  const failure = {
    path: '/sandbox/capture',
    body: failedCapture('730', 'Capture failed'),
    device,
  };
  return html`<section>
    ${sent.length > 0 ? html`<ul>${sent.slice(0, 5).map(codeRow)}</ul>` : html`<p>No code is waiting.</p>`}
    ${button('Let the next capture fail', '/sandbox/next', failure)}
    ${button('End the session', '/sandbox/expire', { device })}
    ${button('Forget all changes', '/sandbox/reset', { device })}
    <br /><small>Device ${device}</small>
    ${waitingCases(world).map(
      ({ id, name, status, choices }) => html`<p>
        ${status === 'claimed' ? 'Claim' : 'Request'} ${id} of ${name} waits for its payer:
        ${choices.map(([decision, label]) =>
          button(label, '/sandbox/decide', { device, id, decision }),
        )}
      </p>`,
    )}
    ${grievances(world)
      .filter(({ status }) => status === 'Submitted')
      .map(
        ({ ugn }) => html`<p>
          Grievance ${ugn} lies with its officer:
          ${button('Ask for a document', '/sandbox/inquire', { device, id: ugn })}
        </p>`,
      )}
  </section>`;
}

/**
 * The sections of the visitor's own world and of other worlds. A developer may read here the codes that were sent to a
 * phone or to another browser.
 */
function worldSections(own: World) {
  // The visitor's own world goes first, so the cut to four can't drop it once it has been seen.
  // The Set removes its second mention: with the own world A and the lively worlds B, A, C, D and
  // E, all of them seen, the page shows A, B, C and D.
  const worlds = [...new Set([own, ...livelyWorlds()])].filter(({ seen }) => seen > 0);
  return worlds.length > 0 ? worlds.slice(0, 4).map(worldSection) : nobody;
}

/**
 * Operators are shown by their login and password. Beneficiaries have neither, so their mobile
 * number and "by code" take the place: Ramesh Jadhav appears as 9000000001. Without an account the
 * second line stays empty, because the template prints nothing for undefined.
 */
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
  // Only the REVOZ road names the state and the district. On the other roads the filter drops an
  // empty scheme name, so that no stray comma is left between the master and "Family ID".
  return master === 'REVOZ'
    ? `${master}, ${state.name}, ${schemeName(scheme)}, Family ID, ${district.name}`
    : [master, schemeName(scheme), 'Family ID'].filter(Boolean).join(', ');
}

const familyRow = (family: Family) => html`<tr>
  <td><b>${family.id}</b><br /><small>${family.members[0]?.name}</small></td>
  <td>To ${family.story}<br /><small>${roadTo(family)}</small></td>
</tr>`;

/**
 * Takes pairs with the number first and its explanation second. Every list that is mapped through
 * this function has to keep that order.
 */
const numberRow = ([number, who]: readonly [string, string]) =>
  html`<li><b>${number}</b> ${who}</li>`;

/** The Aadhaar numbers to try in the enrolment of senior citizens, each with what happens. */
const seniorsOf = (world: World): [string, string][] =>
  people(world).flatMap(({ aadhaar, name }) => {
    // The stories are found by the person's name, not by the number. If a name changes in the
    // register but not in seniorStories, the row disappears without an error.
    const story = seniorStories.get(name);
    // flatMap removes one level of lists. The outer brackets therefore keep the pair together, and
    // the empty list leaves the person out.
    return story ? [[aadhaar, `${name} ${story}`]] : [];
  });

/**
 * The procedure's own field is renamed to codes, because the imported table has the same name. The
 * filter walks through that table, so the names appear in the table's order, whatever the order of
 * the procedure's codes.
 */
const procedureRow = ({ name, specialities: codes, story }: Procedure) => html`<tr>
  <td><b>${name}</b></td>
  <td>${story}<br /><small>${specialities
    .filter(([, code]) => codes.includes(code))
    .map(([, , speciality]) => speciality)
    .join(', ')}</small></td>
</tr>`;

/** The people whose Aadhaar number has to be typed, because it is in no list that the app receives. */
function unlisted(world: World): Person[] {
  // Families of digestScheme don't count as listed. Their members still appear among the numbers
  // to type, unless they have an account or also belong to a family of another scheme.
  const listed = families(world)
    .filter(({ scheme }) => scheme !== digestScheme)
    .flatMap(({ members }) => members.map(({ aadhaar }) => aadhaar));
  // Having an account is enough to be left out. This also keeps away the guests that beneficiaryBy
  // adds to the register, who have no Aadhaar number to type.
  return people(world).filter(({ aadhaar, account }) => !(account || listed.includes(aadhaar)));
}

/** "npm start" runs the app at an address of its own. For an app on a phone there is no address to link to. */
const { APP_ADDRESS: app = '/' } = process.env;
/**
 * Without APP_ADDRESS the link leads to "/", on this server. A value that has no slash, such as
 * "none", makes this false: the template then prints no link, and page also leaves out the links
 * to the grievance forms.
 */
const wayToApp = app.includes('/') && html`<a href="${app}">Open the app</a>`;

/**
 * The sandbox's page. It shows the codes that people would find on their phones, and all that can be tried in the app.
 */
export const page = (world: World) =>
  frame(
    'Orvisto sandbox',
    html`${wayToApp} <a href="/sandbox/portal">Open the web portal</a>`,
    html`
    <h2>Codes and switches</h2>
    <div id="live">${worldSections(world)}</div>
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
    <h2>Senior citizens that an operator can look for</h2>
    <section><ul>${seniorsOf(world).map(numberRow)}</ul></section>
    <h2>Patients that a hospital can find</h2>
    <section><ul>${findable(world).map(numberRow)}</ul></section>
    <h2>Families whose members have services to see, as a beneficiary</h2>
    <section><ul>${servedMembers(world).map(numberRow)}</ul></section>
    <h2>Cases that wait for a request</h2>
    <section><ul>${[...openable(world), ...referralNumbers].map(numberRow)}</ul></section>
    <table>${procedures.map(procedureRow)}</table>
    <h2>Cases that were approved or queried</h2>
    <section><ul>${treated(world).map(numberRow)}</ul></section>
    <h2>Grievances that can be filed</h2>
    <section><ul>
      ${wayToApp && formAddresses(app).map(([who, address]) => html`<li><a href="${address}">${who}</a> raises one</li>`)}
      ${schemeIds(world).map(numberRow)}
    </ul></section>
    <h2>Grievances that can be followed</h2>
    <section><ul>${followable(grievances(world)).map(numberRow)}</ul></section>
    <h2>Aadhaar numbers that have to be typed</h2>
    <section><ul>
      ${unlisted(world).map(({ name, gender, born, aadhaar }) => numberRow([aadhaar, `${name}, ${gender}, born on ${born}`]))}
    </ul></section>
    <p style="margin-top: 12px">
      These can be enrolled as a new family. Whoever is on a list already, like Suresh Patil of 1969, is not eligible.
    </p>
`,
  );
