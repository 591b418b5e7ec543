/**
 * The ids, as `idOf` counts them, of the rows that the form has rules for. The rules know a row by its id, because the
 * words of a row come from the servers. If only the servers know what a row means, it is named here after the field
 * that it opens.
 */

export const petitioners = { cardHolder: 1, withoutCard: 3 } as const;

/** The kinds of people and offices that a grievance can be against. */
export const accused = {
  /** The person can't choose a single entity of this kind. */
  unnamed: 1,
  supportAgency: 2,
  serviceCentre: 3,
  hospital: 4,
  callCentre: 5,
  /** A grievance against a payer has the fields of a claim and of a reimbursement, like one against a hospital. */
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
  /** This sub-type opens no field. Its grievances are marked as urgent. */
  urgent: [26],
} as const;
