import * as v from 'valibot';

/** What fields of replies mostly are: servers leave them out, send null, and write a number as its text. */
export const text = v.nullish(v.string());
export const identifier = v.union([v.string(), v.number()]);
export const maybeIdentifier = v.nullish(identifier);
/** True or false. Some servers write it as a text. */
export const flag = v.nullish(v.union([v.boolean(), v.string()]));
/** A text without which nothing goes on, such as a key, or a picture that has to be read. */
export const neededText = v.pipe(v.string(), v.nonEmpty());
export const neededId = v.union([neededText, v.number()]);

/** A list, alone or within a record, as `entriesOf` reads it. A record or words in its place are none. */
export const list = <Item extends v.GenericSchema>(item: Item) =>
  v.nullish(v.union([v.array(v.nullish(item)), v.literal('')]));

/** A whole answer that lists things. Whatever else comes in its place, a record or words, lists none. */
export const listOrNone = <Item extends v.GenericSchema>(item: Item) =>
  v.union([list(item), v.custom<''>((answer) => !Array.isArray(answer))]);

/** A record that may be missing, as `recordOf` reads it. */
export const maybeRecord = <Item extends v.GenericSchema>(item: Item) =>
  v.nullish(v.union([item, v.literal('')]));

/** A record, or plain words, which count as no record: an answer in words must not fail the call. */
export const recordOrWords = <Item extends v.GenericSchema>(item: Item) =>
  v.nullish(v.union([item, v.string()]));
