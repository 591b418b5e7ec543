import type { FileAttachment, Identifier, Maybe } from '@/settings/records';

/** A label that ends with ": ", and a value. False leaves the line out. */
export type Line = readonly [label: string, value: Maybe<Identifier>] | false;

interface RowFile {
  title: string;
  /** The file is needed, if the list lets the person pick one. */
  mandatory?: boolean;
  record: Maybe<FileAttachment | ''>;
}

/** A quantity that the person may change within these bounds. */
export interface RowQuantity {
  value: Identifier;
  least?: number;
  most: number;
  /** The alert for a number outside the bounds. The number is then replaced by `instead`. */
  refusal: string;
  instead: number;
}

/** What the card of a row shows. */
export interface RowKind<Record> {
  title: (record: Record, place: number) => string;
  /** A text at the end of the title's line. */
  aside?: (record: Record) => Maybe<string>;
  lines: (record: Record) => readonly Line[];
  /** The lines below everything that the list itself adds to the card. */
  furtherLines?: (record: Record) => readonly Line[];
  /** Each value is below its label, not beside it. */
  isStacked?: boolean;
  file?: (record: Record) => RowFile | false;
  quantity?: (record: Record) => RowQuantity;
  /** Only one card of the list is open. The others show only their titles. */
  isFolded?: boolean;
}

/**
 * One row of a list. It needs a key of its own, because the number of a removed row is used again, and the same
 * diagnosis may be in the list twice. The record keeps all fields that the servers sent, because it is sent back to
 * them.
 */
export interface CaseRow<Record> {
  readonly key: string;
  /** A `stored` row came from a server with the case. An `added` row did not. */
  readonly origin: 'stored' | 'added';
  readonly record: Record;
}
