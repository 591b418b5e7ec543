/*
 * Checks which rows of a case are shown or sent once the treatments' offers are known. Small
 * helpers build the held rows and the offers, which go straight into the functions of `./follow`.
 * Where keys or stored data matter, `reduce` builds the rows first.
 */
import type { CaseRow } from '@/features/caseRows/rowKind';
import { nothing, reduce } from './edits';
import {
  followErupi,
  followInvestigations,
  fresh,
  sentRows,
  shownRows,
  specialitiesOf,
} from './follow';

/**
 * Rows count as stored unless a test overrides `origin`, so `keepsStored` protects them.
 */
const row = <Record>(key: string, record: Record): CaseRow<Record> => ({
  key,
  origin: 'stored',
  record,
});
/**
 * Investigations are matched by id and e-RUPI items by code, so `offer(1)` carries both 1 and
 * "I1".
 */
const offer = (investigationid: number, eRupiFlag = 'N') => ({
  row: { investigationid, investigationcode: `I${investigationid}`, investigation: 'X', eRupiFlag },
  form: [],
});

/**
 * The id is text while offers carry numbers, so expected ids tell the rows apart: '1' is this held
 * row, 2 a newly made one.
 */
const xray = row('x', { id: '1', amount: '500', attachments: { attachmentname: 'x.pdf' } });

test.each<[string, ReturnType<typeof offer>[] | undefined, boolean, (string | number)[]]>([
  ['before the first answer, the case keeps its rows', undefined, false, ['1']],
  ['an empty answer hides the rows', [], false, []],
  ['where stored rows stay, an empty answer hides none', [], true, ['1']],
  [
    'a row of the case is kept as it is, and a newly offered one is added',
    [offer(2), offer(1)],
    false,
    [2, '1'],
  ],
  ['a row that is not offered any more is hidden', [offer(3)], false, [3]],
  ['offered twice, shown only once', [offer(1), offer(2), offer(1), offer(2)], false, ['1', 2]],
])('investigations: %s', (_what, offered, keepsStored, ids) => {
  const rows = followInvestigations([xray], offered, keepsStored);
  expect(rows.map(({ record }) => record.id)).toEqual(ids);
  // Identity, not equality, proves that the file and amount were never rebuilt from the offer.
  for (const each of rows.filter(({ record }) => record.id === '1')) {
    expect(each).toBe(xray);
  }
});

test('only investigations that e-RUPI pays get a quantity, and a typed quantity is kept', () => {
  const held = row('v', { investigationcode: 'I1', quantity: '4' });
  expect(followErupi([held], [offer(1, 'Y'), offer(2), offer(3, 'Y')])).toMatchObject([
    { record: { quantity: '4' } },
    { record: { investigationcode: 'I3', quantity: '0' } },
  ]);
  // The one offer isn't paid by e-RUPI, which leaves an empty list rather than an undefined one,
  // so the held item is hidden.
  expect(followErupi([held], [offer(2)])).toEqual([]);
});

test('if the list is refused after a treatment was removed, an untouched e-RUPI item stays with its investigation', () => {
  const filed = { ...xray, record: { ...xray.record, type: 'I1' } };
  // The older list still brings I1 and I2. I2 has no file, so it is left out and its e-RUPI item
  // goes with it; I1 has one, so both its rows stay.
  const investigations = fresh([offer(1, 'Y'), offer(2, 'Y')], false);
  const sent = sentRows(
    { ...nothing.rows, investigations: [filed] },
    {
      implants: fresh([], false),
      investigations: { ...investigations, isRefused: true, hasRemoved: true },
    },
  );
  expect(sent.erupi).toMatchObject([{ record: { investigationcode: 'I1', quantity: '0' } }]);
  expect(sent.investigations).toEqual([filed]);
});

test('stored rows stay in their order, and newly offered ones follow them', () => {
  // `scan` is an added row, so `keepsStored` doesn't hold it when nothing is offered.
  const [mri, scan] = [row('m', { id: 2 }), { ...row('s', { id: 4 }), origin: 'added' } as const];
  const ids = (offered: ReturnType<typeof offer>[]) =>
    followInvestigations([mri, xray, scan], offered, true).map(({ record }) => record.id);
  expect(ids([])).toEqual([2, '1']);
  // The stored 2 and '1' come first, then the offers 3, '1' and 4; the second '1' is dropped as a
  // repeated key.
  expect(ids([offer(3), offer(1), offer(4)])).toEqual([2, '1', 3, 4]);
});

test.each([
  ['is shown if it is offered, even if the type of its id differs', { id: '5' }, true],
  ['is hidden if no treatment offers it', { id: 6 }, false],
  ['is shown if it has no id', { id: null }, true],
])('an implant %s', (_, implant, isShown) => {
  const rows = { ...nothing.rows, implants: [row('i', implant)] };
  const offered = (keepsStored: boolean) => fresh([{ implantsid: 5 }], keepsStored);
  const shown = (keepsStored: boolean) =>
    shownRows(rows, {
      implants: offered(keepsStored),
      investigations: fresh(undefined, keepsStored),
    }).implants;
  expect(shown(false)).toHaveLength(isShown ? 1 : 0);
  // The row is stored, so with `keepsStored` it stays whatever is offered.
  expect(shown(true)).toHaveLength(1);
});

test('doctors are searched by the specialities of the present treatments, stored ones too', () => {
  const stored = {
    requestid: 1,
    treatments: [
      { specialityid: 7, type: 'S5', typedesc: 'Orthopaedics' },
      { specialityid: 8, type: 'M1', typedesc: 'General Medicine' },
    ],
  };
  const restored = reduce(nothing, { type: 'restore', stored });
  // The key is given during the restore, so it has to be read from the result.
  const key = restored.rows.treatments[0]?.key ?? '';
  const { rows } = reduce(restored, { type: 'remove', list: 'treatments', key });
  expect(specialitiesOf(rows.treatments)).toEqual([
    { specialityid: 8, specialitycode: 'M1', speciality: 'General Medicine' },
  ]);
});

test('a voucher whose code is a small number stays beside the stored ones', () => {
  const stored = { requestid: 1, erupi: [{ investigationcode: 'A' }, { investigationcode: 'B' }] };
  const { erupi } = reduce(nothing, { type: 'restore', stored }).rows;
  // With a key like "erupi 1", this item could collide with a stored row and be dropped as a
  // repeat.
  const offered = [{ row: { ...offer(1, 'Y').row, investigationcode: '1' }, form: [] }];
  const codes = followErupi(erupi, offered, true).map(({ record }) => record.investigationcode);
  expect(codes).toEqual(['A', 'B', '1']);
});
