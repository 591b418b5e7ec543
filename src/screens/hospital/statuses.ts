/** The servers' numbers for the statuses of a case. */
export const caseStatus = {
  registered: 15,
  submitted: 14,
  queried: 12,
  approved: 11,
  rejected: 29,
  /** The hospital has asked for more treatment than the payer had approved. */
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

/** Numbers with which the app asks for the forms of a step. No case ever has one of them as its status. */
export const formsOnly = { consent: 39, preAuth: 34 } as const;

/** The statuses that can have a tile, in the order of the tiles. Only these have names of the app's own. */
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
