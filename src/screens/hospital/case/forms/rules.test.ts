/*
 * Checks when forms may be saved and which labels are reported as missing. Both answers start from
 * the fields that are drawn and not calculated, narrowed to the required ones, so a field that
 * nobody can fill never blocks saving. The kind is that of the registration consent, which draws
 * only the types 'file' and 'text'.
 */
import type { DynamicFormField } from '@/services/replies/formReplies';
import { registrationConsent } from './formKinds';
import { isComplete, missingFields } from './rules';

const field = (fieldid: number, given: Partial<DynamicFormField>): DynamicFormField => ({
  fieldid,
  label: `Field ${fieldid}`,
  type: 'text',
  ...given,
});
/** A form with a group for each list. */
const formOf = (...groups: DynamicFormField[][]) => ({
  formid: 1,
  groups: groups.map((subfields, groupid) => ({ groupid, subfields })),
});

const needed = (given: Partial<DynamicFormField>) => field(1, { required: true, ...given });
const free = (value: string | null) => field(2, { value });
const weight = 100022;

// Each row holds the name, whether the form is complete, and the fields of each group. A 'radio'
// field stands for one that is never drawn, as this kind has no editor for it.
test.each<[string, boolean, DynamicFormField[][]]>([
  ['a field with only blanks is empty', false, [[needed({ value: ' \n ' })]]],
  ['zero is a value', true, [[needed({ value: 0 })]]],
  ['an empty field counts in every group', false, [[needed({})], [needed({ value: 'a' })]]],
  ['a removed file is missing', false, [[needed({ type: 'file', attachments: null })]]],
  [
    'a file that is an empty record is missing',
    false,
    [[needed({ type: 'file', attachments: { attachmentname: '', attachmentcontent: null } })]],
  ],
  [
    'a file needs no name',
    true,
    [[needed({ type: 'file', attachments: { attachmentcontent: 'files/1' } })]],
  ],
  ['a field that is not required needs no value', true, [[needed({ value: 'a' }), free(null)]]],
  ['the text "false" means not required', true, [[field(1, { required: 'false' }), free('a')]]],
  ['the text "true" means required', false, [[field(1, { required: 'true' }), free('a')]]],
  ['a field that is never drawn needs no value', true, [[needed({ type: 'radio' }), free('a')]]],
  ['if no field is required, one filled field is enough', true, [[free(null)], [free('a')]]],
  ['if no field is required, one has to be filled', false, [[free(null)], [free(' ')]]],
  ['a form without a field that can be filled', false, [[needed({ type: 'radio' })], []]],
  ['the app can require a field too', false, [[field(weight, {}), free('a')]]],
])('%s: complete is %s', (_, complete, groups) => {
  const kind = { ...registrationConsent, fields: { [weight]: { isRequired: true } } };
  // Forms that are saved together have to be complete together.
  const whole = formOf([needed({ value: 'a' })]);
  expect(isComplete(kind, [formOf(...groups)])).toBe(complete);
  // The first form is complete on its own, so only the empty field in the second one can make the
  // result false.
  expect(isComplete(kind, [whole, formOf([needed({})])])).toBe(false);
});

test('missing fields are named in the order of the form, without those that nobody can fill', () => {
  const kind = { ...registrationConsent, fields: { [weight]: { isComputed: true } } };
  const groups = [
    [needed({ label: 'Remarks', value: ' ' }), needed({ label: 'Name', value: 0 }), free(null)],
    [
      needed({ label: 'Case paper', type: 'file', attachments: null }),
      needed({ label: 'Not drawn', type: 'radio' }),
      field(weight, { required: true }),
      needed({ label: null }),
      needed({ label: 'Remarks' }),
    ],
  ];
  // 'Name' holds 0, which is a value. The radio field isn't drawn, the weight is calculated, and a
  // field without a label can't be named. 'Remarks' comes twice because two fields have that label
  // and both are empty.
  expect(missingFields(kind, [formOf(...groups)])).toEqual(['Remarks', 'Case paper', 'Remarks']);
  // An empty list doesn't mean that the form can be saved: here nothing is required, but
  // `isComplete` would still want one filled field.
  expect(missingFields(kind, [formOf([free(null)])])).toEqual([]);
});
