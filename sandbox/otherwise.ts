/**
 * Servers that mean the same may write it otherwise. A world that speaks otherwise answers with its lists turned round,
 * with ids as texts in place of numbers and the other way about, without whatever is empty, and with nothing at all
 * where only counts that it answers. A new operation does so by itself; below stands what the app may count on.
 */
import type { BaseIssue } from 'valibot';
import type { World } from './worlds';

/** Lists whose order says something: by the field that holds them, or by the path that answers with one. */
const ordered = new Set([
  // The first one counts, or the last.
  'careplan',
  'wallets',
  'results',
  'configurations',
  'propertylist',
  'family',
  '/payer/hbp/gstdetails',
  '/payer/hbp/pincode',
  '/provider/provider/V2/verify/beneficiary',
  '/provider/provider/activity/log',
  '/provider/activity/log',
  // The first family tells how many there are.
  '/sourcekwyxsearch/ben/source/nameSearch/mob',
  '/sourcekwyxsearch/ben/source/nameSearch/mob1',
  '/sourcekwyxsearch/ben/source/nameSearch/yexa/v2',
  // An entry is known by its place.
  'participantdetails',
  '/enrolmentkwyx/kwyx/getCategorys/mob',
  '/doclist/documentsByStateCode_mob',
  // They are shown as the server has sorted them.
  'groups',
  'subfields',
  'fields',
  'patientcount',
  'content',
  '/provider/notification/getmessages',
]);

/** What is never left out: there, nothing and an empty value are two answers. */
const meant = new Set(['walletamount', 'content', '/provider/provider/V2/checkRule']);

/**
 * Which roles somebody has in which system: in these records nothing but ids changes. The first of each is theirs at the
 * start, and a system without a role says something too.
 */
const roles = 'entityapprolelist';

const unread = new WeakSet<object>();

/** The answer of an operation that did what it was asked to: nobody reads it. */
export function done(answer: object = { message: 'success' }): object {
  unread.add(answer);
  return answer;
}

/** Of fields whose names say that they hold an id or a code. */
const isId = (name: string): boolean =>
  /^\w*(id|idvalue|cd|code|pk|status|casenumber|patientnumber)s?$/i.test(name);

/** The number for a text and the text for a number, where nothing gets lost. */
function otherType(value: unknown): unknown {
  if (typeof value === 'number') {
    return String(value);
  }
  return typeof value === 'string' && String(Number.parseInt(value, 10)) === value
    ? Number(value)
    : value;
}

const isEmpty = (value: unknown): boolean =>
  value == null || value === '' || (typeof value === 'object' && Object.keys(value).length === 0);

function reworded(value: unknown, name: string, isWhole = false): unknown {
  if (Array.isArray(value)) {
    const entries = value.map((entry) => reworded(entry, name, isWhole));
    return isWhole || ordered.has(name) ? entries : entries.reverse();
  }
  if (typeof value === 'object' && value !== null) {
    const fields = Object.entries(value).map(
      ([field, each]) => [field, reworded(each, field, isWhole || field === roles)] as const,
    );
    return Object.fromEntries(
      fields.filter(([field, each]) => isWhole || meant.has(field) || !isEmpty(each)),
    );
  }
  return isId(name) ? otherType(value) : value;
}

/** An answer in the words of a world. */
export function worded({ speaksOtherwise }: World, answer: unknown, path: string): unknown {
  if (!speaksOtherwise) {
    return answer;
  }
  const isUnread = typeof answer === 'object' && answer !== null && unread.has(answer);
  const said = isUnread ? undefined : reworded(answer, path);
  return isEmpty(said) && !meant.has(path) ? undefined : said;
}

/**
 * Gives ids that came back as they were said the type that an operation wants. Tells whether there were any. `field`: in
 * which the issues lie.
 */
export function turnIdsBack(issues: readonly BaseIssue<unknown>[], field = ''): boolean {
  let isTurned = false;
  for (const { path, issues: inner } of issues) {
    const place = path?.at(-1);
    // The ids of a list go by its name.
    const name = String(path?.filter(({ type }) => type !== 'array').at(-1)?.key ?? field);
    const other = otherType(place?.value);
    if (place && isId(name) && other !== place.value) {
      Reflect.set(Object(place.input), String(place.key), other);
      isTurned = true;
    }
    isTurned = (inner ? turnIdsBack(inner, name) : false) || isTurned;
  }
  return isTurned;
}
