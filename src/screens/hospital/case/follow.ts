import type { CaseRow } from '@/features/caseRows/rowKind';
import type {
  ErupiItem,
  Implant,
  ImplantItem,
  Investigation,
  InvestigationItem,
  TreatmentItem,
} from '@/services/replies/caseReplies';
import type { DynamicForm } from '@/services/replies/formReplies';
import { isSameId } from '@/settings/helpers';
import type { CaseRows } from './edits';

/** An investigation that the treatments ask for, with the investigation's own form if it has one. */
export interface OfferedInvestigation {
  readonly row: Investigation;
  readonly form: readonly DynamicForm[];
}

/** The record of an investigation in a case, before a file is added. */
export const investigationRecord = (
  sno: number,
  row: Investigation,
  form: readonly DynamicForm[],
) => ({
  sno,
  type: row.investigationcode,
  display: row.investigation,
  id: row.investigationid,
  amount: row.amount,
  attachments: { attachmentname: null, attachmentcontent: null },
  quantity: 1,
  form,
  expand: false,
});

/**
 * What the treatments offer for one list. `list` is undefined until the first answer, and until then no row is hidden.
 */
export interface Offered<Entry> {
  readonly list: readonly Entry[] | undefined;
  /** Stored rows stay, even if no treatment offers them. */
  readonly keepsStored: boolean;
  /**
   * Set if the server has refused the latest list, so that an older list is used. This says how the treatments have
   * changed since the older list. If one was added, the older list hides no row, because the new treatment may offer
   * that row. If one was removed, nobody knows whether the rows that the older list brings are still needed.
   */
  readonly since?: { readonly hasAdded: boolean; readonly hasRemoved: boolean } | undefined;
}

/** What the treatments offer for all lists that depend on them. */
export interface AllOffered {
  readonly implants: Offered<Implant>;
  /** These bring e-RUPI items too. */
  readonly investigations: Offered<OfferedInvestigation>;
}

const eachOnce = <Record>(rows: readonly CaseRow<Record>[]): CaseRow<Record>[] =>
  rows.filter(({ key }, place) => rows.findIndex((row) => row.key === key) === place);

/**
 * Nobody adds investigations and e-RUPI items by hand: the treatments bring them. A row that is already in the case
 * keeps its file and amount. With `keepsStored`, stored rows stay even if no treatment offers them.
 */
function follow<Held, Offer>(
  held: readonly CaseRow<Held>[],
  offered: readonly Offer[] | undefined,
  keepsStored: boolean,
  {
    isOf,
    make,
  }: { isOf: (held: Held, offer: Offer) => boolean; make: (offer: Offer) => CaseRow<Held> },
): readonly CaseRow<Held>[] {
  if (offered === undefined) {
    return held;
  }
  const stored = held.filter(({ origin }) => keepsStored && origin === 'stored');
  const due = offered.flatMap((offer) => {
    const own = held.filter(({ record }) => isOf(record, offer));
    return own.length > 0 ? own : [make(offer)];
  });
  // A row may come twice: as a stored and an offered one, or because the servers offer it twice.
  return eachOnce([...stored, ...due]);
}

export const followInvestigations = (
  held: readonly CaseRow<InvestigationItem>[],
  offered: readonly OfferedInvestigation[] | undefined,
  keepsStored = false,
): readonly CaseRow<InvestigationItem>[] =>
  follow(
    held,
    offered?.map((offer, place) => ({ ...offer, place })),
    keepsStored,
    {
      isOf: ({ id }, { row }) => isSameId(id, row.investigationid),
      make: ({ row, form, place }) => {
        const record = investigationRecord(place + 1, row, form);
        return { key: `investigation ${row.investigationid}`, origin: 'added', record };
      },
    },
  );

export const followErupi = (
  held: readonly CaseRow<ErupiItem>[],
  offered: readonly OfferedInvestigation[] | undefined,
  keepsStored = false,
): readonly CaseRow<ErupiItem>[] =>
  follow(
    held,
    offered?.filter(({ row }) => row.eRupiFlag === 'Y'),
    keepsStored,
    {
      isOf: ({ investigationcode }, { row }) => isSameId(investigationcode, row.investigationcode),
      make: ({ row: { investigationcode, investigation, maxmultiplier } }) => {
        const record = {
          investigationcode,
          investigationname: investigation,
          maxmultiplier,
          quantity: '0',
        };
        // Without "of", this key could also be the key of a stored row, such as "erupi 1", because a code may be a
        // number.
        return { key: `erupi of ${investigationcode}`, origin: 'added', record };
      },
    },
  );

/**
 * The clerk chooses implants from those that the treatments offer. An implant without an id can't be compared with
 * them, so it stays.
 */
const followImplants = (
  held: readonly CaseRow<ImplantItem>[],
  { list, keepsStored }: Offered<Implant>,
): readonly CaseRow<ImplantItem>[] =>
  held.filter(
    ({ origin, record: { id } }) =>
      !(list && id) ||
      (keepsStored && origin === 'stored') ||
      list.some(({ implantsid }) => isSameId(id, implantsid)),
  );

/** The rows that are shown and priced. Rows that no present treatment offers are left out. */
export function shownRows(rows: CaseRows, { implants, investigations }: AllOffered): CaseRows {
  const { list, keepsStored, since } = investigations;
  const shown = {
    ...rows,
    implants: implants.since?.hasAdded ? rows.implants : followImplants(rows.implants, implants),
    investigations: followInvestigations(rows.investigations, list, keepsStored),
    erupi: followErupi(rows.erupi, list, keepsStored),
  };
  return since?.hasAdded ? { ...withHidden(shown, rows), implants: shown.implants } : shown;
}

/** The rows that are also in `held`. */
const among = <Record>(
  rows: readonly CaseRow<Record>[],
  held: readonly CaseRow<Record>[],
): CaseRow<Record>[] => rows.filter(({ key }) => held.some((row) => row.key === key));

/**
 * The rows of a request that goes out. An older list may have brought rows for a treatment that was removed since. Such
 * a row is left out if nobody has filled it in, because the clerk has no button to remove it.
 */
export function sentRows(rows: CaseRows, offered: AllOffered): CaseRows {
  const shown = shownRows(rows, offered);
  return offered.investigations.since?.hasRemoved
    ? {
        ...shown,
        investigations: among(shown.investigations, rows.investigations),
        erupi: among(shown.erupi, rows.erupi),
      }
    : shown;
}

const beyond = <Record>(
  rows: readonly CaseRow<Record>[],
  others: readonly CaseRow<Record>[],
): Record[] =>
  rows.filter(({ key }) => !others.some((other) => other.key === key)).map(({ record }) => record);

/** The names of the implants, investigations and e-RUPI items that are in `rows`, but not in `others`. */
export const namesBeyond = (rows: CaseRows, others: CaseRows): string[] => {
  const names = [
    ...beyond(rows.implants, others.implants).map(({ display }) => display),
    ...beyond(rows.investigations, others.investigations).map(({ display }) => display),
    ...beyond(rows.erupi, others.erupi).map(({ investigationname }) => investigationname),
  ];
  // An investigation that e-RUPI pays is in two lists.
  return [...new Set(names.map((name) => name || 'NA'))];
};

/**
 * The shown rows and the hidden ones. Drafts hold both, because a hidden row returns when a treatment offers it again.
 */
export const withHidden = (shown: CaseRows, held: CaseRows): CaseRows => ({
  ...shown,
  implants: held.implants,
  investigations: eachOnce([...shown.investigations, ...held.investigations]),
  erupi: eachOnce([...shown.erupi, ...held.erupi]),
});

/** The speciality of each treatment, as the search for doctors needs it. */
export const specialitiesOf = (treatments: readonly CaseRow<TreatmentItem>[]) =>
  treatments.map(({ record: { specialityid, type, typedesc } }) => {
    return { specialityid, specialitycode: type, speciality: typedesc };
  });
