import { isUnspecified } from '@/screens/hospital/case/sheets/records';
import type { StoredRequest } from './rows';

type Treatment = StoredRequest['treatments'][number];

/** Each treatment says what came of it and what is paid for it. What was decided before stays. */
export const judgedRow = (row: Treatment, verdict = 'Approve'): Treatment => ({
  ...row,
  status: row.status ?? verdict,
  amount: row.amount ?? row.unitprice,
  proceduretype: row.proceduretype === 'Medical' ? 'Conservative' : row.proceduretype,
});

/** A request once the payer has decided on it, with what may follow: "R" another one, "E" more of the same. */
export const judged = (
  request: StoredRequest,
  verdict?: string,
  next = request.treatments.some(isUnspecified) ? 'R' : 'RE',
): StoredRequest => ({
  ...request,
  isenhancedorresubmitted: next,
  treatments: request.treatments.map((row) => judgedRow(row, verdict)),
  remarks: { reasondesc: verdict === 'Reject' ? 'Not medically necessary' : 'As requested' },
  ruleResponse: [],
  isaadhaarauthenticated: 'Y',
});
