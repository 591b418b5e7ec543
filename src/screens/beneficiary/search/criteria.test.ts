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
const revoz = { schemecode: 'REVOZ', nextlevel: 1 };
const capf = { schemecode: 'CAPF', nextlevel: 'true' };
const pb = { schemecode: 'PB', nextlevel: 0 };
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

test('a choice empties all that stand below it', () => {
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
  expect(choose({ ...satara, gender: male }, 'master', pb)).toEqual({ master: pb, value: '' });
});

test.each<[string, Criteria, string, string | undefined]>([
  ['nothing chosen', noCriteria, 'ABC', 'master'],
  ['no captcha', satara, '  ', 'captcha'],
  ['all there', satara, 'A B', undefined],
  ['a type without a label', { ...satara, type: { id: 'fid', value: '' } }, 'A', 'type'],
  ['no district', { ...satara, district: undefined }, 'A', 'district'],
  ['eleven digits', { ...satara, type: by('uid'), value: '12222222222' }, 'A', 'value'],
  ['twelve digits', { ...satara, type: by('uid'), value: '122222222222' }, 'A', undefined],
  ['a name without a gender', { ...satara, type: by('name') }, 'A', 'gender'],
  ['an area', village, 'A', undefined],
  ['half an area', { ...village, village: undefined }, 'A', 'village'],
  ['a force still to be chosen', { master: capf, type: by('fid'), value: '1' }, 'A', 'scheme'],
  ['no state needed', { master: pb, type: by('fid'), value: '1' }, 'A', undefined],
  ['no name needed', { master: pb, type: by('name'), value: '' }, 'A', undefined],
])('what is missing with %s', (_case, criteria, captcha, missing) => {
  expect(missingIn(searchGaps, { ...criteria, captcha })[0]).toBe(missing);
});

test('lists and captchas are asked for by state, or for all states together', () => {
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
  expect(asked({ ...noCriteria, master: pb })).toEqual([
    undefined,
    { schemeCd: 'PB', stateCd: '99' },
    { stateCode: '99', schemeCode: 'PB' },
  ]);
  const none = [{ id: 'KWYX00', value: 'None' }];
  expect([isSearchable('99', none), isSearchable('27', none)]).toEqual([false, true]);
});

test('a request says what is looked for in the field of its type', () => {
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
  expect(JSON.stringify(searchRequest(satara, 1, 3))).toBe(JSON.stringify(byNumber));
  const byName = { ...satara, type: by('name'), value: 'Patil', gender: male };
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

test('only searches with pages are told how many families there are', () => {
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
])('under "%s" the value of "%s" is called "%s"', (schemecode, id, title) => {
  const criteria = { master: { schemecode }, type: by(id), value: '' };
  expect(titlesOf(criteria, AppString.ENG).value).toBe(title);
});
