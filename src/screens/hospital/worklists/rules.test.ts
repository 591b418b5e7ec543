/*
 * Checks the rules of the worklists with plain data, without a server or a screen. The tables run
 * controlsOf, pagesOf, narrowed and the gender on a search card through one row at a time. The
 * test of the tiles is a chain: countRows labels the rows, and tilesOf and placeOf then work on
 * its result.
 */
import { kinds } from './kinds';
import { controlsOf, countRows, narrowed, pagesOf, placeOf, tilesOf } from './rules';

const row = (status: number | string, statusdescription = '', count = 1) => ({
  status,
  statusdescription,
  count,
});

test.each([
  [15, 'PreAuth', 'REGISTRATION'],
  ['14', 'CaseView', 'PREAUTH'],
  [11, 'UnderTreatment', 'PREAUTH'],
  [47, 'CaseView', 'PREAUTH'],
  [19, 'InitiateClaim', undefined],
  [12, 'PreAuthQueried', undefined],
  [21, 'ClaimQueried', undefined],
  [40, 'CaseView', undefined],
  [43, undefined, undefined],
  [58, undefined, undefined],
])('cases listed under %s open %s and cancel %s', (status, opens, cancels) => {
  // An amount of '0' still counts as a wallet; only null and undefined don't. The record's own
  // status 15 must have no effect on the result.
  const covered = { currentwalletamount: '0', status: 15 };
  expect(controlsOf(covered, status)).toEqual({
    ...(opens && { opens }),
    ...(cancels && { cancels }),
  });
  // A case without a wallet can't be opened, but it can be cancelled.
  expect(controlsOf({ currentwalletamount: null }, status)).toEqual(cancels ? { cancels } : {});
});

test('tiles have an order of their own and keep their colours; only exact names get other labels', () => {
  const rows = countRows(
    [
      row(58, 'Registered'),
      row('14', 'Preauthorization Submitted'),
      row(15, 'registered'),
      row(19, 'Discharged', 3),
      row(15, 'Registered', 11),
    ],
    kinds.DashboardScreenPro.labels,
  );
  expect(rows.map(({ label }) => label)).toEqual([
    'Registered(1)',
    'Preauthorization Pending(1)',
    'registered(1)',
    'Discharged(3)',
    'Preauthorization to be Submitted(11)',
  ]);
  // Both rows of status 15 come first, then 14 and 19. Status 58 has no tile, and each place is
  // still the index in the servers' order, on which the colour depends.
  expect(tilesOf(rows).map(({ place }) => place)).toEqual([2, 4, 1, 3]);
  expect([15, '14', 11].map((status) => placeOf(rows, status))).toEqual([4, 1, -1]);
});

test.each([
  [25, 10, 3],
  ['20', 10, 2],
  [0, 10, 0],
  [null, 30, 0],
])('%s cases, %s on a page, fill %s pages', (total, size, pages) => {
  // 25 cases make 2.5 pages, rounded up to 3; null counts as 0 cases.
  expect(pagesOf(total, size)).toBe(pages);
});

test.each([
  [{ text: 'A.B' }, [0]],
  [{ text: 'p7' }, [1]],
  [{ text: '2701' }, [0, 2]],
  [{ text: '' }, [0, 1, 2]],
  [{ from: null, to: null }, [0, 1, 2]],
  [{ from: '2026/03/01', to: null }, [1]],
  [{ from: null, to: '2026/03/01' }, [0, 1]],
  [{ from: '2026/02/28', to: '2026/02/28' }, [0]],
])('a search for %j finds the cases %j', (wanted, places) => {
  // The text is matched literally and without regard to case, so the dot in 'A.B' doesn't find
  // 'AxB'. Both days belong to the range in full, up to 23:59:59. A date such as 'soon' drops out
  // once either day is given.
  const cases = [
    { name: 'a.b', careplan: 2701, registrationdate: '28/02/2026 23:59:59' },
    { name: 'AxB', programid: 'P77', registrationdate: '01/03/2026 00:00:00' },
    { name: null, careplan: '2701', registrationdate: 'soon' },
  ];
  expect(narrowed(cases, wanted)).toEqual(places.map((place) => cases[place]));
});

test.each([
  ['MALE', 'M'],
  ['Female', 'F'],
  ['Transgender', 'O'],
  [null, 'O'],
])('the search list shows the gender %s as %s', (gender, letter) => {
  expect(kinds.PreAuthSearchList.card.about({ gender, dateofbirth: null })).toBe(
    `NA y.o.   |   ${letter}`,
  );
});
