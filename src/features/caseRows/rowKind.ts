import type { FileAttachment, Identifier, Maybe } from '@/settings/records';

/** A label with its ": ", and a value; false where there is no such line. */
export type Line = readonly [label: string, value: Maybe<Identifier>] | false;

interface RowFile {
  title: string;
  /** Where one can be picked, it has to be. */
  mandatory?: boolean;
  record: Maybe<FileAttachment | ''>;
}

/** A number that may be asked for, up to the most that is granted. */
export interface RowQuantity {
  value: Identifier;
  least?: number;
  most: number;
  /** Said of any other number, and what then takes its place. */
  refusal: string;
  instead: number;
}

/** What a row of a list shows. */
export interface RowKind<Record> {
  title: (record: Record, place: number) => string;
  /** Stands at the end of the title's line. */
  aside?: (record: Record) => Maybe<string>;
  lines: (record: Record) => readonly Line[];
  /** Below whatever else a list puts into the card. */
  furtherLines?: (record: Record) => readonly Line[];
  /** Values stand below their labels. */
  isStacked?: boolean;
  file?: (record: Record) => RowFile | false;
  quantity?: (record: Record) => RowQuantity;
  /** Of a list of these one is open, the others show their titles. */
  isFolded?: boolean;
}

/**
 * One row of a list. Neither its number (which repeats after a deletion) nor what it names (a diagnosis may stand twice)
 * tells it from the others, so it has a key of its own. The record goes out as it came.
 */
export interface CaseRow<Record> {
  readonly key: string;
  /** Stored ones came from a server with the case. */
  readonly origin: 'stored' | 'added';
  readonly record: Record;
}
