/**
 * The ids of the rows that the form has rules for, as `idOf` counts them. The servers send each row with its words, so
 * only the id is certain. Rows whose meaning the servers alone know are named after the fields that they open.
 */

export const petitioners = { cardHolder: 1, withoutCard: 3 } as const;

/** Whom or what a grievance is against. */
export const accused = {
  /** No entity can be chosen for it. */
  unnamed: 1,
  supportAgency: 2,
  serviceCentre: 3,
  hospital: 4,
  callCentre: 5,
  /** Opens the fields of a claim and of a reimbursement, as a hospital does. */
  payer: 8,
} as const;

export const types = { serviceTicket: 9, claim: 11, reimbursement: 18 } as const;

/** Several sub-types may open one field, and one sub-type may open several. */
export const subTypes = {
  registration: [1],
  earlierGrievance: [2, 4],
  ekycDate: [3, 6, 8],
  ekycRequest: [3, 6],
  reference: [7],
  card: [8, 9],
  /** Opens no field: such a grievance is marked as urgent. */
  urgent: [26],
} as const;
