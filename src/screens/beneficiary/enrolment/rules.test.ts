import { matchRequest, numberFor } from './rules';

const identified = { aadharStatus: 'I', aadharId: 'x' };

test.each([
  ['N', identified, undefined, false],
  ['N', { aadharStatus: 'U', aadharId: 'x' }, 'plain', true],
  ['N', { aadharId: 'x' }, 'plain', true],
  ['R', { aadharStatus: 'V', aadharId: 'x', cardStatus: 'A' }, undefined, false],
  ['L', { cardStatus: 'A' }, 'hidden', true],
] as const)('for %s and %j the number is %s', (kind, member, entry, isChecked) => {
  const { number, check } = numberFor(kind, member);
  expect([number?.entry, check !== undefined]).toEqual([entry, isChecked]);
});

test.each([
  ['1987', 39],
  ['17-09-1987', 39],
  ['GUEST', 0],
  [null, 0],
])('a member born in "%s" is compared as %i years old', (dob, ageby) => {
  jest.useFakeTimers({ now: new Date(2026, 2, 10) });
  const chosen = {
    selectedMasterSchemeCode: 'PB',
    selectedSchemeCode: '',
    benSelectedStateCode: '',
  };
  const member = { name: 'Savita', gender: 'F', dob, familyId: 'F1', stateCode: '27' };
  expect(matchRequest(member, { txn: 't-1', txn_date: 'today' }, chosen)).toEqual({
    statecode: '99',
    nameby: 'Savita',
    ageby,
    genderby: 'F',
    fnameby: '',
    doccontent: '',
    txnId: 't-1',
    ekycDate: 'today',
    familyId: 'F1',
  });
  jest.useRealTimers();
});
