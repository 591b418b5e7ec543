/*
 * Checks which gaps the form reports for typed details, and which request is built to compare them
 * with an e-KYC.
 */
import { missingIn } from '@/components/fields/MissingInfo';
import { newcomerGaps, newcomerMatch, nothingTyped, type Typed } from './newcomer';

/**
 * A complete newcomer, from which the cases below take something away. The photo is empty and yet
 * no gap is expected, so it isn't required here.
 */
const gauri: Typed = {
  name: 'Gauri Jadhav',
  gender: 'F',
  relation: { relationname: 'DAUGHTER', relationcode: 'REL05' },
  yearOfBirth: '2015',
  document: { doc_id: 1 },
  documentNumber: 'R-7',
  attachment: { attachmentname: 'card.pdf', attachmentcontent: 'data:' },
  photo: '',
};

// Blanks count as nothing typed. With nothingTyped the year of birth is empty too, but it isn't
// among the expected gaps while no relation is chosen.
test.each<[Partial<Typed>, string[]]>([
  [{}, []],
  [{ yearOfBirth: '' }, ['pleaseselectyourYearofBirth']],
  [{ name: ' ', documentNumber: ' ' }, ['memberName', 'enterIDnumber']],
  [{ attachment: { attachmentname: null, attachmentcontent: null } }, ['uploadSupportDocuments']],
  [
    nothingTyped,
    [
      'memberName',
      'gender',
      'pleaseselectRelation',
      'selectIDType',
      'enterIDnumber',
      'uploadSupportDocuments',
    ],
  ],
])('after the change %j the form lacks %j', (change, missing) => {
  expect(missingIn(newcomerGaps, { ...gauri, ...change })).toEqual(missing);
});

test('the typed details of a newcomer are compared, in the state of the member who vouches for them', () => {
  // The clock is fixed because the age depends on the current year: 2026 less 2015 gives 11.
  jest.useFakeTimers({ now: new Date(2026, 2, 10) });
  const ramesh = {
    name: 'Ramesh',
    fatherOrGuardianName: 'Tukaram',
    gender: 'M',
    familyId: 'F1',
    stateCode: 27,
  };
  // The name in fnameby is that of the vouching member, Ramesh, not of his father, and the state
  // code 27 becomes a text.
  expect(newcomerMatch(gauri, ramesh, { txn: 't-1', txn_date: 'today' })).toEqual({
    statecode: '27',
    nameby: 'Gauri Jadhav',
    ageby: 11,
    genderby: 'F',
    fnameby: 'Ramesh',
    doccontent: '',
    txnId: 't-1',
    ekycDate: 'today',
    familyId: 'F1',
  });
  jest.useRealTimers();
});
