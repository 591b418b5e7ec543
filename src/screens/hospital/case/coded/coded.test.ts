/*
 * Checks how the four lists of coded rows become the one list that is sent: its order and
 * numbering, the type codes, and the field in which each kind of row carries its quantity. The
 * same rows are converted for a save and for a discharge, and only the quantities are compared
 * between the two.
 */
import type { CaseRow } from '@/features/caseRows/rowKind';
import { type DrgEntry, drgDetails } from './coded';

/**
 * Makes an added row with quantity 2 and price 10, unless `typed` says otherwise.
 */
const row = (sno: number, id: string, typed: Partial<DrgEntry>): CaseRow<DrgEntry> => ({
  key: id,
  origin: 'added',
  record: {
    ...{ sno, term: { id, term: `Term ${id}`, activeStatus: '1', conceptId: '7' } },
    ...{ quantity: '2', units: '10', formulation: '', specificationname: '', ...typed },
  },
});
// A row between the first two was removed.
const coded = {
  diagnostics: [row(1, 'a', {}), row(3, 'b', { quantity: '5' })],
  drugs: [row(1, 'c', {})],
  implants: [row(1, 'd', { specificationname: 'Left' })],
  consumables: [row(1, 'e', { quantity: '9' })],
};
const about = {
  registrationid: '1000',
  person: { careplan: { careplanid: 27, careplancode: 'CP' } },
  userrole: 'RUVER',
};

test('coded rows are sent in one list, and with a discharge all of them have a `quantity`', () => {
  const saved = drgDetails(coded, about, 'save');
  // The ids count through all lists, so the second test gets 2 although its `sno` is 3.
  expect(saved.map(({ id, drgcode, typecode }) => [id, drgcode, typecode])).toEqual([
    [1, 'a', 'DIAG'],
    [2, 'b', 'DIAG'],
    [3, 'c', 'DRG'],
    [4, 'd', 'IMPL'],
    [5, 'e', 'CONS'],
  ]);
  // Comparing the JSON texts also checks the order of the fields, and that unused ones are sent as
  // null instead of being left out.
  expect(JSON.stringify(saved[2])).toBe(
    JSON.stringify({
      ...{ id: 3, drgcode: 'c', drgdescpath: 'Term c', activeyn: '1', userrole: 'RUVER' },
      ...{ caseid: 'CP', testcount: null, unitprice: '10', formulation: '', quantity: '2' },
      ...{ quantperunit: null, careplanid: 27, specifications: null, typecode: 'DRG' },
      patientid: '1000',
    }),
  );
  const quantities = (rows: typeof saved) =>
    rows.map(({ testcount, quantity, quantperunit }) => [testcount, quantity, quantperunit]);
  expect(quantities(saved)).toEqual([
    ['2', null, null],
    ['5', null, null],
    [null, '2', null],
    [null, '2', null],
    [null, null, '9'],
  ]);
  // Diagnostics and consumables keep their own field and repeat the number in `quantity`; drugs
  // and implants are unchanged.
  expect(quantities(drgDetails(coded, about, 'discharge'))).toEqual([
    ['2', '2', null],
    ['5', '5', null],
    [null, '2', null],
    [null, '2', null],
    [null, '9', '9'],
  ]);
});
