/*
 * Checks that a dotted path reads a text, while 0, false, an object and a missing part all give
 * undefined.
 */
import { valueAt } from './RecordCards';

const record = { details: { name: 'Kusum', count: 0, ok: false, sub: { name: 'x' } }, none: null };

test.each([
  ['details.name', 'Kusum'],
  ['details.count', undefined],
  ['details.ok', undefined],
  ['details.sub', undefined],
  ['none.name', undefined],
  ['missing.name.deeper', undefined],
])('%s of a record reads %s', (path, value) => {
  expect(valueAt(record, path)).toBe(value);
});
