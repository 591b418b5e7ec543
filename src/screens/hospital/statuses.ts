/** How far a case is, by the servers' numbers. */
export const caseStatus = {
  registered: 15,
  submitted: 14,
  queried: 12,
  approved: 11,
  rejected: 29,
  /** More treatment was asked for than had been approved. */
  enhanced: 47,
  discharged: 19,
  claimed: 16,
  claimQueried: 21,
  claimRejected: 22,
  claimApproved: 37,
  claimRecommended: 32,
  claimUnderReview: 40,
  paymentInitiated: 43,
  paid: 42,
} as const;

/** Steps that only forms are asked for: no case ever has them as its status. */
export const formsOnly = { consent: 39, preAuth: 34 } as const;

/** The statuses that have a tile, in the tiles' order. */
export const dashboardStatusList: readonly number[] = [
  caseStatus.registered,
  caseStatus.submitted,
  caseStatus.approved,
  caseStatus.discharged,
  caseStatus.claimed,
  caseStatus.claimQueried,
  caseStatus.paymentInitiated,
  caseStatus.paid,
];
