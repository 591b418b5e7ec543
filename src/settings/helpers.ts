import type { FileAttachment, Identifier, Listed, Maybe } from './records';
import { everywhere } from './schemes';

/** Hides all but the last characters. */
export const maskValue = (value: Maybe<Identifier>, kept: number): string => {
  const text = String(value ?? '');
  const hidden = Math.max(0, text.length - kept);
  return 'X'.repeat(hidden) + text.slice(hidden);
};

/** Each word with a capital first letter and small ones after it. Only blanks part words. */
export const capitalizeString = (value: Maybe<Identifier>): string =>
  String(value ?? '')
    .toLowerCase()
    .replace(/(^| )([^ ])/gu, (_, gap: string, first: string) => gap + first.toUpperCase());

/** The grievance servers take texts of one line only. */
export const inOneLine = (text: string): string => text.replace(/\s/g, ' ');

/** A text with its values: "Page {page}" with `{ page: 3 }` is "Page 3". */
export const fillText = (text: string, values: Readonly<Record<string, Identifier>>): string =>
  text.replace(/\{(\w+)\}/g, (gap, name: string) => String(values[name] ?? gap));

export const emptyOrNullCheck = <Value, Fallback>(value: Value, fallback: Fallback) =>
  value === undefined || value === null || value === '' ? fallback : value;

/** What a list holds, in whatever way its server leaves it empty. The entries are the server's own. */
export const entriesOf = <T>(list: Listed<T>): readonly T[] => {
  if (!Array.isArray(list)) {
    return [];
  }
  const isThere = (entry: Maybe<T>): entry is T => (entry ?? undefined) !== undefined;
  // Mostly none is missing: the same list then, so that nothing that depends on it is done again.
  return list.every(isThere) ? list : list.filter(isThere);
};

/** What a record holds; a server may leave the whole of it out, or send "" or some words for it. */
export const recordOf = <T extends object>(record: Maybe<T | string>): Partial<T> =>
  typeof record === 'object' && record !== null ? record : {};

/** Whether a record holds a file: servers write "no file" as null, as "" or as a record with empty fields. */
export const hasFile = (record: Maybe<FileAttachment | ''>): boolean => {
  const { attachmentname, attachmentcontent } = recordOf(record);
  return Boolean(attachmentname || attachmentcontent);
};

/** What a file is called on the screen, empty where there is none. A file without a name is called like its field. */
export const fileNameOf = (record: Maybe<FileAttachment | ''>, title: string): string =>
  recordOf(record).attachmentname || (hasFile(record) ? title : '');

/** Servers write one id as a number here and as its text there. */
export const isSameId = (one: Maybe<Identifier>, other: Maybe<Identifier>): boolean =>
  String(one ?? '') === String(other ?? '');

export const compare2Strings = (one: string, other: string): boolean =>
  one.toLowerCase() === other.toLowerCase();

/** Built at the first amount: a formatter is costly to make and cheap to use. */
let rupees: Intl.NumberFormat | undefined;

/** An amount as "₹12,34,567.90". */
export const parseStrintToINR = (amount: Maybe<Identifier>): string => {
  const value = Number.parseFloat(String(amount));
  if (!Number.isFinite(value)) {
    return 'NA';
  }
  rupees ??= new Intl.NumberFormat('en-IN', { style: 'currency', currency: 'INR' });
  // Older phones put a blank after the sign.
  return rupees.format(value).replace(/\s/g, '');
};

/** The share of a whole that is left or done; 0 where either is missing. */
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

/** For ids that only have to differ: no secret may come from here. */
export const getRandomNumber = (digits: number): string => Math.random().toFixed(digits).slice(2);

const letters = '0123456789abcdefghijklmnopqrstuvwxyzABCDEFGHIJKLMNOPQRSTUVWXYZ';

export const randomAlphaNumericString = (length: number): string =>
  Array.from({ length: Math.max(0, length) }, () =>
    letters.charAt(Math.floor(Math.random() * letters.length)),
  ).join('');
