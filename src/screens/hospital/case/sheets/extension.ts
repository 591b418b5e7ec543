import type { TreatmentItem } from '@/services/replies/caseReplies';
import { isSameId } from '@/settings/helpers';
import { type TreatmentChoice, treatmentRecord } from './records';

/** An approved treatment for which more days are asked, with what the sheet shows chosen of it. */
export interface Extension {
  readonly approved: TreatmentItem;
  readonly choice: TreatmentChoice;
}

/** Only what isn't operated on goes on for longer, and no two requests for it go out at once. */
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
 * It goes on as it was approved: only its days and its stratification are chosen anew, and the code of the operation where
 * the approved one isn't offered any more.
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
