/*
 * Checks how `withTyped` brings what a person typed into forms that the servers may have changed
 * meanwhile. It compares the forms as they were loaded with the forms as the person left them, and
 * carries the differences over to the current ones. Where both sides changed a field differently,
 * the servers win and the label of the field is listed in `overruled`. The helpers turn short
 * pairs of id and value into forms and back, so that a row of the table shows a whole merge.
 */
import { entriesOf } from '@/settings/helpers';
import type { FileAttachment } from '@/settings/records';
import type { Forms } from './openForms';
import { fieldsIn } from './rules';
import { withTyped } from './typed';

const CHOICE = 1;
const COMPUTED = 9;
type Value = string | null | FileAttachment;
/** The fields of a group in their order, each as its id and its value. */
type Filled = readonly (readonly [fieldid: number, value: Value])[];

/**
 * A record becomes the attachment of a field, while a text or null becomes its value. Only the
 * field with the id `CHOICE` is marked as one that other fields depend on.
 */
const groupOf = (groupid: number, filled: Filled) => ({
  groupid,
  subfields: filled.map(([fieldid, value]) => ({
    fieldid,
    label: `Field ${fieldid}`,
    dependencyapplicable: fieldid === CHOICE ? 'Y' : 'N',
    ...(typeof value === 'object' && value ? { attachments: value } : { value }),
  })),
});
const formOf = (filled: Filled): Forms => [{ formid: 7, groups: [groupOf(1, filled)] }];
const filledIn = (forms: Forms) =>
  fieldsIn(forms).map(({ fieldid, value, attachments }) => [fieldid, attachments ?? value]);
const merge = (now: Forms, before: Forms, after: Forms) =>
  withTyped({ fields: { [COMPUTED]: { isComputed: true } } }, now, { before, after });

const file = (attachmentname: string, attachmentcontent: string) => ({
  attachmentname,
  attachmentcontent,
});
/**
 * The two scans share a name and differ only in content, so comparing names alone would miss the
 * new file.
 */
const [scan, newScan] = [file('scan.pdf', 'reference 1'), file('scan.pdf', 'data:new')];
const [bill, letter] = [file('bill.pdf', 'data:bill'), file('letter.pdf', 'reference 2')];

// The fields that come with a choice stand or fall with it. For example, the person chose 'Yes'
// and filled field 5, but the servers now have 'No' with field 7: the choice and field 5 are
// overruled, and the empty field 6 is dropped without being listed. Field 2 doesn't depend on the
// choice, so its 'b' is still taken over.
test.each<[string, Filled, Filled, Filled, Filled, number[]]>([
  // In each row: the name of the test; the fields as they were loaded (`before`), as the person left them (`after`) and
  // as the servers have them now; the result; the ids of the overruled fields.
  [
    'fields without a typed value are as the servers have them now',
    [
      [2, 'a'],
      [3, 'a'],
      [4, null],
    ],
    [
      [2, 'b'],
      [3, 'a'],
      [4, null],
    ],
    [
      [4, 'c'],
      [3, 'c'],
      [2, 'a'],
    ],
    [
      [4, 'c'],
      [3, 'c'],
      [2, 'b'],
    ],
    [],
  ],
  ['a newer value of the server stays', [[2, 'a']], [[2, 'b']], [[2, 'c']], [[2, 'c']], [2]],
  ['the same new value is no conflict', [[2, null]], [[2, 'b']], [[2, 'b']], [[2, 'b']], []],
  ['a field that the person emptied stays empty', [[2, 'a']], [[2, '']], [[2, 'a']], [[2, '']], []],
  [
    'a typed value is overruled if the servers have removed its field',
    [
      [2, 'a'],
      [3, 'a'],
    ],
    [
      [2, 'b'],
      [3, 'a'],
    ],
    [[3, 'a']],
    [[3, 'a']],
    [2],
  ],
  ['a calculated value is never taken over', [[9, '1']], [[9, '2']], [[9, '3']], [[9, '3']], []],
  ['a new file replaces the old one', [[2, scan]], [[2, bill]], [[2, scan]], [[2, bill]], []],
  ['a new file with the same name', [[2, scan]], [[2, newScan]], [[2, scan]], [[2, newScan]], []],
  ['a newer file of the server stays', [[2, scan]], [[2, bill]], [[2, letter]], [[2, letter]], [2]],
  [
    'a choice adds its fields',
    [
      [1, 'No'],
      [2, null],
    ],
    [
      [1, 'Yes'],
      [5, 'b'],
      [6, null],
      [2, null],
    ],
    [
      [1, 'No'],
      [2, 'c'],
    ],
    [
      [1, 'Yes'],
      [5, 'b'],
      [6, null],
      [2, 'c'],
    ],
    [],
  ],
  [
    'a choice removes its fields',
    [
      [1, 'Yes'],
      [5, 'a'],
      [2, null],
    ],
    [
      [1, 'No'],
      [2, 'b'],
    ],
    [
      [1, 'Yes'],
      [5, 'a'],
      [2, null],
    ],
    [
      [1, 'No'],
      [2, 'b'],
    ],
    [],
  ],
  [
    'a choice adds no fields if the servers have another choice now',
    [
      [1, null],
      [2, null],
    ],
    [
      [1, 'Yes'],
      [5, 'b'],
      [6, null],
      [2, 'b'],
    ],
    [
      [1, 'No'],
      [7, null],
      [2, null],
    ],
    [
      [1, 'No'],
      [7, null],
      [2, 'b'],
    ],
    [1, 5],
  ],
  [
    'a choice removes no field that somebody else has changed',
    [
      [1, 'Yes'],
      [5, 'a'],
    ],
    [[1, 'No']],
    [
      [1, 'Yes'],
      [5, 'c'],
    ],
    [
      [1, 'Yes'],
      [5, 'c'],
    ],
    [1],
  ],
  [
    'if the servers have the same choice, its fields are there only once',
    [
      [1, null],
      [2, null],
    ],
    [
      [1, 'Yes'],
      [5, 'b'],
      [2, null],
    ],
    [
      [1, 'Yes'],
      [5, null],
      [2, null],
    ],
    [
      [1, 'Yes'],
      [5, 'b'],
      [2, null],
    ],
    [],
  ],
])('%s', (_, before, after, now, stands, overruled) => {
  // The order differs from that of the table: `merge` takes the current forms first.
  const merged = merge(formOf(now), formOf(before), formOf(after));
  expect(filledIn(merged.forms)).toEqual(stands);
  expect(merged.overruled).toEqual(overruled.map((id) => `Field ${id}`));
});

test('typed values find their group even if it has moved; without any, the same forms come back', () => {
  const [b, a] = [[[2, 'b']], [[2, 'a']]] as const;
  // Group 1 is at position 0 and group 2 at position 2, after a gap. In `now` they have swapped
  // order and the gap is gone, so only the `groupid` can lead the typed 'b' to the right group.
  const before = [{ formid: 7, groups: [groupOf(1, a), null, groupOf(2, a)] }];
  const after = [{ formid: 7, groups: [before[0]?.groups[0] ?? null, null, groupOf(2, b)] }];
  const now = [{ formid: 7, groups: [groupOf(2, a), groupOf(1, a)] }];
  const { forms } = merge(now, before, after);
  expect(forms).toEqual([{ formid: 7, groups: [groupOf(2, b), groupOf(1, a)] }]);
  // `toBe` compares identity: a group without typed values has to stay the same object, not an
  // equal copy.
  expect(entriesOf(forms[0]?.groups)[1]).toBe(now[0]?.groups[1]);
  // Nothing was typed if `before` and `after` are the same, so even the outer list has to be the
  // one passed in.
  expect(merge(now, before, before).forms).toBe(now);
});
