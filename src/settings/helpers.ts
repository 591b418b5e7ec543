import type { FileAttachment, Identifier, Listed, Maybe } from './records';
import { everywhere } from './schemes';

/** Replaces all characters by "X", except the last `kept` ones. */
export const maskValue = (value: Maybe<Identifier>, kept: number): string => {
  const text = String(value ?? '');
  const hidden = Math.max(0, text.length - kept);
  return 'X'.repeat(hidden) + text.slice(hidden);
};

/** Writes each word with a capital first letter and small letters after it. Only a space begins a new word. */
export const capitalizeString = (value: Maybe<Identifier>): string =>
  String(value ?? '')
    .toLowerCase()
    .replace(/(^| )([^ ])/gu, (_, gap: string, first: string) => gap + first.toUpperCase());

/** Turns line breaks into spaces, because ZELVO accepts only texts of one line. */
export const inOneLine = (text: string): string => text.replace(/\s/g, ' ');

/** Fills values into a text: "Page {page}" with `{ page: 3 }` becomes "Page 3". */
export const fillText = (text: string, values: Readonly<Record<string, Identifier>>): string =>
  text.replace(/\{(\w+)\}/g, (gap, name: string) => String(values[name] ?? gap));

export const emptyOrNullCheck = <Value, Fallback>(value: Value, fallback: Fallback) =>
  value === undefined || value === null || value === '' ? fallback : value;

/**
 * The entries of a list from a server, without missing ones. If the server sends something else in place of a list,
 * there are no entries. The entries are not copied.
 */
export const entriesOf = <T>(list: Listed<T>): readonly T[] => {
  if (!Array.isArray(list)) {
    return [];
  }
  const isThere = (entry: Maybe<T>): entry is T => (entry ?? undefined) !== undefined;
  // Usually no entry is missing. Then the same list is returned, so that nothing that depends on it is calculated
  // again.
  return list.every(isThere) ? list : list.filter(isThere);
};

/**
 * The fields of a record from a server. If the server sends nothing, "" or a sentence in place of the record, there are
 * no fields.
 */
export const recordOf = <T extends object>(record: Maybe<T | string>): Partial<T> =>
  typeof record === 'object' && record !== null ? record : {};

/** Whether a record holds a file: servers write "no file" as null, as "" or as a record with empty fields. */
export const hasFile = (record: Maybe<FileAttachment | ''>): boolean => {
  const { attachmentname, attachmentcontent } = recordOf(record);
  return Boolean(attachmentname || attachmentcontent);
};

/**
 * The name that the screen shows for a file. It is empty if there is no file. A file without a name gets the title of
 * its field.
 */
export const fileNameOf = (record: Maybe<FileAttachment | ''>, title: string): string =>
  recordOf(record).attachmentname || (hasFile(record) ? title : '');

/** Whether two ids are the same. Servers write an id as a number in one answer and as a text in another. */
export const isSameId = (one: Maybe<Identifier>, other: Maybe<Identifier>): boolean =>
  String(one ?? '') === String(other ?? '');

export const compare2Strings = (one: string, other: string): boolean =>
  one.toLowerCase() === other.toLowerCase();

/** This formatter is made when the first amount is shown, because making one is slow. */
let rupees: Intl.NumberFormat | undefined;

/** Writes an amount as "₹12,34,567.90". */
export const parseStrintToINR = (amount: Maybe<Identifier>): string => {
  const value = Number.parseFloat(String(amount));
  if (!Number.isFinite(value)) {
    return 'NA';
  }
  rupees ??= new Intl.NumberFormat('en-IN', { style: 'currency', currency: 'INR' });
  // Older phones put a space after the currency sign.
  return rupees.format(value).replace(/\s/g, '');
};

/**
 * Divides a part by the whole, for example the rest of a cover by the whole cover. Gives 0 if one of them is missing.
 */
export const calculateProgress = (part: Maybe<Identifier>, whole: Maybe<Identifier>): number => {
  const share = Number(part ?? 0) / Number(whole ?? 0);
  return Number.isFinite(share) ? share : 0;
};

export type StateCodes = Readonly<Record<string, string | number>>;

export const getStateCodeFor = (names: StateCodes, name: string): string => {
  if (name === 'Master') {
    return everywhere;
  }
  const match = Object.entries(names)
    .filter(([key]) => compare2Strings(key, name))
    .at(-1);
  return match ? String(match[1]) : '00';
};

export const getStateNameFor = (names: StateCodes, code: Maybe<Identifier>): string =>
  Object.entries(names)
    .filter(([, value]) => String(value) === String(code))
    .at(-1)?.[0] ?? '00';

/** Random digits for ids that only have to differ. Never use them for a secret, because they can be guessed. */
export const getRandomNumber = (digits: number): string => Math.random().toFixed(digits).slice(2);

const letters = '0123456789abcdefghijklmnopqrstuvwxyzABCDEFGHIJKLMNOPQRSTUVWXYZ';

export const randomAlphaNumericString = (length: number): string =>
  Array.from({ length: Math.max(0, length) }, () =>
    letters.charAt(Math.floor(Math.random() * letters.length)),
  ).join('');
