/**
 * Servers that mean the same may write it otherwise. A world that speaks otherwise answers with its lists turned round,
 * with ids as texts in place of numbers and the other way about, without whatever is empty, and with nothing at all
 * where only counts that it answers. A new operation does so by itself; below stands what the app may count on.
 */
import type { BaseIssue } from 'valibot';
import type { World } from './worlds';

/** Lists whose order says something: by the name of their field or record, or by the path that answers with them. */
const ordered = new Set([
  // The first one counts, or the last.
  'careplan',
  'wallets',
  'results',
  'configurations',
  'propertylist',
  'family',
  'StateEntityList',
  'supportedDoc',
  'supAudioRVideo',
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
  'response',
  '/payer/form/ui/form/list/design/V2',
]);

/**
 * Which roles somebody has in which system: in these records nothing but ids changes. The first of each is theirs at the
 * start, and to have none says something too.
 */
const roles = 'entityapprolelist';

/** What is never left out: there, nothing and an empty value are two answers. */
const meant = new Set(['walletamount', 'content', '/provider/provider/V2/checkRule', roles]);

const unread = new WeakSet<object>();

/** The answer of an operation that did what it was asked to: nobody reads it. */
export function done(answer: object = { message: 'success' }): object {
  unread.add(answer);
  return answer;
}

/** Of fields whose names say that they hold an id or a code. */
const isId = (name: string): boolean => /^\w*(id|cd|code|pk|status)s?$/i.test(name);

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

/** `names`: of the fields that lead to the value, after the path of the answer. */
function reworded(value: unknown, names: readonly string[]): unknown {
  const isWhole = names.includes(roles);
  if (Array.isArray(value)) {
    const entries = value.map((entry) => reworded(entry, names));
    const isOrdered = isWhole || names.slice(-2).some((name) => ordered.has(name));
    return isOrdered ? entries : entries.reverse();
  }
  if (typeof value === 'object' && value !== null) {
    const fields = Object.entries(value).map(
      ([field, each]) => [field, reworded(each, [...names, field])] as const,
    );
    return Object.fromEntries(
      fields.filter(([field, each]) => isWhole || meant.has(field) || !isEmpty(each)),
    );
  }
  return isId(names.at(-1) ?? '') ? otherType(value) : value;
}

/** An answer in the words of a world. */
export function worded({ speaksOtherwise }: World, answer: unknown, path: string): unknown {
  if (!speaksOtherwise) {
    return answer;
  }
  const isUnread = typeof answer === 'object' && answer !== null && unread.has(answer);
  const said = isUnread ? undefined : reworded(answer, [path]);
  return isEmpty(said) && !meant.has(path) ? undefined : said;
}

/** Gives what came back as it was said the type that an operation wants. Tells whether there was anything. */
export function turnBack(issues: readonly BaseIssue<unknown>[]): boolean {
  const turned = issues.map(({ path, issues: inner = [] }) => {
    const { input, key, value } = path?.at(-1) ?? {};
    const other = otherType(value);
    return turnBack(inner) || (other !== value && Reflect.set(Object(input), String(key), other));
  });
  return turned.includes(true);
}
