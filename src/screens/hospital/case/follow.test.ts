import type { CaseRow } from '@/features/caseRows/rowKind';
import { nothing, reduce } from './edits';
import { followErupi, followInvestigations, specialitiesOf, unofferedImplants } from './follow';

const row = <Record>(key: string, record: Record): CaseRow<Record> => ({
  key,
  origin: 'stored',
  record,
});
const offer = (investigationid: number, eRupiFlag = 'N') => ({
  row: { investigationid, investigationcode: `I${investigationid}`, investigation: 'X', eRupiFlag },
  form: [],
});

const xray = row('x', { id: '1', amount: '500', attachments: { attachmentname: 'x.pdf' } });

test.each<[string, ReturnType<typeof offer>[] | undefined, boolean, (string | number)[]]>([
  ['before an answer the case keeps its rows', undefined, true, ['1']],
  ['an empty answer drops nothing stored', [], false, ['1']],
  ['but what a removed treatment brought goes', [], true, []],
  [
    'a held row wins, a new one joins, and what is not asked for any more goes',
    [offer(2), offer(1)],
    false,
    [2, '1'],
  ],
  ['of other treatments nothing stays', [offer(3)], false, [3]],
])('investigations: %s', (_what, offered, isReduced, ids) => {
  const rows = followInvestigations([xray], offered, isReduced);
  expect(rows.map(({ record }) => record.id)).toEqual(ids);
  for (const each of rows.filter(({ record }) => record.id === '1')) {
    expect(each).toBe(xray);
  }
});

test('only what e-RUPI pays gets a quantity, and keeps it', () => {
  const held = row('v', { investigationcode: 'I1', quantity: '4' });
  expect(followErupi([held], [offer(1, 'Y'), offer(2), offer(3, 'Y')], false)).toMatchObject([
    { record: { quantity: '4' } },
    { record: { investigationcode: 'I3', quantity: '0' } },
  ]);
  expect(followErupi([held], [offer(2)], false)).toEqual([held]);
});

test('what was approved stays, in its order, and what is asked for besides follows it', () => {
  const [mri, scan] = [row('m', { id: 2 }), { ...row('s', { id: 4 }), origin: 'added' } as const];
  const ids = (offered: ReturnType<typeof offer>[]) =>
    followInvestigations([mri, xray, scan], offered, true, true).map(({ record }) => record.id);
  expect(ids([])).toEqual([2, '1']);
  expect(ids([offer(3), offer(1), offer(4)])).toEqual([2, '1', 3, 4]);
});

test.each([
  ['one that is offered, by an id of either type', { id: '5' }, []],
  ['one that none of the treatments offers', { id: 6 }, ['i']],
  ['one that can not be compared', { id: null }, []],
])('%s goes or stays', (_, implant, gone) => {
  expect(unofferedImplants([row('i', implant)], [{ implantsid: 5 }])).toEqual(gone);
  expect(unofferedImplants([row('i', implant)], [{ implantsid: 5 }], true)).toEqual([]);
});

test('doctors are asked for by the treatments that stand, stored ones too', () => {
  const stored = {
    requestid: 1,
    treatments: [
      { specialityid: 7, type: 'S5', typedesc: 'Orthopaedics' },
      { specialityid: 8, type: 'M1', typedesc: 'General Medicine' },
    ],
  };
  const restored = reduce(nothing, { type: 'restore', stored });
  const key = restored.rows.treatments[0]?.key ?? '';
  const { rows } = reduce(restored, { type: 'remove', list: 'treatments', key });
  expect(specialitiesOf(rows.treatments)).toEqual([
    { specialityid: 8, specialitycode: 'M1', speciality: 'General Medicine' },
  ]);
});
