import type { CaseRow } from '@/features/caseRows/rowKind';
import type {
  ErupiItem,
  Investigation,
  InvestigationItem,
  TreatmentItem,
} from '@/services/caseReplies';
import type { DynamicForm } from '@/services/formReplies';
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
 * Lists that nobody fills follow what the servers offer for the treatments. A row that the case holds already wins whole,
 * with its file and its amount. Where nothing is offered, or not yet, the case keeps what it has, unless a treatment was
 * taken away: then that may have brought it.
 */
function follow<Held, Offer>(
  held: readonly CaseRow<Held>[],
  offered: readonly Offer[] | undefined,
  isReduced: boolean,
  {
    isOf,
    make,
  }: { isOf: (held: Held, offer: Offer) => boolean; make: (offer: Offer) => CaseRow<Held> },
): readonly CaseRow<Held>[] {
  if (offered === undefined || (offered.length === 0 && !isReduced)) {
    return held;
  }
  return offered.flatMap((offer) => {
    const own = held.filter(({ record }) => isOf(record, offer));
    return own.length > 0 ? own : [make(offer)];
  });
}

export const followInvestigations = (
  held: readonly CaseRow<InvestigationItem>[],
  offered: readonly OfferedInvestigation[] | undefined,
  isReduced: boolean,
): readonly CaseRow<InvestigationItem>[] =>
  follow(
    held,
    offered?.map((offer, place) => ({ ...offer, place })),
    isReduced,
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
): readonly CaseRow<ErupiItem>[] =>
  follow(
    held,
    offered?.filter(({ row }) => row.eRupiFlag === 'Y'),
    isReduced,
    {
      isOf: ({ investigationcode }, { row }) => isSameId(investigationcode, row.investigationcode),
      make: ({ row: { investigationcode, investigation, maxmultiplier } }) => {
        const record = {
          investigationcode,
          investigationname: investigation,
          maxmultiplier,
          quantity: '0',
        };
        return { key: `voucher ${investigationcode}`, origin: 'added', record };
      },
    },
  );

/** The specialities of the treatments, one for each, as the look-up of doctors takes them. */
export const specialitiesOf = (treatments: readonly CaseRow<TreatmentItem>[]) =>
  treatments.map(({ record: { specialityid, type, typedesc } }) => {
    return { specialityid, specialitycode: type, speciality: typedesc };
  });
