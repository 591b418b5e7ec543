/*
 * Checks, with small made-up records, how server data turns into form values: which kind of
 * petitioner applies, when a past case can be asked for, and what a card or a case fills in. The
 * tables run one check per row, and most rows differ from a shared base record in a few
 * properties. The last tests cover the lists that hospitals and places are chosen from.
 */
import { caseQuestion, filerIn, givenByCard, givenByCase, hospitalRows } from './known';
import { chosenIn, namedIn } from './lists';

const proven = { cardStatus: 'A', aadharStatus: 'V', aadharId: 'x' };

test.each([
  [{ isCapf: false, scheme: 'BGF', member: proven }, 'Beneficiary'],
  [{ isCapf: false, scheme: 'BGF', member: { cardStatus: 'P' } }, 'Anybody'],
  [{ isCapf: false, scheme: undefined, member: undefined }, 'Anybody'],
  [{ isCapf: true, scheme: 'BGF', member: proven }, 'Border force (BGF)'],
  [{ isCapf: true, scheme: 'XYZ', member: proven }, undefined],
])('the kind of petitioner with %o: %s', (filer, name) => {
  // One id is a string and the others are numbers, so the search has to work with both. A force
  // without a row, such as XYZ, gives undefined and not the row for anybody.
  const rows = [
    { labelUId: 100_003, labelValue: 'Anybody' },
    { labelUId: '100001', labelValue: 'Beneficiary' },
    { labelUId: 100_011, labelValue: 'Border force (BGF)' },
  ];
  expect(filerIn(rows, filer)?.labelValue).toBe(name);
});

/**
 * This base gives a request. A change that is explicitly undefined still overrides its value here
 * when the two are spread together.
 */
const asked = { isCapf: false, member: proven, against: 4, schemeID: 'REV270411', stateCode: '27' };
test.each([
  [{}, { programid: 'REV270411', statecode: '27' }],
  [
    { isCapf: true, member: undefined },
    { programid: 'REV270411', statecode: '91' },
  ],
  [{ schemeID: 'REV27041' }, undefined],
  [{ member: undefined }, undefined],
  [{ against: 5 }, undefined],
  [{ stateCode: undefined }, undefined],
])('the request for the last case, with %o: %o', (change, question) => {
  // An ID of eight characters gives no request, while a `isCapf` filer gets state code 91 instead
  // of 27, even without a member.
  expect(caseQuestion({ ...asked, ...change })).toEqual(question);
});

const found = { schemeID: 'REV270411', mobile: '', district: 'Satara' };
test.each([
  [undefined, {}],
  [{ ...found, member: undefined }, {}],
  [{ ...found, member: { gender: 'f', memberName: '' } }, { gender: 'Female' }],
  [
    { ...found, member: { gender: 'X', yearOfBirth: 1984 } },
    { gender: 'Other', yob: '1984' },
  ],
  [{ ...found, mobile: '9822014821', member: {} }, { contactNum: '9822014821' }],
])('%o fills in %o and leaves the rest open', (retrieved, values) => {
  // `toEqual` ignores keys that are undefined but fails on extra values, so the district must not
  // be passed on.
  expect(givenByCard(retrieved)).toEqual(values);
});

test('a patient who was discharged is no longer in hospital', () => {
  expect(
    givenByCase({ registrationdate: '01/12/2026 14:05:00', dischargedate: '05/12/2026' }),
  ).toEqual({ dateOfVisit: '01/12/2026', dischargeDate: '05/12/2026', isPatientInHospital: 'No' });
});

test('the list shows a hospital with its name and its code, if they are known', () => {
  // The third row has no name and is dropped, and a null code leaves no empty brackets.
  const rows = hospitalRows([
    { hospitalname: 'Civil Hospital', hospitalcode: 2761 },
    { hospitalname: 'Asha Nursing Home', hospitalcode: null },
    { hospitalid: 7 },
  ]);
  expect(rows.map(({ labelValue }) => labelValue)).toEqual([
    'Civil Hospital (2761)',
    'Asha Nursing Home',
  ]);
});

test('a place counts only while it is on the list', () => {
  // Every place gets the same code, so a match by code alone would wrongly find Satara in a list
  // that holds only Mysuru.
  const list = (...names: string[]) => ({
    items: names.map((labelValue) => ({ labelValue, labelCd: '1' })),
    isLoading: false,
    isEmpty: false,
    retry: undefined,
  });
  const [satara] = list('Satara').items;
  expect(chosenIn(list('Pune', 'Satara'), satara)).toEqual(satara);
  expect(
    chosenIn(list('Satara'), { labelId: null, labelCd: 1, labelValue: 'Satara' }),
  ).toBeDefined();
  expect(chosenIn(list('Mysuru'), satara)).toBeUndefined();
  expect(namedIn(list('Pune', 'Satara'), 'SATARA')).toEqual(satara);
  expect(namedIn(list('Mysuru'), 'Satara')).toBeUndefined();
});
