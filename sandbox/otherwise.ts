/**
 * Real servers may write the same answer in different ways. For a world that has `speaksOtherwise`, this file rewrites
 * each answer: lists are reversed, ids change from numbers to texts and from texts to numbers, and empty fields are
 * left out. If only the success of a request matters, the answer is empty. A new operation needs no code for this.
 *
 * The sets below hold the exceptions, on which the app relies.
 */
import type { BaseIssue } from 'valibot';
import type { World } from './worlds';

/**
 * Lists that keep their order, because it has a meaning. Each is named by its field, by the record that holds it, or by
 * the path of the answer.
 */
const ordered = new Set([
  // The app uses only the first entry, or the last.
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
  // The first family holds the total number of families.
  '/sourcekwyxsearch/ben/source/nameSearch/mob',
  '/sourcekwyxsearch/ben/source/nameSearch/mob1',
  '/sourcekwyxsearch/ben/source/nameSearch/yexa/v2',
  // The app knows an entry by its position.
  'participantdetails',
  '/enrolmentkwyx/kwyx/getCategorys/mob',
  '/doclist/documentsByStateCode_mob',
  // The app shows the entries in the order in which the server has sorted them.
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
 * The entities of a user, with the roles at each. Only the ids in these records are changed: the app starts with the
 * first entity and its first role, and an empty list of roles has a meaning.
 */
const roles = 'entityapprolelist';

/**
 * Fields and paths whose empty values are not left out, because an empty value means something else than a missing one.
 */
const meant = new Set(['walletamount', 'content', '/provider/provider/V2/checkRule', roles]);

const unread = new WeakSet<object>();

/** The answer of an operation if only its success matters. The app doesn't read the fields of this answer. */
export function done(answer: object = { message: 'success' }): object {
  unread.add(answer);
  return answer;
}

/** Whether a field's name says that it holds an id or a code. */
const isId = (name: string): boolean => /^\w*(id|cd|code|pk|status)s?$/i.test(name);

/** Turns a number into a text, and a text into a number if that loses nothing. */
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

/** `names` holds the path of the answer and then the names of the fields that lead to the value. */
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

/** Gives an answer as the world wants it: rewritten or unchanged. */
export function worded({ speaksOtherwise }: World, answer: unknown, path: string): unknown {
  if (!speaksOtherwise) {
    return answer;
  }
  const isUnread = typeof answer === 'object' && answer !== null && unread.has(answer);
  const said = isUnread ? undefined : reworded(answer, [path]);
  return isEmpty(said) && !meant.has(path) ? undefined : said;
}

/**
 * The app sends ids back in the type in which it received them. This function gives them the type that the operation
 * expects, and tells whether it has changed anything.
 */
export function turnBack(issues: readonly BaseIssue<unknown>[]): boolean {
  const turned = issues.map(({ path, issues: inner = [] }) => {
    const { input, key, value } = path?.at(-1) ?? {};
    const other = otherType(value);
    return turnBack(inner) || (other !== value && Reflect.set(Object(input), String(key), other));
  });
  return turned.includes(true);
}
