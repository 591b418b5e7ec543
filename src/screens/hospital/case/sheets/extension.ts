import type { TreatmentItem } from '@/services/replies/caseReplies';
import { isSameId } from '@/settings/helpers';
import { type TreatmentChoice, treatmentRecord } from './records';

/** An approved treatment for which more days are asked, and what is already chosen when its sheet opens. */
export interface Extension {
  readonly approved: TreatmentItem;
  readonly choice: TreatmentChoice;
}

/**
 * Says whether more days can be asked for a treatment. That needs a treatment without an operation, on which the payer
 * has decided, and no other request for more days of it that still waits for the payer.
 */
export const isExtendable = (
  { status, proceduretype, specialityid, procedureid }: TreatmentItem,
  treatments: readonly TreatmentItem[],
): boolean =>
  proceduretype === 'Conservative' &&
  Boolean(status) &&
  !treatments.some(
    (each) =>
      !each.status &&
      isSameId(each.specialityid, specialityid) &&
      isSameId(each.procedureid, procedureid),
  );

/**
 * The record that asks for more days. It repeats the approved treatment. Only the days, the stratification and, if the
 * approved one isn't offered any more, the ICHI code are chosen anew.
 */
export function extensionRecord(sno: number, approved: TreatmentItem, choice: TreatmentChoice) {
  const { ichidesc, ...record } = treatmentRecord(sno, choice);
  const { type, specialityid, typedesc, procedureid, procedurecode, procedurename } = approved;
  const { proceduretype, unitprice, los, isenhanceable, rateflag, isdaycare } = approved;
  return {
    ...record,
    ...{ type, specialityid, typedesc, procedureid, procedurecode, procedurename },
    ...{ proceduretype, unitprice, los, isenhanceable, rateflag, isdaycare },
    factor: '1',
    dummyamount: approved.amount,
  };
}
