/*
 * Checks how the answer to a choice changes the fields of a group: first the list operation alone,
 * then the whole exchange with a mocked server whose answers are released by hand, out of order.
 */
import { riru } from '@/services/riru';
import { chooseWithDependents, withDependents } from './dependents';
import { formKindOf } from './formKinds';
import { openForms } from './openForms';
import { fieldsIn } from './rules';

const fieldsOf = (...ids: number[]) =>
  ids.map((fieldid) => ({ fieldid, type: 'radio', value: null as string | null }));

// The chosen field is 2. In the second row, 3 is held already and isn't added twice, yet it still
// counts for the place of 9, which goes to index 1 + 1 + 2 = 4. In the third row, 7 isn't held and
// is passed over.
test.each([
  ['add', [8, 9], [1, 2, 8, 9, 3]],
  ['add', [8, 3, 9], [1, 2, 8, 3, 9]],
  ['remove', [3, 7], [1, 2]],
  ['remove', [], [1, 2, 3]],
])('an answer that says "%s" with the fields %j', (action, ids, expected) => {
  const brought = fieldsOf(...ids);
  const next = withDependents(fieldsOf(1, 2, 3), 2, { action, fields: brought });
  expect(next.map((field) => field?.fieldid)).toEqual(expected);
  // The servers may write ids as texts, and leave gaps in the list.
  const fields = [null, ...brought.map((field) => ({ ...field, fieldid: `${field.fieldid}` }))];
  const same = withDependents(fieldsOf(1, 2, 3), '2', { action, fields });
  expect(same.map((field) => Number(field?.fieldid))).toEqual(expected);
});

test('answers count in whatever order they come, but not the answer to a choice that was changed since', async () => {
  const open = openForms([{ formid: 1, groups: [{ subfields: fieldsOf(1, 2) }] }], formKindOf(1));
  const answers = new Map<string, () => void>();
  jest.spyOn(riru, 'fetchDependentconfig').mockImplementation(
    ({ fieldid, value }) =>
      new Promise((resolve) => {
        // The brought id joins the asking field and its value: field 1 with the value 2 brings
        // field 12.
        const fields = fieldsOf(Number(`${fieldid}${value}`));
        answers.set(`${fieldid}${value}`, () =>
          resolve({ configurations: [{ action: 'add', fields }] }),
        );
      }),
  );
  const choose = (fieldid: number, value: string) =>
    chooseWithDependents(open, { form: 0, group: 0, fieldid }, value, {});
  const all = [choose(1, '1'), choose(2, '1'), choose(1, '2')];
  // The answer 11 comes last, when field 1 already holds 2, so it adds nothing.
  for (const answered of ['21', '12', '11']) {
    answers.get(answered)?.();
  }
  await Promise.all(all);
  const fields = fieldsIn(open.forms());
  expect(fields.map(({ fieldid }) => fieldid)).toEqual([1, 12, 2, 21]);
});
