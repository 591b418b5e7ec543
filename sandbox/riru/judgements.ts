import { isUnspecified } from '@/screens/hospital/case/sheets/records';
import type { StoredRequest } from './rows';

type Treatment = StoredRequest['treatments'][number];

/** Adds the payer's decision and the paid amount to a treatment. An earlier decision stays. */
export const judgedRow = (row: Treatment, verdict = 'Approve'): Treatment => ({
  ...row,
  status: row.status ?? verdict,
  amount: row.amount ?? row.unitprice,
  proceduretype: row.proceduretype === 'Medical' ? 'Conservative' : row.proceduretype,
});

/** Adds the payer's decision to a request. `next` says what can follow: "R" is a resubmission, "E" an enhancement. */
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
