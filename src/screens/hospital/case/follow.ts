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

/**
 * Investigations and e-RUPI items are not added by hand: they follow from the treatments. A row already in the case keeps
 * its file and amount. If nothing is offered, or the answer is not there yet, the rows stay, unless a treatment was
 * removed. With `approvedStays`, approved rows always stay.
 */
function follow<Held, Offer>(
  held: readonly CaseRow<Held>[],
  offered: readonly Offer[] | undefined,
  isReduced: boolean,
  approvedStays: boolean,
  {
    isOf,
    make,
  }: { isOf: (held: Held, offer: Offer) => boolean; make: (offer: Offer) => CaseRow<Held> },
): readonly CaseRow<Held>[] {
  if (offered === undefined || (offered.length === 0 && !isReduced)) {
    return held;
  }
  const approved = held.filter(({ origin }) => approvedStays && origin === 'stored');
  const due = offered.flatMap((offer) => {
    const own = held.filter(({ record }) => isOf(record, offer));
    return own.length > 0 ? own : [make(offer)];
  });
  return [...approved, ...due.filter((row) => !approved.includes(row))];
}

export const followInvestigations = (
  held: readonly CaseRow<InvestigationItem>[],
  offered: readonly OfferedInvestigation[] | undefined,
  isReduced: boolean,
  approvedStays = false,
): readonly CaseRow<InvestigationItem>[] =>
  follow(
    held,
    offered?.map((offer, place) => ({ ...offer, place })),
    isReduced,
    approvedStays,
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
  isReduced: boolean,
  approvedStays = false,
): readonly CaseRow<ErupiItem>[] =>
  follow(
    held,
    offered?.filter(({ row }) => row.eRupiFlag === 'Y'),
    isReduced,
    approvedStays,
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

/** Implants that none of the treatments offers, by their keys. What can't be compared stays. */
export const unofferedImplants = (
  held: readonly CaseRow<ImplantItem>[],
  offered: readonly Implant[],
  approvedStays = false,
): string[] =>
  held
    .filter(({ origin }) => !(approvedStays && origin === 'stored'))
    .filter(({ record: { id } }) => id && !offered.some((each) => isSameId(id, each.implantsid)))
    .map(({ key }) => key);

/** The specialities of the treatments, one for each, as the look-up of doctors takes them. */
export const specialitiesOf = (treatments: readonly CaseRow<TreatmentItem>[]) =>
  treatments.map(({ record: { specialityid, type, typedesc } }) => {
    return { specialityid, specialitycode: type, speciality: typedesc };
  });
