import * as v from 'valibot';

/**
 * These are the usual fields of an answer. Servers may leave them out or send null, and may write a number as a text.
 */
export const text = v.nullish(v.string());
export const identifier = v.union([v.string(), v.number()]);
export const maybeIdentifier = v.nullish(identifier);
/** True or false. Some servers write it as a text. */
export const flag = v.nullish(v.union([v.boolean(), v.string()]));
/** A text that the app can't do without, such as a key or a captcha's picture. It must not be missing or empty. */
export const neededText = v.pipe(v.string(), v.nonEmpty());
export const neededId = v.union([neededText, v.number()]);

/**
 * A list that may be missing or "". `entriesOf` gives its entries. A record or a sentence in its place makes the answer
 * unreadable.
 */
export const list = <Item extends v.GenericSchema>(item: Item) =>
  v.nullish(v.union([v.array(v.nullish(item)), v.literal('')]));

/** A list that is the whole answer. Here, a record or a sentence in its place counts as an empty list. */
export const listOrNone = <Item extends v.GenericSchema>(item: Item) =>
  v.union([list(item), v.custom<''>((answer) => !Array.isArray(answer))]);

/** A record that may be missing or "". `recordOf` gives its fields. */
export const maybeRecord = <Item extends v.GenericSchema>(item: Item) =>
  v.nullish(v.union([item, v.literal('')]));

/**
 * A record that may be missing. A sentence in its place counts as an empty record, so that it doesn't make the call
 * fail.
 */
export const recordOrWords = <Item extends v.GenericSchema>(item: Item) =>
  v.nullish(v.union([item, v.string()]));
