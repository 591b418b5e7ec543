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

test.each<[string, boolean, DynamicFormField[][]]>([
  ['blanks fill nothing', false, [[needed({ value: ' \n ' })]]],
  ['zero is a value', true, [[needed({ value: 0 })]]],
  ['a gap counts though the last group is whole', false, [[needed({})], [needed({ value: 'a' })]]],
  ['a removed file is missing', false, [[needed({ type: 'file', attachments: null })]]],
  [
    'so is one that is an empty record',
    false,
    [[needed({ type: 'file', attachments: { attachmentname: '', attachmentcontent: null } })]],
  ],
  [
    'a file needs no name',
    true,
    [[needed({ type: 'file', attachments: { attachmentcontent: 'files/1' } })]],
  ],
  ['a free field needs no value', true, [[needed({ value: 'a' }), free(null)]]],
  ['so too by its text', true, [[field(1, { required: 'false' }), free('a')]]],
  ['a needed one by its text', false, [[field(1, { required: 'true' }), free('a')]]],
  ['what is never drawn is not asked for', true, [[needed({ type: 'radio' }), free('a')]]],
  ['nothing is required: one field will do', true, [[free(null)], [free('a')]]],
  ['nothing is required, and nothing filled', false, [[free(null)], [free(' ')]]],
  ['nothing to fill', false, [[needed({ type: 'radio' })], []]],
  ['the app asks for more', false, [[field(weight, {}), free('a')]]],
])('%s: complete is %s', (_, complete, groups) => {
  const kind = { ...registrationConsent, fields: { [weight]: { isRequired: true } } };
  // Forms that are saved together are complete together.
  const whole = formOf([needed({ value: 'a' })]);
  expect(isComplete(kind, [formOf(...groups)])).toBe(complete);
  expect(isComplete(kind, [whole, formOf([needed({})])])).toBe(false);
});

test('what is missing is named in the order of the form, as far as somebody can fill it', () => {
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
  expect(missingFields(kind, [formOf(...groups)])).toEqual(['Remarks', 'Case paper', 'Remarks']);
  expect(missingFields(kind, [formOf([free(null)])])).toEqual([]);
});
