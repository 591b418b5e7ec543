/*
 * Checks the comparison table one row at a time. Each case builds the whole table from a small
 * e-KYC and record, then looks for a row with the given label and fields.
 */
import type { EkycDetails } from '@/services/replies/enrolmentReplies';
import type { BenMemberRecord } from '@/settings/records';
import { ekycRows } from './ekycRows';

// Values are compared as shown, so 'F' and 'Female' differ. The year is cut from the e-KYC's date
// only: a record with 1950 agrees, one with '24-12-1950' does not.
test.each<[string, EkycDetails, BenMemberRecord, object]>([
  ['name', { name: 'Parvati' }, { name: 'PARVATI' }, { isSame: true }],
  ['name', {}, {}, { source: 'NA', ekyc: 'NA', isSame: true }],
  [
    'fatherName',
    { fatherName: 'S/O Vithal' },
    { fatherOrGuardianName: 'VITHAL' },
    { ekyc: 'Vithal', isSame: true },
  ],
  ['gender', { gender: 'F' }, { gender: 'Female' }, { isSame: false }],
  ['pin', { pincode: '415525' }, { pin: 415525 }, { isSame: true }],
  ['yob', { yearOfBirth: '24-12-1950' }, { dob: 1950 }, { ekyc: '1950', isSame: true }],
  ['yob', { yearOfBirth: '24-12-1950' }, { dob: '24-12-1950' }, { isSame: false }],
  ['address', {}, { addr1: 'House 10', addr2: 'Wai' }, { source: 'House 10, Wai', ekyc: '-' }],
  ['address', {}, { addr1: 'House 10' }, { source: 'House 10, -' }],
  ['address', {}, { addr2: 'Wai' }, { source: '-Wai' }],
  ['address', {}, {}, { source: '--', isSame: false }],
])('the row "%s" for the e-KYC %j and the record %j', (label, ekyc, source, row) => {
  // A case names only the fields it is about, and the row's position does not matter.
  expect(ekycRows(ekyc, source)).toContainEqual(expect.objectContaining({ label, ...row }));
});
