/*
 * Drives the reducer through adding, removing and attaching, where the attach event carries a row
 * captured before the removal.
 */
import { nothing, reduce } from './edits';

test('an implant that was removed while its file was being read stays removed', () => {
  const added = reduce(nothing, { type: 'add', list: 'implants', record: { display: 'Stent' } });
  const [row] = added.rows.implants;
  const { key } = row ?? { key: '' };
  const removed = reduce(added, { type: 'remove', list: 'implants', key });
  const file = { attachmentname: 'bill.pdf' };
  // One event serves both states, because `reduce` returns new edits and leaves `added` as it was.
  const attach = { type: 'attach', list: 'implants', row: row as never, file } as const;
  expect(reduce(added, attach).rows.implants[0]?.record.attachments).toBe(file);
  expect(reduce(removed, attach).rows.implants).toEqual([]);
});
