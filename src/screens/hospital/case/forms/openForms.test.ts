/*
 * Follows a change through open forms: `change` applies the step that `filling` made, runs the
 * kind's `follow` on the result, and `forms` returns the new list. Whatever the step doesn't touch
 * has to come out as it went in, including unknown properties and gaps.
 */
import type { DynamicFormField } from '@/services/replies/formReplies';
import { registrationConsent } from './formKinds';
import { fieldAt, filling, openForms } from './openForms';
import { isComplete } from './rules';

const field = (fieldid: number, given: Partial<DynamicFormField>): DynamicFormField => ({
  fieldid,
  type: 'text',
  ...given,
});

test('filling a field changes only its own group, and calculates the fields that depend on it', () => {
  const place = { form: 0, group: 1, fieldid: 1 };
  const double = { form: 0, group: 1, fieldid: 2 };
  const formOf = (...groups: DynamicFormField[][]) => ({
    formid: 1,
    groups: groups.map((subfields, groupid) => ({ groupid, subfields })),
  });
  const first = formOf([field(1, {})], [field(1, {}), field(2, { value: null })]);
  const open = openForms([{ ...first, unknown: 'kept' } as typeof first], {
    ...registrationConsent,
    // This also runs on opening, when field 1 is still empty and the result is NaN. After '21' is
    // filled in, it gives 42.
    follow: (forms) => filling(double, { value: Number(fieldAt(forms, place)?.value) * 2 })(forms),
  });
  open.change(filling(place, { value: '21' }));
  expect(open.forms()).toEqual([
    {
      ...formOf([field(1, {})], [field(1, { value: '21' }), field(2, { value: 42 })]),
      unknown: 'kept',
    },
  ]);
});

test('gaps in a form of the servers are skipped, and sent back as they came', () => {
  const formWith = (value?: string) => ({
    formid: 1,
    groups: [
      null,
      { groupid: 1, subfields: '' as const },
      { subfields: [null, field(1, { required: true, value })] },
    ],
  });
  const open = openForms([formWith()], registrationConsent);
  expect(isComplete(open.kind, open.forms())).toBe(false);
  // The group is number 2 because the null and the group with '' for its fields are counted as
  // well. The id is given as text although the form has a number, and still has to match.
  open.change(filling({ form: 0, group: 2, fieldid: '1' }, { value: 'a' }));
  expect(isComplete(open.kind, open.forms())).toBe(true);
  expect(open.forms()).toEqual([formWith('a')]);
});
