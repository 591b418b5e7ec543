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

/** What a treatment asks for, with the form that some investigations have of their own. */
export interface OfferedInvestigation {
  readonly row: Investigation;
  readonly form: readonly DynamicForm[];
}

/** An investigation as a case has it, before its file is there. */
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

/** What the treatments offer of a list. One that has never come is undefined: it hides nothing. */
interface Offered<Entry> {
  readonly list: readonly Entry[] | undefined;
  /** Stored rows stay, whatever is offered. */
  readonly keepsStored: boolean;
}

const eachOnce = <Record>(rows: readonly CaseRow<Record>[]): CaseRow<Record>[] =>
  rows.filter(({ key }, place) => rows.findIndex((row) => row.key === key) === place);

/**
 * Investigations and e-RUPI items are not added by hand: they follow from the treatments. A row already in the case keeps
 * its file and amount. With `keepsStored`, stored rows stay whatever is offered.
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
  // A list may name a row twice.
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
        return { key: `erupi ${investigationcode}`, origin: 'added', record };
      },
    },
  );

/** Implants are added by hand, out of those that the treatments offer. One without an id can't be compared, and stays. */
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

/** The rows that are shown, priced and submitted: all but those that no present treatment offers. */
export const shownRows = (
  rows: CaseRows,
  {
    implants,
    investigations: { list, keepsStored },
  }: { implants: Offered<Implant>; investigations: Offered<OfferedInvestigation> },
): CaseRows => ({
  ...rows,
  implants: followImplants(rows.implants, implants),
  investigations: followInvestigations(rows.investigations, list, keepsStored),
  erupi: followErupi(rows.erupi, list, keepsStored),
});

/** The shown rows and the hidden ones. Drafts carry both: a hidden row returns with a treatment that offers it. */
export const withHidden = (shown: CaseRows, held: CaseRows): CaseRows => ({
  ...shown,
  implants: held.implants,
  investigations: eachOnce([...shown.investigations, ...held.investigations]),
  erupi: eachOnce([...shown.erupi, ...held.erupi]),
});

/** The specialities of the treatments, one for each, as the look-up of doctors takes them. */
export const specialitiesOf = (treatments: readonly CaseRow<TreatmentItem>[]) =>
  treatments.map(({ record: { specialityid, type, typedesc } }) => {
    return { specialityid, specialitycode: type, speciality: typedesc };
  });
