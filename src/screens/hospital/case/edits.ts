import type { CaseRow } from '@/features/caseRows/rowKind';
import type {
  CareTeamMember,
  DiagnosisItem,
  ErupiItem,
  ImplantItem,
  InvestigationItem,
  StoredRequest,
  TreatmentItem,
} from '@/services/replies/caseReplies';
import { entriesOf } from '@/settings/helpers';
import type { FileAttachment, Identifier, Listed, Maybe } from '@/settings/records';

/** The lists of a request, by the names that the servers give them. */
export interface CaseLists {
  diagnosis: DiagnosisItem;
  treatments: TreatmentItem;
  implants: ImplantItem;
  investigations: InvestigationItem;
  erupi: ErupiItem;
  careteam: CareTeamMember;
}
export type ListName = keyof CaseLists;

export type CaseRows = { readonly [Name in ListName]: readonly CaseRow<CaseLists[Name]>[] };

/** The stored request with the clerk's changes. */
export interface Edits {
  /** All rows, including those that no present treatment offers: such rows are hidden, not removed. */
  readonly rows: CaseRows;
  /** The remarks of the stored request. No screen changes them. */
  readonly remarks: unknown;
  /** Counts the clerk's changes, so that each added row gets a key of its own. */
  readonly changes: number;
}

type AddEvent = {
  [Name in ListName]: {
    type: 'add';
    list: Name;
    record: CaseLists[Name];
    /** The new row replaces all others in its list. */
    alone?: boolean;
  };
}[ListName];

export type EditEvent =
  /** `isMarked` is set if the stored rows are approved and have to be marked for the payer. */
  | { type: 'restore'; stored: StoredRequest; isMarked?: boolean | undefined }
  | AddEvent
  | { type: 'remove'; list: ListName; key: string }
  /** `row` may be an investigation that the treatments offer and the case doesn't have yet. Its first file adds it. */
  | {
      type: 'attach';
      list: 'treatments' | 'implants' | 'investigations';
      row: CaseRow<TreatmentItem | ImplantItem | InvestigationItem>;
      file: FileAttachment;
    }
  | { type: 'quantity'; row: CaseRow<ErupiItem>; quantity: string };

/** What the clerk has changed in the lists of a case, from the first change to the last. */
export interface Changes {
  readonly events: readonly EditEvent[];
  /** "Medical" or "Surgical", once a treatment has fixed it: see `categoryAfter`. */
  readonly category: Maybe<string>;
}
export const noChanges: Changes = { events: [], category: undefined };

export const nothing: Edits = {
  rows: {
    diagnosis: [],
    treatments: [],
    implants: [],
    investigations: [],
    erupi: [],
    careteam: [],
  },
  remarks: '',
  changes: 0,
};

const storedRows = <Record>(name: ListName, records: Listed<Record>): CaseRow<Record>[] =>
  entriesOf(records).map((record, place) => ({
    key: `${name} ${place}`,
    origin: 'stored',
    record,
  }));

const restored = (stored: StoredRequest): CaseRows => ({
  diagnosis: storedRows('diagnosis', stored.diagnosis),
  treatments: storedRows('treatments', stored.treatments),
  implants: storedRows('implants', stored.implants),
  investigations: storedRows('investigations', stored.investigations),
  erupi: storedRows('erupi', stored.erupi),
  careteam: storedRows('careteam', stored.careteam),
});

const mark = <Record>(rows: readonly CaseRow<Record>[]): CaseRow<Record>[] =>
  rows.map((row) => ({ ...row, record: { ...row.record, isDisabled: true } }));

/** Marks approved rows with `isDisabled`, as payers expect. Diagnoses are never marked. */
const marked = ({ diagnosis, ...rows }: CaseRows): CaseRows => ({
  diagnosis,
  treatments: mark(rows.treatments),
  implants: mark(rows.implants),
  investigations: mark(rows.investigations),
  erupi: mark(rows.erupi),
  careteam: mark(rows.careteam),
});

/** The number that a new row shows. It may repeat, because the other rows keep their numbers when one is removed. */
export const nextNumber = (rows: readonly unknown[]): number => rows.length + 1;

const withList = (edits: Edits, list: ListName, rows: readonly CaseRow<unknown>[]): Edits => ({
  ...edits,
  changes: edits.changes + 1,
  rows: { ...edits.rows, [list]: rows },
});

/** Replaces the row with the same key, or adds the row at the end. */
function put<Record>(rows: readonly CaseRow<Record>[], row: CaseRow<Record>): CaseRow<Record>[] {
  return rows.some(({ key }) => key === row.key)
    ? rows.map((each) => (each.key === row.key ? row : each))
    : [...rows, row];
}

export function reduce(edits: Edits, event: EditEvent): Edits {
  switch (event.type) {
    case 'restore': {
      const { stored, isMarked } = event;
      const all = restored(stored);
      const rows = isMarked ? marked(all) : all;
      // A stored request without `requestid` is empty.
      return stored.requestid ? { ...nothing, rows, remarks: stored.remarks ?? '' } : edits;
    }
    case 'add': {
      const { list, record, alone } = event;
      const row = { key: `${list} added ${edits.changes}`, origin: 'added', record } as const;
      return withList(edits, list, alone ? [row] : [...edits.rows[list], row]);
    }
    case 'remove': {
      const { list, key } = event;
      const rest = edits.rows[list].filter((row) => row.key !== key);
      return withList(edits, list, rest);
    }
    case 'attach': {
      const { list, row, file } = event;
      if (list !== 'investigations' && !edits.rows[list].some(({ key }) => key === row.key)) {
        // The row was removed while its file was being read.
        return edits;
      }
      const record = { ...row.record, attachments: file };
      return withList(edits, list, put<unknown>(edits.rows[list], { ...row, record }));
    }
    case 'quantity': {
      const { row, quantity } = event;
      const record = { ...row.record, quantity };
      return withList(edits, 'erupi', put(edits.rows.erupi, { ...row, record }));
    }
  }
}

/** The treatments without the payer's decisions. With 'added', stored treatments keep theirs. */
export const undecided = (
  rows: CaseRows['treatments'],
  which: 'all' | 'added' | undefined,
): CaseRows['treatments'] =>
  which === undefined
    ? rows
    : rows.map((row) =>
        which === 'added' && row.origin === 'stored'
          ? row
          : { ...row, record: { ...row.record, status: null } },
      );

/** The records of a list, as the servers expect them. */
export const recordsOf = <Record>(rows: readonly CaseRow<Record>[]): Record[] =>
  rows.map(({ record }) => record);

/** The ids of all treatments. The servers need them to say what the treatments offer. */
export const idsOf = (
  rows: readonly CaseRow<TreatmentItem>[],
  field: 'procedureid' | 'procedurecode',
): Maybe<Identifier>[] => rows.map(({ record }) => record[field]);
