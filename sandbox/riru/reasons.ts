/**
 * The reasons that a hospital can choose from when it cancels, repeats or enhances something, by process and action.
 */
const reasons: Readonly<Record<string, readonly string[]>> = {
  'REGISTRATION Cancel': ['Patient not willing for treatment', 'Registered twice', 'Wrong patient'],
  'PREAUTH Cancel': [
    'Patient left against advice',
    'Treatment no longer needed',
    'Wrong package booked',
  ],
  'PREAUTH RESUBMISSION': [
    'Diagnosis has changed',
    'Other treatment is needed',
    'Wrong package booked',
  ],
  'PREAUTH ENHANCEMENT': [
    'Longer stay is needed',
    'Complication during treatment',
    'Another operation is needed',
  ],
  'REPROCESS REPROCESS': [
    'Documents found since',
    'Refused by mistake',
    'Wrong package was judged',
  ],
  'ERRONEOUS ERRONEOUS': ['Less was paid than approved', 'Implant was not paid', 'Wrong deduction'],
};

/**
 * A pair that is not in the table gives an empty list, which the route for reasons turns into a
 * rejection. Upper and lower case matter in both parts.
 */
export const reasonsFor = (action: string, process = 'PREAUTH') =>
  (reasons[`${process} ${action}`] ?? []).map((reasondesc, index) => {
    // The first reason of ERRONEOUS gets E1. processes.ts accepts one digit for claims, so their
    // lists can't grow beyond nine.
    return { reasoncode: `${process.slice(0, 1)}${index + 1}`, reasondesc };
  });
