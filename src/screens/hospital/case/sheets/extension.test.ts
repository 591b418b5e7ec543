/*
 * Checks when more days can be asked for and what the record of such a request holds. Both parts
 * start from one approved treatment, and each case changes only what it is about.
 */
import type { TreatmentItem } from '@/services/replies/caseReplies';
import { extensionRecord, isExtendable } from './extension';
import { noTreatment } from './records';

const approved: TreatmentItem = {
  sno: 1,
  type: 'GM',
  typedesc: 'General Medicine',
  specialityid: 11,
  procedureid: '5101',
  procedurecode: 'GM004A',
  procedurename: 'Dengue fever',
  procedurestrat: 'ST01',
  proceduretype: 'Conservative',
  quantity: 5,
  unitprice: '2100',
  amount: '10500',
  los: '5',
  ichicode: 'DTB',
  status: 'Approve',
};
/**
 * It has no status, so it counts as still waiting. Its ids have the opposite types to those above,
 * which shows that 11 and '11' must match.
 */
const added = { specialityid: '11', procedureid: 5101 };

test.each<[string, Partial<TreatmentItem>, TreatmentItem[], boolean]>([
  ['approved care without an operation', {}, [approved], true],
  ['an operation', { proceduretype: 'Surgical' }, [approved], false],
  ['the payer has not decided on it', { status: null }, [], false],
  ['days were asked for already', {}, [approved, added], false],
  ['another treatment was added', {}, [approved, { ...added, procedureid: 5102 }], true],
])('whether more days can be asked for: %s', (_, part, treatments, expected) => {
  expect(isExtendable({ ...approved, ...part }, treatments)).toBe(expected);
});

test('more days have the price of the approved treatment, even with another stratification', () => {
  const stratification = {
    stratificationcode: 'ST02',
    stratificationname: 'High dependency unit',
    amount: '3800',
  };
  // These values differ from the approved ones on purpose: a `los` of '9' or a type of 'Medical'
  // in the record would show that the choice had won.
  const procedure = { ismedicalorsurgery: 'Medical', amount: '0', los: '9' };
  // The approved code isn't offered any more.
  const ichi = { ichicode: 'DTB.AA.ZZ', ichidesc: 'Care of a fever' };
  const choice = { ...noTreatment, procedure, ichi, stratification, quantity: '3' };
  // `dummyamount` repeats the approved amount of 10500 and isn't worked out from the new days,
  // which would give 3 × 2100 = 6300.
  expect(extensionRecord(2, approved, choice)).toMatchObject({
    ...{ sno: 2, quantity: '3', factor: '1', unitprice: '2100', dummyamount: '10500' },
    ...{ procedurestrat: 'ST02', stratamount: '3800', proceduretype: 'Conservative', los: '5' },
    ichicode: 'DTB.AA.ZZ',
  });
  // A copied status would make the request look decided, and `isExtendable` would then allow
  // another one beside it.
  expect(extensionRecord(2, approved, choice)).not.toHaveProperty('status');
});
