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
import { hasFile, isSameId } from '@/settings/helpers';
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
  /** The server has refused the latest list, so `list` is older. */
  readonly isRefused: boolean;
  /** A treatment was added since `list` was loaded. It may offer rows that `list` would hide. */
  readonly hasAdded: boolean;
  /** A treatment was removed since `list` was loaded. It may have needed rows that `list` brings. */
  readonly hasRemoved: boolean;
}

/** A list that was loaded for the present treatments. */
export const fresh = <Entry>(
  list: readonly Entry[] | undefined,
  keepsStored: boolean,
): Offered<Entry> => ({
  list,
  keepsStored,
  isRefused: false,
  hasAdded: false,
  hasRemoved: false,
});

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

/** A refused list hides no row if a treatment was added since the older list was loaded. */
const hidesNothing = ({ isRefused, hasAdded }: Offered<unknown>): boolean => isRefused && hasAdded;

/** The rows that are shown and priced. Rows that no present treatment offers are left out. */
export function shownRows(rows: CaseRows, { implants, investigations }: AllOffered): CaseRows {
  const { list, keepsStored } = investigations;
  const shown = {
    ...rows,
    investigations: followInvestigations(rows.investigations, list, keepsStored),
    erupi: followErupi(rows.erupi, list, keepsStored),
  };
  return {
    ...(hidesNothing(investigations) ? withHidden(shown, rows) : shown),
    implants: hidesNothing(implants) ? rows.implants : followImplants(rows.implants, implants),
  };
}

/**
 * The rows of a request that goes out. If a list is refused, an investigation without a file may belong to a treatment
 * that was removed. Such a row is left out, because the clerk has no button to remove it.
 */
export function sentRows(rows: CaseRows, offered: AllOffered): CaseRows {
  const shown = shownRows(rows, offered);
  const { isRefused, hasRemoved, keepsStored, list } = offered.investigations;
  if (!isRefused || (list && !hasRemoved)) {
    return shown;
  }
  const investigations = shown.investigations.filter(
    ({ origin, record }) => hasFile(record.attachments) || (keepsStored && origin === 'stored'),
  );
  return {
    ...shown,
    investigations,
    // An e-RUPI item that nobody has changed stays with its investigation.
    erupi: shown.erupi.filter(
      ({ key, record: { investigationcode } }) =>
        rows.erupi.some((row) => row.key === key) ||
        investigations.some(({ record: { type } }) => isSameId(type, investigationcode)),
    ),
  };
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
