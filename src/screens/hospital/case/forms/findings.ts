import type { FormKind, Forms } from './openForms';
import { textOf, withValue } from './rules';

const HEIGHT = '100021';
const WEIGHT = '100022';
const BODY_MASS = '100023';

const within = (range: string, validation: RegExp) => ({
  validation,
  errorMsg: `Please provide ${range}, in acceptable range.`,
  isNumeric: true,
});

/** What is measured at every admission, unless the form brings patterns of its own. */
export const vitalSigns: NonNullable<FormKind['fields']> = {
  100019: within('Temperarture(75-111)F', /^(7[5-9]|[89]\d|10\d|11[01])$/),
  100020: within('Pulse Rate(40-250)pulse/min', /^([4-9]\d|1\d\d|2[0-4]\d|250)$/),
  [HEIGHT]: within('Height(50-364)cm', /^([5-9]\d|[12]\d\d|3[0-5]\d|36[0-4])$/),
  [WEIGHT]: {
    ...within('Weight(0.2-500)kg', /^(0?\.[2-9]|[1-9]\d?(\.\d?)?|[1-4]\d\d(\.\d?)?|500(\.0?)?)$/),
    isRequired: true,
  },
  [BODY_MASS]: { isComputed: true },
};

/** The same for a request that was decided before: there the servers take more. */
export const laterSigns: typeof vitalSigns = {
  ...vitalSigns,
  [WEIGHT]: {
    ...vitalSigns[WEIGHT],
    validation: /^(500(\.0?)?|([1-9]|\d\d|[1-4]\d\d)(\.\d?)?|0?(\.[2-9]?)?)$/,
  },
};

export function withBodyMass(forms: Forms): Forms {
  const height = Number.parseFloat(textOf(forms, HEIGHT));
  const weight = Number.parseFloat(textOf(forms, WEIGHT));
  const isKnown = height > 0 && weight > 0;
  return withValue(forms, BODY_MASS, isKnown ? ((weight / height ** 2) * 10_000).toFixed(2) : '0');
}
