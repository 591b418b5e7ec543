import { fieldIds } from './ids';
import type { FormKind, Forms } from './openForms';
import { textOf, withValue } from './rules';

const within = (range: string, validation: RegExp) => ({
  validation,
  errorMsg: `Please provide ${range}, in acceptable range.`,
  isNumeric: true,
});

/** People type 98.4 for a temperature, and it is refused although it lies in the range. So the message says why. */
const whole = (range: string, validation: RegExp) => {
  const rules = within(range, validation);
  return { ...rules, errorMsg: `${rules.errorMsg} Only whole numbers are accepted.` };
};

/**
 * The rules for what is measured at every admission. If a form has a pattern of its own for a field, that pattern is
 * used instead.
 */
export const vitalSigns: NonNullable<FormKind['fields']> = {
  [fieldIds.temperature]: whole('Temperarture(75-111)F', /^(7[5-9]|[89]\d|10\d|11[01])$/),
  [fieldIds.pulse]: whole('Pulse Rate(40-250)pulse/min', /^([4-9]\d|1\d\d|2[0-4]\d|250)$/),
  [fieldIds.height]: whole('Height(50-364)cm', /^([5-9]\d|[12]\d\d|3[0-5]\d|36[0-4])$/),
  [fieldIds.weight]: {
    ...within('Weight(0.2-500)kg', /^(0?\.[2-9]|[1-9]\d?(\.\d?)?|[1-4]\d\d(\.\d?)?|500(\.0?)?)$/),
    isRequired: true,
  },
  [fieldIds.bodyMass]: { isComputed: true },
};

/** Like `vitalSigns`, but for a request that was sent before. The servers then also accept the weight 0. */
export const laterSigns: typeof vitalSigns = {
  ...vitalSigns,
  [fieldIds.weight]: {
    ...vitalSigns[fieldIds.weight],
    validation: /^(500(\.0?)?|([1-9]|\d\d|[1-4]\d\d)(\.\d?)?|0?(\.[2-9]?)?)$/,
  },
};

export function withBodyMass(forms: Forms): Forms {
  const height = Number.parseFloat(textOf(forms, fieldIds.height));
  const weight = Number.parseFloat(textOf(forms, fieldIds.weight));
  const isKnown = height > 0 && weight > 0;
  return withValue(
    forms,
    fieldIds.bodyMass,
    isKnown ? ((weight / height ** 2) * 10_000).toFixed(2) : '0',
  );
}
