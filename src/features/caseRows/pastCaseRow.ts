/*
 * Describes a past case for `RowList`, as a folded card with its number and case id in the title
 * and its details below.
 */
import type { PastHistoryEntry } from '@/services/replies/caseReplies';
import type { RowKind } from './rowKind';
import { breakable, numbered, storedAmount } from './texts';

export const pastCaseRow: RowKind<PastHistoryEntry> = {
  isFolded: true,
  // Places count from 0, so the first case is numbered 1.
  title: ({ caseid }, place) => numbered(place + 1, breakable(caseid)),
  lines: (one) => [
    ['Name:  ', one.membername],
    ['Beneficiary Card Number: ', one.programid],
    ['Hospital Name: ', one.hospitalname],
    ['Submission Date: ', one.submissiondate],
    ['Claim Submitted Amount: ', storedAmount(one.submissionamount)],
    ['Status: ', one.casestatus],
  ],
};
