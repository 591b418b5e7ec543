/*
 * Pins down how the criteria of a family search turn into missing fields, requests, counts and
 * titles. The fixtures build on each other: `satara` is a complete search by number in one state,
 * and `village` turns it into a search by area. The master schemes cover the branches: `revoz` is
 * searched state by state, `capf` has forces below it, and `pb` covers all states with nothing
 * below it.
 */
import { missingIn } from '@/components/fields/MissingInfo';
import { AppString } from '@/settings/AppString';
import {
  type Criteria,
  captchaSubject,
  choose,
  countFound,
  isSearchable,
  noCriteria,
  schemesRequest,
  searchGaps,
  searchRequest,
  searchTypesRequest,
  titlesOf,
} from './criteria';

const place = (code: string) => ({ name: `Place ${code}`, code });
/**
 * `nextlevel` appears as 1, 'true' and 0 in these schemes. The word needs its own comparison in
 * the code, because Number('true') is NaN and NaN > 0 is false.
 */
const revoz = { schemecode: 'REVOZ', nextlevel: 1 };
const capf = { schemecode: 'CAPF', nextlevel: 'true' };
const pb = { schemecode: 'PB', nextlevel: 0 };
/**
 * The label must not be empty, or `typeOf` would treat the type as not chosen.
 */
const by = (id: string) => ({ id, value: `By ${id}` });
const male = { value: 'M', label: 'Male' } as const;

const satara: Criteria = {
  master: revoz,
  state: place('27'),
  scheme: { schemecode: 'G' },
  type: by('fid'),
  district: place('2703'),
  value: '270411',
};
const village: Criteria = {
  ...satara,
  type: by('lgd-u'),
  block: place('270351'),
  village: place('27035101'),
  value: '',
};

test('a choice empties all choices after it', () => {
  expect(choose(village, 'block', place('270352'))).toEqual({
    ...village,
    block: place('270352'),
    village: undefined,
  });
  expect(choose(satara, 'type', by('uid'))).toEqual({
    ...satara,
    type: by('uid'),
    district: undefined,
    value: '',
  });
  // `toEqual` ignores keys that are undefined, so the emptied levels need no mention. The gender
  // has to go too, although it is not one of the ordered levels.
  expect(choose({ ...satara, gender: male }, 'master', pb)).toEqual({ master: pb, value: '' });
});

// An Aadhaar number needs 12 characters, so 11 leave 'value' missing. Outside a search by state
// only 'fid' and 'uid' require a value, which is why `pb` passes with an empty name.
test.each<[string, Criteria, string, string | undefined]>([
  ['nothing chosen', noCriteria, 'ABC', 'master'],
  ['no captcha', satara, '  ', 'captcha'],
  ['everything filled in', satara, 'A B', undefined],
  ['a type without a label', { ...satara, type: { id: 'fid', value: '' } }, 'A', 'type'],
  ['no district', { ...satara, district: undefined }, 'A', 'district'],
  ['eleven digits', { ...satara, type: by('uid'), value: '12222222222' }, 'A', 'value'],
  ['twelve digits', { ...satara, type: by('uid'), value: '122222222222' }, 'A', undefined],
  ['a name without a gender', { ...satara, type: by('name') }, 'A', 'gender'],
  ['an area', village, 'A', undefined],
  ['an area without its village', { ...village, village: undefined }, 'A', 'village'],
  ['no force chosen', { master: capf, type: by('fid'), value: '1' }, 'A', 'scheme'],
  ['a scheme that needs no state', { master: pb, type: by('fid'), value: '1' }, 'A', undefined],
  ['a scheme that needs no name', { master: pb, type: by('name'), value: '' }, 'A', undefined],
])('the first thing that is missing with %s', (_case, criteria, captcha, missing) => {
  // Only the first gap is compared, so the order of `searchGaps` matters: with nothing chosen
  // several fields are missing, but 'master' leads.
  expect(missingIn(searchGaps, { ...criteria, captcha })[0]).toBe(missing);
});

test('lists and captchas are requested for one state, or for all states together', () => {
  const force = { ...noCriteria, master: capf, scheme: { schemecode: 'BGF' } };
  const asked = (criteria: Criteria) => [
    schemesRequest(criteria),
    searchTypesRequest(criteria),
    captchaSubject(criteria),
  ];
  expect(asked({ ...noCriteria, master: revoz })).toEqual([undefined, undefined, undefined]);
  expect(asked(satara)).toEqual([
    { statecode: '27' },
    { schemeCd: 'G', stateCd: '27' },
    { stateCode: '27', schemeCode: 'G' },
  ]);
  // Without a force the search types are requested for CAPF itself, but the captcha has to wait
  // for the force.
  expect(asked({ ...noCriteria, master: capf })).toEqual([
    { statecode: '99', scheme: 'CAPF' },
    { schemeCd: 'CAPF', stateCd: '99' },
    undefined,
  ]);
  expect(asked(force)).toEqual([
    { statecode: '99', scheme: 'CAPF' },
    { schemeCd: 'BGF', stateCd: '99' },
    { stateCode: '99', schemeCode: 'BGF' },
  ]);
  // With no level below it, PB's own code serves at once for the search types and the captcha.
  expect(asked({ ...noCriteria, master: pb })).toEqual([
    undefined,
    { schemeCd: 'PB', stateCd: '99' },
    { stateCode: '99', schemeCode: 'PB' },
  ]);
  const none = [{ id: 'KWYX00', value: 'None' }];
  // The same single entry blocks a search only under the code for all states, '99'.
  expect([isSearchable('99', none), isSearchable('27', none)]).toEqual([false, true]);
});

test('a request has the typed value in the field for its type of search', () => {
  const lgd = { mandalOrMuncipal: '', ruralOrUrban: '', villageCd: '', mandalCd: '', block: '' };
  const byNumber = {
    stateCd: '27',
    districtCd: '2703',
    scheme: 'G',
    searchType: 'fid',
    value: '270411',
    name: '',
    gender: '',
    fatherName: '',
    lgd,
    pagenumber: 0,
    pagesize: 3,
  };
  // Comparing the JSON text also fixes the order of the keys, which `toEqual` would ignore.
  expect(JSON.stringify(searchRequest(satara, 1, 3))).toBe(JSON.stringify(byNumber));
  const byName = { ...satara, type: by('name'), value: 'Patil', gender: male };
  // Pages count from 1 in the app but from 0 in the request, so page 2 is sent as 1.
  expect(searchRequest(byName, 2, 5)).toEqual({
    ...byNumber,
    searchType: 'name',
    value: '',
    name: 'Patil',
    gender: 'M',
    pagenumber: 1,
    pagesize: 5,
  });
  expect(searchRequest(village, 1, 3).lgd).toEqual({
    ...lgd,
    ruralOrUrban: 'U',
    villageCd: '27035101',
    mandalCd: '270351',
  });
});

test('only answers that come in pages tell how many families there are', () => {
  // The first family's total counts, even as text: '11' gives 11 and the 4 is ignored. The search
  // by 'fid' has no pages, so there the two entries themselves are counted.
  const families = [{ totalFamilies: '11' }, { totalFamilies: 4 }];
  expect(countFound({ ...satara, type: by('name') }, families)).toBe(11);
  expect(countFound(satara, families)).toBe(2);
  expect(countFound(village, [{ familyId: '1' }])).toBe(1);
  expect(countFound(village, [])).toBe(0);
});

test.each([
  ['PB', 'fid', 'Ben ID'],
  ['CAPF', 'fid', 'Force ID'],
  ['REVOZ', 'fid', 'Family ID'],
  ['PB', 'sid', 'State ID'],
  ['PB', 'other', 'ID Number'],
])('in the scheme "%s" the field for "%s" has the title "%s"', (schemecode, id, title) => {
  // The master scheme changes only the title for 'fid'. An unknown type falls back to 'ID Number'.
  const criteria = { master: { schemecode }, type: by(id), value: '' };
  expect(titlesOf(criteria, AppString.ENG).value).toBe(title);
});
